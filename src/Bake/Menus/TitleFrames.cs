using SkiaSharp;
using Zelko.Content;

namespace Zelko.Bake;

/// <summary>The game's name in hewn letters, whose O is a reptile's eye.</summary>
static class TitleFrames
{
    const float Thickness = 0.22f, Rim = 0.1f;

    static readonly Paint Face = 0xfff0cc;
    static readonly Paint Amber = 0xffa726;

    /// <summary>Z, E, L and K, two units high, each with the way to the next.</summary>
    static readonly (Vector2[] Outline, float Advance)[] Letters =
    [
        (Polygon.Of(0, 2, 1.52f, 2.08f, 1.58f, 1.6f, 0.7f, 0.46f, 1.56f, 0.5f, 1.5f, 0, -0.06f, 0, 0, 0.46f, 0.86f, 1.55f, 0.06f, 1.5f),
            1.74f),
        (Polygon.Of(0, 0, 0.03f, 2.02f, 1.3f, 2.06f, 1.24f, 1.6f, 0.52f, 1.57f, 0.5f, 1.24f,
            1.1f, 1.26f, 1.06f, 0.82f, 0.5f, 0.8f, 0.5f, 0.46f, 1.28f, 0.48f, 1.22f, 0), 1.48f),
        (Polygon.Of(0, 0, -0.03f, 2.04f, 0.5f, 1.98f, 0.5f, 0.47f, 1.24f, 0.5f, 1.18f, 0), 1.38f),
        (Polygon.Of(0, 0, 0, 2, 0.5f, 2.04f, 0.5f, 1.3f, 1, 2.06f, 1.6f, 1.96f, 0.9f, 1.04f, 1.62f, 0.04f, 1.02f, 0, 0.5f, 0.78f, 0.5f, 0),
            1.66f),
    ];

    public static PaintedFrame Logo()
    {
        var model = new Sculpture();
        float x = 0;
        foreach (var (outline, advance) in Letters)
        {
            Hew(model, outline.Moved(x, 0));
            x += advance;
        }

        model.Placed(Matrix4x4.CreateTranslation(x + 1.02f, 1.02f, 0), () => Eye(model));
        return ModelPicture.Frame("logo", 280, 84, model.Faces, new(Yaw: -5, Pitch: -9, Roll: 1) { Fill = 0.93f, Ink = 2.2f, Samples = 2 });
    }

    /// <summary>The eye alone, for the window and the program. The fewer pixels it has, the more of them the iris gets.</summary>
    public static SKImage Icon(int side)
    {
        var model = new Sculpture();
        Eye(model, iris: 1.2f + 5.6f / side);
        float units = (float)side / PaintedFrame.PixelsPerUnit;
        return ModelPicture.Frame("icon", units, units, model.Faces, new() { Fill = 0.94f, Ink = 0.03f * units }).Image;
    }

    static void Hew(Sculpture model, Vector2[] outline) => model.Repainted(
        face => face.Normal.Z > 0.99f ? Face : Amber,
        () => model.Slice(outline, Face, thickness: Thickness, bevel: Rim));

    static void Eye(Sculpture model, float iris = 1)
    {
        Hew(model, Polygon.Disc(1.12f, 8));
        model.Placed(Matrix4x4.CreateScale(iris, iris, 1), () => Iris(model));
    }

    static void Iris(Sculpture model)
    {
        model.Slice(Polygon.Disc(0.74f, 8), 0x2a1a16, z: 0.2f, thickness: 0.05f, bevel: 0.04f);
        model.Gem(Polygon.Disc(0.62f, 8), 0xffc21a, Vector3.UnitZ * 0.14f, z: 0.22f);
        model.Slice(Polygon.Of(0, 0.56f, 0.15f, 0, 0, -0.56f, -0.15f, 0), 0x120d0c, z: 0.36f, thickness: 0.03f, bevel: 0.02f);
        model.Slice(
            Polygon.Of(-0.34f, 0.34f, -0.18f, 0.36f, -0.2f, 0.18f, -0.36f, 0.18f), 0xffffff, z: 0.36f, thickness: 0.02f, bevel: 0.01f);
    }
}

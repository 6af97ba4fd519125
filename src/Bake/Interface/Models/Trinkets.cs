using Zelko.Content;
using static Zelko.Bake.Polygon;

namespace Zelko.Bake;

/// <summary>The coloured things of the interface: money, prizes and the goals of missions. Each is a <see cref="Signs.Maker"/>.</summary>
static class Trinkets
{
    public static void Coin(Sculpture model, Paint gold, Paint second)
    {
        model.Slice(Disc(1, 10), gold.Glossy, thickness: 0.16f, bevel: 0.1f);
        model.Slice(Disc(0.74f, 10), gold * 0.82f, 0.14f, thickness: 0.05f, bevel: 0.05f);
        Tusk(model, gold.Mix(Vector3.One, 0.55f));
    }

    public static void Medal(Sculpture model, Paint gold, Paint field)
    {
        model.Slice(Star(8, 1, 0.84f), gold.Glossy, thickness: 0.1f, bevel: 0.08f);
        model.Slice(Star(8, 0.74f, 0.66f), field, 0.1f, thickness: 0.05f, bevel: 0.04f);
        Tusk(model, 0xf6e8c4);
    }

    public static void Crystal(Sculpture model, Paint ice, Paint second) => model.Lathe(
        Vector3.Zero,
        [(0, -1), (0.58f, -0.42f), (0.62f, 0.45f), (0, 1)],
        6,
        [ice.Glossy * 0.9f, ice.Glossy.Mix(Vector3.One, 0.3f), ice.Glossy.Mix(Vector3.One, 0.6f)]);

    public static void Egg(Sculpture model, Paint shell, Paint spots)
    {
        (float, float)[] profile =
            [(0, -0.95f), (0.45f, -0.82f), (0.72f, -0.45f), (0.75f, -0.05f), (0.62f, 0.4f), (0.36f, 0.8f), (0, 0.98f)];
        model.Lathe(Vector3.Zero, profile, 12, [shell]);
        foreach (var spot in (Vector3[])[new(-0.16f, 0.36f, 0.6f), new(0.42f, 0, 0.6f), new(-0.1f, -0.38f, 0.71f)])
        {
            var (side, up) = Shaping.Frame((spot with { Y = spot.Y * 0.5f }).Unit());
            model.Fan(Sculpture.Circle(spot, side * 0.23f, up * 0.21f, 7), spot * 1.05f, _ => spots);
        }
    }

    public static void Chest(Sculpture model, Paint wood, Paint metal)
    {
        model.Box(new(0, -0.3f, 0), new(0.9f, 0.4f, 0.55f), wood);
        model.Box(new(0, 0.38f, 0), new(0.92f, 0.25f, 0.57f), wood * 1.15f, top: 0.82f);
        foreach (float x in (float[])[-0.56f, 0.56f])
            model.Box(new(x, -0.03f, 0), new(0.11f, 0.69f, 0.61f), metal, top: 0.9f);
        model.Box(new(0, 0.08f, 0.58f), new(0.16f, 0.2f, 0.06f), metal);
    }

    public static void Crown(Sculpture model, Paint gold, Paint jewel)
    {
        model.Slice(Signs.Mirrored(0, 0.85f, 0.42f, 0.02f, 1, 0.55f, 0.78f, -0.7f), gold.Glossy);
        model.Gem(Disc(0.24f, 6, 0, -0.25f), jewel.Glossy, new(0, -0.25f, 0.2f), 0.12f);
    }

    static void Tusk(Sculpture model, Paint ivory) =>
        model.Horn(new(-0.1f, 0.45f, 0.2f), new(-0.3f, -0.08f, 0.3f), new(0.16f, -0.52f, 0.22f), 0.2f, ivory * 0.9f, ivory);
}

using Zelko.Content;
using static Zelko.Bake.Polygon;
using static Zelko.Bake.Signs;
using static Zelko.Bake.Solids;

namespace Zelko.Bake;

/// <summary>The reliefs that only skills wear. Each is a <see cref="Maker"/>.</summary>
static class SkillSigns
{
    static readonly Vector2[] Chevron = Of(-0.5f, 0.8f, -0.05f, 0.8f, 0.5f, 0, -0.05f, -0.8f, -0.5f, -0.8f, 0, 0);

    public static readonly Maker Bolt =
        Flat([Of(0.02f, 1, -0.66f, -0.16f, -0.12f, -0.16f, -0.34f, -1, 0.68f, 0.26f, 0.16f, 0.26f, 0.56f, 1)]);

    public static readonly Maker Boot = Flat(
        [Of(-0.58f, 0.9f, 0.14f, 0.9f, 0.16f, 0.05f, 0.82f, -0.26f, 0.94f, -0.8f, -0.62f, -0.8f)],
        Box(-0.68f, 0.98f, 0.24f, 0.62f), Box(-0.66f, -0.66f, 0.98f, -0.94f),
        Bar(-0.1f, 0.3f, 0.12f, 0.3f, 0.07f), Bar(0, -0.1f, 0.2f, 0, 0.07f));

    public static readonly Maker Rush = Flat([Chevron.Moved(-0.62f, 0), Chevron, Chevron.Moved(0.62f, 0)]);

    public static void Fist(Sculpture model, Paint skin, Paint cuff)
    {
        model.Slice(Mirrored(0.76f, 0.3f, 0.76f, -0.25f, 0.44f, -0.62f), skin * 0.9f);
        model.Slice(Box(-0.52f, -0.58f, 0.52f, -1), cuff, 0.05f);
        foreach (var (finger, top) in ((int, float)[])[(0, 0.82f), (1, 0.95f), (2, 0.88f), (3, 0.72f)])
            model.Slice(Hewn(0.39f, 0.78f, 0.09f).Moved(-0.8f + finger * 0.405f, top - 0.78f), skin, 0.2f, bevel: 0.07f);
        model.Slice(Of(-0.92f, 0.1f, 0.12f, 0.1f, 0.24f, -0.1f, 0.08f, -0.28f, -0.68f, -0.36f), skin, 0.45f, bevel: 0.07f);
    }

    public static void Eye(Sculpture model, Paint iris, Paint pupil)
    {
        model.Gem(Mirrored(0, 0.68f, 0.52f, 0.52f, 1, 0, 0.52f, -0.52f, 0, -0.68f), 0xfff6e0, new(0, 0, 0.14f));
        model.Gem(Disc(0.5f, 10), iris, new(0, 0, 0.14f), 0.12f);
        model.Slice(Mirrored(0, 0.42f, 0.17f, 0, 0, -0.42f), pupil * 0.5f, 0.2f, bevel: 0.03f);
    }

    public static void BlindEye(Sculpture model, Paint iris, Paint pupil)
    {
        Eye(model, iris, pupil);
        model.Slice(Bar(-0.72f, -0.72f, 0.72f, 0.72f, 0.13f), pupil, 0.5f, bevel: 0.05f);
    }

    public static void Wing(Sculpture model, Paint feathers, Paint second)
    {
        var feather = Mirrored(0, 1, 0.13f, 0.8f, 0.12f, 0.3f, 0, 0);
        for (int place = 0; place < 4; place++)
        {
            float length = 2.1f - place * 0.28f;
            model.Leaning(-32 - place * 20, Vector3.Zero, new(-0.7f, -0.7f, place * 0.15f), () =>
                model.Gem(feather.Scaled(2, length), feathers, new(0, length * 0.6f, 0.14f)));
        }
        model.Gem(Disc(0.3f, 7, -0.55f, -0.6f), second, new(-0.55f, -0.6f, 0.16f), 0.6f);
    }

    public static void Paw(Sculpture model, Paint pads, Paint second)
    {
        model.Gem(Mirrored(0.22f, 0.12f, 0.66f, -0.48f, 0.48f, -0.88f, 0, -0.76f), pads, new(0, -0.4f, 0.24f));
        model.BothSides(() =>
        {
            foreach (var toe in Of(0.29f, 0.58f, 0.76f, 0.14f))
                model.Gem(Disc(0.25f, 7).Scaled(1, 1.35f).Moved(toe.X, toe.Y), pads, new(toe, 0.18f));
        });
    }

    public static void Snowflake(Sculpture model, Paint ice, Paint second)
    {
        Vector2[][] arm = [Bar(0, 0, 0, 1, 0.12f), Bar(0, 0.52f, 0.28f, 0.78f, 0.09f), Bar(0, 0.52f, -0.28f, 0.78f, 0.09f)];
        for (int turn = 0; turn < 6; turn++)
            foreach (var piece in arm)
                model.Slice(piece.Turned(60 * turn, Vector2.Zero), ice, bevel: 0.06f);
        model.Gem(Disc(0.3f, 6), ice, new(0, 0, 0.2f), 0.1f);
    }

    public static void Sword(Sculpture model, Paint blade, Paint guard) => model.Leaning(-45, Vector3.Zero, Vector3.Zero, () =>
    {
        model.Gem(Mirrored(0, 1.3f, 0.28f, 0.9f, 0.22f, -0.45f), blade.Glossy, new(0, 0.4f, 0.2f));
        model.Rod(new(0, -0.5f, 0), new(0, -1.05f, 0), 0.12f, Wood);
        model.Slice(Bar(-0.5f, -0.52f, 0.5f, -0.52f, 0.13f), guard, 0.1f);
        model.Ball(new(0, -1.12f, 0), 0.18f, guard);
    });

    public static void Hammer(Sculpture model, Paint head, Paint band) => model.Leaning(-40, Vector3.Zero, Vector3.Zero, () =>
    {
        model.Rod(new(0, -1.15f, 0), new(0, 1, 0), 0.14f, Wood);
        model.Slice(Hewn(1.4f, 0.76f, 0.12f).Moved(-0.7f, 0.15f), head.Glossy, thickness: 0.3f, bevel: 0.12f);
        model.Slice(Box(-0.18f, 0.95f, 0.18f, 0.11f), band, thickness: 0.34f, bevel: 0.05f);
    });

    public static void Rifle(Sculpture model, Paint metal, Paint stock) => model.Leaning(38, Vector3.Zero, Vector3.Zero, () =>
    {
        model.Slice(Of(-1.3f, 0.12f, -0.45f, 0.18f, -0.45f, -0.12f, -1.3f, -0.42f), stock);
        model.Slice(Of(-0.5f, 0, -0.22f, 0, -0.34f, -0.5f, -0.6f, -0.46f), stock, bevel: 0.06f);
        model.Slice(Of(0, 0, 0.3f, 0, 0.42f, -0.56f, 0.12f, -0.62f), metal * 0.8f, bevel: 0.06f);
        model.Slice(Box(0.6f, 0.22f, 1.35f, 0.04f), metal, bevel: 0.05f);
        model.Slice(Box(-0.3f, 0.48f, 0.25f, 0.3f), metal * 0.8f, bevel: 0.05f);
        model.Slice(Box(-0.55f, 0.28f, 0.4f, -0.12f), metal, 0.05f);
        model.Slice(Box(0.4f, 0.25f, 0.85f, -0.08f), stock, 0.05f);
    });

    public static void Crossbow(Sculpture model, Paint bow, Paint stock) => model.Leaning(-45, Vector3.Zero, Vector3.Zero, () =>
    {
        model.BothSides(() =>
        {
            model.Rod(new(0.98f, 0.1f, 0), new(0, -0.45f, 0), 0.04f, Ivory);
            model.Tusk(new(0, 0.6f, 0), new(0.7f, 0.62f, 0), new(1.12f, -0.02f, 0), 0.19f, bow * 0.9f, bow);
        });
        model.Slice(Mirrored(0.15f, 0.75f, 0.15f, -0.6f, 0.24f, -1.15f), stock, 0.15f);
        model.Gem(Mirrored(0, 1.28f, 0.27f, 0.74f), Steel, new(0, 0.92f, 0.15f), 0.25f);
    });

    public static void Rocket(Sculpture model, Paint body, Paint trim) => model.Leaning(-45, Vector3.Zero, Vector3.Zero, () =>
    {
        (float, float)[] profile = [(0.2f, -0.75f), (0.36f, -0.4f), (0.38f, 0.5f), (0.24f, 0.9f), (0, 1.22f)];
        model.Lathe(Vector3.Zero, profile, 8, [body * 0.8f, body, trim]);
        model.BothSides(() => model.Slice(Of(0.25f, 0, 0.7f, -0.5f, 0.7f, -0.92f, 0.2f, -0.6f), trim, bevel: 0.06f));
        model.Gem(Mirrored(0.18f, -0.75f, 0.22f, -0.98f, 0, -1.4f), Paint.Glow(0xffd83a), new(0, -0.9f, 0.1f));
    });

    public static void Shells(Sculpture model, Paint hull, Paint second)
    {
        (float, float)[] profile =
            [(0.42f, -0.9f), (0.42f, -0.78f), (0.36f, -0.76f), (0.36f, -0.3f), (0.35f, 0.75f), (0.24f, 0.88f), (0, 0.8f)];
        foreach (int side in (int[])[-1, 1])
            model.Leaning(-9 * side, Vector3.Zero, new(side * 0.46f, 0, 0), () =>
                model.Lathe(Vector3.Zero, profile, 8, [Gold, Gold * 0.7f, Gold, hull, hull * 0.8f]));
    }

    /// <summary>A shield with a rim in the second paint.</summary>
    public static void RimmedShield(Sculpture model, Paint field, Paint rim)
    {
        var outline = Mirrored(0, 1, 0.82f, 0.76f, 0.74f, -0.2f, 0, -1).Wound();
        model.Slice(outline, rim.Glossy);
        model.Gem(outline.Inset(0.19f), field, new(0, 0.1f, 0.28f), 0.08f);
    }
}

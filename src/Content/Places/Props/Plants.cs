namespace Zelko.Content;

/// <summary>Bushes, ferns and brambles.</summary>
public static class Plants
{
    static readonly Shades FrondGreen = new(0x3c8442, 0x9cc454);

    public static Sculpture Bush(int seed, Shades leaves, Paint? berries = null)
    {
        var dice = new Random(seed);
        Chain Ball(float x, float y, float radius) => Lumps.Ball(new(x, y, dice.Between(-0.35f, 0.35f)), radius, radius, 0.45f);

        var model = Lumps.Melt(
            48,
            0.16f,
            facet => leaves[0.55f * facet.Center.Y + 0.3f * facet.Normal.Y + 0.15f * Shaping.Hash(facet.Center)],
            Ball(-0.8f, 0.25f, 0.56f),
            Ball(0, 0.45f, 0.72f),
            Ball(0.8f, 0.25f, 0.6f));
        if (berries is { } paint)
            foreach (var face in model.Faces.Where(face => face.Normal.Y > 0.2f).Take(6).ToList())
                model.Cone(face.Center, face.Center + face.Normal * 0.12f, 0.1f, paint);

        return model;
    }

    public static Sculpture Fern()
    {
        const int Fronds = 7;

        var model = new Sculpture();
        var root = Vector3.UnitY * 0.15f;
        model.Swaying(point => point.Y * 0.4f, () =>
        {
            for (int i = 0; i < Fronds; i++)
            {
                var reach = Arena.Around(i * MathF.Tau / Fronds + 0.15f * (i % 2), 0.85f + 0.2f * (i % 3));
                model.Frond(root, reach * 0.4f + Vector3.UnitY * (1.1f - 0.15f * (i % 3)), reach + Vector3.UnitY * 0.4f, 0.17f, 2);
            }
        });
        return model;
    }

    /// <summary>A leaf shaped like a roof, along a curve from its root to its tip.</summary>
    public static void Frond(this Sculpture model, Vector3 root, Vector3 bend, Vector3 tip, float width, int segments)
    {
        var across = Vector3.Cross(Vector3.UnitY, tip - root).Unit();
        Vector3 At(int segment, int side)
        {
            float share = (float)segment / segments;
            float breadth = width * MathF.Sin(MathF.PI * (0.12f + 0.88f * share));
            return Shaping.Arc(root, bend, tip, share) + (across * side - Vector3.UnitY * 0.28f * Math.Abs(side)) * breadth;
        }

        Paint PaintOf(int segment, int _) => FrondGreen[(float)segment / segments];
        model.Sheet(segments + 1, 3, (segment, row) => new Corner(At(segment, row - 1), 0), PaintOf);
    }

    /// <summary>A dark patch of violet canes with red thorns, about 2.6 in radius.</summary>
    public static Sculpture Brambles()
    {
        var dice = new Random(3);
        var model = Lumps.Melt(
            64,
            0.2f,
            new Shades(0x3a3048, 0x5c5a3a).Weathered,
            Lumps.Ball(new(-0.8f, 0.1f, 0.3f), 1.5f, 0.55f, 0.6f),
            Lumps.Ball(new(0.8f, 0.1f, -0.6f), 1.45f, 0.62f, 0.6f),
            Lumps.Ball(new(0.5f, 0.1f, 1), 1.2f, 0.5f, 0.6f));
        for (int cane = 0; cane < 20; cane++)
        {
            var root = Arena.Around(cane * Shaping.GoldenAngle, dice.Between(0.6f, 2.3f)) with { Y = -0.1f };
            var end = root + Arena.Around(cane * Shaping.GoldenAngle + dice.Between(1.2f, 2.2f), dice.Between(0.9f, 1.4f));
            var bend = (root + end) / 2 + Vector3.UnitY * dice.Between(1.4f, 2.4f);
            Vector3 At(float share) => Shaping.Arc(root, bend, end, share);

            model.Tube([root, At(0.33f), At(0.66f), end], [0.13f, 0.12f, 0.1f, 0.06f], 4, [0x3a2440, 0x5a2f56, 0x6a3a5e, 0x4a2a48], false);
            for (float share = 0.25f; share < 0.9f; share += 0.17f)
                model.Cone(At(share), At(share) + (Arena.Around(dice.Angle(), 0.2f) with { Y = 0.32f }), 0.065f, 0xf05a50, 3);
        }

        return model;
    }
}

namespace Zelko.Content;

/// <summary>A kind of stone, and what lies on its tops: moss, snow or nothing.</summary>
/// <param name="CapFrom">How far a face must look up to carry the cap.</param>
public sealed record Stone(Shades Shades, Paint? Cap = null, float CapFrom = 0.72f, float Boxiness = 0.85f)
{
    public Paint PaintOf(Facet facet) =>
        Cap is { } cap && facet.Normal.Y > CapFrom && facet.Center.Y > 0.2f ? cap.Speckled(facet.Center) : Shades.Weathered(facet);
}

/// <summary>Boulders, columns, arches and crystals.</summary>
public static class Rocks
{
    /// <summary>Two boulders to hide behind: a broad one and a tall one.</summary>
    public static Sculpture[] Boulders(Stone stone) =>
        [Rock(1, new(2.1f, 1.6f, 1.7f), 110, stone), Rock(2, new(1.7f, 2, 1.5f), 110, stone)];

    public static Sculpture[] Small(Stone stone) =>
        [Rock(3, new(0.8f, 0.55f, 0.7f), 36, stone), Rock(4, new(0.6f, 0.42f, 0.6f), 30, stone)];

    /// <summary>Four blocks melted into one, about as wide, high and long from its middle as the size says.</summary>
    public static Sculpture Rock(int seed, Vector3 size, int triangles, Stone stone)
    {
        var dice = new Random(seed * 77 + 5);
        Chain Block(float x, float y, float width, float height, float length)
        {
            var center = new Vector3(x, y, x == 0 ? 0 : dice.Between(-0.35f, 0.35f)) * size;
            var axis = new Vector3(dice.Between(-0.5f, 0.5f), dice.Between(-0.12f, 0.12f), 0.9f) * length * size.Z;
            var (above, below) = (height * size.Y, (height + 0.4f) * size.Y);
            return Lumps.Block(center - axis, center + axis, width * size.X, above, below, stone.Boxiness, 0.12f * size.Y);
        }

        return Lumps.Melt(
            triangles,
            MathF.Max(0.09f, size.Z * 0.14f),
            stone.PaintOf,
            Block(0, 0.45f, 0.62f, 0.5f, 0.42f),
            Block(dice.Between(0.35f, 0.5f), 0.2f, 0.42f, 0.36f, 0.3f),
            Block(-dice.Between(0.3f, 0.5f), 0.25f, 0.4f, dice.Between(0.3f, 0.5f), 0.28f),
            Block(dice.Between(-0.2f, 0.2f), 0.8f, 0.38f, 0.3f, 0.24f));
    }

    /// <summary>A six-sided prism with dark flanks and a light top that is cut aslant.</summary>
    public static void Column(this Sculpture model, Vector3 foot, float radius, float height, Shades stone, float turn)
    {
        const float Slant = 0.16f;

        var level = Outlines.Round(foot, radius * 0.95f, 6, turn).Raised(height);
        model.Slab(
            [.. level.Select(point => point + Vector3.UnitY * (point.X - foot.X) * Slant)],
            Outlines.Round(foot, radius, 6, turn).Raised(-1.2f),
            stone.Light.Speckled(foot, 0.2f),
            side => stone.Dark.Speckled(foot, 0.26f) * Noise.Vary(side, (int)(foot.X * 9), 0.1f));
    }

    /// <summary>Packed columns, highest in the middle.</summary>
    public static Sculpture Columns(int seed, int rings, float radius, float height, Shades stone)
    {
        const float Fall = 0.64f;

        var model = new Sculpture();
        foreach (var (column, row) in Cells.Within(rings))
        {
            int ring = Math.Max(Math.Abs(column + row), Math.Max(Math.Abs(column), Math.Abs(row)));
            if (ring > rings || ring == rings && Noise.Cell(column + seed, row + seed * 3) < 0.25f)
                continue;

            var foot = Plan.Spot((column + row * 0.5f) * 1.76f, row * 1.53f) * radius;
            model.Column(foot, radius, height * MathF.Pow(Fall, ring) * Noise.Vary(column + seed * 7, row, 0.25f), stone, MathF.PI / 6);
        }

        return model;
    }

    /// <summary>A natural arch whose feet stand on the x axis.</summary>
    public static Sculpture Arch(int seed, float span, float rise, float thickness, Stone stone)
    {
        const int Blocks = 7;

        Vector3 Joint(int number)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * number / Blocks);
            float aside = (Noise.Cell(number + 3, seed) - 0.5f) * thickness / 2;
            return new(-cos * span / 2 * Noise.Vary(number, seed, 0.05f), sin * (rise + 1) - 1, aside);
        }

        Chain Block(int number)
        {
            float girth = thickness * (Noise.Vary(number, seed + 4, 0.12f) + 0.07f * Math.Abs(number - Blocks / 2));
            return Lumps.Block(Joint(number), Joint(number + 1), girth, girth * 0.85f, girth * 0.75f, 1, 0.12f);
        }

        return Lumps.Melt(300, thickness * 0.24f, stone.PaintOf, [.. Enumerable.Range(0, Blocks).Select(Block)]);
    }

    /// <summary>One tall crystal with smaller ones leaning away from it. Of glowing shades only every other side glows.</summary>
    public static Sculpture Crystals(int seed, int count, float size, Shades shades)
    {
        var model = new Sculpture();
        var dice = new Random(seed);
        for (int i = 0; i < count; i++)
        {
            var outward = Plan.Around(i * Shaping.GoldenAngle + dice.Between(-0.3f, 0.3f));
            var foot = (outward * (i == 0 ? 0 : size * dice.Between(0.12f, 0.26f))) with { Y = -0.3f };
            var axis = (outward * (i == 0 ? 0.1f : 0.42f) + Vector3.UnitY).Unit() * size * (i == 0 ? 1 : dice.Between(0.35f, 0.75f));
            float radius = axis.Length() * dice.Between(0.13f, 0.18f);
            var (side, up) = Shaping.Frame(axis.Unit());
            var shoulder = Sculpture.Circle(foot + axis * 0.68f, side * radius, up * radius, 5);

            Paint PaintOf(int face, float lightness)
            {
                var paint = shades[lightness + 0.5f * Noise.Cell(face, i + seed)];
                return face % 2 == 0 ? paint : paint.Glossy * 0.85f;
            }

            model.Band(Sculpture.Circle(foot, side * radius * 0.72f, up * radius * 0.72f, 5), shoulder, face => PaintOf(face, 0.1f));
            model.Fan(shoulder, foot + axis, face => PaintOf(face, 0.5f));
        }

        return model;
    }
}

namespace Zelko.Content;

/// <summary>A ring of mountains.</summary>
/// <param name="Radius">How far off its peaks stand.</param>
/// <param name="Low">The height of its saddles; peaks reach up to <paramref name="High"/>.</param>
/// <param name="Haze">The paint into which its feet fade.</param>
public sealed record MountainRange(float Radius, float Low, float High, Shades Rock, Paint Haze)
{
    /// <summary>Above this height the faces are snow.</summary>
    public float SnowLine { get; init; } = float.PositiveInfinity;

    public float Foot { get; init; } = -6;
}

/// <summary>The makers of what is far away. It is drawn without light or fog, so both are painted on.</summary>
public static class Distance
{
    const float StarDistance = 270;

    public static void Mountains(this Site site, MountainRange range)
    {
        const int Sides = 48;
        (float Out, float Share)[] slope = [(-30, 0), (-17, 0.4f), (-8, 0.68f), (0, 1)];
        int seed = (int)range.Radius;

        float Ridge(float angle) => float.Lerp(range.Low, range.High, Noise.At(Plan.Around(angle), 2.6f, seed, 3));

        Vector3 PointAt(Knot knot)
        {
            var (outward, share) = slope[knot.Ring];
            float peak = 1 + (knot.Side % 2 == 0 ? 0.3f : -0.14f) * Noise.Cell(knot.Side, seed);
            float crag = knot.Ring == slope.Length - 1 ? peak : knot.Vary(seed, 0.2f);
            float angle = knot.Angle + (knot.Vary(20, 0.3f) - 1) * MathF.Tau / Sides;
            var spot = Plan.Around(angle, range.Radius + outward * knot.Vary(31, 0.25f));
            return spot with { Y = knot.Ring == 0 ? range.Foot : Ridge(knot.Angle) * share * crag };
        }

        site[Stratum.Backdrop].Loft(slope.Length, Sides, PointAt, face =>
        {
            float light = site.Sunniness(face.Normal);
            var paint = range.Rock[light].Mix(0xf6fafc, face.Center.Y > range.SnowLine ? 0.45f + 0.5f * light : 0);
            return new Shades(range.Haze, paint)[0.15f + face.Center.Y / (0.6f * range.High)];
        });
    }

    /// <summary>A cone with a glowing crater, from which lava runs down the side that faces the arena.</summary>
    public static void Volcano(this Site site, Vector3 foot, float radius, float height, Shades rock, Paint haze)
    {
        const int Sides = 34;
        (float Radius, float Height)[] profile =
            [(0.08f, 0.9f), (0.17f, 1), (0.24f, 0.8f), (0.33f, 0.6f), (0.46f, 0.42f), (0.64f, 0.24f), (1, 0)];
        (int Side, int LastRing)[] flows = [(22, 2), (25, 4), (28, 3)];

        // In the distance a glossy face keeps its colour in every mood.
        var lava = new Shades(Paint.Gloss(0xf0501a), 0xffd060);

        site[Stratum.Backdrop].Loft(
            profile.Length,
            Sides,
            knot => foot + Plan.Around(knot.Angle, profile[knot.Ring].Radius * radius * knot.Vary(60, 0.09f))
                + Vector3.UnitY * profile[knot.Ring].Height * height * knot.Vary(66, 0.06f),
            face => face.Ring == 0 || flows.Any(flow => face.Side == flow.Side && face.Ring <= flow.LastRing)
                ? lava[face.Center.Y / height - 0.3f * Shaping.Hash(face.Center)]
                : new Shades(haze, rock[site.Sunniness(face.Normal)])[0.05f + 2 * face.Center.Y / height]);
    }

    /// <summary>A ring of heaped clouds with flat undersides, between two heights.</summary>
    public static void Clouds(this Site site, int count, float lowest, float highest, Shades shades)
    {
        var dice = site.Dice;
        Sculpture[] shapes = [.. Enumerable.Range(3, 3).Select(heaps => Cloud(dice, heaps, shades))];
        for (int i = 0; i < count; i++)
        {
            float angle = (i + dice.Between(-0.3f, 0.3f)) * MathF.Tau / count;
            var center = Plan.Around(angle, dice.Between(125, 170)) with { Y = dice.Between(lowest, highest) };
            site[Stratum.Clouds].Add(dice.OneOf(shapes), Plan.Placement(center, dice.Between(6, 9.5f), MathF.PI / 2 - angle));
        }
    }

    /// <summary>Heaps of cloud far below that fade into the horizon.</summary>
    public static void CloudSea(this Site site, float level, Shades shades, Paint haze)
    {
        float HeightAt(Vector3 spot) => level + 13 * (Noise.At(spot, 0.045f, 50, 50) - 0.4f) + 3 * Shaping.Hash(spot);

        foreach (var (a, b, c) in Lofts.Grid(step: 8, fine: 50, reach: 260, HeightAt))
        {
            var paint = shades[1.5f * site.Sunniness(Vector3.Cross(b - a, c - a).Unit()) - 0.72f + 0.035f * (c.Y - level)];
            site[Stratum.Clouds].Triangle(a, b, c, paint.Mix(haze, Maths.SmoothStep(70, 240, Maths.Flat(c).Length())));
        }
    }

    public static void NightSky(this Site site, int stars)
    {
        var dice = site.Dice;
        for (int i = 0; i < stars; i++)
        {
            var direction = Plan.Around(dice.Angle()) with { Y = MathF.Tan(0.2f + 1.2f * MathF.Pow(dice.NextSingle(), 2)) };
            Disc(site, direction, dice.Between(0.3f, 0.8f), 4, new Shades(0xffe8d0, 0xc8d8ff));
        }

        AddMoon(site[Stratum.Stars]);
    }

    static void AddMoon(Sculpture sky)
    {
        const float Radius = 13;
        (float Right, float Up, float Size)[] craters =
            [(0.3f, 0.28f, 0.24f), (-0.38f, -0.08f, 0.19f), (0.06f, -0.46f, 0.15f), (-0.2f, 0.52f, 0.1f), (0.58f, -0.22f, 0.09f)];

        var (side, up) = Shaping.Frame(-Moods.TowardMoon);
        void Round(float right, float high, float size, int sides, float nearer, Paint paint)
        {
            var center = Moods.TowardMoon * (StarDistance - nearer) + (side * right + up * high) * Radius;
            sky.Fan(Sculpture.Circle(center, side * size * Radius, up * size * Radius, sides), center, _ => paint);
        }

        Round(0, 0, 1, 24, 0, 0xfff3dc);
        foreach (var (right, high, size) in craters)
        {
            Round(right, high, size, 9, 2, 0xe0d0c4);
            Round(right + 0.02f, high - 0.03f, size * 0.72f, 8, 4, 0xeaddcf);
        }
    }

    static float Sunniness(this Site site, Vector3 normal) => Maths.Clamp01(0.42f + 0.75f * Vector3.Dot(normal, site.Sun));

    static void Disc(Site site, Vector3 direction, float radius, int sides, Shades shades)
    {
        var center = direction.Unit() * StarDistance;
        var (side, up) = Shaping.Frame(-direction.Unit());
        site[Stratum.Stars].Fan(Sculpture.Circle(center, side * radius, up * radius, sides), center, i => shades[Noise.Cell(i, 5)]);
    }

    static Sculpture Cloud(Random dice, int heaps, Shades shades)
    {
        Chain Heap(int number)
        {
            float fromMiddle = number - (heaps - 1) / 2f;
            float radius = dice.Between(1, 1.4f) * (1 - 0.22f * MathF.Abs(fromMiddle));
            var center = Plan.Spot(fromMiddle * 1.25f, dice.Between(-0.3f, 0.3f));
            return Lumps.Ball(center, radius, radius * dice.Between(0.9f, 1.15f), radius * 0.3f);
        }

        // Glowing faces are spared the shading of hollows, which would make a cloud look dirty.
        Paint PaintOf(Facet facet) => shades[0.62f + 0.55f * facet.Normal.Y + 0.14f * Shaping.Hash(facet.Center)].Glowing;
        return Lumps.Melt(110, 0.22f, PaintOf, [.. Enumerable.Range(0, heaps).Select(Heap)]);
    }
}

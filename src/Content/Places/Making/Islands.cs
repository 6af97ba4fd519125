namespace Zelko.Content;

/// <summary>A floating island, told by the middle of its top.</summary>
public sealed record Island(float X, float Z, float Radius, float Height)
{
    public Vector3 Top => new(X, Height, Z);

    public float Shore(float angle) => Radius * (0.9f + 0.22f * Noise.At(Plan.Around(angle), 1.5f, X + 60, Z + 60));

    /// <summary>Whether a spot lies on the island, at least so far from its shore.</summary>
    public bool Carries(Vector3 spot, float margin = 0) => Plan.Apart(spot, Top) + margin < Shore(Plan.AngleOf(spot - Top));
}

/// <summary>The makers of rock that hangs in the air or rises out of the clouds.</summary>
public static class Islands
{
    static readonly (float Width, float Depth, Paint Paint)[] IslandBands =
    [
        (1.02f, 0, 0x5f8f38), (1.05f, 0.35f, 0x9a7a56), (0.95f, 0.9f, 0xb8946a), (0.86f, 2.2f, 0xa08468),
        (0.62f, 4.2f, 0x8a7468), (0.34f, 6.6f, 0x74666c), (0.1f, 9.5f, 0x6a6070), (0, 11.5f, default),
    ];

    static readonly (float Width, float Depth, Paint Paint)[] PillarBands =
    [
        (0, 0, 0x86b44c), (0.92f, 0, 0x5f8f38), (1, 0.4f, 0x9a7a56), (0.85f, 1, 0xb8946a), (0.8f, 6, 0x9a7a5c),
        (1.05f, 6.8f, 0xa8886a), (1.1f, 14, 0x8a7468), (1.5f, 15.5f, 0x7a6a6c), (1.9f, 46, default),
    ];

    /// <summary>A level top of grass with a lip, over bands of rock that end in a root.</summary>
    /// <param name="footing">Solid for an island that rises through the floor on which hunters fly.</param>
    /// <param name="load">What stands on such an island.</param>
    public static void Float(
        this Site site, Island island, Func<Vector3, Paint> grassAt, Footing footing = Footing.Cover, Sculpture? load = null)
    {
        int sides = Math.Max(10, (int)(island.Radius * 2.8f));
        int seed = (int)island.X;
        float depthScale = 0.45f + island.Radius * 0.07f;
        Vector3 PointAt(Knot knot, float width) => island.Top + Plan.Around(knot.Angle, island.Shore(knot.Angle) * width);

        var rock = new Sculpture();
        rock.Loft(
            IslandBands.Length,
            sides,
            knot => PointAt(knot, IslandBands[knot.Ring].Width * (knot.Ring < 2 ? 1 : knot.Vary(seed, 0.12f)))
                - Vector3.UnitY * IslandBands[knot.Ring].Depth * depthScale * knot.Vary(50, 0.15f),
            face => IslandBands[face.Ring].Paint.Speckled(face.Center, 0.22f));

        // An even number of steps, so that the last ring is turned like the rock's first.
        int steps = 2 * Math.Max(1, (int)(island.Radius / 2.8f));
        var grass = new Sculpture();
        grass.Loft(
            steps + 1,
            sides,
            knot => PointAt(knot, IslandBands[0].Width * knot.Ring / steps * (knot.Ring < steps ? knot.Vary(seed, 0.05f) : 1)),
            face => grassAt(face.Center).Speckled(face.Center, MathF.Min(0.1f, 0.03f * face.Ring)));
        if (footing == Footing.Cover)
        {
            site[Stratum.Ground].Faces.AddRange(grass.Faces);
            site[Stratum.Cover].Faces.AddRange(grass.Faces);
        }
        else
        {
            rock.Faces.AddRange(grass.Faces);
        }

        site.Stand(rock, footing, load);
    }

    /// <summary>A pillar that grows wider on its way down into the clouds.</summary>
    public static void Pillar(this Site site, Vector3 top, float radius, Sculpture load)
    {
        var rock = new Sculpture();
        rock.Loft(
            PillarBands.Length,
            8,
            knot => top + Plan.Around(knot.Angle, radius * PillarBands[knot.Ring].Width * knot.Vary((int)top.X, 0.16f))
                - Vector3.UnitY * PillarBands[knot.Ring].Depth,
            face => PillarBands[face.Ring].Paint.Speckled(face.Center, 0.2f));
        site.Stand(rock, Footing.Solid, load);
    }
}

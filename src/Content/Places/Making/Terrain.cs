namespace Zelko.Content;

/// <summary>How a field of plates is cut.</summary>
/// <param name="Size">The distance from one plate's middle to the next.</param>
/// <param name="Lift">How far the plates lie above the walking height.</param>
/// <param name="Depth">How far their flanks reach down into the grooves; 0 for plates that lie edge to edge.</param>
/// <param name="IsLaid">Nearly square and in rows, as people lay them; else as a crust cracks.</param>
public readonly record struct PlateCut(float Size, float Lift, float Depth = 0, bool IsLaid = false);

/// <summary>One plate: its paint, the width of the groove round it and the paint of its flanks when they are more than a crack.</summary>
public readonly record struct GroundPlate(Paint Paint, float Groove = 0, Paint? Flank = null);

/// <summary>The makers of the ground: a faceted sheet, plates with grooves laid over it, and pools.</summary>
public static class Terrain
{
    /// <summary>The height of every pool's surface.</summary>
    public const float PoolLevel = -0.14f;

    const float BasinDepth = 0.5f;
    const float PlateReach = 44;

    /// <summary>Lays the ground itself. Call it after the props are set, for it is shaded round them.</summary>
    /// <param name="sinkAt">How far the sheet lies below the walking height, where plates cover it.</param>
    public static void Sheet(this Site site, Func<Vector3, Paint> paintAt, float step = 1.45f, Func<Vector3, float>? sinkAt = null)
    {
        var place = site.Place;
        float HeightAt(Vector3 spot) => place.Height(spot) - BasinDepth * place.Basin(spot) - (sinkAt?.Invoke(spot) ?? 0);

        foreach (var (a, b, c) in Lofts.Grid(step, fine: 33, reach: 92, HeightAt))
        {
            var paint = paintAt(c);
            if (paint.Finish != Finish.Glow)
                paint = paint.Speckled(c) * site.Openness(c);
            site[Stratum.Ground].Triangle(a, b, c, paint, NormalAt(place, c));
        }
    }

    /// <summary>Lays the cells of a jittered grid as plates.</summary>
    /// <param name="plateAt">Gets a cell's middle and a chance number; null leaves the cell bare.</param>
    public static void Plates(this Site site, PlateCut cut, Func<Vector3, float, GroundPlate?> plateAt)
    {
        const float Unevenness = 0.03f;

        int cells = (int)(PlateReach / cut.Size);
        foreach (var (row, column) in Cells.Within(cells))
        {
            float chance = Noise.Cell(column * 3 + 7, row * 5 + 1);
            if (plateAt(CellMiddle(column, row, cut) * cut.Size, chance) is not { } plate)
                continue;

            float lift = cut.Lift + (cut.Depth > 0 ? (chance - 0.5f) * Unevenness : 0);
            var outline = CellOutline(column, row, cut, plate.Groove / cut.Size);
            Vector3[] top = [.. outline.Select(at => site.Place.OnGround(at * cut.Size, lift))];
            var foot = cut.Depth > 0 ? top.Raised(-cut.Depth) : null;
            site[Stratum.Paving].Slab(top, foot, plate.Paint, _ => plate.Flank ?? plate.Paint.Cracked);
        }
    }

    /// <summary>Fills a hazard's basin with a star of facets, from the light shade in its heart to the dark one at its shore.</summary>
    public static void Pool(this Site site, Hazard pool, Shades shades)
    {
        float[] shares = [0, 0.3f, 0.66f, 1.25f];
        site[Stratum.Paving].Loft(
            shares.Length,
            Math.Max(9, (int)(pool.Radius * 3)),
            knot => pool.Center + Vector3.UnitY * PoolLevel
                + Plan.Around(knot.Angle, pool.Shore(knot.Angle) * shares[knot.Ring] * knot.Vary((int)pool.X, 0.1f)),
            face => shades[1.05f - 0.36f * face.Ring - 0.35f * Shaping.Hash(face.Center)]);
    }

    /// <summary>Sets small rocks along a hazard's shore.</summary>
    public static void Rim(this Site site, Hazard hazard, params Sculpture[] rocks)
    {
        const float Spacing = 1.1f;

        int count = (int)(MathF.Tau * hazard.Radius / Spacing);
        for (int i = 0; i < count; i++)
        {
            float angle = (i + site.Dice.Between(-0.3f, 0.3f)) * MathF.Tau / count;
            var spot = hazard.Center + Plan.Around(angle, hazard.Shore(angle) * 1.06f + site.Dice.Between(0, 0.35f));
            site.Strew(rocks[i % rocks.Length], spot, 0.45f, 0.85f);
        }
    }

    static Vector3 NormalAt(Place place, Vector3 spot)
    {
        const float Reach = 0.6f;

        float Fall(Vector3 direction) => place.Height(spot - direction * Reach) - place.Height(spot + direction * Reach);
        return new(Fall(Vector3.UnitX), 2 * Reach, Fall(Vector3.UnitZ));
    }

    static Vector3 CellMiddle(int column, int row, PlateCut cut)
    {
        const float Jitter = 0.92f, LaidJitter = 0.12f;

        var shift = Plan.Spot(Noise.Cell(column + 300, row + 100) - 0.5f, Noise.Cell(row + 500, column + 200) - 0.5f);
        return cut.IsLaid ? Plan.Spot(column, row) + shift * LaidJitter : Plan.Spot(column + (row & 1) * 0.5f, row) + shift * Jitter;
    }

    // All that is nearer to this cell's middle than to any neighbour's, less half the groove.
    static Vector3[] CellOutline(int column, int row, PlateCut cut, float groove)
    {
        const int NeighbourReach = 2;

        var middle = CellMiddle(column, row, cut);
        var outline = Outlines.Round(middle, 3, 4);
        foreach (var (across, along) in Cells.Within(NeighbourReach))
        {
            var toNeighbour = CellMiddle(column + across, row + along, cut) - middle;
            if (toNeighbour != Vector3.Zero)
                outline = Outlines.Cut(outline, middle + (toNeighbour - toNeighbour.Unit() * groove) / 2, toNeighbour.Unit());
        }

        return outline;
    }
}

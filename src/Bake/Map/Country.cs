using Zelko.Content;

namespace Zelko.Bake;

/// <summary>A patch of one land, with the landmark that stands at its centre.</summary>
sealed record Patch(Vector3 Center, Land Land, Sculpture Landmark, float Size);

/// <summary>A faceted relief: hills and pools by its lands, flat along a way, and strewn with props. +z is toward the viewer.</summary>
/// <param name="regionAt">The land at an x, where no patch lies.</param>
/// <param name="shore">The z beyond which there is sea.</param>
sealed class Country(Func<float, Land> regionAt, IReadOnlyList<Patch> patches, Vector3[] way, float shore)
{
    const float Facet = 11, PropPitch = 9;
    const float PoolLevel = -3;
    const float WayWidth = 9, WayBanks = 46;
    const float PatchRadius = 74, LandmarkRoom = 26;

    /// <summary>How far borders stray from their lines, and over how many units two lands mix there.</summary>
    const float Stray = 90, Mixing = 13;

    static readonly Paint Trodden = 0xe9cf94, Shallows = 0x8fdce0;

    public List<Face> Build(Rect area)
    {
        var model = new Sculpture();
        foreach (var (column, row) in Cells(area, Facet))
            AddGround(model, column, row);
        foreach (var (column, row) in Cells(area, PropPitch))
            AddProp(model, column, row);
        foreach (var patch in patches)
            Set(model, patch.Landmark, patch.Center, patch.Size, turn: 0.4f);
        return model.Faces;
    }

    static IEnumerable<(int Column, int Row)> Cells(Rect area, float pitch) =>
        from column in Enumerable.Range((int)(area.X / pitch), (int)(area.Width / pitch) + 1)
        from row in Enumerable.Range((int)(area.Y / pitch), (int)(area.Height / pitch) + 1)
        select (column, row);

    static Vector3 Jittered(int column, int row, float pitch) =>
        new Vector3(column + 0.7f * Noise.Cell(column, row), 0, row + 0.7f * Noise.Cell(row + 99, column)) * pitch;

    void AddGround(Sculpture model, int column, int row)
    {
        Vector3[] corners = [CornerAt(column, row), CornerAt(column, row + 1), CornerAt(column + 1, row + 1), CornerAt(column + 1, row)];
        int first = (column + row) & 1;
        foreach (int from in (int[])[first, first + 2])
        {
            var (a, b, c) = (corners[from], corners[(from + 1) % 4], corners[(from + 2) % 4]);
            model.Triangle(a, b, c, PaintAt((a + b + c) / 3));
        }
    }

    Vector3 CornerAt(int column, int row)
    {
        var spot = Jittered(column, row, Facet);
        return spot with { Y = Math.Max(HeightAt(spot), PoolLevel) };
    }

    Paint PaintAt(Vector3 spot)
    {
        if (spot.Y <= PoolLevel + 0.01f)
        {
            var pool = SeaAt(spot) > 0.15f ? Land.Water.Mix(Shallows, 1 - SeaAt(spot)) : LandAt(spot).Pools;
            return pool.Speckled(spot, pool.Finish == Finish.Glow ? 0.3f : 0.07f);
        }

        var ground = Mixed(spot, land => land.Ground[spot.Y / (land.Hills / 2)].Color);
        float trodden = 0.5f * Maths.SmoothStep(1.6f * WayWidth, 0.6f * WayWidth, ToWay(spot));
        float beach = Maths.SmoothStep(0.05f, 0.3f, SeaAt(spot)) * Maths.Rate(5, 0, spot.Y);
        return new Paint(ground).Mix(Trodden, Math.Max(trodden, 0.8f * beach)).Speckled(spot, 0.05f);
    }

    void AddProp(Sculpture model, int column, int row)
    {
        var spot = Jittered(column, row, PropPitch);
        var land = LandAt(spot);
        float crowding = Maths.SmoothStep(0.35f, 0.75f, Noise.At(spot, 0.02f, 11, 5));
        bool isFree = ToWay(spot) > 2.6f * WayWidth && ToLandmark(spot) > LandmarkRoom && HeightAt(spot) > PoolLevel + 2;
        if (!isFree || Noise.Cell(column + 7, row) > land.Cover * (0.06f + 0.6f * crowding))
            return;

        var prop = land.Props[(int)(Noise.Cell(column, row + 31) * 0.999f * land.Props.Length)];
        Set(model, prop, spot, 2.9f * Noise.Vary(row, column, 0.22f), turn: column + row);
    }

    void Set(Sculpture model, Sculpture prop, Vector3 spot, float size, float turn)
    {
        var foot = Matrix4x4.CreateTranslation(spot with { Y = HeightAt(spot) });
        model.Add(prop, Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(turn) * foot);
    }

    float HeightAt(Vector3 spot)
    {
        var shape = Mixed(spot, land => new(land.Hills, land.Sink, 0));
        float swell = 0.72f * Noise.At(spot, 0.021f, 3, 7) + 0.28f * Noise.At(spot, 0.06f, 0, 3);
        float wild = Maths.SmoothStep(WayWidth, WayBanks, Math.Min(ToWay(spot), ToLandmark(spot) - WayWidth));
        return float.Lerp(wild * (swell * swell * 1.5f * shape.X - shape.Y), 4 * PoolLevel, SeaAt(spot));
    }

    /// <summary>0 inland, 1 in the open sea.</summary>
    float SeaAt(Vector3 spot) =>
        Maths.SmoothStep(shore - 45, shore + 25, spot.Z + 50 * (Noise.At(spot with { Z = 0 }, 0.014f, 0, 4) - 0.5f));

    Land LandAt(Vector3 spot)
    {
        var strayed = Maths.Flat(spot) + Stray * new Vector3(Noise.At(spot, 0.012f, 5, 1) - 0.5f, 0, Noise.At(spot, 0.016f, 8, 9) - 0.5f);
        var blurred = Vector3.Lerp(Maths.Flat(spot), strayed, 0.5f);
        var nearest = patches.MinBy(patch => Vector3.DistanceSquared(patch.Center, blurred))!;
        return Vector3.Distance(nearest.Center, blurred) < PatchRadius ? nearest.Land : regionAt(strayed.X);
    }

    /// <summary>The mean of a value over the lands round a spot.</summary>
    Vector3 Mixed(Vector3 spot, Func<Land, Vector3> valueOf) =>
        Sculpture.Circle(spot, Vector3.UnitX * Mixing, Vector3.UnitZ * Mixing, 3).Select(near => valueOf(LandAt(near))).ToArray().Middle();

    float ToLandmark(Vector3 spot) => patches.Min(patch => Vector3.Distance(patch.Center, Maths.Flat(spot)));

    float ToWay(Vector3 spot) => way.Zip(way.Skip(1)).Min(leg =>
    {
        var (along, offset) = (leg.Second - leg.First, Maths.Flat(spot) - leg.First);
        return Vector3.Distance(offset, along * Maths.Clamp01(Vector3.Dot(offset, along) / along.LengthSquared()));
    });
}

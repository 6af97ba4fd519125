namespace Zelko.Content;

/// <summary>The makers of what closes an arena to the eye: woods, walls of prisms, cliffs, and flagged ropes across the openings.</summary>
public static class Borders
{
    const float RopeHalfWidth = 4.4f;

    /// <summary>How far walls stand behind the border: the camera of a hunter who backs away to it needs the room.</summary>
    const float RoomForLens = 2.3f;

    /// <summary>0 in an opening, 1 where the border stands at its full height.</summary>
    public static float Closedness(this Place place, float angle) => place.Openings.Min(opening =>
        Maths.SmoothStep(4.6f, 8.5f, MathF.Abs(MathF.IEEERemainder(angle - Plan.AngleOf(opening), MathF.Tau)) * Arena.Border));

    /// <summary>Strings two ropes with flags across every opening: the sign that hunters stop here.</summary>
    public static void RopeOffOpenings(this Site site)
    {
        foreach (float angle in site.Place.Openings.Select(Plan.AngleOf))
        {
            var middle = Arena.OnEdge(angle, Arena.Border + 0.4f);
            var across = Arena.OnEdge(angle + 0.01f, Arena.Border + 0.4f) - middle;
            var left = site.Place.OnGround(middle - across.Unit() * RopeHalfWidth);
            var right = site.Place.OnGround(middle + across.Unit() * RopeHalfWidth);
            var model = new Sculpture();
            model.Stake(left, 2.5f);
            model.Stake(right, 2.5f);
            model.Pennants(left + Vector3.UnitY * 2.3f, right + Vector3.UnitY * 2.3f, site.Place.Flags, sag: 0.35f, size: 0.44f);
            model.Pennants(left + Vector3.UnitY * 1.25f, right + Vector3.UnitY * 1.25f, site.Place.Flags, sag: 0.22f, size: 0.34f);
            site.Stand(model, Footing.None);
        }
    }

    /// <summary>Plants a wood from the border outward, with simpler trees in the distance.</summary>
    public static void Thicket(this Site site, int attempts, Sculpture[] near, Sculpture[] far)
    {
        const float FarEdge = 42;

        for (int i = 0; i < attempts; i++)
        {
            // Squaring the chance crowds the trees toward the arena, where gaps would show.
            float edge = Arena.Border + 1.6f + 24 * MathF.Pow(site.Dice.NextSingle(), 2);
            float angle = site.Dice.Angle();
            var spot = Arena.OnEdge(angle, edge);
            if (site.Place.Closedness(angle) < 0.1f && edge < 50 || !site.HasRoom(spot, edge < FarEdge ? 2.3f : 3.4f))
                continue;

            site.Strew(site.Dice.OneOf(edge < FarEdge ? near : far), spot, 0.95f, 1.5f);
            site.Take(spot, 0.9f);
        }
    }

    /// <summary>Closes the gaps between the trees at knee height.</summary>
    public static void Hedge(this Site site, int count, params Sculpture[] props)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = (i + site.Dice.Between(0, 0.5f)) * MathF.Tau / count;
            if (site.Place.Closedness(angle) > 0)
                site.Strew(site.Dice.OneOf(props), Arena.OnEdge(angle, Arena.Border + site.Dice.Between(0.8f, 1.6f)), 1.1f, 1.7f);
        }
    }

    /// <summary>Three rows of six-sided columns that rise outward.</summary>
    public static void Prisms(this Site site, Shades stone)
    {
        const int Rows = 3;

        var wall = new Sculpture();
        for (int row = 0; row < Rows; row++)
            AddPrisms(wall, site.Place, row, stone);
        site.Stand(wall, Footing.Cover);
    }

    static void AddPrisms(Sculpture wall, Place place, int row, Shades stone)
    {
        const float Radius = 1.5f;

        float edge = Arena.Border + RoomForLens + Radius * (0.9f + 1.55f * row);
        int count = (int)(MathF.Tau * (edge + 3) / (Radius * 1.75f));
        for (int i = 0; i < count; i++)
        {
            float angle = (i + row * 0.5f + 0.3f * Noise.Cell(i, row)) * MathF.Tau / count;
            float height = (2.2f + 2.4f * row + 3.5f * Noise.At(Plan.Around(angle), 2, 9, 9)) * Noise.Vary(i / 2, row + 5, 0.35f);
            height *= place.Closedness(angle);
            var foot = place.OnGround(Arena.OnEdge(angle, edge + 0.7f * Noise.Cell(i, row + 9)));
            if (height > 0.1f)
                wall.Column(foot, Radius * Noise.Vary(i, row + 3, 0.15f), height + 0.5f, stone, Noise.Cell(i, 4));
        }
    }

    /// <summary>
    /// A faceted cliff. Each step of its profile tells how far out it lies and its share of the height. Its corners are returned by
    /// side and step, for what runs down along its edges.
    /// </summary>
    public static Func<int, int, Vector3> Cliff(
        this Site site, Func<float, float> heightAt, (float Out, float Up)[] profile, Func<LoftFace, Paint> paintOf)
    {
        const int Sides = 96;
        const float Buried = 1.2f;

        Vector3 PointAt(Knot knot)
        {
            float angle = knot.Angle + (knot.Vary(0, 0.25f) - 1) * MathF.Tau / Sides;
            float buttress = 1.6f * Noise.Cell(knot.Side / 3, 77) + (knot.Ring == 0 ? 0 : knot.Vary(20, 0.6f) - 1);
            float closedness = site.Place.Closedness(angle);

            // Where the cliff runs out low, its overhang would come down on the hunters.
            var (outward, up) = profile[knot.Ring];
            var spot = Arena.OnEdge(angle, Arena.Border + RoomForLens)
                + Plan.Around(angle, MathF.Max(outward, outward * closedness) + buttress);
            float rise = up * heightAt(angle) * knot.Vary(40, 0.12f) * closedness;
            return spot with { Y = site.Place.Height(spot) - Buried + rise };
        }

        var wall = new Sculpture();
        wall.Loft(profile.Length, Sides, PointAt, paintOf);
        site.Stand(wall, Footing.Cover);
        return (side, step) => PointAt(Knot.Of(side, step, Sides));
    }
}

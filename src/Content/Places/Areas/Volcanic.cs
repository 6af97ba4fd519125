namespace Zelko.Content;

/// <summary>What the two volcanic places share. Cracks are narrow and orange, pools yellow: one sees which glow hurts.</summary>
static class Volcanic
{
    public static readonly Shades Lava = new(new Paint(Colors.Rgb(0xe8521a), Finish.Glow, Pulse: 0.63f), 0xffe27a);
    public static readonly Shades Embers = new(new Paint(Colors.Rgb(0xc83a18), Finish.Glow, Pulse: 0.3f), 0xff9226);

    /// <summary>What both shed after dark.</summary>
    public static readonly Paint Shine = 0xff6a22;

    public static void Sparks(SceneNode air, int count) =>
        air.Drift(MoteShape.Spark, count, 0.04f, new(0.4f, 1.1f, 0.1f), new(0xff6a20, 0xffd060));

    /// <summary>A plate that reddens with the heat (0 to 1), while its groove widens and begins to glow.</summary>
    public static GroundPlate Crust(Paint cold, float heat) =>
        new(cold.Mix(0xb0644a, 0.4f * heat), Groove: 0.08f + 0.12f * heat, heat > 0.3f ? Embers[heat * 0.7f] : (Paint?)null);

    /// <summary>Fills the place's pools with lava and raises a cone on each vent.</summary>
    public static void SetHazards(Site site, Shades rock)
    {
        var stones = Rocks.Small(new(rock));
        foreach (var hazard in site.Place.Hazards)
        {
            if (hazard.Kind == HazardKind.Vent)
            {
                Vent(site[Stratum.Props], hazard, rock);
                continue;
            }

            site.Pool(hazard, Lava);
            site.Rim(hazard, stones);
        }

        site.Litter(30, stones);
    }

    static void Vent(Sculpture model, Hazard vent, Shades rock)
    {
        (float Share, float Height)[] profile = [(0, 0.12f), (0.36f, 0.14f), (0.48f, 0.36f), (0.7f, 0.22f), (1.05f, -0.1f)];
        model.Loft(
            profile.Length,
            9,
            knot => vent.Center + Plan.Around(knot.Angle, vent.Radius * profile[knot.Ring].Share * knot.Vary(3, 0.1f))
                + Vector3.UnitY * profile[knot.Ring].Height * knot.Vary(7, 0.2f),
            face => face.Ring < 2 ? Lava[0.8f - 0.7f * face.Ring] : rock[0.5f * Shaping.Hash(face.Center)]);
    }
}

namespace Zelko.Content;

/// <summary>What the two volcanic places share. Cracks stay narrow and orange and only pools are yellow, so one sees which glow hurts.</summary>
static class Volcanic
{
    public static readonly Shades Lava = new(new Paint(Colors.Rgb(0xe8521a), Finish.Glow, Pulse: 0.63f), 0xffe27a);
    public static readonly Shades Embers = new(new Paint(Colors.Rgb(0xc83a18), Finish.Glow, Pulse: 0.3f), 0xff9226);

    public static void Sparks(SceneNode air, int count) =>
        air.Drift(MoteShape.Spark, count, 0.04f, new(0.4f, 1.1f, 0.1f), new(0xff6a20, 0xffd060));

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
            knot => vent.Centre + Arena.Around(knot.Angle, vent.Radius * profile[knot.Ring].Share * knot.Vary(3, 0.1f))
                + Vector3.UnitY * profile[knot.Ring].Height * knot.Vary(7, 0.2f),
            face => face.Ring < 2 ? Lava[0.8f - 0.7f * face.Ring] : rock[0.5f * Shaping.Hash(face.Centre)]);
    }
}

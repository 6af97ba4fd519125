namespace Zelko.Content.VillageParts;

/// <summary>A setting under construction: all that stands in it, and its lights.</summary>
sealed class Yard
{
    /// <summary>All that casts a shadow.</summary>
    public Sculpture Model { get; } = new();

    /// <summary>Grass and pebbles, which cast none.</summary>
    public Sculpture Growth { get; } = new();

    /// <summary>Only its shape counts: the setting paints it point by point.</summary>
    public Sculpture Ground { get; } = new();

    /// <summary>What is so far away that its light is painted on.</summary>
    public Sculpture Skyline { get; } = new();

    public List<Lamp> Lamps { get; } = [];
    public List<Halo> Halos { get; } = [];

    /// <summary>The one source of chance for all that is strewn here.</summary>
    public Random Dice { get; } = new(11);

    /// <summary>Moves the model and the lights that <paramref name="build"/> adds.</summary>
    public void Placed(Matrix4x4 placement, Action build)
    {
        var (firstLamp, firstHalo) = (Lamps.Count, Halos.Count);
        Model.Placed(placement, build);
        for (int i = firstLamp; i < Lamps.Count; i++)
            Lamps[i] = Lamps[i] with { Position = Vector3.Transform(Lamps[i].Position, placement) };
        for (int i = firstHalo; i < Halos.Count; i++)
            Halos[i] = Halos[i] with { Position = Vector3.Transform(Halos[i].Position, placement) };
    }

    /// <summary>Builds something round its own origin and sets it at a point, turned by a yaw in radians.</summary>
    public void At(Vector3 foot, float yaw, Action build) => Placed(Plan.Placement(foot, 1, yaw), build);

    /// <summary>Builds something for the right side, and again mirrored.</summary>
    public void BothSides(Action build)
    {
        build();
        Placed(Matrix4x4.CreateScale(-1, 1, 1), build);
    }

    public void Shine(Vector3 position, Paint light, float reach, Flicker flicker, float wavering = 0.3f) =>
        Lamps.Add(new(position, light.Color, reach, flicker, wavering));

    public void Glow(Vector3 position, Paint light, float radius, Flicker flicker) =>
        Halos.Add(Halo.Light(position, radius, light.Color) with { Flicker = flicker });

    /// <summary>Small lights that leave one point, each in its own time.</summary>
    public void Swarm(Vector3 position, Paint light, Drift drift, float reach, int count = 8) =>
        Halos.AddRange(Enumerable.Repeat(Halo.Light(position, 0.06f, light.Color, drift) with { Reach = reach }, count));
}

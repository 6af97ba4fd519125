namespace Zelko.Content;

/// <summary>One battlefield: its ground, its air and its dangers, and the recipe from which the bake makes its meshes.</summary>
public abstract class Place
{
    /// <summary>Pools are dug deeper to the eye; to the feet they stay shallow enough to walk out of.</summary>
    const float WadingDepth = 0.28f;

    /// <summary>In the order of the first digit of their point sets.</summary>
    public static readonly Place[] All =
    [
        new Forest(), new LavaField(), new Caldera(), new FrozenLake(), new SnowyPass(), new SkyIslands(),
        new Swamp(), new Ruin(), new Canyon(),
    ];

    /// <summary>The word that stands for the place in the names of its scene, meshes and cut-scenes.</summary>
    public abstract string Name { get; }

    public string SceneName => "Scene" + Name;

    /// <summary>The two sights that the opening flight passes: one on the west side, one on the east side.</summary>
    public abstract (Vector3 West, Vector3 East) Landmarks { get; }

    public virtual Climate Climate => Climate.Green;

    /// <summary>The place lies in a dusk of its own, even without a mood.</summary>
    public virtual bool HasStarsByDay => false;

    public virtual Hazard[] Hazards => [];

    /// <summary>What hunters have hung up beside the cover.</summary>
    public virtual Lantern[] Lanterns => [];

    /// <summary>All that lights up the place after dark: lanterns, whatever is hot, and the <see cref="Glows"/>.</summary>
    public IEnumerable<NightLight> NightLights =>
        [.. Lanterns.Select(lantern => lantern.LightIn(this)), .. Hazards.Select(hazard => hazard.Light).OfType<NightLight>(), .. Glows];

    /// <summary>The cloths on the ropes that close its openings.</summary>
    public virtual Paint[] Flags => Camp.Flags;

    /// <summary>Its own lights: windows, fires, crystals.</summary>
    protected virtual NightLight[] Glows => [];

    /// <summary>The level directions in which the border opens to a view.</summary>
    public virtual Vector3[] Openings => [];

    public static Place? Named(string name) => All.FirstOrDefault(place => place.Name == name);

    public abstract Atmosphere MakeAtmosphere();

    /// <summary>Puts floating things, steam and smoke below a node.</summary>
    public abstract void FillAir(SceneNode air);

    /// <summary>Sets ground, props, border and distance onto a site. Only the bake calls it.</summary>
    public abstract void Build(Site site);

    /// <summary>The height of the ground. It is 0 at home and round every hazard, so that what stands there needs no fitting.</summary>
    public virtual float Height(Vector3 spot)
    {
        float wildness = Arena.Wildness(spot);
        foreach (var hazard in Hazards)
            wildness *= Maths.SmoothStep(hazard.Radius + 1, hazard.Radius + 6, Plan.Apart(spot, hazard.Center));
        return Relief(spot) * wildness - WadingDepth * Basin(spot);
    }

    /// <summary>The height on which one moves, which is the ground's unless the place is flown over.</summary>
    public virtual float FloorHeight(Vector3 spot) => Height(spot);

    public Vector3 OnGround(Vector3 spot, float lift = 0) => spot with { Y = Height(spot) + lift };

    /// <summary>0 on dry land, 1 well inside a pool.</summary>
    public float Basin(Vector3 spot)
    {
        float deepest = 0;
        foreach (var hazard in Hazards)
            if (hazard.IsPool)
                deepest = MathF.Max(deepest, hazard.Basin(spot));
        return deepest;
    }

    /// <summary>The bumps of the arena and the hills round it.</summary>
    protected abstract float Relief(Vector3 spot);
}

namespace Zelko.Content;

/// <summary>A time of day or a weather, laid over any place's own light and sky. It needs no meshes of its own.</summary>
public sealed record Mood
{
    /// <summary>Factors on the place's own lights.</summary>
    public required (Vector3 Sun, Vector3 Sky, Vector3 Ground) Lights { get; init; }

    public required Vector3 SunDirection { get; init; }

    public required (Paint Horizon, Paint Middle, Paint Zenith) Sky { get; init; }

    /// <summary>How far sky and fog go from the place's colours to the mood's.</summary>
    public required float Strength { get; init; }

    /// <summary>Factors on the distances at which the fog begins and is whole.</summary>
    public required (float Start, float End) Fog { get; init; }

    /// <summary>A factor on the colours of mountains and clouds, whose light is painted on.</summary>
    public required Vector3 FarLight { get; init; }

    /// <summary>A further factor on clouds, which take more of the moon's light than rock does.</summary>
    public float CloudLight { get; init; } = 1;

    /// <summary>How much of them the haze takes.</summary>
    public required float Haze { get; init; }

    /// <summary>A factor on sky, fog and far light over a place that lies in dusk already.</summary>
    public float Gloom { get; init; } = 1;

    /// <summary>Added to the light on the actors' edges, where they would otherwise sink into the ground.</summary>
    public Vector3 Rim { get; init; }

    public bool ShowsStars { get; init; }

    /// <summary>How strongly lanterns, windows and lava light up what is round them.</summary>
    public required float Lamplight { get; init; }

    /// <summary>Puts what floats or falls in this mood below a node.</summary>
    public Action<SceneNode, Climate>? FillAir { get; init; }

    /// <summary>Changes a place as <see cref="PlaceScenery.Build"/> has laid it out.</summary>
    public void LayOver(SceneNode scenery, Climate climate)
    {
        var air = scenery.GetBelow<Atmosphere>()!;
        var stars = scenery.Find(nameof(Stratum.Stars))!;
        float gloom = stars.Active ? Gloom : 1;
        ChangeLight(air);
        ChangeSky(air, gloom);
        foreach (var motes in air.Node.GetAllBelow<Motes>().Where(motes => motes.Shape == MoteShape.Cloud))
            motes.Material.Color = new(FarLight, 1);
        FillAir?.Invoke(air.Node, climate);

        stars.Active = ShowsStars;
        scenery.GetBelow<Lamplight>()!.Strength = Lamplight;
        foreach (string stratum in (string[])[nameof(Stratum.Backdrop), nameof(Stratum.Clouds)])
        {
            // All meshes of a stratum share one material.
            if (scenery.Find(stratum)!.Get<MeshRenderer>()?.SharedMaterial is not { } material)
                continue;
            material.Color = new(FarLight * gloom * (stratum == nameof(Stratum.Clouds) ? CloudLight : 1), 1);
            material[Shaders.HazeName] = new(Vector3.SquareRoot(air.FogColor), Haze);
        }
    }

    void ChangeLight(Atmosphere air)
    {
        air.SunDirection = SunDirection;
        air.SunLight *= Lights.Sun;
        air.SkyLight *= Lights.Sky;
        air.GroundLight *= Lights.Ground;
        air.RimLight += Rim;
    }

    void ChangeSky(Atmosphere air, float gloom)
    {
        air.Horizon = Vector3.Lerp(air.Horizon, Sky.Horizon.Color * gloom, Strength);
        air.MiddleSky = Vector3.Lerp(air.MiddleSky, Sky.Middle.Color * gloom, Strength);
        air.Zenith = Vector3.Lerp(air.Zenith, Sky.Zenith.Color * gloom, Strength);
        air.SunDisc = 0;

        // A glow with a direction of its own is a volcano's, which burns at any hour.
        if (air.GlowDirection == Vector3.Zero)
        {
            air.GlowColor *= Lights.Sun;
            if (ShowsStars)
                (air.GlowDirection, air.GlowColor, air.GlowStrength) = (Moods.TowardMoon, Moods.Moonshine, 0.25f);
        }

        var lowSky = Sky.Horizon.Mix(Sky.Middle, 0.5f).Color * gloom;
        air.FogColor = Vector3.Lerp(air.FogColor, lowSky * lowSky * 0.95f, Strength);
        air.FogStart *= Fog.Start;
        air.FogEnd *= Fog.End;
    }
}

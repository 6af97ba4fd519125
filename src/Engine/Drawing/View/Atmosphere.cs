namespace Zelko.Engine;

/// <summary>
/// Sun, sky and fog of a scene; on a camera's node, of that camera alone. Without one it is a fair day. Lights and fog are linear
/// (the square of the colour as seen), the sky's colours are as seen.
/// </summary>
public sealed class Atmosphere : Component
{
    internal static readonly Atmosphere FairDay = new();

    /// <summary>Toward the sun.</summary>
    public Vector3 SunDirection = new(0.62f, 0.72f, -0.34f);

    public Vector3 SunLight = new(1.42f, 1.20f, 0.86f);

    /// <summary>Falls on faces that look up.</summary>
    public Vector3 SkyLight = new(0.36f, 0.45f, 0.58f);

    /// <summary>Falls on faces that look down.</summary>
    public Vector3 GroundLight = new(0.25f, 0.23f, 0.15f);

    /// <summary>Lines the edges of actors, and so lifts them off the ground.</summary>
    public Vector3 RimLight = new(0.08f, 0.10f, 0.13f);

    public Vector3 FogColor = new(0.66f, 0.78f, 0.74f);
    public float FogStart = 22;
    public float FogEnd = 125;

    /// <summary>Mist begins at this height and has its whole strength <see cref="MistDepth"/> below it.</summary>
    public float MistTop;

    public float MistDepth = 1;
    public float MistStrength;

    public Vector3 Horizon = new(0.97f, 0.90f, 0.74f);
    public Vector3 MiddleSky = new(0.62f, 0.83f, 0.90f);
    public Vector3 Zenith = new(0.25f, 0.55f, 0.82f);

    /// <summary>Where the sky glows; zero means round the sun.</summary>
    public Vector3 GlowDirection;

    public Vector3 GlowColor = new(1, 0.75f, 0.4f);
    public float GlowStrength = 0.22f;

    /// <summary>How bright the disc in the middle of the glow is.</summary>
    public float SunDisc = 1;

    /// <summary>The colours of what feet and blows throw up from the ground.</summary>
    public Palette? Dust;

    /// <summary>The shadow map covers so far round <see cref="ShadowCenter"/>, fixed so that nothing shimmers; 0 for none.</summary>
    public float ShadowReach = 35;

    public Vector3 ShadowCenter;

    /// <summary>The atmosphere of the running scene, if it has one.</summary>
    public static Atmosphere? Current
    {
        get
        {
            foreach (var atmosphere in Single<Scenery>.Instance.Atmospheres)
                if (atmosphere.Alive && atmosphere.Node.Get<Camera>() == null)
                    return atmosphere;
            return null;
        }
    }

    protected override void OnEnable() => Single<Scenery>.Instance.Atmospheres.Insert(0, this);

    protected override void OnDisable() => Single<Scenery>.Instance.Atmospheres.Remove(this);
}

namespace Zelko.Content;

/// <summary>
/// Lets the lights of a place shine: on its meshes, which have the light baked in, and on the actors near the lens.
/// </summary>
sealed class Lamplight : Component
{
    /// <summary>The range of a point light for each metre that a light reaches, and its brightness.</summary>
    const float ActorRange = 1.1f, ActorIntensity = 2;

    /// <summary>0 by day, 1 in the depth of night.</summary>
    public float Strength;

    public Material[] Materials = [];
    public NightLight[] Lights = [];

    readonly PointLight onActors = new() { HasPool = false };

    protected override void OnWake() => new SceneNode("On actors", Node).Add(onActors);

    protected override void OnLate()
    {
        float flicker = 1 + 0.05f * MathF.Sin(Clock.Time * 7) * MathF.Sin(Clock.Time * 2.3f);
        foreach (var material in Materials)
            material[Shaders.LamplightName] = new(Vertex.BrightestLamplight * Strength * flicker);
        ShineOnActors();
    }

    // All lights that reach the lens are melted into one, which neither jumps nor takes the place of a blast's.
    void ShineOnActors()
    {
        onActors.Range = 0;
        if (Strength == 0 || Camera.Main is not { } lens)
            return;

        var (middle, color, reach, weight) = (Vector3.Zero, Vector3.Zero, 0f, 0f);
        foreach (var light in Lights)
        {
            var share = light.At(lens.Node.Position);
            float strength = Vector3.Sum(share);
            (middle, color, reach, weight) =
                (middle + light.Position * strength, color + share, reach + light.Reach * strength, weight + strength);
        }

        if (weight < 0.01f)
            return;

        onActors.Node.Position = middle / weight;
        (onActors.Color, onActors.Range, onActors.Intensity) = (new(color, 1), reach / weight * ActorRange, Strength * ActorIntensity);
    }
}

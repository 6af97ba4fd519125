namespace Zelko.Content;

/// <summary>Lets the lights of a place shine: on its meshes, which have the light baked in, and on the actors near the lens.</summary>
sealed class Lamplight : Component
{
    /// <summary>Of a light's strength actors get so much, and not more of a lava pool's than would still show their colours.</summary>
    const float ActorShare = 2, Brightest = 2.2f;

    /// <summary>How far before the lens the actors stand that matter most, and how far from there a light still counts.</summary>
    const float Focus = 8, Sight = 26;

    /// <summary>0 by day, 1 in the depth of night.</summary>
    public float Strength;

    public Material[] Materials = [];
    public NightLight[] Lights = [];

    /// <summary>What is seen only while the lights shine.</summary>
    public required SceneNode Halos;

    readonly PointLight onActors = new() { HasPool = false };

    protected override void OnWake() => new SceneNode("On actors", Node).Add(onActors);

    protected override void OnLate()
    {
        float flicker = 1 + 0.06f * MathF.Sin(Clock.Time * 7) * MathF.Sin(Clock.Time * 2.3f);
        foreach (var material in Materials)
            material[Shaders.LamplightName] = new(Vertex.BrightestLamplight * Strength * flicker);
        Halos.Active = Strength > 0;
        ShineOnActors();
    }

    // One light that glides from lamp to lamp neither jumps nor takes the place of a blast's.
    void ShineOnActors()
    {
        onActors.Range = 0;
        if (Strength == 0 || Camera.Main?.Node is not { } lens)
            return;

        var focus = lens.Position + lens.Forward * Focus;
        var (middle, color, reach, sum) = (Vector3.Zero, Vector3.Zero, 0f, 0f);
        foreach (var light in Lights)
        {
            // At so high a power the nearest light nearly drowns out the others.
            float weight = MathF.Pow(Maths.Rate(Sight, 0, Vector3.Distance(light.Position, focus)), 8);
            sum += weight;
            middle += light.Position * weight;
            color += light.Paint.Color * MathF.Min(light.Strength, Brightest) * weight;
            reach += light.Reach * weight;
        }

        if (sum == 0)
            return;

        onActors.Node.Position = middle / sum;
        (onActors.Color, onActors.Range) = (new(color / sum, 1), reach / sum);
        onActors.Intensity = ActorShare * Strength * Maths.SmoothStep(Sight, Sight / 2, Vector3.Distance(middle / sum, focus));
    }
}

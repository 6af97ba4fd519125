using System.Reflection;

namespace Zelko.Content;

/// <summary>Shows one template in the studio: the camera goes round it, its clip repeats, and its effects start over.</summary>
public sealed class Turntable : Component
{
    const float DegreesPerSecond = 30;
    const float Pitch = 15;
    const float EffectSeconds = 2.5f;

    /// <summary>An exhibit keeps the components of these, which move it. The game's would look for a battle round it.</summary>
    static readonly Assembly[] Kept = [typeof(Component).Assembly, typeof(Turntable).Assembly];

    Camera camera = null!;
    SceneNode model = null!;
    Bounds bounds;
    float yaw = 30;

    /// <summary>Sets the studio up in the running scene. False when the template has no such clip.</summary>
    public static bool Show(SceneNode template, string? clip = null)
    {
        var camera = StudioSet.Build();
        var model = Exhibit(template);
        var bounds = StudioSet.Measure(model);
        camera.Node.Add(new Turntable { camera = camera, model = model, bounds = bounds });
        if (clip == null)
            return true;
        if (model.GetBelow<Animation>() is not { } animation || !animation.Has(clip))
            return false;

        animation[clip].Wrap = WrapMode.Loop;
        return animation.Play(clip);
    }

    /// <summary>A copy of a template without the game's components.</summary>
    public static SceneNode Exhibit(SceneNode template, Vector3? position = null)
    {
        var asleep = new SceneNode("Asleep") { Active = false };
        var model = template.Copy(position, parent: asleep);
        foreach (var component in model.GetAllBelow<Component>(inactiveToo: true))
            if (component is Body || !Kept.Contains(component.GetType().Assembly))
                component.Discard();

        model.SetParent(null);
        asleep.Destroy();
        return model;
    }

    protected override void OnStart() => RestartEffects();

    protected override void OnLate()
    {
        yaw += DegreesPerSecond * Clock.Delta;
        float reach = MathF.Max(bounds.Size.X, bounds.Size.Z) / 2;
        StudioSet.Aim(camera, new(bounds.Center - Half(reach), bounds.Center + Half(reach)), 0, Pitch);
        camera.Node.TurnAround(bounds.Center, Vector3.UnitY, yaw);
    }

    Vector3 Half(float reach) => new(reach, bounds.Size.Y / 2, reach);

    void RestartEffects()
    {
        foreach (var particles in model.GetAllBelow<Particles>())
        {
            particles.Enabled = false;
            particles.Enabled = true;
        }
        After(EffectSeconds, nameof(RestartEffects));
    }
}

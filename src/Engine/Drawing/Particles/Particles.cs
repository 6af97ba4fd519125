namespace Zelko.Engine;

/// <summary>Plays an effect along its node's forward direction, from the beginning whenever it is enabled or emits again.</summary>
public sealed class Particles : Renderer
{
    public ParticleEffect? Effect;

    /// <summary>Lengths grow with it and times with its root, so that bigger is heavier. The node's scale counts too.</summary>
    public float Size = 1;

    bool emitting = true;

    /// <summary>Switching it off lets the living particles end.</summary>
    public bool Emitting
    {
        get => emitting;
        set
        {
            // What is switched on and off again within one frame, as the tracer of a close shot, is still seen.
            Emitter.StartAsked |= value && !emitting;
            emitting = value;
        }
    }

    internal Emitter Emitter { get; } = new();

    protected override void OnDisable()
    {
        base.OnDisable();
        Emitter.Stop();
    }
}

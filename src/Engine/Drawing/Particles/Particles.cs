namespace Zelko.Engine;

/// <summary>Plays an effect along its node's forward direction, from the beginning whenever it is enabled.</summary>
public sealed class Particles : Renderer
{
    /// <summary>Switching it off lets the living particles end.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>Lengths grow with it and times with its root, so that bigger is heavier. The node's scale counts too.</summary>
    public float Size = 1;

    /// <summary>The colour of the creature, for effects that take theirs from it.</summary>
    public Vector3? BodyColor;
}

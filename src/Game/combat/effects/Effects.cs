namespace Zelko;

/// <summary>The few things that weapons, projectiles and trees all do with effect objects.</summary>
public static class Effects
{
    /// <summary>Marks on the ground lie this far above it, so that they do not flicker in it.</summary>
    public static readonly Vector3 GroundLift = new(0, 0.01f, 0);

    /// <summary>A copy of a template that sits on the node and follows it; null when the id has no template.</summary>
    public static SceneNode? Attach(int templateID, SceneNode node, Quaternion? localRotation = null) =>
        Attachments.HangCopy(PrefabManager.Get(templateID), node, localRotation);

    /// <summary>Destroys the effect, if there still is one, and forgets it.</summary>
    public static void Remove(ref SceneNode? effect)
    {
        if (effect is { Alive: true })
            effect.Destroy();
        effect = null;
    }

    /// <summary>Stops the emission of all particles on and below the node, and gives them.</summary>
    public static List<Particles> Quench(SceneNode node)
    {
        var systems = node.GetAllBelow<Particles>(inactiveToo: true);
        Emit(systems, false);
        return systems;
    }

    public static void Emit(List<Particles> systems, bool on)
    {
        foreach (var system in systems)
            system.Emitting = on;
    }
}

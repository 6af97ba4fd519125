namespace Zelko.Content;

/// <summary>A creature's template while it is laid out: its nodes, at rest, and the anatomy they come from.</summary>
sealed record Figure(Creature Creature, Anatomy Body, SceneNode Root, SceneNode Entity, SceneNode[] Joints)
{
    /// <summary>The height of the skull's top or of the back, whichever is higher, in the world's metres.</summary>
    public float Height => Creature.Scale
        * Body.Trunk.Stretches.Concat(Body.Skull.Stretches).Max(stretch => stretch.From.Center.Y + stretch.From.Above);

    /// <summary>A node that follows a joint, at a place given in the anatomy's metres.</summary>
    public SceneNode Attach(string name, int joint, Vector3 place) =>
        new(name, Joints[joint]) { LocalPosition = place - Body.Skeleton[joint].Rest };
}

namespace Zelko.Engine;

/// <summary>The blocking shapes near one thing, gathered once for the many questions of a move.</summary>
sealed class Surroundings
{
    public List<Solid> Near { get; } = [];

    public List<Triangle> Triangles { get; } = [];

    public List<Convex> Convexes { get; } = [];

    /// <summary>Gathers what blocks on some layers inside a box, leaving out the colliders of one tree of nodes.</summary>
    public void Gather(in Extent extent, int layers, SceneNode? own = null)
    {
        PhysicsWorld.Current.Gather(extent, Near);
        Triangles.Clear();
        Convexes.Clear();
        foreach (var solid in Near)
        {
            if (!solid.Blocks(layers) || (own != null && solid.Collider.Node.IsAtOrBelow(own)))
                continue;
            if (solid.Triangles is { } mesh)
                mesh.Gather(extent, Triangles);
            else if (solid.Extent.Meets(extent))
                Convexes.Add(solid.Convex);
        }
    }
}

namespace Zelko.Engine;

/// <summary>A box, sphere or capsule.</summary>
public abstract class ConvexCollider : Collider
{
    /// <summary>In the node's space.</summary>
    public Vector3 Center;

    internal Convex Posed => ShapeAt(Node.ToWorld(Center), Vector3.Abs(Node.WorldScale));

    internal override bool Shape(Solid solid) => solid.Take(Posed);

    private protected abstract Convex ShapeAt(Vector3 center, Vector3 scale);
}

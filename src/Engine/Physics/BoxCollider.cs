namespace Zelko.Engine;

/// <summary>A box that turns with its node.</summary>
public sealed class BoxCollider : ConvexCollider
{
    /// <summary>The full extents.</summary>
    public Vector3 Size = Vector3.One;

    private protected override Convex ShapeAt(Vector3 center, Vector3 scale) => new(center, Node.Rotation, Size * scale / 2, 0);
}

namespace Zelko.Engine;

/// <summary>A cylinder with round ends.</summary>
public class CapsuleCollider : ConvexCollider
{
    public float Radius = 0.5f;

    /// <summary>From tip to tip.</summary>
    public float Height = 2;

    /// <summary>The direction of its length in the node's space.</summary>
    public Vector3 Axis = Vector3.UnitY;

    private protected override Convex ShapeAt(Vector3 center, Vector3 scale)
    {
        float stretch = (Maths.Normal(Axis) * scale).Length();
        if (Axis == Vector3.UnitY)
            return Convex.Capsule(center, Node.Rotation, Radius * Math.Max(scale.X, scale.Z), Height * stretch);
        return Convex.Capsule(center, Node.Rotation * Maths.FromTo(Vector3.UnitY, Axis), Radius * stretch, Height * stretch);
    }
}

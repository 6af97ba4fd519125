namespace Zelko.Engine;

/// <summary>A ball, which grows with the largest of its node's scales.</summary>
public sealed class SphereCollider : ConvexCollider
{
    public float Radius = 0.5f;

    private protected override Convex ShapeAt(Vector3 center, Vector3 scale) =>
        Convex.Sphere(center, Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
}

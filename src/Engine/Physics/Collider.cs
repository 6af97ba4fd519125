namespace Zelko.Engine;

/// <summary>A shape that rays, triggers and movers meet, on its node's layer and at its node's scale.</summary>
public abstract class Collider : Component
{
    /// <summary>A trigger stops nothing; the components of its node hear what enters it and stays in it.</summary>
    public bool IsTrigger;

    public int Layer => Node.Layer;

    internal Solid? Solid { get; private set; }

    protected override void OnEnable() => Solid = PhysicsWorld.Current.Add(this);

    protected override void OnDisable()
    {
        PhysicsWorld.Current.Remove(Solid!);
        Solid = null;
    }

    /// <summary>Gives the solid the collider's shape as it stands now; false when that has not changed.</summary>
    internal abstract bool Shape(Solid solid);
}

/// <summary>A box, sphere or capsule.</summary>
public abstract class ConvexCollider : Collider
{
    /// <summary>In the node's space.</summary>
    public Vector3 Center;

    internal Convex Posed => ShapeAt(Node.ToWorld(Center), Vector3.Abs(Node.WorldScale));

    internal override bool Shape(Solid solid) => solid.Take(Posed);

    private protected abstract Convex ShapeAt(Vector3 center, Vector3 scale);
}

public sealed class BoxCollider : ConvexCollider
{
    /// <summary>The full extents.</summary>
    public Vector3 Size = Vector3.One;

    private protected override Convex ShapeAt(Vector3 center, Vector3 scale) => new(center, Node.Rotation, Size * scale / 2, 0);
}

public sealed class SphereCollider : ConvexCollider
{
    public float Radius = 0.5f;

    private protected override Convex ShapeAt(Vector3 center, Vector3 scale) =>
        Convex.Sphere(center, Radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
}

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

using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelko.Engine;

/// <summary>A running collider as the physics knows it: its shape in the world as of the last pose.</summary>
sealed class Solid(Collider collider) : IDynamicTreeProxy, IRayCastable
{
    /// <summary>How far a moving solid may stray before the tree must place it anew, which costs more than all else in a crowd.</summary>
    const float Leeway = 0.35f;

    /// <summary>The box by which the tree knows it, once it has moved.</summary>
    Extent? roomyBox;

    public Collider Collider => collider;

    /// <summary>Its shape, unless it has <see cref="Triangles"/>.</summary>
    public Convex Convex { get; private set; }

    public TriangleTree? Triangles { get; private set; }

    public Extent Extent { get; private set; }

    /// <summary>Its centre in the last physics step, from which triggers sweep.</summary>
    public Vector3 Before { get; set; }

    /// <summary>A new solid may still be put in its place; that is no way for triggers to sweep.</summary>
    public bool IsNew { get; set; } = true;

    public bool IsInTree { get; set; }

    public int SetIndex { get; set; } = -1;

    public int NodePtr { get; set; }

    public JVector Velocity => default;

    public JBoundingBox WorldBoundingBox => new((roomyBox ?? Extent).Min, (roomyBox ?? Extent).Max);

    public Vector3 Way => Convex.Center - Before;

    public bool IsOn(int layers) => (layers >> collider.Layer & 1) != 0 && collider.Running;

    public bool Blocks(int layers) => !collider.IsTrigger && IsOn(layers);

    /// <summary>False when it had this very shape already.</summary>
    public bool Take(Convex convex)
    {
        // A pose that is not a number would spoil the tree for everybody.
        if ((IsInTree && convex == Convex) || !float.IsFinite(convex.Center.LengthSquared() + convex.Rotation.W + convex.Radius))
            return false;
        (Convex, Extent) = (convex, convex.Extent);
        return true;
    }

    public void Take(TriangleTree triangles) => (Triangles, Extent) = (triangles, triangles.Extent);

    /// <summary>Lays a new box round a solid that has left its old one; false when that still holds it.</summary>
    public bool Outgrow()
    {
        if (roomyBox is { } box && box.With(Extent) == box)
            return false;
        roomyBox = Extent.Grown(Leeway);
        return true;
    }

    public bool RayCast(in JVector origin, in JVector direction, out JVector normal, out float lambda)
    {
        bool hit = Triangles == null
            ? Convex.Cast(origin, direction, out lambda, out var face)
            : Triangles.Cast(origin, direction, float.MaxValue, out lambda, out face);
        normal = face;
        return hit;
    }
}

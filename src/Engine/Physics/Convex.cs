using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelko.Engine;

/// <summary>A box with a rounded skin: without the skin a box, round a point a sphere, round an upright line a capsule.</summary>
readonly record struct Convex(Vector3 Center, Quaternion Rotation, Vector3 Half, float Radius) : ISupportMappable, IObstacle
{
    public JQuaternion Turn => new(Rotation.X, Rotation.Y, Rotation.Z, Rotation.W);

    public Extent Extent
    {
        get
        {
            var axes = Matrix4x4.CreateFromQuaternion(Rotation);
            var reach = Vector4.Abs(axes.X) * Half.X + Vector4.Abs(axes.Y) * Half.Y + Vector4.Abs(axes.Z) * Half.Z;
            return Extent.Around(Center, reach.AsVector3() + new Vector3(Radius));
        }
    }

    public static Convex Sphere(Vector3 center, float radius) => new(center, Quaternion.Identity, Vector3.Zero, radius);

    public static Convex Capsule(Vector3 center, Quaternion rotation, float radius, float height) =>
        new(center, rotation, new(0, Math.Max(height / 2 - radius, 0), 0), radius);

    public void SupportMap(in JVector direction, out JVector result)
    {
        var corner = Vector3.CopySign(Half, direction);
        result = Radius == 0 ? corner : corner + Vector3.Normalize((Vector3)direction + new Vector3(1e-12f)) * Radius;
    }

    public void GetCenter(out JVector point) => point = default;

    /// <summary>Where a ray enters; a ray that begins inside meets nothing.</summary>
    public bool Cast(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        var back = Quaternion.Conjugate(Rotation);
        (origin, direction) = (Vector3.Transform(origin - Center, back), Vector3.Transform(direction, back));
        bool hit = Radius == 0
            ? CastAtBox(origin, direction, out distance, out normal)
            : CastAtCapsule(origin, direction, out distance, out normal);
        normal = Vector3.Transform(normal, Rotation);
        return hit;
    }

    public float GapToPole(Vector3 middle, float halfLength, out Vector3 point, out Vector3 away)
    {
        var pole = new Convex(middle, Quaternion.Identity, new(0, halfLength, 0), 0);
        bool apart = NarrowPhase.Distance(
            pole, this with { Radius = 0 }, pole.Turn, Turn, middle, Center, out _, out var onCore, out var toward, out float distance);
        away = apart ? -(Vector3)toward : Vector3.Zero;
        point = apart ? (Vector3)onCore + away * Radius : middle;
        return apart ? Math.Max(distance - Radius, 0) : 0;
    }

    /// <summary>The normal of the box's face that looks most upward.</summary>
    public Vector3 TopFace()
    {
        var axes = Matrix4x4.CreateFromQuaternion(Rotation);
        var top = Vector4.Zero;
        foreach (var axis in (ReadOnlySpan<Vector4>)[axes.X, axes.Y, axes.Z])
            if (Math.Abs(axis.Y) > top.Y)
                top = axis * Math.Sign(axis.Y);
        return top.AsVector3();
    }

    bool CastAtBox(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        var (enters, leaves) = new Extent(-Half, Half).Cut(origin, Extent.Inverse(direction));
        distance = Extent.Greatest(enters);
        var axis = distance == enters.X ? Vector3.UnitX : distance == enters.Y ? Vector3.UnitY : Vector3.UnitZ;
        normal = Vector3.Dot(axis, direction) > 0 ? -axis : axis;
        return distance >= 0 && distance <= leaves;
    }

    bool CastAtCapsule(Vector3 origin, Vector3 direction, out float distance, out Vector3 normal)
    {
        distance = Math.Min(EnterBall(origin - Half, direction), EnterBall(origin + Half, direction));
        float level = Maths.Flat(direction).Length();
        if (level > 1e-5f && EnterBall(Maths.Flat(origin), Maths.Flat(direction) / level) / level is var side
            && Math.Abs(origin.Y + direction.Y * side) <= Half.Y)
            distance = Math.Min(distance, side);

        normal = FromCore(origin + direction * distance) / Radius;
        return float.IsFinite(distance) && FromCore(origin).LengthSquared() >= Radius * Radius;
    }

    Vector3 FromCore(Vector3 point) => point - Vector3.Clamp(point, -Half, Half);

    float EnterBall(Vector3 fromCenter, Vector3 direction)
    {
        float toNearest = -Vector3.Dot(fromCenter, direction);
        float inside = Radius * Radius - (fromCenter + direction * toNearest).LengthSquared();
        return inside >= 0 && toNearest - MathF.Sqrt(inside) is >= 0 and float distance ? distance : float.PositiveInfinity;
    }
}

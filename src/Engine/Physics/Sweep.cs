using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Zelko.Engine;

/// <summary>Where a moving shape first touches another; the normal points at it, or is zero if they began in contact.</summary>
readonly record struct Contact(float Rate, Vector3 Point, Vector3 Normal);

/// <summary>Moves a convex shape along a straight way against a still one.</summary>
static class Sweep
{
    public static Contact? Against(in Convex moving, Vector3 way, in Convex other) => Against(moving, way, other, other.Turn, other.Center);

    public static Contact? Against(in Convex moving, Vector3 way, in Triangle other) =>
        Against(moving, way, other, JQuaternion.Identity, Vector3.Zero);

    static Contact? Against<T>(in Convex moving, Vector3 way, in T other, JQuaternion turn, Vector3 center)
        where T : struct, ISupportMappable
    {
        if (Maths.Near(way, Vector3.Zero))
            return NarrowPhase.Overlap(moving, other, moving.Turn, turn, moving.Center, center)
                ? new(0, moving.Center, Vector3.Zero)
                : null;

        bool touches = NarrowPhase.Sweep(
            moving, other, moving.Turn, turn, moving.Center, center, way, JVector.Zero,
            out _, out var point, out var normal, out float rate);
        return touches && rate <= 1 ? new(rate, point, -(Vector3)normal) : null;
    }
}

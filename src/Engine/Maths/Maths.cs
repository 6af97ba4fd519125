namespace Zelko.Engine;

/// <summary>Directions, angles and blends in our space: left-handed, y up, z forward, degrees.</summary>
public static class Maths
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    const float Tiny = 1e-10f;

    public static float Clamp01(float value) => Math.Clamp(value, 0, 1);

    /// <summary>The direction of a vector; zero stays zero.</summary>
    public static Vector3 Normal(Vector3 vector) => vector.LengthSquared() < Tiny ? Vector3.Zero : Vector3.Normalize(vector);

    public static Vector2 Normal(Vector2 vector) => vector.LengthSquared() < Tiny ? Vector2.Zero : Vector2.Normalize(vector);

    /// <summary>The vector without its height.</summary>
    public static Vector3 Flat(Vector3 vector) => vector with { Y = 0 };

    public static bool Near(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) < Tiny;

    public static bool Near(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) < Tiny;

    /// <summary>Divides axis by axis; where the divisor is 0 the result is 0.</summary>
    public static Vector3 Divide(Vector3 a, Vector3 b) => new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    public static float Lerp(float from, float to, float rate) => from + (to - from) * Clamp01(rate);

    public static Vector2 Lerp(Vector2 from, Vector2 to, float rate) => Vector2.Lerp(from, to, Clamp01(rate));

    public static Vector3 Lerp(Vector3 from, Vector3 to, float rate) => Vector3.Lerp(from, to, Clamp01(rate));

    public static Vector4 Lerp(Vector4 from, Vector4 to, float rate) => Vector4.Lerp(from, to, Clamp01(rate));

    public static Quaternion Lerp(Quaternion from, Quaternion to, float rate) => Quaternion.Lerp(from, to, Clamp01(rate));

    public static Quaternion Slerp(Quaternion from, Quaternion to, float rate) => Quaternion.Slerp(from, to, Clamp01(rate));

    /// <summary>Turns one vector toward the other along the shortest arc, blending their lengths.</summary>
    public static Vector3 Slerp(Vector3 from, Vector3 to, float rate)
    {
        if (Near(from, Vector3.Zero) || Near(to, Vector3.Zero))
            return Lerp(from, to, rate);
        var turn = Slerp(Quaternion.Identity, FromTo(from, to), rate);
        return Vector3.Transform(Normal(from), turn) * Lerp(from.Length(), to.Length(), rate);
    }

    /// <summary>Where a value lies between two ends, held to 0..1; 0 when the ends are equal.</summary>
    public static float Rate(float from, float to, float value) => from == to ? 0 : Clamp01((value - from) / (to - from));

    /// <summary>Like <see cref="Rate"/>, eased at both ends. It falls when <paramref name="to"/> is the smaller one.</summary>
    public static float SmoothStep(float from, float to, float value)
    {
        float rate = Rate(from, to, value);
        return rate * rate * (3 - 2 * rate);
    }

    /// <summary>The place on a way, or at one of its ends, that is nearest to a point.</summary>
    public static Vector3 NearestOnLine(Vector3 from, Vector3 way, Vector3 point) =>
        way == Vector3.Zero ? from : from + way * Clamp01(Vector3.Dot(point - from, way) / way.LengthSquared());

    public static float MoveToward(float from, float to, float step) => from + Math.Clamp(to - from, -Math.Abs(step), Math.Abs(step));

    public static Vector2 MoveToward(Vector2 from, Vector2 to, float step) =>
        Vector2.Distance(from, to) is var way && way <= step ? to : from + (to - from) * step / way;

    public static Vector3 MoveToward(Vector3 from, Vector3 to, float step) =>
        Vector3.Distance(from, to) <= step ? to : from + Normal(to - from) * step;

    /// <summary>The value wrapped into 0 to just under the length.</summary>
    public static float Repeat(float value, float length)
    {
        float rest = value - MathF.Floor(value / length) * length;
        return rest >= 0 && rest < length ? rest : 0;
    }

    /// <summary>The shortest turn from one angle to another, -180 to 180.</summary>
    public static float DeltaAngle(float from, float to) => Repeat(to - from + 180, 360) - 180;

    public static float LerpAngle(float from, float to, float rate) => from + DeltaAngle(from, to) * Clamp01(rate);

    /// <summary>The angle between two directions, 0 to 180; 0 when one of them is zero.</summary>
    public static float Angle(Vector3 a, Vector3 b)
    {
        float sine = Vector3.Cross(a, b).Length();
        float cosine = Vector3.Dot(a, b);
        return sine == 0 && cosine == 0 ? 0 : MathF.Atan2(sine, cosine) * ToDegrees;
    }

    public static float Angle(Quaternion a, Quaternion b) => 2 * MathF.Acos(Math.Min(Math.Abs(Quaternion.Dot(a, b)), 1)) * ToDegrees;

    /// <summary>The heading of a direction: 0 along z, 90 along x.</summary>
    public static float Yaw(Vector3 direction) => MathF.Atan2(direction.X, direction.Z) * ToDegrees;

    /// <summary>What is left of a vector in the plane that has this normal.</summary>
    public static Vector3 OnPlane(Vector3 vector, Vector3 normal)
    {
        normal = Normal(normal);
        return vector - normal * Vector3.Dot(vector, normal);
    }

    public static Quaternion AngleAxis(float degrees, Vector3 axis) =>
        Near(axis, Vector3.Zero) ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Normal(axis), degrees * ToRadians);

    /// <summary>The rotation of Euler angles, applied about z, then x, then y.</summary>
    public static Quaternion Euler(float x, float y, float z) =>
        Quaternion.CreateFromYawPitchRoll(y * ToRadians, x * ToRadians, z * ToRadians);

    public static Quaternion Euler(Vector3 angles) => Euler(angles.X, angles.Y, angles.Z);

    /// <summary>The Euler angles of a rotation, each 0 to 360.</summary>
    public static Vector3 ToEuler(Quaternion rotation)
    {
        var axes = Matrix4x4.CreateFromQuaternion(rotation);
        float level = MathF.Sqrt(axes.M31 * axes.M31 + axes.M33 * axes.M33);
        // Looking straight up or down, yaw and roll are one turn: the yaw takes all of it.
        bool upright = level < 1e-4f;
        float pitch = MathF.Atan2(-axes.M32, level);
        float yaw = upright ? MathF.Atan2(-axes.M13, axes.M11) : MathF.Atan2(axes.M31, axes.M33);
        float roll = upright ? 0 : MathF.Atan2(axes.M12, axes.M22);
        return new(FullCircle(pitch), FullCircle(yaw), FullCircle(roll));
    }

    /// <summary>The shortest rotation that takes one direction to another.</summary>
    public static Quaternion FromTo(Vector3 from, Vector3 to)
    {
        (from, to) = (Normal(from), Normal(to));
        float cosine = Vector3.Dot(from, to);
        if (cosine > -0.999999f)
            return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + cosine));

        // Opposite directions: a half turn, about the vertical where that is possible.
        var axis = OnPlane(Math.Abs(from.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ, from);
        return AngleAxis(180, axis);
    }

    /// <summary>The rotation that looks along a direction; none for a zero direction.</summary>
    public static Quaternion Look(Vector3 forward, Vector3? up = null)
    {
        forward = Normal(forward);
        var right = Normal(Vector3.Cross(up ?? Vector3.UnitY, forward));
        if (right == Vector3.Zero)
            return FromTo(Vector3.UnitZ, forward);
        var axes = Matrix4x4.Create(new Vector4(right, 0), new(Vector3.Cross(forward, right), 0), new(forward, 0), Vector4.UnitW);
        return Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(axes));
    }

    // A rounding error just below zero must read 0, not 360.
    static float FullCircle(float radians) => Math.Abs(radians) < 1e-6f ? 0 : Repeat(radians * ToDegrees, 360);
}

namespace Zelko;

/// <summary>Directions as a compass bearing and an angle above the horizon, in degrees.</summary>
public static class Bearing
{
    public static Vector3 Direction(float yaw, float elevation) => Vector3.Transform(Vector3.UnitZ, Maths.Euler(-elevation, yaw, 0));

    public static Vector3 Turned(Vector3 vector, float yaw) => Vector3.Transform(vector, Maths.Euler(0, yaw, 0));

    /// <summary>A share of the turn from one direction to another, made round the vertical and never over the top.</summary>
    public static Vector3 Veer(Vector3 from, Vector3 to, float share) => Maths.Near(to, Vector3.Zero)
        ? from
        : Direction(Maths.LerpAngle(Maths.Yaw(from), Maths.Yaw(to), share), Maths.Lerp(Elevation(from), Elevation(to), share));

    public static float Elevation(Vector3 direction) => MathF.Atan2(direction.Y, Maths.Flat(direction).Length()) * Maths.ToDegrees;
}

namespace Zelko.Content;

/// <summary>The ground as seen from above: its points, and how things are set on them.</summary>
public static class Plan
{
    public static Vector3 Spot(float x, float z) => new(x, 0, z);

    /// <summary>The level point at an angle (radians from east toward north) and a distance from the origin.</summary>
    public static Vector3 Around(float angle, float radius = 1) => Spot(MathF.Cos(angle), MathF.Sin(angle)) * radius;

    /// <summary>One of so many points that cover a disc evenly, as the seeds of a sunflower do.</summary>
    public static Vector3 Seed(int number, int count, float radius) =>
        Around(number * Shaping.GoldenAngle, radius * MathF.Sqrt((number + 0.5f) / count));

    public static float AngleOf(Vector3 spot) => MathF.Atan2(spot.Z, spot.X);

    public static float Apart(Vector3 a, Vector3 b) => Maths.Flat(a - b).Length();

    /// <summary>The motion that sets something on its foot.</summary>
    public static Matrix4x4 Placement(Vector3 foot, float scale = 1, float yaw = 0) =>
        Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(foot);
}

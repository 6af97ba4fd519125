namespace Zelko.Engine;

/// <summary>A box along the world's axes.</summary>
readonly record struct Extent(Vector3 Min, Vector3 Max)
{
    public static Extent Around(Vector3 center, Vector3 half) => new(center - half, center + half);

    public Extent With(Extent other) => new(Vector3.MinNative(Min, other.Min), Vector3.MaxNative(Max, other.Max));

    public Extent Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    /// <summary>All that the box covers on a straight way.</summary>
    public Extent Swept(Vector3 way) => With(new(Min + way, Max + way));

    public bool Meets(in Extent other) =>
        Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Z <= other.Max.Z && Max.Z >= other.Min.Z
        && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y;

    /// <summary>One over each part of a direction, a huge number standing in where the part is 0.</summary>
    public static Vector3 Inverse(Vector3 direction) =>
        Vector3.One / Vector3.ConditionalSelect(Vector3.Equals(direction, Vector3.Zero), new Vector3(1e-20f), direction);

    /// <summary>The distances along a line at which it enters each pair of faces, and at which it leaves the box.</summary>
    public (Vector3 Enters, float Leaves) Cut(Vector3 origin, Vector3 inverseDirection)
    {
        var (a, b) = ((Min - origin) * inverseDirection, (Max - origin) * inverseDirection);
        var far = Vector3.MaxNative(a, b);
        return (Vector3.MinNative(a, b), float.MinNative(far.X, float.MinNative(far.Y, far.Z)));
    }

    public static float Greatest(Vector3 parts) => float.MaxNative(parts.X, float.MaxNative(parts.Y, parts.Z));
}

namespace Zelko.Content;

/// <summary>A straight part of a chain between two rings, <paramref name="Start"/> metres from the chain's beginning.</summary>
public sealed record Stretch(Ring From, Ring To, Vector3 Along, Vector3 Side, Vector3 Up, float Start, float Length)
{
    public int Joint => From.Joint;

    /// <summary>How far along the stretch a point lies, from 0 to 1.</summary>
    public float ShareAt(Vector3 point) => Maths.Clamp01(Vector3.Dot(point - From.Center, Along) / Length);

    /// <summary>The distance from the skin, negative inside; not exact, but right at the skin and steady near it.</summary>
    public float Distance(Vector3 point, float boxiness, float cap)
    {
        float share = ShareAt(point);
        var offset = point - From.Center - Along * (share * Length);
        var radii = Vector3.Lerp(From.Radii, To.Radii, share);
        float height = Vector3.Dot(offset, Up);
        var scaled = new Vector3(Vector3.Dot(offset, Side), height, Vector3.Dot(offset, Along))
            / new Vector3(radii.X, height > 0 ? radii.Y : radii.Z, cap * MathF.Min(radii.X, (radii.Y + radii.Z) / 2));

        float reach = scaled.Length();
        if (boxiness > 0)
            reach = float.Lerp(reach, MathF.Sqrt((scaled * scaled).Length()), boxiness);

        return reach < 1e-4f ? -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z)) : offset.Length() * (1 - 1 / reach);
    }
}

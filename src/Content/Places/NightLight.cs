namespace Zelko.Content;

/// <summary>A lamp, a fire or something hot. The bake works its light into the faces round it, and it shines after dark.</summary>
public readonly record struct NightLight(Vector3 Position, Paint Paint, float Reach, float Strength = 1)
{
    /// <summary>What arrives at a point when nothing is in the way.</summary>
    public Vector3 At(Vector3 point)
    {
        float nearness = MathF.Max(0, 1 - Vector3.DistanceSquared(point, Position) / (Reach * Reach));
        return Paint.Color * (Strength * nearness * nearness);
    }
}

namespace Zelko.Content.VillageParts;

/// <summary>The kinds of light that waver together.</summary>
enum Flicker : byte { Steady, Lantern, Window, Fire, Furnace, HotIron, BlueFire, Fireflies, Violet }

/// <summary>A light that the bake works into the faces round it.</summary>
/// <param name="Light">Its colour times its strength.</param>
/// <param name="Wavering">The share of its light that flickers.</param>
readonly record struct Lamp(Vector3 Position, Vector3 Light, float Reach, Flicker Flicker, float Wavering)
{
    /// <summary>The share of its light that arrives at a point when nothing is in the way.</summary>
    public float ShareAt(Vector3 point)
    {
        float gapSquared = Vector3.DistanceSquared(point, Position);
        float nearness = MathF.Max(0, 1 - gapSquared / (Reach * Reach));
        return nearness * nearness * 1.55f / (1 + 0.55f * gapSquared);
    }
}

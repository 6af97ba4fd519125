namespace Zelko.Content;

/// <summary>A run of paints from a dark one to a light one.</summary>
public readonly record struct Shades(Paint Dark, Paint Light)
{
    /// <summary>The paint at a share of the way, which is held to 0..1.</summary>
    public Paint this[float share] => Dark.Mix(Light, Maths.Clamp01(share));

    /// <summary>Lighter the more a face looks up, and a little different from its neighbours.</summary>
    public Paint Weathered(Facet facet) => this[0.45f + 0.45f * facet.Normal.Y + 0.25f * (Shaping.Hash(facet.Center) - 0.5f)];
}

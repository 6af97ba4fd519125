namespace Zelko.Content;

/// <summary>A variant that fits any species: other colours, one pattern, and something that grows along the back.</summary>
public abstract class Coat(Coloring coloring)
{
    public Coloring Coloring => coloring;

    public virtual bool HidesStripes => false;

    /// <summary>The colour that the legs fade to, when it is not the back's.</summary>
    public virtual Paint? Feet => null;

    /// <summary>Positive where the coat marks the skin; null leaves the species' own mark.</summary>
    public virtual float? Mark(Anatomy body, Vector3 point) => null;

    /// <summary>The paint of a face, or null to leave it as the species has it.</summary>
    public virtual Paint? Pattern(Anatomy body, Facet facet, bool marked) => null;

    public abstract void Adorn(Anatomy body, Sculpture model);

    /// <summary>The measure of what grows on a body: its girth, but less for the very broad.</summary>
    protected static float Growth(Anatomy body) => MathF.Min(body.Girth, 0.35f + body.Girth / 3);

    /// <summary>A direction thrown off a little, always alike for the same spot and number.</summary>
    protected static Vector3 Scattered(Vector3 direction, SkinSpot spot, int number, float amount)
    {
        var offset = new Vector3(Shaping.Hash(spot.Index, number, 1) - 0.5f, 0, Shaping.Hash(spot.Index, number, 5) - 0.5f);
        return (direction + offset * amount).Unit();
    }
}

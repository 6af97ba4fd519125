namespace Zelko.Content;

// The colours of the skin, and the borders at which they change.
public abstract partial class Anatomy
{
    protected const int BellyZone = 0, MouthZone = 1, MarkZone = 2, StripeZone = 3;

    /// <summary>What turns the species into one of its variants.</summary>
    public Coat? Coat { get; set; }

    public Coloring Paints => Coat?.Coloring ?? OwnPaints;

    protected abstract Coloring OwnPaints { get; }

    /// <summary>The metres from one stripe of the back to the next; 0 for none.</summary>
    protected virtual float StripeSpacing => 0;

    /// <summary>Positive on the trunk above a height in its rings (-1 to 1), and not on head or limbs.</summary>
    public float AboveOnTrunk(Vector3 point, float height)
    {
        var place = Trunk.Locate(point);
        float others = Body.Chains.Where(chain => chain.Role != TrunkRole).Min(chain => chain.Distance(point));
        return MathF.Min(place.Height - height, (others - place.Distance) / Girth * 2 + 0.12f);
    }

    /// <summary>Positive where the species wears a mark of its own, such as a shell.</summary>
    protected virtual float Mark(Vector3 point) => -1;

    /// <summary>The species' own touches on a face of its plain skin.</summary>
    protected virtual Paint Pattern(Facet facet, Paint plain) => plain;

    protected virtual Paint PatternOfJaw(Facet facet, Paint plain) => plain;

    float MarkBorder(Vector3 point) => Coat?.Mark(this, point) ?? Mark(point);

    float BellyBorder(Vector3 point)
    {
        const float BellyLine = -0.45f;

        var (onTrunk, onSkull) = (Trunk.Locate(point), Skull.Locate(point));

        // Before the hinge the skull's underside is lip and palate, not throat.
        float height = onTrunk.Distance < onSkull.Distance
            ? onTrunk.Height
            : MathF.Max(onSkull.Height, (point.Z - Skeleton[Jaw].Rest.Z) / Girth * 3 - 0.8f);
        float limbs = Body.Chains.Where(chain => chain.Role == LimbRole).Select(chain => chain.Distance(point)).DefaultIfEmpty(Girth).Min();
        return MathF.Min(BellyLine - height, (limbs - MathF.Min(onTrunk.Distance, onSkull.Distance)) / Girth * 2 - 0.05f);
    }

    /// <summary>Positive on the side of a jaw that faces the other one (1 up, -1 down), without a rim that stays lip.</summary>
    float MouthBorder(Chain jaw, Vector3 point, int facing)
    {
        // Plant eaters keep their mouths shut and wear wide lips, or a red line would show.
        var (inner, depth, corner) = Carriage == Carriage.Quadruped ? (0.62f, 0.45f, 0.25f) : (0.8f, 0.12f, 0.02f);
        var place = jaw.Locate(point);
        var (hinge, tip) = (Skeleton[Jaw].Rest.Z, jaw.Stretches[^1].To.Center.Z);
        float lengthwise = MathF.Min(point.Z - float.Lerp(hinge, tip, corner), float.Lerp(hinge, tip, 0.94f) - point.Z);
        float offNeck = facing < 0 ? 2 * (Trunk.Distance(point) - place.Distance) : float.MaxValue;
        float withinLips = MathF.Min(inner - MathF.Abs(point.X) / place.Ring.Width, facing * place.Height - depth);
        return MathF.Min(withinLips, MathF.Min(lengthwise, offNeck) / place.Ring.Width);
    }

    /// <summary>Wedges that are widest on the spine and end halfway down the flank.</summary>
    float StripeBorder(Vector3 point)
    {
        if (StripeSpacing == 0 || Coat is { HidesStripes: true })
            return -1;

        var place = Trunk.Locate(point);
        float along = place.Way * Trunk.Length / StripeSpacing + 0.18f * place.Height;
        float narrowing = float.Lerp(1.15f, -0.1f, (Math.Min(place.Height, 1) + 0.3f) / 1.3f);
        float onBack = MathF.Min((Skull.Distance(point) - place.Distance) / Girth - 0.3f, 0.9f - place.Distance / Girth * 2);
        return MathF.Min(Shaping.Wave(along) - narrowing, 3 * MathF.Min(onBack, 8 * (place.Way - 0.08f)));
    }

    Paint PaintSkin(Facet facet)
    {
        if (facet.Within(MouthZone))
            return Paints.Mouth;

        var paint = Pattern(facet, PlainSkin(facet));
        if (Coat?.Pattern(this, facet, facet.Within(MarkZone)) is { } coated)
            paint = coated;
        if (paint.Finish == Finish.Glow)
            return paint;

        if (facet.Chain.Role == LimbRole)
            paint = paint.Mix(Coat?.Feet ?? Paints.Back * 0.8f, 0.7f * Maths.SmoothStep(0.45f, 0.05f, facet.Center.Y / HipHeight));
        return paint.Speckled(facet.Center) with { Finish = Paints.Side.Finish };
    }

    Paint PlainSkin(Facet facet)
    {
        if (facet.Within(BellyZone))
            return Paints.Belly;

        float upward = facet.Chain.Role switch
        {
            HeadRole => facet.Normal.Y * 0.9f,
            LimbRole => facet.Normal.Y * 0.35f + 0.05f,
            _ => facet.Normal.Y * 0.55f + facet.Place.Height * 0.6f,
        };

        // Between stripes the back stays lighter, so that they stand out.
        bool striped = StripeSpacing > 0 && facet.Chain.Role == TrunkRole;
        var paint = Paints.Side.Mix(Paints.Back, Maths.SmoothStep(0.2f, 0.6f, upward) * (striped ? 0.5f : 1));
        return facet.Within(StripeZone) ? paint.Mix(Paints.Stripe, 0.85f) : paint;
    }

    Paint PaintJaw(Facet facet) => facet.Within(MouthZone)
        ? Paints.Mouth
        : PatternOfJaw(facet, facet.Within(BellyZone) ? Paints.Belly : Paints.Side).Speckled(facet.Center, 0.08f);
}

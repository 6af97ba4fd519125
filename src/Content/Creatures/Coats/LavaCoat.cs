/*
 * Marks winding fissures on the trunk through Mark, paints the marked faces as embers in Pattern,
 * and sets a row of ember-tipped spikes along the back in Adorn.
 */
namespace Zelko.Content;

/// <summary>A cooled crust with glowing fissures, and embers on the tips of its spikes.</summary>
public sealed class LavaCoat() : Coat(Paints)
{
    static readonly Paint Ember = Paint.Glow(0xff5a14);

    static readonly Coloring Paints = new(0x261d22, 0x523836, 0x9a5a3e, 0x120e10, 0xff6a1e, Paint.Glow(0xffe07a))
    {
        Rim = 0x8a1e14,
        Armour = 0xf07a2e,
    };

    public override bool HidesStripes => true;

    public override float? Mark(Anatomy body, Vector3 point)
    {
        // Dividing by the girth makes the fissures grow with the body.
        var scaled = point * 3.1f / body.Girth;
        float width = 0.34f + 0.16f * MathF.Sin(scaled.Y * 2.1f + scaled.Z * 0.7f);
        // Positive where the bent wave lies within width, which wanders between 0.18 and 0.5; X
        // plays no part, so both flanks crack alike.
        float fissure = width - MathF.Abs(MathF.Sin(scaled.Z * 0.8f + 1.1f * MathF.Sin(scaled.Y * 1.1f)));
        // The lesser of the two is positive only where both are, which keeps fissures off the
        // underside.
        return MathF.Min(body.AboveOnTrunk(point, -0.5f), fissure);
    }

    public override Paint? Pattern(Anatomy body, Facet facet, bool marked) =>
        marked ? Ember.Mix(0xffb02e, Shaping.Hash(facet.Center) * 0.7f) : (Paint?)null;

    public override void Adorn(Anatomy body, Sculpture model) => body.Row(model, 9, 0.3f, 0.86f, 0, spot =>
    {
        float length = Growth(body) * (0.5f + 0.55f * spot.Middle);
        model.Spike(spot, spot.Leaning(0.55f) * length, length * 0.26f, Coloring.Stripe * 1.5f, Ember.Mix(0xffd23a, 0.3f));
    });
}

/*
 * Builds a complete outfit directly on Outfit. Head, Upper and Lower each dress their part through
 * the tailor, and Face.Skin is reused for bare arms and legs so that they match the face. Upper
 * needs the trunk before the harness can be laid on it, and passes RemedyCase to Carry as the
 * callback that models the load.
 */
namespace Zelko.Content.Outfits;

/// <summary>The medic and scout: pith helmet over a long braid, shorts, and a white case of remedies.</summary>
sealed class Imani : Outfit
{
    static readonly Features Face = new(
        Skin: 0x96603e, Hair: 0x241814, Iris: 0x5a3418, Jaw: 0.88f, Nose: 0.9f, Brows: 0.6f, Frown: 0, Smile: 0.8f)
    {
        Lips = 0x8a3a34,
    };

    static readonly Paint Pith = 0xece0bc;
    static readonly Paint Teal = 0x2f8a86;
    static readonly Paint Khaki = 0xb89c68;
    static readonly Paint Leather = 0x6a4226;
    static readonly Paint Green = 0x3fb85a;

    public override Physique Physique => Physique.Slender;

    public override void Head(Tailor tailor)
    {
        tailor.Face(Face);
        tailor.Hair(Face.Hair, 1.62f, Tailor.Lock((0.08f, 1.75f, 0.05f, 0.022f), (0.092f, 1.71f, 0.015f, 0.018f)));
        // Nine outline points give eight bands and eight paints, so a point added to the outline
        // needs a paint in the same place. The brim is the stretch out to 0.168, and the final
        // point at radius 0 closes the top.
        tailor.Hat(
            [(0.09f, 0.004f), (0.165f, -0.016f), (0.168f, -0.006f), (0.118f, 0.018f), (0.116f, 0.04f), (0.098f, 0.085f), (0.055f, 0.115f),
                (0.016f, 0.122f), (0, 0.138f)],
            [Teal * 0.8f, Pith * 0.85f, Pith, Teal, Pith, Pith * 1.03f, Pith, Kit.Brass],
            tilt: 0.16f);
        tailor.Model.BothSides(() => tailor.Model.Hoop(new(0.096f, 1.642f, 0.004f), Vector3.UnitX, 0.017f, 0.004f, Kit.Brass, 8));
        tailor.Braid(Face.Hair * 1.2f, new(0, 1.65f, -0.1f), new(0.02f, 1.56f, -0.2f), new(0.05f, 1.5f, -0.24f), Teal);
    }

    public override void Upper(Tailor tailor)
    {
        // The opening is a V on the front: its half width is 0 at height 1.24 and 0.06 at 1.44.
        var trunk = tailor.Trunk(Teal, new Panel(Pith, point => MathF.Min(point.Z, (point.Y - 1.24f) * 0.3f - point.X)));
        tailor.Harness(trunk, Leather);
        tailor.Arms(Pith, 0.6f, Face.Skin);
        // This band lies across 0.6, where the sleeve ends, and so hides the edge.
        tailor.ArmBand(0.5f, 0.68f, Green);
        tailor.ArmBand(1.75f, 2, Pith);
        tailor.Fists(Pith);
        tailor.Collar(0xf0c03a, 0.82f);
        tailor.Carry(RemedyCase);
    }

    public override void Lower(Tailor tailor)
    {
        // The hem is a height in the model, 0.64, while LegBand below takes positions along the
        // leg. Moving the hem therefore means changing two numbers on different scales.
        tailor.Trousers(Khaki, new Panel(Face.Skin, point => 0.64f - point.Y));
        tailor.LegBand(0.56f, 0.7f, Khaki * 1.1f, 0.012f);
        tailor.LegBand(1.22f, 1.5f, Pith, 0.008f);
        // The teal ring lies within the sock above, so it must be the thicker of the two, 0.011
        // against 0.008, to show.
        tailor.LegBand(1.27f, 1.32f, Teal, 0.011f);
        tailor.Boots(Leather, 0x2e2420, top: 1.5f);
        tailor.Belt(Leather, Kit.Brass);
        tailor.OnBelt(-100, model => model.Pouch(new(0, -0.07f, 0.035f), new(0.075f, 0.07f, 0.032f), Pith));
        // The cast gives the list its type, since it mixes a Paint with plain numbers. The index
        // places the flasks at 105, 125 and 145 degrees.
        foreach (var (index, potion) in ((Paint[])[Green, 0xff5a4a, 0x4ab8ff]).Index())
            tailor.OnBelt(105 + 20 * index, model => model.Flask(new(0, -0.07f, 0.018f), 0.021f, 0.11f, potion.Glowing, Kit.Rope));
    }

    static void RemedyCase(Sculpture pack)
    {
        pack.Bale(new(0, 1.28f, -0.07f), new(0.13f, 0.135f, 0.075f), Pith);
        // The lid is 0.005 larger than the case in width and depth, so it stands out instead of
        // sharing its faces.
        pack.Bale(new(0, 1.385f, -0.07f), new(0.135f, 0.036f, 0.08f), Teal);
        pack.Box(new(0, 1.26f, -0.145f), new(0.062f, 0.02f, 0.005f), Green);
        // Swapping the width and height of the box before it, at the same centre, makes a cross.
        pack.Box(new(0, 1.26f, -0.145f), new(0.02f, 0.062f, 0.005f), Green);
        pack.BothSides(() => pack.Pouch(new(0.14f, 1.23f, -0.07f), new(0.026f, 0.06f, 0.045f), Leather));
        pack.Rod(new(-0.14f, 1.125f, -0.07f), new(0.14f, 1.125f, -0.07f), 0.034f, 0xf0c03a);
        // The three leaves share a root. Their tips step outward and down, from X -0.14 at 1.5 to
        // X -0.22 at 1.42.
        for (int leaf = 0; leaf < 3; leaf++)
            pack.Quill(
                new(-0.14f, 1.27f, -0.07f), new(-0.14f - 0.04f * leaf, 1.5f - 0.04f * leaf, -0.08f), Vector3.UnitX, Green, Green * 0.7f);
    }
}

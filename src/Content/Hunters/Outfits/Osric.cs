/*
 * Builds a complete outfit directly on Outfit, with its cloth and hide paints in static fields.
 * Head, Upper and Lower dress the body through the tailor, and Fur returns on cap, coat and boots
 * to tie them together. Upper creates the trunk before the harness that lies on it, then gives
 * PackFrame to Carry as the callback that models the load.
 */
namespace Zelko.Content.Outfits;

/// <summary>The old trapper: white beard, fur cap and long coat, with a trophy skull and a lantern on his pack frame.</summary>
sealed class Osric : Outfit
{
    static readonly Features Face = new(Skin: 0xe0a486, Hair: 0xf0ece4, Iris: 0x5a8ab0, Nose: 1.5f, Brows: 1.9f, Frown: -0.2f);
    static readonly Paint Coat = 0x3f5f86;
    static readonly Paint Fur = 0xcdbb9c;
    static readonly Paint Hide = 0x7a5638;
    static readonly Paint Wood = 0x5a3c24;

    public override Physique Physique => Physique.Stout;

    public override void Head(Tailor tailor)
    {
        // The panel is a ball of radius 0.022 around the tip of the nose: the value is positive
        // inside it and falls below 0 outside.
        tailor.Face(Face, new Panel(0xe08a74, point => 0.022f - Vector3.Distance(point, new(0, 1.66f, 0.135f))));
        tailor.Moustache(Face.Hair, 0.062f, 0.02f);
        tailor.Beard(Face.Hair * 0.97f, 0.12f);
        tailor.Hair(Face.Hair * 0.95f, 1.59f);
        tailor.Hat(
            [(0.09f, -0.004f), (0.122f, -0.008f), (0.134f, 0.022f), (0.122f, 0.052f), (0.104f, 0.054f), (0.09f, 0.098f), (0, 0.118f)],
            [Fur * 0.7f, Fur * 0.92f, Fur, Fur, Hide]);
        // Path, radii and paints hold five entries each and must stay the same length. The tail
        // swells to 0.034 in the middle and ends almost in a point, with Wood marking a ring and
        // the tip.
        Vector3[] tail = [new(0, 1.78f, -0.13f), new(0.005f, 1.73f, -0.17f), new(0.01f, 1.68f, -0.18f),
            new(0.02f, 1.63f, -0.18f), new(0.03f, 1.58f, -0.17f)];
        tailor.Model.Tube(tail, [0.016f, 0.03f, 0.034f, 0.027f, 0.004f], 6, [Fur, Fur, Wood, Fur, Wood]);
    }

    public override void Upper(Tailor tailor)
    {
        // Two limits meet here: Z keeps the fur strip to the front, and X keeps it within 0.032 of
        // the midline.
        var trunk = tailor.Trunk(Coat, new Panel(Fur, point => MathF.Min(point.Z, 0.032f - point.X)));
        tailor.Harness(trunk, Wood);
        tailor.Arms(Coat, 2, Coat);
        tailor.ArmBand(1.6f, 1.92f, Fur, 0.026f);
        tailor.Fists(Hide);
        tailor.Mantle(Fur);
        tailor.Carry(PackFrame);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(0x6a5a48);
        tailor.Boots(Hide, 0x2e2420);
        tailor.LegBand(1.28f, 1.52f, Fur, 0.032f, 0.026f);
        // The coat starts at 20 and stops at 176 degrees, so it stays open in front and does not
        // quite reach the middle of the back.
        tailor.Skirt(20, 176, 0.4f, Coat, Fur);
        tailor.Belt(Wood, Kit.Brass);
        tailor.OnBelt(110, model => model.Fang(new(-0.06f, 0, 0.05f), new(0.1f, -0.16f, 0.08f), new(-0.03f, -0.07f, 0.03f), 0.036f, Wood));
    }

    static void PackFrame(Sculpture pack)
    {
        pack.BothSides(() => pack.Rod(new(0.12f, 1.08f, -0.04f), new(0.135f, 1.55f, -0.07f), 0.013f, Wood, 5));
        pack.Bale(new(0, 1.3f, -0.09f), new(0.125f, 0.15f, 0.075f), Hide);
        pack.Bedroll(new(0, 1.12f, -0.1f), 0.05f, 0xa8402e, Wood);
        pack.Box(new(0, 1.36f, -0.175f), new(0.07f, 0.055f, 0.03f), Kit.Ivory, top: 0.85f);
        // The muzzle widens upward by 1.7 to meet the broad skull. Taken as half heights, the
        // sizes make the two boxes overlap by 0.01, so no gap shows between them.
        pack.Box(new(0, 1.26f, -0.18f), new(0.028f, 0.055f, 0.022f), Kit.Ivory, top: 1.7f);
        pack.BothSides(() =>
        {
            // The eye sockets are dark boxes, not holes. They reach Z -0.206 and the skull ends at
            // -0.205, so a sliver of 0.001 is what makes them visible.
            pack.Box(new(0.036f, 1.345f, -0.2f), new(0.017f, 0.014f, 0.006f), 0x2a201c);
            pack.Fang(new(0.05f, 1.39f, -0.18f), new(0.13f, 1.52f, -0.21f), new(0.05f, -0.03f, 0), 0.024f);
        });
        // The lantern hangs from this arm: its foot is at 1.34 and its profile is 0.16 high, which
        // ends at the 1.5 of the arm. Move one and the other has to follow.
        pack.Rod(new(-0.13f, 1.5f, -0.07f), new(-0.21f, 1.5f, -0.1f), 0.008f, Wood, 4);
        (float, float)[] lantern =
            [(0, 0), (0.042f, 0), (0.034f, 0.018f), (0.038f, 0.09f), (0.048f, 0.092f), (0.008f, 0.125f), (0.004f, 0.16f)];
        // The third paint falls on the band from 0.018 to 0.09, the tall side of the lantern, so
        // that is the part that glows.
        pack.Lathe(new(-0.2f, 1.34f, -0.1f), lantern, 6, [Kit.Iron, Kit.Iron, Paint.Glow(0xffd060), Kit.Iron]);
    }
}

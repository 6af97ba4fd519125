/*
 * Builds a look by calling a Tailor for the head, the upper and the lower part, with paints and a
 * face held in static fields. The parts keep no state between them, so they can be worn with those
 * of other outfits. Upper makes the trunk first because the harness is fitted to what Trunk
 * returns, and passes Dynamo to Carry as the function that sculpts the pack.
 */
namespace Zelko.Content.Outfits;

/// <summary>The engineer: goggles pushed up into copper hair, dungarees, and a humming dynamo on her back.</summary>
sealed class Tamsin : Outfit
{
    static readonly Features Face = new(
        Skin: 0xf0c09c, Hair: 0xc8481e, Iris: 0x3f8ac0, Jaw: 0.92f, Nose: 0.7f, Brows: 0.7f, Frown: 0.2f, Smile: 1)
    {
        Lips = 0xd06a5c,
    };

    static readonly Paint Denim = 0x3c6a9c;
    static readonly Paint Yellow = 0xf0bc34;
    static readonly Paint Leather = 0x6a4226;
    static readonly Paint Copper = Paint.Gloss(0xc8743a);
    static readonly Paint Spark = Paint.Glow(0x7af0ff);

    public override Physique Physique => Physique.Slender with { Chest = 0.9f, Arms = 0.9f, Legs = 1.02f, Hips = 1.06f };

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        tailor.Face(Face);
        // Each pair is the centre of a diamond 0.006 across, and mirroring turns the three into
        // six. The paint lies halfway between skin and hair, so it follows changes to either.
        foreach (var (x, y) in ((float, float)[])[(0.034f, 1.672f), (0.048f, 1.665f), (0.056f, 1.676f)])
            model.BothSides(() =>
                tailor.Mark(Face.Skin.Mix(Face.Hair, 0.5f), (x - 0.003f, y), (x, y + 0.003f), (x + 0.003f, y), (x, y - 0.003f)));
        tailor.Hair(
            Face.Hair,
            1.63f,
            Tailor.Lock((0.02f, 1.78f, 0.085f, 0.026f), (0.075f, 1.745f, 0.07f, 0.02f), (0.088f, 1.67f, 0.04f, 0.01f)),
            Tailor.Lock((0.085f, 1.8f, -0.065f, 0.03f), (0.125f, 1.815f, -0.09f, 0.05f), (0.16f, 1.72f, -0.11f, 0.034f),
                (0.15f, 1.64f, -0.1f, 0.012f)));
        // The tilt raises the front by 0.25 of its depth, which puts the strap there at about 1.79
        // to 1.82. The goggles below are centred on 1.8 to match, so change them together.
        tailor.Hat([(0.09f, 0.012f), (0.11f, 0.012f), (0.107f, 0.036f), (0.08f, 0.036f)], [Leather], tilt: 0.25f);
        model.BothSides(() =>
        {
            var (rim, outward) = (new Vector3(0.04f, 1.8f, 0.1f), new Vector3(0.2f, 0.45f, 1).Unit());
            model.Rod(rim, rim + outward * 0.034f, 0.035f, Kit.Brass);
            // The lens runs 0.003 further out than the brass round it; at equal length the two end
            // faces would coincide.
            model.Rod(rim, rim + outward * 0.037f, 0.025f, Spark);
        });
    }

    public override void Upper(Tailor tailor)
    {
        // Max joins two areas and Min intersects them: denim lies below 1.19, and up to 1.35 where
        // x is under 0.095, which makes the bib. At x 0.05 and height 1.30 the result is 0.045, so
        // denim; at x 0.12 it is -0.025, so yellow.
        var trunk = tailor.Trunk(
            Yellow, new Panel(Denim, point => MathF.Max(1.19f - point.Y, MathF.Min(1.35f - point.Y, 0.095f - point.X))));
        tailor.Harness(trunk, Denim * 0.85f);
        // The buttons sit just inside the bib's upper corners, at x 0.095 and height 1.35, and
        // have to move with them.
        tailor.On(HunterRig.Chest, model => model.BothSides(() => model.Ball(tailor.Front(0.09f, 1.34f), 0.016f, Kit.Brass, 5)));
        tailor.Arms(Yellow, 0.75f, Face.Skin);
        tailor.ArmBand(0.66f, 0.85f, Yellow * 0.85f);
        tailor.ArmBand(1.5f, 2, Leather, 0.026f, 0.012f);
        tailor.Fists(Leather);
        tailor.Collar(0xe8e0d0, 0.8f);
        tailor.Carry(Dynamo);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(Denim);
        tailor.Boots(Leather, 0x2a2220, top: 1.6f, toeCap: Kit.Steel);
        // The cuff ends at 1.62, a little past the boot top at 1.6, so no gap opens between them.
        tailor.LegBand(1.45f, 1.62f, Denim * 1.4f, 0.024f);
        tailor.KneeCaps(Leather * 1.3f, Leather);
        tailor.Belt(Leather, Kit.Steel);
        tailor.OnBelt(-140, model => model.BeltPouch(Yellow * 0.85f));
        tailor.OnBelt(150, model => model.BeltPouch(Leather * 1.3f));
        tailor.OnBelt(100, model =>
        {
            // The shaft ends at -0.22, within the ring's upper rim, so the two join while the hole
            // stays open.
            model.Box(new(0, -0.1f, 0.045f), new(0.013f, 0.12f, 0.007f), Kit.Steel);
            model.Hoop(new(0, -0.24f, 0.045f), Vector3.UnitZ, 0.028f, 0.012f, Kit.Steel, 6);
        });
    }

    static void Dynamo(Sculpture pack)
    {
        // The hub lies 0.002 inside the bale's rear face at z -0.142, so the ring and the disc are
        // rooted in it.
        var hub = new Vector3(0, 1.28f, -0.14f);
        pack.Bale(new(0, 1.28f, -0.07f), new(0.115f, 0.14f, 0.072f), 0xb8402c);
        pack.Hoop(hub, Vector3.UnitZ, 0.062f, 0.018f, Kit.Brass);
        pack.Rod(hub, hub - Vector3.UnitZ * 0.012f, 0.05f, Spark);
        foreach (var spoke in Sculpture.Circle(default, Vector3.UnitX, Vector3.UnitY, 8))
            pack.Rod(hub + spoke * 0.07f, hub + spoke * 0.098f, 0.015f, Kit.Brass, 4);

        pack.Flask(new(0.14f, 1.14f, -0.07f), 0.045f, 0.26f, Copper, Kit.Iron);
        pack.Rod(new(-0.13f, 1.16f, -0.08f), new(-0.13f, 1.58f, -0.1f), 0.012f, Kit.Iron, 5);
        pack.Ball(new(-0.13f, 1.6f, -0.1f), 0.03f, Spark);
        // The coils climb from 1.34 to 1.52 while their radius shrinks from 0.036 to 0.020,
        // leaving the last one close round the rod.
        for (int turn = 0; turn < 5; turn++)
            pack.Hoop(new(-0.13f, 1.34f + 0.045f * turn, -0.092f), Vector3.UnitY, 0.036f - 0.004f * turn, 0.011f, Copper, 6);
    }
}

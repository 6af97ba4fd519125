/*
 * Builds a look whose skin is largely bare, so much of it is patches of paint laid over
 * skin-coloured cloth by functions that are above zero where the paint goes. Head, Upper and Lower
 * each drive the Tailor on their own, sharing just the static face and paints. Upper needs the
 * trunk before its strap, and gives Javelins to Carry to sculpt the pack.
 */
namespace Zelko.Content.Outfits;

/// <summary>The tracker of the lowlands: bare and painted, with a crest of hair, a striped hide and a bundle of javelins.</summary>
sealed class Varek : Outfit
{
    static readonly Features Face = new(Skin: 0xb87448, Hair: 0x201820, Iris: 0x4a2a14, Jaw: 1.04f, Nose: 1.15f, Frown: 0.8f, Smile: -0.2f);
    static readonly Paint Chalk = 0xf0e8d8;
    static readonly Paint Hide = 0xd89a3a;
    static readonly Paint Stripe = 0x4a2c1c;
    static readonly Paint Jade = 0x2fa88a;

    public override Physique Physique => new(Chest: 1.04f, Hips: 0.94f, Arms: 1.08f, Legs: 0.95f);

    public override void Head(Tailor tailor)
    {
        // Min keeps the points that meet both conditions: in front of z 0.02 and within 0.019 of
        // eye height. That gives a band from 1.681 to 1.719, and Face draws the eyes after it, on
        // top.
        tailor.Face(Face, new Panel(Jade * 0.7f, point => MathF.Min(point.Z - 0.02f, 0.019f - MathF.Abs(point.Y - Tailor.EyeHeight))));
        tailor.Mark(Chalk, (-0.005f, 1.608f), (0.005f, 1.608f), (0.004f, 1.582f), (-0.004f, 1.582f));
        tailor.Crest(Face.Hair, Face.Hair * 1.6f, 0.03f);
        tailor.Hat([(0.08f, -0.004f), (0.106f, -0.004f), (0.104f, 0.02f), (0.07f, 0.02f)], [Hide]);
        tailor.Braid(Face.Hair * 1.2f, new(0, 1.75f, -0.1f), new(0, 1.68f, -0.16f), new(0, 1.56f, -0.15f), Jade);
        tailor.Model.BothSides(() =>
        {
            tailor.Model.Fang(new(0.09f, 1.765f, 0.04f), new(0.125f, 1.84f, -0.08f), new(0.03f, 0, 0.03f), 0.018f);
            // With no bow the middle point falls halfway between foot and tip, so this tooth is
            // straight, unlike the horn above.
            tailor.Model.Fang(new(0.092f, 1.665f, 0.004f), new(0.1f, 1.61f, 0.02f), default, 0.009f);
        });
    }

    public override void Upper(Tailor tailor)
    {
        // The stripe is 0.044 high and slants: its middle is at 1.22 where x is 0, and at 1.27
        // where x is 0.1.
        var trunk = tailor.Trunk(Face.Skin, new Panel(Chalk, point => 0.022f - MathF.Abs(point.Y - 1.22f - 0.5f * point.X)));
        tailor.Strap(trunk, new(0, 1.3f, 0), new(0.7f, 0.7f, 0), 0.07f, Hide);
        tailor.Arms(Face.Skin, 0, Face.Skin);
        tailor.ArmBand(0.5f, 0.66f, Jade, 0.007f);
        tailor.ArmBand(1.4f, 1.95f, Stripe * 1.4f, 0.012f);
        tailor.Fists(Face.Skin);
        tailor.Collar(Jade, 0.85f);
        tailor.Carry(Javelins);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(Stripe * 1.4f, new Panel(Face.Skin, point => 0.62f - point.Y));
        tailor.Boots(Hide * 0.8f, Stripe, top: 1.45f);
        // The band flares from 0.01 to 0.034 on its way down, and so covers the boot's edge at
        // 1.45.
        tailor.LegBand(1.3f, 1.5f, Chalk * 0.9f, 0.01f, 0.034f);
        tailor.Skirt(0, 50, 0.26f, Hide, Stripe, jags: 0.06f);
        // Starting at 75 degrees, where the front piece stops at 50, leaves a slit over either
        // hip.
        tailor.Skirt(75, 180, 0.28f, Hide, Stripe, jags: 0.07f);
        tailor.Belt(Jade * 0.8f, Kit.Ivory);
    }

    static void Javelins(Sculpture pack)
    {
        for (int i = 0; i < 3; i++)
        {
            // The necks are spaced wider than the butts, 0.05 against 0.03, so the bundle fans out
            // toward the points.
            var (butt, neck) = (new Vector3(0.14f - 0.03f * i, 1, -0.04f), new Vector3(-0.14f - 0.05f * i, 1.66f - 0.04f * i, -0.06f));
            pack.Rod(butt, neck, 0.01f, Kit.Rope, 4);
            pack.Shard(neck, neck + (neck - butt).Unit() * 0.13f, 0.022f, Jade.Glossy);
        }

        (float, float)[] outline = [(0, -0.24f), (0.11f, -0.12f), (0.125f, 0.08f), (0, 0.22f), (-0.125f, 0.08f), (-0.11f, -0.12f)];
        pack.Plate(new(0, 1.28f, -0.08f), Vector3.UnitX, Vector3.UnitY, 0.03f, outline, Hide, Stripe, 0.8f);
        // The marks lie at z -0.114, behind the hide's plate at -0.08, which in turn hides the
        // shafts' middle from the rear.
        for (int claw = -1; claw <= 1; claw++)
            pack.Quill(new(0.045f * claw - 0.02f, 1.18f, -0.114f), new(0.045f * claw + 0.02f, 1.38f, -0.114f), Vector3.UnitX, Chalk, Hide);
    }
}

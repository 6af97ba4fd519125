/*
 * Builds a complete outfit directly on Outfit, with its own paints in static fields. Head, Upper
 * and Lower dress three parts of the body through the tailor. Upper must make the trunk first,
 * because the strap is laid on the piece that Trunk returns. It also hands Shield to Carry as a
 * callback that models the load on the back.
 */
namespace Zelko.Content.Outfits;

/// <summary>The heavy: steel from crest to toe, a red beard, and a round shield slung on his back.</summary>
sealed class Brann : Outfit
{
    static readonly Features Face = new(Skin: 0xe8b48a, Hair: 0xb0541e, Iris: 0x3f78b0, Jaw: 1.18f, Nose: 1.3f, Brows: 1.5f, Frown: 1);
    static readonly Paint Plate = Paint.Gloss(0x98a0ac);
    static readonly Paint Wool = 0x9a302c;
    static readonly Paint Gold = 0xf0b03a;
    static readonly Paint Leather = 0x4a3020;

    public override Physique Physique => Physique.Burly;

    public override void Head(Tailor tailor)
    {
        tailor.Face(Face);
        tailor.Moustache(Face.Hair * 1.1f, 0.05f, 0.035f);
        tailor.Beard(Face.Hair, 0.06f);
        tailor.Hair(Face.Hair, 1.6f);
        tailor.Hat(
            [(0.09f, -0.008f), (0.12f, -0.012f), (0.12f, 0.016f), (0.114f, 0.018f), (0.104f, 0.065f), (0.066f, 0.105f), (0, 0.118f)],
            [Gold * 0.6f, Gold, Gold, Plate]);
        tailor.Crest(Wool * 1.2f, Gold, 0.085f);
        tailor.Model.Box(new(0, 1.73f, 0.128f), new(0.008f, 0.034f, 0.005f), Plate, top: 1.5f);
        tailor.NeckGuard(Plate, Gold, 0.1f);
    }

    public override void Upper(Tailor tailor)
    {
        // The lower edge of the breastplate dips to a shallow point: it lies at 1.17 from X 0.12
        // outward and at 1.14 in the middle.
        var trunk = tailor.Trunk(Wool, new Panel(Plate, point => point.Y - 1.17f + 0.25f * MathF.Max(0, 0.12f - point.X)));
        tailor.Strap(trunk, new(0, 1.17f, 0), Vector3.UnitY, 0.03f, Gold);
        tailor.Emblem(Gold, Wool);
        tailor.Arms(Wool, 2, Wool);
        tailor.Pauldrons(Plate, Gold, layers: 3);
        // The two last numbers differ, 0.022 and 0.012, so the guard is not equally thick at both
        // ends.
        tailor.ArmBand(1.15f, 1.9f, Plate, 0.022f, 0.012f);
        tailor.Fists(Leather, Plate);
        tailor.Collar(Plate * 0.85f);
        tailor.Carry(Shield);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(0x464a58);
        tailor.Boots(0x3a3436, 0x201c1c, toeCap: Plate);
        tailor.LegBand(1.15f, 1.75f, Plate, 0.02f);
        tailor.KneeCaps(Plate, Gold);
        tailor.Skirt(35, 120, 0.2f, Plate, Gold);
        // The gap from 120 to 130 degrees keeps the steel plates apart from the longer wool behind
        // them.
        tailor.Skirt(130, 180, 0.34f, Wool, Gold);
        tailor.Belt(Leather, Gold);
    }

    static void Shield(Sculpture pack)
    {
        // The shield is modelled lying flat with its face up. The quarter turn sends +Y to -Z,
        // away from the back, and the move then lifts it to 1.29. The order matters: moving first
        // would let the turn swing the offset too, leaving the shield near the ground and 1.29
        // behind the body.
        var onBack = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.29f, -0.035f);
        (float, float)[] profile = [(0, 0), (0.22f, 0), (0.225f, 0.025f), (0.195f, 0.035f), (0.075f, 0.062f), (0.06f, 0.085f), (0, 0.11f)];
        pack.Placed(onBack, () =>
        {
            // The profile starts and ends at radius 0, which closes the solid. Seven points give
            // six bands, one for each paint, beginning with the flat side against the back.
            pack.Lathe(default, profile, 12, [Leather, Plate, Plate, Wool * 1.15f, Gold, Plate]);
            // The spikes start slightly under the sloping surface and end slightly above it, so
            // they look set into the wool band.
            foreach (var spoke in Sculpture.Circle(default, Vector3.UnitX, Vector3.UnitZ, 6))
                pack.Cone(spoke * 0.08f + Vector3.UnitY * 0.056f, spoke * 0.2f + Vector3.UnitY * 0.04f, 0.026f, Kit.Ivory);
        });
    }
}

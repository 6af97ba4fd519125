/*
 * Builds a complete outfit directly on Outfit. Head, Upper and Lower dress the body through the
 * tailor, with paints from static fields that are lightened or darkened by a factor where a
 * variant is needed. Upper makes the trunk first, since the harness is laid on it, and hands
 * Rucksack to Carry as the callback that models the load.
 */
namespace Zelko.Content.Outfits;

/// <summary>The explorer: broad hat, red neckerchief, leather waistcoat, and all he owns on his back.</summary>
sealed class Rourke : Outfit
{
    static readonly Features Face = new(Skin: 0xd99a6c, Hair: 0x3a2418, Iris: 0x4a7a58, Jaw: 1.08f, Brows: 1.2f, Frown: 0.7f);
    static readonly Paint Felt = 0x9a6b3a;
    static readonly Paint Red = 0xd8452e;
    static readonly Paint Shirt = 0xe4d4a8;
    static readonly Paint Leather = 0x4f321e;
    static readonly Paint Canvas = 0xb08448;

    public override void Head(Tailor tailor)
    {
        // The stubble is skin mixed with hair colour below a curve that rises toward the sides:
        // its edge is at 1.642 in the middle and about 1.668 at X 0.08.
        tailor.Face(Face, new Panel(Face.Skin.Mix(Face.Hair, 0.22f), point => 1.642f + 4 * point.X * point.X - point.Y));
        tailor.Hair(Face.Hair, 1.63f, Tailor.Lock((0.086f, 1.74f, 0.025f, 0.014f), (0.084f, 1.675f, 0.03f, 0.009f)));
        // The outline climbs to 0.12 and then falls to 0.098 at radius 0, which dents the crown.
        // Eight points give seven bands, and the fourth paint, Red, makes the hatband.
        tailor.Hat(
            [(0.09f, 0), (0.205f, 0.002f), (0.208f, 0.012f), (0.112f, 0.014f), (0.108f, 0.042f), (0.096f, 0.105f),
                (0.062f, 0.12f), (0, 0.098f)],
            [Felt * 0.7f, Felt * 0.8f, Felt, Red, Felt * 1.05f, Felt * 1.1f, Felt * 0.85f],
            curl: 1.7f);
        tailor.Model.Quill(new(-0.105f, 1.78f, 0), new(-0.125f, 1.9f, -0.13f), Vector3.UnitY, 0xf4efe0, 0x2f8a7a);
        for (int tooth = -1; tooth <= 1; tooth++)
            tailor.Model.Cone(new(tooth * 0.035f, 1.765f, -0.122f), new(tooth * 0.035f, 1.805f, -0.12f), 0.011f, Kit.Ivory);
    }

    public override void Upper(Tailor tailor)
    {
        // The shirt shows in a gap that widens upward: its half width is 0.02 at height 1.15 and
        // 0.068 at 1.45. The Z term keeps it off the back.
        var trunk = tailor.Trunk(0x80502c, new Panel(Shirt, point => MathF.Min(point.Z, 0.02f + (point.Y - 1.15f) * 0.16f - point.X)));
        tailor.Harness(trunk, Leather);
        tailor.Arms(Shirt, 1.15f, Face.Skin);
        // The rolled cuff runs from 1.05 to 1.25 and so covers the sleeve end at 1.15.
        tailor.ArmBand(1.05f, 1.25f, Shirt * 0.9f);
        tailor.ArmBand(1.72f, 2, Leather * 1.3f);
        tailor.Fists(Leather * 1.3f, Face.Skin);
        tailor.Collar(Red);
        // The cloth is a triangle with its point down. Its up axis leans back, so the lower tip
        // comes forward to about Z 0.151 and hangs out over the breast.
        tailor.On(HunterRig.Chest, model =>
            model.Plate(
                new(0, 1.48f, 0.105f), Vector3.UnitX, new(0, 1, -0.42f), 0.012f, [(-0.07f, 0), (0, -0.11f), (0.07f, 0)], Red, Red * 0.85f));
        tailor.Carry(Rucksack);
    }

    public override void Lower(Tailor tailor)
    {
        tailor.Trousers(0x5c6a42);
        tailor.Boots(0x5a3620, 0x2a1e18);
        tailor.LegBand(1.25f, 1.45f, 0x80502c, 0.024f, 0.017f);
        tailor.OnBoth(HunterRig.Thigh, model =>
            model.Box(Tailor.LegAt(0.52f) + Vector3.UnitX * 0.088f, new(0.016f, 0.06f, 0.05f), 0x4c5836));
        tailor.Belt(Leather, Kit.Brass);
        tailor.OnBelt(60, model => model.BeltPouch(Canvas));
        tailor.OnBelt(145, model => model.BeltPouch(Leather * 1.5f));
        tailor.OnBelt(-115, model => model.Knife(Leather));
    }

    static void Rucksack(Sculpture pack)
    {
        pack.Bale(new(0, 1.27f, -0.075f), new(0.14f, 0.16f, 0.085f), Canvas);
        // The layers at the back depend on small steps in Z. With sizes as half extents, the bag
        // ends at -0.16, this flap at -0.173, the straps at -0.175 and the buckles at -0.179.
        // Making the flap deeper would swallow the straps.
        pack.Bale(new(0, 1.375f, -0.08f), new(0.146f, 0.062f, 0.093f), Leather * 1.5f);
        pack.Pouch(new(0, 1.195f, -0.17f), new(0.062f, 0.06f, 0.026f), Canvas * 0.9f);
        pack.Bedroll(new(0, 1.475f, -0.09f), 0.052f, 0x3f7a72, Leather);
        pack.BothSides(() =>
        {
            pack.Box(new(0.088f, 1.3f, -0.166f), new(0.012f, 0.11f, 0.009f), Leather);
            pack.Box(new(0.088f, 1.29f, -0.172f), new(0.017f, 0.014f, 0.007f), Kit.Brass);
        });
        // Flask and rope differ from side to side, so they are placed outside BothSides.
        pack.Flask(new(0.165f, 1.14f, -0.085f), 0.04f, 0.17f, Kit.Steel, Red);
        pack.Hoop(new(-0.152f, 1.25f, -0.085f), Vector3.UnitX, 0.068f, 0.014f, Kit.Rope);
        // The second coil is 0.02 farther out than the first, less than the combined thickness of
        // the two ropes, so they touch. The smaller radius and darker shade keep them apart to the
        // eye.
        pack.Hoop(new(-0.172f, 1.24f, -0.085f), Vector3.UnitX, 0.062f, 0.014f, Kit.Rope * 0.88f);
    }
}

/*
 * Shapes a heavy armour set whose glowing trim is laid as thin marks, straps and edges over dark
 * plate. The overrides fill in the steps of Armour and use its colours, with Ember added for the
 * hottest parts. Adorn needs the trunk it is given, because its straps are laid on that piece, and
 * Back works on the pack alone.
 */
namespace Zelko.Content.Outfits;

/// <summary>Slabs of basalt with the fire still in their seams, and a furnace on the back.</summary>
sealed class LavaArmour() : Armour(under: 0x5a2a22, plate: 0x48424a, trim: Paint.Glow(0xff7a1f))
{
    static readonly Paint Ember = Paint.Glow(0xffc23a);

    protected override float Bulk => 1.2f;

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        Helmet(tailor, Plate, Ember, Visor(Shadow, 0.026f));
        // This seam is symmetrical about X 0, so it is drawn once here and not inside BothSides.
        tailor.Mark(Trim, (-0.006f, 1.68f), (0.006f, 1.68f), (0.01f, 1.6f), (-0.01f, 1.6f));
        tailor.NeckGuard(Plate, Trim, 0.12f);
        model.BothSides(() =>
        {
            tailor.Mark(Trim, (0.03f, 1.655f), (0.04f, 1.66f), (0.038f, 1.612f), (0.03f, 1.606f));
            model.Horn(new(0.08f, 1.77f, 0.01f), new(0.24f, 1.79f, -0.01f), new(0.17f, 1.97f, 0.04f), 0.045f, Plate, Trim);
            model.Cone(new(0.035f, 1.8f, 0.06f), new(0.045f, 1.89f, 0.09f), 0.026f, Plate * 1.2f);
        });
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        tailor.Model.BothSides(() => tailor.Strap(trunk, new(0, 1.31f, 0), new(0.55f, 0.8f, 0), 0.014f, Trim, 0.004f));
        tailor.Emblem(Plate * 1.3f, Ember);
        tailor.Collar(Plate, 1.1f);
        OnShoulders(tailor, (model, top) =>
        {
            // Outer shards are shorter and splay: at z = 0.05 the tip rises 0.06 and sits at Z
            // 0.1, against 0.11 and 0 for the middle one. The test for Trim is exact, so the
            // middle step must be exactly 0.
            foreach (float z in Shaping.Steps(-0.05f, 0.05f, 3))
                model.Shard(
                    top + new Vector3(0, -0.03f, z), top + new Vector3(0.05f, 0.11f - MathF.Abs(z), 2 * z), 0.032f, z == 0 ? Trim : Plate);
        });
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(25, 95, 0.24f, Plate, Trim);
        // Starting at 105 leaves a gap of 10 degrees after the first skirt, which ends at 95.
        tailor.Skirt(105, 172, 0.3f, Plate, Trim);
    }

    protected override void Back(Sculpture pack)
    {
        pack.Bale(new(0, 1.3f, -0.06f), new(0.125f, 0.14f, 0.07f), Plate);
        pack.Box(new(0, 1.28f, -0.128f), new(0.07f, 0.075f, 0.006f), Ember, top: 0.75f);
        // The bars are centred at Z -0.136, behind the glowing box at -0.128, so that they stand
        // in front of the fire when seen from the back.
        foreach (float x in Shaping.Steps(-0.042f, 0.042f, 3))
            pack.Box(new(x, 1.28f, -0.136f), new(0.009f, 0.08f, 0.006f), Plate * 0.7f);
        // Points, radii and paints run in step, four of each. The last two points lie close
        // together while the radius drops from 0.044 to 0.032, which forms the lip of the pipe.
        pack.BothSides(() => pack.Tube(
            [new(0.11f, 1.22f, -0.08f), new(0.14f, 1.38f, -0.1f), new(0.15f, 1.52f, -0.15f), new(0.152f, 1.54f, -0.158f)],
            [0.03f, 0.034f, 0.044f, 0.032f],
            6,
            [Plate, Plate, Plate * 1.2f, Trim]));
    }
}

/*
 * Shapes a light armour set with an open hood in place of a closed helmet, so Head also has to
 * supply skin and eyes. It starts from Shell, then adds eyes, scarf, hat and goggles. The other
 * overrides dress trunk, belt and pack with the base colours, Scarf and brass from Kit.
 */
namespace Zelko.Content.Outfits;

/// <summary>Boiled leather over green cloth, with a hood, goggles and a dust scarf.</summary>
sealed class LeatherArmour() : Armour(under: 0x55603e, plate: 0xa8743c, trim: 0x54341c)
{
    /// <summary>What hood and scarf leave of a face, in their shade: anyone's.</summary>
    static readonly Features Face = new(Skin: 0xa87048, Hair: 0x2a1a12, Iris: 0x4a7a58);

    static readonly Paint Scarf = 0xc8442c;

    protected override float Bulk => 0.92f;

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        // The face needs Z above 0.03 and Y below 1.74, the scarf just Y below 1.66. At the front
        // below 1.66 both tests are positive, so the order of the two panels matters.
        Shell(tailor, Plate, new Panel(Face.Skin, point => MathF.Min(point.Z - 0.03f, 1.74f - point.Y)),
            new Panel(Scarf * 0.8f, point => 1.66f - point.Y));
        tailor.Eyes(Face);
        // The hat builder makes the scarf here: negative heights hang it below the hat line. Six
        // outline points enclose five bands, so the five paints give the folds a shade each.
        tailor.Hat(
            [(0.08f, -0.172f), (0.114f, -0.145f), (0.108f, -0.132f), (0.126f, -0.108f), (0.122f, -0.088f), (0.1f, -0.084f)],
            [Scarf * 0.7f, Scarf * 0.9f, Scarf * 0.75f, Scarf * 0.95f, Scarf]);
        tailor.Hat(
            [(0.1f, -0.004f), (0.135f, -0.012f), (0.112f, 0.016f), (0.1f, 0.055f), (0.06f, 0.09f), (0, 0.098f)], [Trim, Trim, Plate]);
        tailor.NeckGuard(Under, Trim, 0.13f);
        model.BothSides(() =>
        {
            model.Rod(new(0.04f, 1.795f, 0.09f), new(0.045f, 1.8f, 0.13f), 0.032f, Kit.Brass);
            // The glass is thinner than its brass rim, 0.023 against 0.032, and ends 0.003 farther
            // forward. With equal ends the two faces would lie in one plane.
            model.Rod(new(0.04f, 1.795f, 0.09f), new(0.045f, 1.8f, 0.133f), 0.023f, Paint.Gloss(0x3a7a8a));
        });
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        tailor.Model.BothSides(() => tailor.Strap(trunk, new(0, 1.31f, 0), new(0.7f, 0.7f, 0), 0.04f, Trim));
        tailor.Emblem(Kit.Brass, Trim);
        tailor.Collar(Scarf);
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(40, 140, 0.18f, Plate, Trim);
        // The pouches sit at 160 and -160, past the skirt, which ends at 140.
        tailor.OnBelt(160, model => model.BeltPouch(Plate));
        tailor.OnBelt(-160, model => model.BeltPouch(Plate));
    }

    protected override void Back(Sculpture pack)
    {
        pack.Pouch(new(0, 1.28f, -0.07f), new(0.125f, 0.14f, 0.07f), Plate * 1.1f);
        // The roll spans heights 1.407 to 1.503, so its underside dips into the pouch, whose top
        // is at 1.42 if sizes are half extents.
        pack.Bedroll(new(0, 1.455f, -0.08f), 0.048f, Scarf, Trim);
        pack.BothSides(() => pack.Pouch(new(0.14f, 1.22f, -0.065f), new(0.028f, 0.055f, 0.042f), Under));
    }
}

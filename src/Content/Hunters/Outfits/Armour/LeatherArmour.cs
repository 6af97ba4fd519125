namespace Zelko.Content.Outfits;

/// <summary>Boiled leather over green cloth, with a hood, goggles and a dust scarf.</summary>
sealed class LeatherArmour() : Armour(under: 0x55603e, plate: 0xa8743c, trim: 0x54341c)
{
    static readonly Paint Scarf = 0xdcc898;

    protected override float Bulk => 0.92f;

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        Helmet(tailor, Plate, Shadow, new Panel(Scarf, point => 1.675f - point.Y),
            new Panel(Trim, point => 0.016f - MathF.Abs(point.Y - 1.705f)));
        tailor.Hat(
            [(0.1f, -0.004f), (0.135f, -0.012f), (0.112f, 0.016f), (0.1f, 0.055f), (0.06f, 0.09f), (0, 0.098f)], [Trim, Trim, Plate]);
        tailor.NeckGuard(Under, Trim, 0.13f);
        model.BothSides(() =>
        {
            model.Rod(new(0.04f, 1.705f, 0.1f), new(0.045f, 1.705f, 0.134f), 0.032f, Kit.Brass);
            model.Rod(new(0.04f, 1.705f, 0.1f), new(0.045f, 1.705f, 0.137f), 0.023f, Paint.Gloss(0x3a7a8a));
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
        tailor.OnBelt(160, model => model.BeltPouch(Plate));
        tailor.OnBelt(-160, model => model.BeltPouch(Plate));
    }

    protected override void Back(Sculpture pack)
    {
        pack.Pouch(new(0, 1.28f, -0.07f), new(0.125f, 0.14f, 0.07f), Plate * 1.1f);
        pack.Bedroll(new(0, 1.455f, -0.08f), 0.048f, Scarf, Trim);
        pack.BothSides(() => pack.Pouch(new(0.14f, 1.22f, -0.065f), new(0.028f, 0.055f, 0.042f), Under));
    }
}

/*
 * Shapes the bulkiest look of these armour sets by overriding the steps of Armour. Glare is the
 * one paint added to the base colours, for eyes and emblem. Head builds upper and lower jaw
 * separately, Adorn and AdornLegs add spikes and skirts, and Back repeats one scale outline at
 * shrinking sizes.
 */
namespace Zelko.Content.Outfits;

/// <summary>The hide of the tyrant set in gold: its jaws for a helmet, its teeth on the shoulders and its ridge down the back.</summary>
sealed class TyrantArmour() : Armour(under: 0x34343e, plate: 0xc0382a, trim: Paint.Gloss(0xf6c84a))
{
    static readonly Paint Glare = Paint.Glow(0xffe890);

    protected override float Bulk => 1.25f;

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        Helmet(tailor, Plate, Glare, Visor(Shadow, 0.045f));
        Snout(tailor, Plate, Glare, 0.1f, 0.105f);
        tailor.NeckGuard(Plate, Trim, 0.13f);
        model.Box(new(0, 1.61f, 0.09f), new(0.085f, 0.026f, 0.075f), Plate * 0.85f, front: 0.62f);
        model.BothSides(() =>
        {
            model.Horn(new(0.065f, 1.84f, 0.03f), new(0.12f, 1.94f, 0), new(0.11f, 1.97f, -0.14f), 0.03f, Trim, Kit.Ivory);
            // The teeth follow the narrowing jaw: X is 0.065 at z = 0.1 and 0.0375 at z = 0.155.
            // They start at 1.625, inside the jaw box, so no gap shows at their roots.
            foreach (float z in Shaping.Steps(0.1f, 0.155f, 3))
                model.Cone(new(0.115f - z * 0.5f, 1.625f, z), new(0.115f - z * 0.5f, 1.668f, z), 0.01f, Kit.Ivory);
        });
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        tailor.Model.BothSides(() => tailor.Strap(trunk, new(0, 1.3f, 0), new(0.6f, 0.8f, 0), 0.026f, Trim));
        tailor.Emblem(Trim, Glare);
        tailor.Collar(Trim, 1.08f);
        OnShoulders(tailor, (model, top) =>
        {
            // Side fangs are lower and lean apart: at z = 0.065 the tip rises 0.085 and lies at Z
            // 0.104, while the middle one rises 0.15.
            foreach (float z in Shaping.Steps(-0.065f, 0.065f, 3))
                model.Fang(top + new Vector3(0, -0.03f, z), top + new Vector3(0.09f, 0.15f - MathF.Abs(z), 1.6f * z),
                    new(0.04f, -0.02f, 0), 0.028f, Trim);
        });
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(28, 110, 0.22f, Plate, Trim, jags: 0.05f);
        tailor.Skirt(118, 180, 0.42f, Plate * 0.85f, Trim, jags: 0.07f);
        // The spike is fixed to the calf although its tip points up past the knee, so it moves
        // with the lower leg.
        tailor.OnBoth(HunterRig.Calf, model =>
            model.Fang(Tailor.LegAt(1) + new Vector3(0, 0, 0.08f), Tailor.LegAt(0.8f) + new Vector3(0, 0, 0.19f), default, 0.024f));
    }

    protected override void Back(Sculpture pack)
    {
        (float, float)[] scale = [(-0.14f, 0.06f), (-0.12f, -0.03f), (0, -0.11f), (0.12f, -0.03f), (0.14f, 0.06f)];
        // Going down the back, size falls from 1.15 to 0.73 and scales plate and spike alike. Even
        // the smallest scale is about 0.124 high, more than the row step of 0.085, so the rows
        // overlap. The tilted up axis brings lower edges outward, and lower rows sit slightly
        // nearer the body, tucked under the one above.
        for (int row = 0; row < 4; row++)
        {
            var (center, size) = (new Vector3(0, 1.41f - 0.085f * row, -0.045f + 0.004f * row), 1.15f - 0.14f * row);
            pack.Plate(center, Vector3.UnitX * size, new Vector3(0, 1, 0.3f) * size, 0.018f, scale, Plate, Trim, 0.8f);
            pack.Fang(center, center + new Vector3(0, 0.07f, -0.15f) * size, new(0, -0.03f, 0), 0.03f * size);
        }
    }
}

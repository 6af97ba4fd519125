/*
 * Adds the shapes of one armour set to what the base class Armour provides. The three colours go
 * to the base constructor and come back as Under, Plate and Trim. Head is public, while Adorn,
 * AdornLegs and Back are protected and so are reached through Armour. The overrides keep no state
 * of their own; they add to the tailor, trunk or pack they are handed.
 */
namespace Zelko.Content.Outfits;

/// <summary>Bleached bone lashed over dark hide: a horned skull for a helmet, ribs on the breast and a spine down the back.</summary>
sealed class BoneArmour() : Armour(under: 0x54402f, plate: 0xe6d8b2, trim: 0xc8402c)
{
    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        // Min is positive only where both terms are, so Under is limited to the part behind Z 0
        // and below 1.72.
        Helmet(tailor, Plate, Paint.Glow(0xffd27a), Visor(Shadow, 0.028f),
            new Panel(Under, point => MathF.Min(-point.Z, 1.72f - point.Y)));
        Snout(tailor, Plate, Shadow, 0.07f, 0.092f);
        model.Fang(new(0, 1.79f, 0.14f), new(0, 1.87f, 0.19f), new(0, -0.01f, 0.02f), 0.022f);
        model.BothSides(() =>
        {
            model.Fang(new(0.08f, 1.81f, 0), new(0.18f, 1.95f, 0.08f), new(0.07f, -0.03f, -0.05f), 0.034f, Under * 1.6f);
            // At x = 0.011 the upper edge runs from 0.007 to 0.015, so the mark nearest the middle
            // stays clear of its mirror image.
            foreach (float x in Shaping.Steps(0.011f, 0.05f, 3))
                tailor.Mark(Shadow, (x - 0.004f, 1.645f), (x + 0.004f, 1.645f), (x + 0.003f, 1.6f), (x - 0.003f, 1.6f));
        });
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        foreach (float y in Shaping.Steps(1.23f, 1.37f, 3))
            tailor.Strap(trunk, new(0, y, 0), new(0, 1, 0.2f), 0.024f, Under, 0.004f);
        tailor.Emblem(Plate, Trim);
        tailor.Mantle(Under * 1.5f);
        OnShoulders(tailor, (model, top) =>
            model.Fang(top - Vector3.UnitY * 0.02f, top + new Vector3(0.1f, 0.14f, 0), new(0.05f, -0.02f, 0), 0.034f));
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(30, 180, 0.2f, Under * 1.5f, Trim, jags: 0.08f);
        // The degrees run 45, 75 and on to 315, ten fangs, leaving a gap of 90 degrees around 0.
        for (float degrees = 45; degrees < 330; degrees += 30)
            tailor.OnBelt(degrees, model => model.Fang(new(0, 0, 0.01f), new(0, -0.14f, 0.07f), new(0, 0, 0.02f), 0.018f));
    }

    protected override void Back(Sculpture pack)
    {
        foreach (float y in Shaping.Steps(1.15f, 1.43f, 5))
        {
            var bone = new Vector3(0, y, -0.04f);
            pack.Ball(bone, 0.036f, Plate, 6);
            pack.Fang(bone, bone + new Vector3(0, 0.05f, -0.13f), new(0, -0.02f, 0), 0.022f);
            // Rib tips reach wider as the bones climb: X is 0.11 at y = 1.15 and 0.194 at y =
            // 1.43.
            pack.BothSides(() => pack.Fang(bone, new(0.02f + (y - 0.85f) * 0.3f, y - 0.05f, 0), new(0.03f, 0.03f, -0.06f), 0.019f));
        }
    }
}

/*
 * Shapes a feathered armour set on the base class Armour, with Belly as a fourth colour. Plumes
 * builds one fan of three quills and serves the shoulders, forearms and the back of the belt,
 * which differ in root, reach and spread. Head and Back lay their own rows of quills, since those
 * vary along the row.
 */
namespace Zelko.Content.Outfits;

/// <summary>Teal scales and orange plumes, with a raptor's head for a helmet and its sickle claws on the boots.</summary>
sealed class RaptorArmour() : Armour(under: 0x2c3c48, plate: 0x2f9488, trim: 0xff8a2a)
{
    static readonly Paint Belly = 0xe8e2b4;

    public override void Head(Tailor tailor)
    {
        var model = tailor.Model;
        Helmet(tailor, Plate, Paint.Glow(0x5ff0d8),
            new Panel(Belly, point => MathF.Min(point.Z, 1.67f - point.Y)), Visor(Shadow, 0.032f));
        Snout(tailor, Plate, Paint.Glow(0xffc21a), 0.12f, 0.085f);
        // The roots are squeezed to 0.3 of x, so the crest fans out from a narrow base. Tips drop
        // toward the edges, from 1.96 in the middle to 1.876 at x = 0.12.
        foreach (float x in Shaping.Steps(-0.12f, 0.12f, 5))
            model.Quill(new(x * 0.3f, 1.82f, -0.03f), new(x, 1.96f - MathF.Abs(x) * 0.7f, -0.22f), Vector3.UnitX, Trim, Trim * 0.7f);
    }

    protected override void Adorn(Tailor tailor, Piece trunk)
    {
        tailor.Emblem(Belly, Trim);
        tailor.Collar(Belly);
        OnShoulders(tailor, (model, top) => Plumes(model, top, new(0.14f, 0.06f, -0.06f), new(0, 0, 0.07f)));
        tailor.OnBoth(HunterRig.Forearm, model => Plumes(model, Tailor.ArmAt(1.45f), new(0.03f, 0.06f, -0.17f), new(0.03f, -0.05f, 0)));
    }

    protected override void AdornLegs(Tailor tailor)
    {
        tailor.Skirt(40, 180, 0.17f, Plate, Trim, jags: 0.09f);
        tailor.OnBelt(180, model => Plumes(model, new(0, 0, 0.02f), new(0, -0.34f, 0.14f), new(0.08f, 0, 0)));
        tailor.OnBoth(HunterRig.Toe, model =>
            model.Fang(new(0.11f, 0.06f, 0.15f), new(0.11f, 0.07f, 0.29f), new(0, 0.09f, 0), 0.022f, Under));
    }

    protected override void Back(Sculpture pack)
    {
        // The rows hold 5, 4 and 5 quills, so those of the middle row fall between their
        // neighbours. Width shrinks to 0.85 and then 0.7. Tips hang 0.2 below their roots while
        // rows are 0.09 apart, so a row covers the roots of the next.
        for (int row = 0; row < 3; row++)
        {
            var paint = row == 1 ? Belly : Trim;
            foreach (float x in Shaping.Steps(-0.11f, 0.11f, 5 - row % 2))
            {
                var root = new Vector3(x * (1 - 0.15f * row), 1.46f - 0.09f * row, -0.03f);
                pack.Quill(root, root + new Vector3(x * 0.5f, -0.2f, -0.07f + 0.012f * row), Vector3.UnitX, paint, paint * 0.75f);
            }
        }
    }

    /// <summary>
    /// Tips lie at reach minus spread, reach, and reach plus spread from the shared root. The same
    /// spread goes to Quill as a direction, so it must not be zero, which would also lay the three
    /// quills on one another.
    /// </summary>
    void Plumes(Sculpture model, Vector3 root, Vector3 reach, Vector3 spread)
    {
        for (int plume = -1; plume <= 1; plume++)
            model.Quill(root, root + reach + spread * plume, spread, Trim, Trim * 0.7f);
    }
}

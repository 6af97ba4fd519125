namespace Zelko.Content.Outfits;

/// <summary>A suit that any hunter can wear, with no skin of theirs to be seen. Each kind adds its own helmet and ornaments.</summary>
abstract class Armour(Paint under, Paint plate, Paint trim) : Outfit
{
    protected static readonly Paint Shadow = 0x16121a;

    protected Paint Under => under;
    protected Paint Plate => plate;
    protected Paint Trim => trim;

    public override Physique Physique => new(Chest: 1.03f, Arms: 1.02f);

    /// <summary>The size of the shoulder plates.</summary>
    protected virtual float Bulk => 1;

    public sealed override void Upper(Tailor tailor)
    {
        var trunk = tailor.Trunk(under, new Panel(plate, point => point.Y - 1.19f + 0.35f * MathF.Max(0, 0.13f - point.X)));
        tailor.Strap(trunk, new(0, 1.115f, 0), Vector3.UnitY, 0.04f, plate * 0.85f);
        Adorn(tailor, trunk);
        tailor.Arms(under, 2, under);
        tailor.Pauldrons(plate, trim, Bulk);
        tailor.ArmBand(1.2f, 1.75f, plate, 0.024f, 0.014f);
        tailor.ArmBand(1.15f, 1.27f, trim, 0.028f);
        tailor.Fists(under * 0.85f, plate);
        tailor.Carry(Back);
    }

    public sealed override void Lower(Tailor tailor)
    {
        tailor.Trousers(under);
        tailor.Boots(under * 0.8f, Shadow * 1.6f, toeCap: plate);
        tailor.LegBand(1.2f, 1.8f, plate, 0.024f, 0.02f);
        tailor.LegBand(1.72f, 1.83f, trim, 0.025f);
        tailor.KneeCaps(plate, trim);
        tailor.Belt(under * 0.7f, trim);
        AdornLegs(tailor);
    }

    /// <summary>Adds the ornaments of breast, neck and arms.</summary>
    protected abstract void Adorn(Tailor tailor, Piece trunk);

    protected abstract void AdornLegs(Tailor tailor);

    protected abstract void Back(Sculpture pack);

    /// <summary>A closed helmet with two slanted eyes.</summary>
    protected void Helmet(Tailor tailor, Paint shell, Paint eyes, params Panel[] panels)
    {
        Shell(tailor, shell, panels);
        tailor.Model.BothSides(() => tailor.Mark(eyes, (0.014f, 1.692f), (0.016f, 1.705f), (0.066f, 1.722f), (0.058f, 1.694f)));
    }

    /// <summary>What a helmet is built upon.</summary>
    protected void Shell(Tailor tailor, Paint shell, params Panel[] panels)
    {
        Ring[] rings =
            [Ring.Oval(0, 1.61f, 0.018f, 0.082f, 0.095f, HunterRig.Head), Ring.Oval(0, 1.7f, 0.004f, 0.106f, 0.118f, HunterRig.Head),
            Ring.Oval(0, 1.77f, 0, 0.1f, 0.112f, HunterRig.Head)];
        tailor.Throat(under);
        tailor.Cloth(shell, 260, 0.011f, [new(rings) { Boxiness = 0.2f, Cap = 0.7f }], panels);
    }

    /// <summary>The front of a helmet within a distance of the eyes' height.</summary>
    protected static Panel Visor(Paint paint, float halfHeight) =>
        new(paint, point => MathF.Min(point.Z - 0.045f, halfHeight - MathF.Abs(point.Y - Tailor.EyeHeight - 0.12f * point.X)));

    /// <summary>A beast's upper jaw that juts out over the brow, with teeth and eyes.</summary>
    protected static void Snout(Tailor tailor, Paint skin, Paint eyes, float length, float width)
    {
        var model = tailor.Model;
        Ring Section(float y, float z, float size) => new(new(0, y, z), width * size, 0.06f * size, 0.022f, HunterRig.Head);

        Chain jaw = new([Section(1.79f, -0.03f, 1.1f), Section(1.785f, 0.08f, 1), Section(1.765f, 0.08f + length, 0.6f)])
            { Boxiness = 0.5f };
        Chain brow = new(Chain.Egg(new(width * 0.62f, 1.835f, 0.06f), 0.026f, 0.02f, 0.05f, HunterRig.Head)) { Blend = 0.02f };
        var piece = tailor.Cloth(skin, 200, 0.01f, [jaw, brow]);
        model.BothSides(() =>
        {
            model.Ball(piece.Surfacing(new(0.03f, 1.808f, 0.075f), new(1, 0, 0.4f)), 0.015f, eyes, 5);
            model.Ball(piece.Surfacing(new(0.018f, 1.77f, 0.075f + length), new(0.3f, 1, 0.6f)), 0.007f, Shadow, 4);
            foreach (float way in Shaping.Steps(0.5f, 1, 5))
            {
                var root = jaw.PointAt(way, 0.8f, -0.5f);
                model.Cone(root, root - Vector3.UnitY * 0.042f, 0.011f, Kit.Ivory);
            }
        });
    }

    /// <summary>Adds something to the tops of both shoulder plates; it is given the right one's.</summary>
    protected void OnShoulders(Tailor tailor, Action<Sculpture, Vector3> build) =>
        tailor.OnBoth(HunterRig.UpperArm, model => build(model, Tailor.ArmAt(0.06f) + new Vector3(0.055f, 0.07f, 0) * Bulk));
}

/*
 * Builds the stash, a chest-shaped house, with its doorway, counter, goods and crane, and supplies
 * its camera view and keeper. Lid is the curve that holds the upper half together: CloseLid covers
 * it, and Band lays brass and studs over it at a small lift. Doorway, Counter, Goods and Crane are
 * written round their own origin and placed with At, while Band and Lock use the house's space.
 * Jar is shared by Counter and Goods and brings its own light and fireflies.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The stash: a house like a treasure chest, with a green lid, brass bands and a lock, lit by jars of fireflies.</summary>
sealed class Storehouse : House
{
    const float HalfWidth = 2.6f, HalfDepth = 1.9f, WallHeight = 1.9f, LidRise = 1.9f;

    /// <summary>The share of the lid's half circle that can be seen from the front.</summary>
    const float SeenLid = 0.62f;

    static readonly Paint Planks = 0xa8693a;
    /// <summary>
    /// The keeper is placed from here too, 0.7 behind the counter, so both move together.
    /// </summary>
    static readonly Vector3 CounterFoot = new(-1.9f, 0, 3.35f);

    public override Viewpoint? View => new(new(0.4f, 1.7f, 7.4f), new(-0.3f, 1.7f, 1.8f), 50);
    public override Villager[] People => [new("Keeper", CounterFoot + new Vector3(-0.15f, 0, -0.7f), 10, Attires.Keeper, Chores.Counting)];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        foreach (var wall in Walls(default, HalfWidth, HalfDepth, WallHeight + 0.1f))
            model.Boards(wall, 4, 5, Planks);
        CloseLid(model);
        model.BothSides(() => Band(model, 0.69f));
        model.BothSides(() => Band(model, 0.98f));
        Lock(model, new(0, WallHeight + 0.42f, HalfDepth + 0.44f));
        // The front wall has no hole; the doorway is a glowing sheet standing 0.08 before the
        // boards.
        yard.At(new(0, 0, HalfDepth + 0.08f), 0, () => Doorway(yard));
        yard.At(CounterFoot, 0, () => Counter(yard));
        yard.At(new(2.1f, 0, 2.7f), 0, () => Goods(yard));
        yard.At(new(-HalfWidth - 0.35f, 0, HalfDepth - 0.2f), 0, () => Crane(model));
        model.Sign(new(1.2f, WallHeight + 0.75f, HalfDepth + 0.55f), 0.8f, 0x3f6a3a, ShopSigns.Chest);
    }

    /// <summary>
    /// A point on the lid: s goes from left to right, t over the half circle from the front edge
    /// through the top at 0.5 to the back. The lid is 0.25 wider than the walls at each end. At t
    /// 0.5 the height is 3.92; lift swells the curve outward for things that lie on it.
    /// </summary>
    static Vector3 Lid(float s, float t, float lift = 0) => new(
        (2 * s - 1) * (HalfWidth + 0.25f),
        WallHeight + 0.12f + MathF.Sin(t * MathF.PI) * (LidRise + lift),
        MathF.Cos(t * MathF.PI) * (HalfDepth + 0.3f + lift));

    static void CloseLid(Sculpture model)
    {
        var axle = new Vector3(HalfWidth, WallHeight, 0);
        // Shingles go from the front edge a little past the top, as t is scaled by SeenLid; the
        // plain sheet below takes over at exactly that point.
        model.Shingles((s, t) => Lid(s, t * SeenLid), 9, 9, new(0x43753f, 0x7ab05a), ragged: 0.15f);
        model.Fields((s, t) => Lid(s, float.Lerp(SeenLid, 1, t)), 2, 3, 0x3f6e3b);
        // The end of the lid is a fan from the axle to the curve. X is set back to the wall's
        // plane, so the lid's edge overhangs it by 0.25.
        model.BothSides(() => model.Fields((s, t) => Vector3.Lerp(axle, Lid(0, s) with { X = HalfWidth }, t), 8, 1, Planks));
        // Covers the joint where the walls, 2.0 high, meet the lid's edge at 2.02.
        model.Beam(Lid(0, 0) - Vector3.UnitY * 0.08f, Lid(1, 0) - Vector3.UnitY * 0.08f, 0.1f, Brass);
    }

    static void Band(Sculpture model, float s)
    {
        // At s 0.98 the lid is at x 2.74, past the wall, so the upright is held at the corner,
        // 2.6. At 0.69 it stays under its band, at about 1.08.
        var top = new Vector3(MathF.Min(Lid(s, 0).X, HalfWidth), WallHeight, HalfDepth + 0.07f);
        // The strip is 0.05 of the lid's width, about 0.29, and lies 0.11 above the shingles.
        model.Fields((across, t) => Lid(s + (across - 0.5f) * 0.05f, t * SeenLid, 0.11f), 1, 9, Brass);
        model.Beam(Maths.Flat(top), top, 0.12f, Brass, 0.05f);
        // These t values are not scaled by SeenLid. The studs start at lift 0.1, just under the
        // brass, so no gap shows beneath them.
        foreach (float t in Shaping.Steps(0.06f, 0.45f, 5))
            model.Cone(Lid(s, t, 0.1f), Lid(s, t, 0.2f), 0.085f, Brass * 1.15f, 5);
    }

    static void Lock(Sculpture model, Vector3 center)
    {
        model.Box(center, new(0.42f, 0.5f, 0.1f), Brass * 1.05f, top: 0.86f);
        // With the disc above it this makes the keyhole. Each piece lies a little in front of the
        // one behind, or it would vanish into the lock.
        model.Box(center + new Vector3(0, -0.08f, 0.1f), new(0.11f, 0.17f, 0.015f), Soot, top: 0.5f);
        model.Disc(center + new Vector3(0, 0.12f, 0.12f), 0.14f, Soot, 7);
    }

    static void Doorway(Yard yard)
    {
        const float Half = 0.95f, Height = WallHeight - 0.08f;

        var model = yard.Model;
        var inside = new Shades(0xb08a30, 0x5a4420);
        model.Fields(Wall(new(-Half, 0, 0), new(Half, 0, 0), Height), 3, 4, (_, row) => inside[row / 3f].Glowing);
        model.BothSides(() =>
        {
            model.Beam(new(Half, 0, 0), new(Half, Height, 0), 0.07f, DarkWood);
            // The open door leaf is a sheet without thickness, slanting outward, so both its faces
            // have to be drawn.
            model.TwoSided(() => model.Fields(Wall(new(Half, 0, 0.05f), new(Half + 0.3f, 0, 0.7f), Height), 3, 1, Planks * 0.9f));
        });
        model.Crate(new(-0.5f, 0, 0.3f), 0.3f, 0.2f);
        // Crates are measured by half their size, so 0.6 is the top of the one below, which has
        // 0.3.
        model.Crate(new(-0.45f, 0.6f, 0.28f), 0.2f, 0.7f, 0x8a6a9a);
        model.Sack(new(0.2f, 0, 0.36f), 0.26f);
        model.Sack(new(0.62f, 0, 0.28f), 0.22f);
        yard.Shine(new(0, 1.5f, 1.6f), Paint.Matte(0xffd880) * 1.2f, 6, Flicker.Window, 0.1f);
    }

    static void Counter(Yard yard)
    {
        var model = yard.Model;
        // The top surface is at 0.97, the height used for the scales and the jar below.
        model.Box(new(0, 0.92f, 0), new(0.78f, 0.05f, 0.36f), PaleWood);
        foreach (var wall in Walls(default, 0.7f, 0.28f, 0.88f))
            model.Boards(wall, 5, 1, Planks);
        yard.At(new(0.45f, 0.97f, 0.05f), 0, () => Scales(model));
        Jar(yard, new(-0.58f, 0.97f, 0.15f));
    }

    // Crystals outweigh a tooth.
    static void Scales(Sculpture model)
    {
        // The first pan is the heavier and hangs 0.14 lower. The beam is drawn between the two
        // chain tops, so it tilts by itself when these heights change.
        Vector3[] pans = [new(0.34f, 0.14f, 0), new(-0.34f, 0.28f, 0)];
        var chain = Vector3.UnitY * 0.42f;

        model.Lathe(default, [(0.14f, 0), (0.03f, 0.07f), (0.025f, 0.68f)], 6, [Brass]);
        model.Beam(pans[0] + chain, pans[1] + chain, 0.02f, Brass);
        foreach (var pan in pans)
        {
            model.Bowl(pan - Vector3.UnitY * 0.05f, 0.15f, Brass * 0.7f, Brass * 0.7f);
            foreach (var rim in Outlines.Round(pan, 0.14f, 3))
                model.Cord(rim, pan + chain, Brass, 0.006f);
        }

        // Each crystal leans away from the middle of the pan by as much as its root is off it.
        foreach (var root in Outlines.Round(pans[0], 0.05f, 3))
            model.Shard(root, root + (root - pans[0]) + Vector3.UnitY * 0.2f, 0.045f, Paint.Glow(0x58d0e8));
        model.Cone(pans[1], pans[1] + new Vector3(0.1f, 0.2f, 0), 0.06f, Ivory, 5);
    }

    static void Goods(Yard yard)
    {
        var model = yard.Model;
        model.Crate(default, 0.45f, 0.15f);
        model.Crate(new(0.08f, 0.9f, -0.05f), 0.28f, -0.3f, 0xc08a4a);
        model.Barrel(new(0.25f, 0, 0.95f), 0.32f, 0x5f7f8a);
        model.Sack(new(-0.55f, 0, 0.7f), 0.28f);
        // The upper crate ends at 0.9 + 2 * 0.28 = 1.46, so the jar stands just on top of it.
        Jar(yard, new(0.08f, 1.47f, 0));
        Jar(yard, new(0.25f, 0.76f, 0.95f));
    }

    static void Jar(Yard yard, Vector3 foot)
    {
        var heart = foot + Vector3.UnitY * 0.12f;
        var glass = LimeLight.Glowing;
        // The last two points share a height: the radius drops from 0.09 to 0 there and closes the
        // jar with a flat lid.
        yard.Model.Lathe(
            foot, [(0.1f, 0), (0.125f, 0.13f), (0.075f, 0.21f), (0.09f, 0.26f), (0, 0.26f)], 7, [glass * 0.8f, glass, PaleWood]);
        yard.Shine(heart + new Vector3(0, 0.1f, 0.2f), LimeLight * 0.6f, 4.2f, Flicker.Fireflies);
        yard.Glow(heart, LimeLight * 0.25f, 0.9f, Flicker.Fireflies);
        yard.Swarm(heart + Vector3.UnitY * 0.3f, LimeLight, Drift.Wandering, 0.5f, 2);
    }

    static void Crane(Sculpture model)
    {
        // The arm, its brace, the rope and the load are all measured from this point.
        var hook = new Vector3(0, 3.3f, 1.6f);
        model.Beam(default, Vector3.UnitY * 3.45f, 0.1f, DarkWood);
        model.Beam(hook with { Z = -0.3f }, hook + Vector3.UnitZ * 0.2f, 0.08f, DarkWood);
        model.Beam(Vector3.UnitY * 2.4f, hook with { Z = 0.9f }, 0.05f, DarkWood);
        model.Cord(hook, hook - Vector3.UnitY * 0.55f, Rope, 0.02f);
        // The rope ends at 2.75, which is also the crate's top: its foot is at 2.15 and it is 0.6
        // high. Change the rope's length and this drop together.
        model.Crate(hook - Vector3.UnitY * 1.15f, 0.3f, 0.4f, 0xc89050);
    }
}

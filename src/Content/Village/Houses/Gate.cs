/*
 * Builds the gate from simple shapes, fires and lamps, and supplies its camera view and one guard.
 * Build is the entry and hands the larger parts to helpers. Pier, Wing, Fence and FireBasket are
 * written for positive x only and run through BothSides, which gives the other half. Skull and
 * MapTable are written round their own origin and are moved by Placed and At. No part passes data
 * to another; they fit together through HalfWidth and the fixed coordinates.
 */
using static Zelko.Content.VillageParts.Paints;

namespace Zelko.Content.VillageParts;

/// <summary>The way out to the hunt: a skull on a beam, tusks, banners and fire baskets, and the map on its table.</summary>
sealed class Gate : House
{
    /// <summary>
    /// The inner posts stand 0.1 inside this, at x 2.8, and the fence starts 1.3 outside it, at
    /// 4.2. SkullPlacement and TableFoot don't depend on it and stay put when it changes.
    /// </summary>
    const float HalfWidth = 2.9f;

    static readonly Paint Logs = 0x8a5c38;

    /// <summary>From the skull's own space into the gate's.</summary>
    public static readonly Matrix4x4 SkullPlacement = Matrix4x4.CreateRotationX(0.2f) * Plan.Placement(new(-0.35f, 5, 0.15f), 1.22f, 0.5f);

    static readonly Vector3 TableFoot = new(-0.3f, 0, 3.3f);

    /// <summary>The map's colours by height: water, sand, woods and rock.</summary>
    static readonly Paint[] MapLands = [0x5aa0b8, 0xb8b060, 0x6f9a4a, 0x9a9488];

    public override Viewpoint? View => new(new(0.9f, 2.1f, 7.4f), new(-0.1f, 2.85f, 0), 58);
    public override Villager[] People => [new("Guard", new(-2.1f, 0, 2.3f), 14, new Outfits.Brann(), Chores.Guarding)];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        model.BothSides(() => Pier(model));
        model.BothSides(() => Wing(model));
        model.BothSides(() => Fence(model));
        yard.BothSides(() => yard.At(new(HalfWidth + 0.75f, 0, 1.9f), 0, () => FireBasket(yard)));
        model.Beam(new(-HalfWidth - 0.9f, 4.35f, 0.05f), new(HalfWidth + 0.9f, 4.35f, 0.05f), 0.21f, Logs);
        model.Beam(new(-HalfWidth - 0.3f, 3.75f, 0.1f), new(HalfWidth + 0.3f, 3.75f, 0.1f), 0.13f, Logs * 0.9f);
        // The placement tilts the skull about its own x axis before Plan.Placement takes effect,
        // because System.Numerics applies the left factor of a product first.
        yard.Placed(SkullPlacement, () => Skull(yard));
        yard.Shine(new(-0.6f, 4.4f, 3), AmberLight * 1.4f, 4.5f, Flicker.Fire);
        yard.At(TableFoot, 0, () => MapTable(yard));
    }

    static void Pier(Sculpture model)
    {
        var bannerTop = new Vector3(HalfWidth - 0.1f, 3.6f, 0.55f);
        // The cloth has 7 columns and 9 rows, with brass in the first and last row. Columns 1, 3
        // and 5 get an ivory stroke three rows long, each one row further on: rows 2 to 4, 3 to 5
        // and 4 to 6.
        Paint BannerAt(int column, int row) =>
            row is 0 or 8 ? Brass : column % 2 == 1 && Math.Abs(row - 4 - (column - 3) / 2) < 2 ? Ivory : Scarlet;

        model.Post(new(HalfWidth - 0.1f, 0, 0), 5, 0.41f, Logs, 8);
        model.Post(new(HalfWidth + 0.7f, 0, -0.25f), 4.1f, 0.33f, Logs * 0.9f, 7);
        model.Rod(new(HalfWidth - 0.1f, 1.1f, 0), new(HalfWidth - 0.1f, 1.32f, 0), 0.42f, Rope);
        // The tusk starts at x 3.1, swings out toward 4.2 and comes back to 2.05, over the
        // passage. At z 1 its tip is clear of both beams.
        model.Tusk(new(HalfWidth + 0.2f, 0, 0.75f), new(HalfWidth + 1.3f, 2.7f, 1.2f), new(HalfWidth - 0.85f, 4.1f, 1), 0.26f);
        model.Cloth(bannerTop, new(0.95f, 2.1f), 7, 9, BannerAt);
        model.Beam(bannerTop - Vector3.UnitX * 0.58f, bannerTop + Vector3.UnitX * 0.58f, 0.035f, DarkWood);
    }

    static void Wing(Sculpture model)
    {
        // The direction is about 0.996 long, so way is nearly a plain distance from the pier,
        // going back and slightly inward.
        Vector3 Along(float way) => new Vector3(HalfWidth - 0.45f, 0, -0.1f) + new Vector3(-0.3f, 0, -0.95f) * way;

        // The step of 0.42 is twice the 0.21 given as the log's thickness, so neighbours just
        // touch. Heights alternate between 2.75 and 2.95.
        for (int log = 0; log < 5; log++)
            model.Post(Along(0.22f + 0.42f * log), 2.75f + 0.2f * (log % 2), 0.21f, Logs);
        foreach (var offset in new Vector3[] { new(-0.2f, 0.7f, 0), new(-0.2f, 2.2f, 0) })
            model.Beam(Along(0) + offset, Along(2.1f) + offset, 0.05f, DarkWood, 0.1f);
    }

    static void Fence(Sculpture model)
    {
        const int Count = 12;
        // The square term bends the fence back ever faster: log 0 stands at z -0.3, log 11 at
        // about -2.48. The argument is a float so that the rail can ask for points between logs.
        static Vector3 Foot(float log) => new(HalfWidth + 1.3f + log * 0.46f, 0, -0.3f - 0.018f * log * log);

        for (int log = 0; log < Count; log++)
            model.Post(Foot(log), 2.4f + 0.4f * Noise.Cell(log, 2), 0.26f, Logs * 0.92f, 5);
        // The rail's share runs from 0 to 1, so it is stretched to the last log's index, 11, and
        // follows the same curve as the feet.
        model.Rail(share => Foot(share * (Count - 1)) + new Vector3(0, 1.8f, 0.24f), 4, 0.04f, 0.07f, DarkWood);
    }

    static void FireBasket(Yard yard)
    {
        yard.Model.Tripod(default, 0.34f, 1.25f, 0.06f, Iron);
        yard.Model.Bowl(Vector3.UnitY * 1.2f, 0.38f, Iron, Iron);
        yard.Fire(Vector3.UnitY * 1.38f, 0xff8c28, 2.1f);
    }

    static void Skull(Yard yard)
    {
        // The identity is enough here, since Build already wraps this method in SkullPlacement.
        yard.Model.Add(Trophies.Skull(), Matrix4x4.Identity);
        yard.BothSides(() =>
        {
            yard.Model.Ball(new(0.44f, 0.14f, 0.42f), 0.09f, AmberLight.Glowing);
            yard.Glow(new(0.58f, 0.14f, 0.55f), AmberLight * 0.4f, 0.8f, Flicker.Fire);
        });
    }

    static void MapTable(Yard yard)
    {
        const int Columns = 12, Rows = 7;

        var model = yard.Model;

        // It is propped up at the back, to be seen from the square.
        static Vector3 Map(float s, float t) => new(1.64f * s - 0.82f, 0.94f + 0.3f * t, 0.44f - 0.85f * t);
        // The rim is plaster, which leaves 10 by 5 cells of land. Taking 0.01 off the length keeps
        // a full rate of 1 at 3.99, so index 3; without it the cast would give 4, past the end.
        static Paint LandAt(int column, int row) => column is 0 or Columns - 1 || row is 0 or Rows - 1
            ? Plaster
            : MapLands[(int)(Maths.Rate(0.2f, 0.8f, Noise.At(new(column, 0, row), 0.4f, 3, 8)) * (MapLands.Length - 0.01f))];

        model.Table(default, new(1.05f, 0.44f, 0.6f));
        model.Fields(Map, Columns, Rows, LandAt);
        // The board ends at height 1.23 and z -0.41, right under the map's raised back edge at
        // 1.24.
        model.Box(new(0, 1.06f, -0.44f), new(0.82f, 0.17f, 0.03f), Wood);
        // Each foot is taken from Map, so the flags follow the slope. Their s goes 0.25, 0.42,
        // 0.59, 0.76 and their t 0.3, 0.47, 0.64, then 0.3 again.
        for (int flag = 0; flag < 4; flag++)
            model.Placed(Plan.Placement(Map(0.25f + 0.17f * flag, 0.3f + 0.17f * (flag % 3)), 0.22f), () =>
            {
                model.Cord(default, Vector3.UnitY, DarkWood, 0.04f);
                model.TwoSided(() => model.Triangle(Vector3.UnitY, Vector3.UnitY / 2, new(0.7f, 0.75f, 0), Scarlet));
            });
        yard.Lantern(new(0.95f, 1.1f, 0.2f), AmberLight, 1.1f);
        yard.Shine(new(0, 1.9f, 0.7f), AmberLight * 0.8f, 2.6f, Flicker.Lantern, 0.2f);
    }
}

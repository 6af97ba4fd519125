/*
 * Builds the tavern's outside, with two guests at a table before it and smoke above its chimney.
 * Build raises walls and roof, then adds windows, dormers, porch, table and chimney, each by its
 * own method. What stands on both sides is written once, for positive x, and mirrored by
 * BothSides. Porch, Dormer and GuestsTable measure from the place that yard.At gives them, while
 * the other methods use the house's coordinates. The shared sizes keep the parts in contact, so a
 * change to a wall also concerns the windows and beams that lie on it.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The largest house: framed plaster on a stone foot, under a red roof with two dormers.</summary>
sealed class Tavern : House
{
    const float HalfWidth = 3.5f, HalfDepth = 2.2f;
    const float StoneHeight = 0.75f, UpperFloor = 2.45f, Jetty = 0.38f;

    static readonly Paint Tiles = 0xb24a30;
    static readonly Paint Shutters = 0x3f7a5a;
    static readonly Vector3 TableFoot = new(-2.55f, 0, 4.2f);
    static readonly Vector3 ChimneyFoot = new(2.75f, 4.9f, -0.65f);

    /// <summary>
    /// The smoke starts at 4.9 + 2.4 = 7.3, just above the pots, which end at 4.9 + 1.9 + 0.42 =
    /// 7.22. A taller chimney needs a higher start.
    /// </summary>
    public override Chimney[] Chimneys => [new(ChimneyFoot + Vector3.UnitY * 2.4f, 0.8f)];

    /// <summary>
    /// The guests sit 0.82 from the table's middle, over the benches that GuestsTable sets at 0.85.
    /// </summary>
    public override Villager[] People =>
    [
        new("Drinker", TableFoot + new Vector3(-0.45f, 0, -0.82f), 0, Attires.Drinker, Chores.Drinking),
        new("Joker", TableFoot + new Vector3(0.55f, 0, 0.82f), 195, Attires.Joker, Chores.Laughing),
    ];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        RaiseWalls(model);
        model.Roof(eaves: 3.62f, new(4.12f, 2.75f, 3.2f), (15, 8), Tiles, Plaster * 0.95f);
        yard.BothSides(() => SetWindows(yard));
        yard.BothSides(() => yard.At(new(1.75f, 4.05f, 2.25f), 0, () => Dormer(yard)));
        yard.At(new(0, 0, HalfDepth), 0, () => Porch(yard));
        yard.At(TableFoot, 0, () => GuestsTable(yard));
        RaiseChimney(model);

        model.Barrel(new(3.1f, 0, 2.95f), 0.42f);
        model.Barrel(new(3.95f, 0, 2.75f), 0.42f, 0x8a5230);
        // The third barrel lies over the gap between the other two, so its height of 0.98 depends
        // on their size.
        model.Barrel(new(3.55f, 0.98f, 2.82f), 0.35f, 0xa86a3a);
        model.Sign(new(-0.4f, 3.72f, 2.95f), 0.8f, 0x7a2018, ShopSigns.Mug);
    }

    static void RaiseWalls(Sculpture model)
    {
        foreach (var wall in Walls(default, HalfWidth, HalfDepth, StoneHeight))
            model.Stones(wall, Granite);

        Storey(Walls(Vector3.UnitY * StoneHeight, HalfWidth - 0.04f, HalfDepth - 0.04f, UpperFloor - StoneHeight), frontBays: 5);
        // Moving the middle forward by half the jetty and deepening the storey by the same half
        // puts all the overhang in front: the face comes to 0.19 + 2.39 = 2.58, while the back
        // stays at -2.2, flush with the stone foot.
        Storey(Walls(new(0, UpperFloor, Jetty / 2), HalfWidth + 0.2f, HalfDepth + Jetty / 2, 1.5f), frontBays: 5);
        // The joists run on to z 2.72, so their ends show 0.14 beyond the upper wall.
        foreach (float x in Shaping.Steps(-HalfWidth, HalfWidth, 8))
            model.Beam(new(x, UpperFloor - 0.1f, HalfDepth - 0.1f), new(x, UpperFloor - 0.1f, HalfDepth + Jetty + 0.14f), 0.07f, Wood);
        model.Box(new(0, UpperFloor, 0.15f), new(HalfWidth + 0.15f, 0.03f, HalfDepth + 0.2f), DarkWood);

        void Storey(Patch[] walls, int frontBays)
        {
            foreach (var wall in walls)
            {
                // The first patch is treated as the front and gets finer fields and more bays, so
                // this relies on the order in which Walls returns its patches.
                model.Fields(wall, wall == walls[0] ? 20 : 8, 4, Plaster);
                model.Timbers(wall, wall == walls[0] ? frontBays : 3);
            }
        }
    }

    static void SetWindows(Yard yard)
    {
        // yard.At takes its turn in radians, whereas the villagers' turns above are in degrees.
        const float Sideways = MathF.PI / 2;

        yard.Window(new(2.1f, 1.6f, HalfDepth + 0.04f), new(1.15f, 0.98f), WarmLight, 1.2f, Shutters);
        yard.Window(new(1.48f, 3.15f, HalfDepth + Jetty), new(0.66f, 0.78f), WarmLight, 0.45f, Shutters);
        yard.Window(new(2.96f, 3.15f, HalfDepth + Jetty), new(0.66f, 0.78f), WarmLight, 0.55f, Shutters);
        yard.At(new(HalfWidth - 0.04f, 1.65f, 0), Sideways, () => yard.Window(default, new(0.72f, 0.82f), WarmLight, 0.5f));
        yard.At(new(HalfWidth + 0.2f, 3.2f, 0.2f), Sideways, () => yard.Window(default, new(0.62f, 0.74f), WarmLight, 0));
    }

    static void Dormer(Yard yard)
    {
        var model = yard.Model;
        // Here s runs from the front edge back into the roof, and t from the eave up to the ridge.
        // Above the gable's corner at x 0.62, t is 0.33 and the slope is 0.80 high, just clear of
        // the plaster at 0.78.
        Vector3 Slope(float s, float t) => new(0.92f * (1 - t), 0.55f + 0.78f * t, 0.42f - 2.2f * s);

        model.Box(new(0, 0.25f, -0.8f), new(0.62f, 0.53f, 0.8f), Plaster);
        model.Triangle(new Vector3(-0.62f, 0.78f, 0), new(0.62f, 0.78f, 0), new(0, 1.28f, 0), Plaster);
        model.BothSides(() =>
        {
            model.Shingles(Slope, 4, 4, new(Tiles, Tiles * 1.05f));
            model.Beam(Slope(0, -0.05f), Slope(0, 1), 0.06f, DarkWood);
        });
        yard.Window(new(0, 0.36f, 0.01f), new(0.66f, 0.72f), WarmLight, 0.7f);
    }

    static void Porch(Yard yard)
    {
        const float DoorHalf = 0.58f, DoorHeight = 2.02f;

        var model = yard.Model;
        // The wall behind has no opening. This glowing panel, a little before it, makes the
        // doorway look lit from within.
        model.Fields(Wall(new(-DoorHalf, 0.15f, 0.11f), new(DoorHalf, 0.15f, 0.11f), DoorHeight - 0.15f), 2, 3, (WarmLight * 0.8f).Glowing);
        // The door stands ajar and can be seen from either side, so it needs faces both ways.
        model.TwoSided(
            () => model.Fields(Wall(new(-DoorHalf, 0.18f, 0.15f), new(-0.05f, 0.18f, 0.85f), DoorHeight - 0.2f), 4, 1, DarkWood));
        model.Beam(new(-0.85f, DoorHeight + 0.1f, 0.1f), new(0.85f, DoorHeight + 0.1f, 0.1f), 0.11f, DarkWood);
        model.Box(new(0, 0.08f, 0.35f), new(0.95f, 0.09f, 0.3f), Granite);
        model.Shingles((s, t) => new(2.7f * s - 1.35f, 2.3f + 0.45f * t, 1.35f - t), 7, 3, new(Tiles * 0.9f, Tiles));
        yard.Shine(new(0.1f, 1.3f, 1.3f), WarmLight * 1.1f, 6.5f, Flicker.Window, 0.1f);
        yard.BothSides(() =>
        {
            model.Beam(new(DoorHalf + 0.08f, 0, 0.1f), new(DoorHalf + 0.08f, DoorHeight, 0.1f), 0.09f, DarkWood);
            // The post ends just under the porch roof: at z 1.2 the slope has t 0.15 and a height
            // of 2.3 + 0.45 * 0.15 = 2.37. Moving the post in z changes the height it needs.
            model.Beam(new(1.2f, 0, 1.2f), new(1.2f, 2.36f, 1.2f), 0.075f, Wood);
            model.Beam(new(1.2f, 1.75f, 1.2f), new(0.75f, 2.34f, 1.2f), 0.045f, Wood);
            yard.Lantern(new(1.2f, 1.92f, 1.45f), WarmLight, 0.9f, cord: 0.12f);
        });
    }

    static void GuestsTable(Yard yard)
    {
        var model = yard.Model;
        model.Table(default, new(1, 0.38f, 0.42f));
        model.Table(new(0, 0, 0.85f), new(1, 0.2f, 0.16f));
        model.Table(new(0, 0, -0.85f), new(1, 0.2f, 0.16f));
        model.Mug(new(0.7f, 0.8f, -0.1f));
        model.Bowl(new(-0.1f, 0.8f, 0.1f), 0.18f, PaleWood * 0.7f, 0xd8882a);
        yard.Candle(new(0.28f, 0.8f, -0.05f), 0.7f);
    }

    static void RaiseChimney(Sculpture model)
    {
        const float Height = 1.9f;

        foreach (var wall in Walls(ChimneyFoot, 0.45f, 0.45f, Height))
            model.Stones(wall, Granite * 0.92f, stoneWidth: 0.45f);
        model.Box(ChimneyFoot + Vector3.UnitY * Height, new(0.56f, 0.09f, 0.56f), Granite * 0.8f);
        foreach (var pot in Outlines.Round(ChimneyFoot + Vector3.UnitY * Height, 0.2f, 2))
            model.Rod(pot, pot + Vector3.UnitY * 0.42f, 0.15f, 0xb06040, 7);
    }
}

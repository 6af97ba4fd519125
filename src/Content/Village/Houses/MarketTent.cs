/*
 * Builds the black market's tent with its counter, lamps, lantern tree and rocks, and supplies its
 * camera view and merchant. Pitch raises the cloth in the house's own space, while Counter and
 * LanternTree are written round their own origin and placed with At. Roof is shared by the cover,
 * the fringe and the ornaments at the peak, so a change to its curve moves them together. Angles
 * round the tent start at the front, where the opening is.
 */
using static Zelko.Content.VillageParts.Paints;
using static Zelko.Content.VillageParts.Facings;

namespace Zelko.Content.VillageParts;

/// <summary>The black market: a pointed, striped tent in violet light, half behind a rock and under a dead tree.</summary>
sealed class MarketTent : House
{
    const float Radius = 2.1f, WallHeight = 2.2f;
    const int Fields = 24;

    /// <summary>Half the opening, as an angle round the wall.</summary>
    const float Opening = 0.95f;

    /// <summary>
    /// Pitch alternates the two for the cloth and takes the first again for the curtains and every
    /// other fringe piece.
    /// </summary>
    static readonly Paint[] Stripes = [0x7048a8, 0x2f224b];
    static readonly Paint[] Potions = [0x6affb0, 0xff5a8a, 0x58c8ff, 0xffc040, 0xd070ff];
    static readonly Shades DeadWood = new(0x4a3a44, 0x6a5860);

    public override Viewpoint? View => new(new(0.4f, 1.6f, 5.8f), new(0.1f, 1.6f, 0.9f), 50);
    public override Villager[] People => [new("Merchant", new(0, 0, 0.85f), 0, Attires.Merchant, Chores.Trading)];

    public override void Build(Yard yard)
    {
        var model = yard.Model;
        Pitch(model);
        yard.At(new(0, 0, 1.55f), 0, () => Counter(yard));
        yard.Lantern(new(-1.05f, 1.6f, 1.95f), VioletLight, 1.5f, cord: 0.25f);
        yard.Lantern(new(1.1f, 1.55f, 1.95f), PinkLight, 1.2f, cord: 0.3f);
        yard.Shine(new(0, 1.4f, 2.6f), Paint.Matte(0xe0b0ff) * 0.8f, 4, Flicker.Violet);
        yard.Shine(new(0, 3.6f, 2.8f), VioletLight, 4.5f, Flicker.Violet);
        yard.Swarm(new(0, 1.2f, 2.2f), VioletLight, Drift.Circling, 2.2f);
        yard.At(new(-2.7f, 0, -0.5f), 0, () => LanternTree(yard));

        var boulders = Rocks.Boulders(new(new(0x5a566a, 0x948ca4)));
        model.Plant(boulders[0], new(3.1f, 0, 1.7f), 0.95f, 0.7f);
        model.Plant(boulders[1], new(4, 0, 3), 0.45f, 2);
        model.Crate(new(1.6f, 0, 2.6f), 0.28f, 0.4f, 0x6a4a5a);
        model.Post(new(-1.75f, 0, 2.6f), 2.3f, 0.08f, DeadWood.Light);
        model.Sign(new(-1.75f, 2.2f, 2.68f), -0.92f, 0x3a2860, ShopSigns.Eye);
    }

    /// <summary>
    /// A point on the roof: s goes once round, with 0.5 at the front and the seam at the back, and
    /// t climbs from the eaves to the peak. The sine draws the cone inward: halfway up the radius
    /// is about 0.92, where a straight one would have 1.18.
    /// </summary>
    static Vector3 Roof(float s, float t) =>
        Round((s - 0.5f) * MathF.Tau, (Radius + 0.25f) * (1 - t) * (1 - 0.22f * MathF.Sin(t * MathF.PI)), WallHeight + 2.35f * t);

    static void Pitch(Sculpture model)
    {
        // The wall starts at one edge of the opening and goes round the back to the other. It ends
        // at height 2.35, about where the roof passes over radius 2.1, so no gap shows.
        Vector3 Side(float s, float t) => Round(float.Lerp(Opening, MathF.Tau - Opening, s), Radius, (WallHeight + 0.15f) * t);
        // Integer division makes each stripe two columns wide. The roof's 24 columns give 12
        // stripes, an even number, so the colours still alternate across the seam.
        Paint Striped(int column, int _) => Stripes[column / 2 % 2];

        model.TwoSided(() => model.Fields(Roof, Fields, 4, Striped));
        model.TwoSided(() => model.Fields(Side, 18, 1, Striped));
        // The weight is 0 at the eaves and 0.3 at the lowest points, so the fringe moves at its
        // tips and stays joined to the roof.
        model.Waving(point => WallHeight - point.Y, () => model.TwoSided(() =>
        {
            // The counter is a float so that dividing by Fields keeps the fraction; with integers
            // each left corner would fall on s 0.
            for (float field = 0; field < Fields; field++)
            {
                var (left, right) = (Roof(field / Fields, 0), Roof((field + 1) / Fields, 0));
                model.Triangle(left, (left + right) / 2 - Vector3.UnitY * 0.3f, right, field % 2 == 0 ? Brass : Stripes[0]);
            }
        }));
        model.BothSides(() =>
        {
            // The curtain is gathered halfway up.
            Vector3 Curtain(float s, float t) => Side(0, t) + new Vector3(1, 0, -0.4f) * (s - 1) * (0.2f + 1.3f * MathF.Pow(t - 0.4f, 2));
            model.Beam(Side(0, 0), Side(0, 1), 0.05f, Brass * 0.9f);
            // At s 1 the curtain hangs on the post; at s 0 it reaches inward by 0.2 at t 0.4,
            // about 0.41 at the ground and 0.67 at the top.
            model.Fields(Curtain, 2, 5, Stripes[0] * 1.15f);
        });
        // At t 0.92 the roof still has some radius, so x and z are cleared to bring the cone onto
        // the axis.
        model.Cone(Roof(0, 0.92f) with { X = 0, Z = 0 }, Roof(0, 1) + Vector3.UnitY * 0.6f, 0.07f, Brass, 5);
        model.Flag(Roof(0, 1) + Vector3.UnitY * 0.5f, VioletLight);
    }

    static void Counter(Yard yard)
    {
        const float Top = 0.9f;
        Paint carpet = 0x9a2a4a;

        var model = yard.Model;
        model.Box(new(0, Top - 0.05f, 0), new(1, 0.05f, 0.36f), DarkWood);
        // The cloth's waves stay between z 0.37 and 0.43, in front of the counter's edge at 0.36.
        // Row 0 is a brass hem, and the cells exactly two steps from column 4, row 3 draw a brass
        // diamond.
        model.Fields(
            (s, t) => new(1.9f * s - 0.95f, 0.05f + (Top - 0.03f) * t, 0.4f + 0.03f * MathF.Sin(s * 9)),
            9,
            6,
            (column, row) => row == 0 || Math.Abs(column - 4) + Math.Abs(row - 3) == 2 ? Brass : carpet);
        foreach (var (number, potion) in Potions.Index())
        {
            // Bottles stand from x -0.75 to 0.45 in two staggered rows, which leaves the right end
            // free for the piece at 0.8.
            var foot = new Vector3(number * 0.3f - 0.75f, Top, 0.05f + 0.1f * (number % 2));
            model.Bottle(foot, 0.09f, (potion * 0.8f).Glowing);
            yard.Glow(foot + Vector3.UnitY * 0.1f, potion * 0.14f, 0.35f, Flicker.Steady);
        }

        model.Lathe(new(0.8f, Top, 0.1f), [(0.08f, 0), (0.13f, 0.12f), (0.1f, 0.26f), (0, 0.34f)], 7, [0xe8e0f0, 0xb088d8, 0xe8e0f0]);
    }

    static void LanternTree(Yard yard)
    {
        (Vector3 Tip, Paint Light)[] boughs =
            [(new(1.5f, 3.9f, 1.3f), VioletLight), (new(-1.4f, 2.9f, 0.9f), VioletLight), (new(-0.4f, 4.4f, 1.3f), PinkLight)];

        yard.Model.Plant(Trees.Dead(4, 5, DeadWood), default, 1, 0);
        foreach (var (tip, light) in boughs)
        {
            // Each bough leaves the trunk's axis one unit below its tip, and its middle point is
            // raised by 0.5 so that it arches.
            var root = Vector3.UnitY * (tip.Y - 1);
            yard.Model.Horn(root, Vector3.Lerp(root, tip, 0.5f) + Vector3.UnitY * 0.5f, tip, 0.13f, DeadWood.Dark, DeadWood.Light, 5);
            yard.Lantern(tip - Vector3.UnitY * 0.65f, light, 1.2f, cord: 0.4f);
        }
    }
}

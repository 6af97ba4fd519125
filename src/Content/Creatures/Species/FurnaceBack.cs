/*
 * Builds a plated, four-legged giant in two stages: the constructor lays out flesh and joints from
 * tables of cross-sections, and Adorn then hangs the hard details on that body. Plates and scutes
 * are placed by spots in rows along the back, while tail blades, horns and nostrils use fixed
 * points in the same resting coordinates as the tables, so reshaping a table can leave them off
 * the skin. Z grows towards the head and is negative along the tail. AddPlate takes size, side,
 * outline and colour from the spot alone and keeps no state between plates.
 */
namespace Zelko.Content;

/// <summary>The plated giant of the lava fields: black plates with glowing hearts, shoulder spikes and four pairs of tail blades.</summary>
public sealed class FurnaceBack : Anatomy
{
    /// <summary>
    /// Matched against the spot's index in the row of 15 plates, so it must stay within that row or
    /// no plate uses the broken outline.
    /// </summary>
    const int BrokenPlate = 8;

    static readonly Paint Obsidian = 0x2c2630, Ember = Paint.Glow(0xff5a1e);

    static readonly (float U, float V)[] WholeOutline =
    [
        (-0.24f, 0), (0.24f, 0), (0.41f, 0.36f), (0.24f, 0.56f), (0.21f, 0.8f),
        (-0.06f, 1.15f), (-0.21f, 0.74f), (-0.41f, 0.6f), (-0.35f, 0.3f),
    ];

    /// <summary>
    /// Its base is nearly as wide as the whole outline's, but it ends at 0.62 instead of 1.15, so
    /// the plate looks snapped off at about half its height.
    /// </summary>
    static readonly (float U, float V)[] BrokenOutline =
        [(-0.25f, 0), (0.25f, 0), (0.37f, 0.36f), (0.14f, 0.44f), (0.03f, 0.62f), (-0.16f, 0.46f), (-0.36f, 0.52f)];

    public FurnaceBack() : base(Carriage.Quadruped, triangles: 1450, cell: 0.05f)
    {
        ShapeTrunk(blend: 0.2f, """
            hips   2.10   0     .67  .73  .78
            -      2.10   .70   .86  .73  .95
            chest  1.78  1.40   .70  .59  .74
            neck1  1.42  2.00   .45  .44  .46
            neck2  1.27  2.45   .33  .32  .33
            -      1.26  2.80   .29  .28  .27
            """, """
            tail1  1.92  -.90   .46  .51  .54
            tail2  1.62 -1.70   .30  .33  .34
            tail3  1.45 -2.50   .19  .20  .21
            tail4  1.46 -3.20   .13  .14  .14
            -      1.55 -3.75   .06  .06  .06
            """);
        // The skull starts at Z 2.80, where the last neck row ends, so that the two overlap; move
        // them together.
        ShapeSkull(boxiness: 0.45f, detail: 5, blend: 0.1f, """
            head   1.30  2.80   .35  .32  .20
            -      1.31  3.10   .38  .30  .18
            -      1.23  3.48   .27  .23  .14
            -      1.15  3.80   .18  .16  .12
            """);
        ShapeJaw(boxiness: 0.35f, triangles: 100, cell: 0.03f, """
            jaw    1.09  2.90   .28  .05  .16
            -      1.05  3.25   .25  .04  .14
            -      1.02  3.72   .14  .03  .09
            """);
        // This brow lies just above and inside the eye at (0.34, 1.43, 3.25) and has to move with
        // it.
        ShapeBump(new(0.24f, 1.55f, 3.2f), new(0.09f, 0.06f, 0.18f), blend: 0.05f, axis: new(-0.15f, -0.3f, 1));
        ShapeLegs(Hips, blend: 0.2f, new Toes(new(0.6f, 0.14f, 0.08f), 0.15f, 1.2f, 0.11f, 0.15f, 0.08f) { ClawPaint = Horny.Root }, """
            thigh  .53  2.00   0    .41  .68
            -      .64  1.45   .22  .35  .47
            shin   .63  1.10   .34  .26  .31
            ankle  .60   .46  -.06  .19  .21
            toe    .60   .15   .02  .22  .24
            """);
        ShapeLegs(Chest, blend: 0.18f, new Toes(new(0.64f, 0.13f, 1.52f), 0.14f, 1.2f, 0.1f, 0.15f, 0.08f) { ClawPaint = Horny.Root }, """
            arm      .54  1.50  1.40  .33  .44
            forearm  .66   .85  1.16  .22  .26
            wrist    .64   .34  1.42  .17  .18
            finger   .64   .14  1.46  .20  .22
            """);
        RightEye = new(0.34f, 1.43f, 3.25f);
    }

    protected override Coloring OwnPaints { get; } = new(0x222c4a, 0x5f7cb0, 0xe6dcc0, 0x181e34, 0xff8a1e, Paint.Glow(0xffd24a));
    protected override float StripeSpacing => 1;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.088f);
        AddNostrils(model, new(0.1f, 1.28f, 3.9f), 0.032f);
        Row(model, 15, 0.15f, 0.87f, 0, spot => AddPlate(model, spot));
        Row(model, 6, 0.4f, 0.74f, 0.8f, spot => model.Scute(spot, 0.17f, 0.14f, Obsidian, Ember * 0.85f));
        Row(model, 5, 0.43f, 0.7f, 1.2f, spot => model.Scute(spot, 0.14f, 0.12f, Obsidian, Obsidian * 1.6f));
        model.BothSides(() => AddWeapons(model));
        AddScars(model, new(1, 1.9f, 0.4f), new(1, 1.35f, 0.3f), 0.06f, count: 3);
    }

    void AddPlate(Sculpture model, SkinSpot spot)
    {
        // One size drives three things: from size 0 to 1 the height goes from 0.34 to 1.54, the
        // sideways offset from 0.06 to 0.21, and the thickness grows by the same factor as the
        // offset.
        float size = Shaping.Bell(spot.Point.Z, 0.2f, 1.5f);
        float height = 0.34f + 1.2f * size;
        // Even plates stand and lean towards positive X, odd ones towards negative X, which gives
        // two staggered rows out of one.
        int side = spot.Index % 2 == 0 ? 1 : -1;
        // Both axes have the length of height, so the outline keeps its proportions at any size,
        // and the foot is sunk by 0.12 to hide its edge in the back. The accent share steps
        // through 1, 0.7 and 0.4 with the index; plate 8 gets 0.4 and, being even, stands on the
        // positive side.
        model.Plate(
            spot.Point + new Vector3(side * 0.15f * (0.4f + size), -0.12f, 0),
            Vector3.UnitZ * height,
            new Vector3(side * 0.26f, 1, -0.16f).Unit() * height,
            0.09f * (0.4f + size),
            spot.Index == BrokenPlate ? BrokenOutline : WholeOutline,
            Ember.Mix(Paints.Accent, 1 - spot.Index % 3 * 0.3f),
            side > 0 ? Obsidian : Obsidian * 0.8f,
            heartShare: 0.55f);
    }

    /// <summary>
    /// Called within BothSides, so the points are written for positive X only.
    /// </summary>
    void AddWeapons(Sculpture model)
    {
        for (int blade = 0; blade < 4; blade++)
        {
            var root = new Vector3(0.06f, 1.5f + blade * 0.025f, -2.55f - blade * 0.32f);
            float length = 1 + 0.12f * blade;
            // The first two blades, rooted at Z -2.55 and -2.87, hang on the last joint but one,
            // the other two at -3.19 and -3.51 on the last, so they swing with the stretch of tail
            // they grow from. The length factor rises from 1 to 1.36 towards the tip.
            model.On(Tail[blade < 2 ? ^2 : ^1])
                .Horn(root, root + new Vector3(0.42f, 0.2f, -0.1f) * length, root + new Vector3(0.86f, 0.56f, -0.46f) * length, 0.1f);
        }

        model.On(Head).Horn(new(0.22f, 1.54f, 3.02f), new(0.42f, 1.72f, 2.9f), new(0.5f, 1.8f, 2.58f), 0.075f);
        model.Spike(Follow(model, new(0.6f, 2.02f, 1.45f)), new(0.8f, 0.4f, -0.43f), 0.16f, Horny.Root, Horny.Tip);
        model.Spike(Follow(model, new(0.55f, 1.8f, 1.78f)), new(0.6f, 0.22f, -0.12f), 0.11f, Horny.Root, Horny.Tip);
    }
}

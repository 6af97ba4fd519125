/*
 * Builds the flyer's body from tables in the constructor and adds eyes, claws and wing skins in
 * Adorn. The constructor keeps the leg's joint in foot, since Adorn needs it to attach the toes. A
 * derived kind can reshape the parts after this constructor, override Tatter and extend Adorn.
 */
namespace Zelko.Content;

/// <summary>The common flyer: a long beak, a swept crest, and legs too weak to land on.</summary>
public class Flyer : Winged
{
    /// <summary>
    /// Points on the right side, running outward from beside the tail root at x 0.09 to x 2.3 near
    /// the wing tip.
    /// </summary>
    static readonly Vector3[] TrailingEdge =
    [
        new(0.09f, 1.48f, -0.3f), new(0.45f, 1.44f, -0.62f), new(0.98f, 1.5f, -0.46f),
        new(1.55f, 1.55f, -0.55f), new(2.3f, 1.62f, -0.42f),
    ];

    readonly int foot;

    public Flyer() : base(Carriage.Flyer, triangles: 720, cell: 0.024f)
    {
        ShapeTrunk(blend: 0.07f, """
            hips   1.50   0     .16  .15  .16
            chest  1.52   .32   .25  .21  .26
            neck1  1.58   .68   .14  .14  .16
            neck2  1.70   .92   .11  .12  .13
            -      1.80  1.08   .10  .10  .11
            """, """
            tail1  1.49  -.28   .08   .08   .08
            -      1.50  -.60   .025  .025  .025
            """);
        ShapeSkull(boxiness: 0.2f, detail: 14, blend: 0.05f, """
            head   1.86  1.08   .135  .14   .085
            -      1.87  1.25   .14   .14   .07
            -      1.80  1.55   .08   .095  .05
            -      1.74  1.95   .045  .05   .035
            -      1.69  2.25   .02   .022  .02
            """);
        ShapeJaw(boxiness: 0.2f, triangles: 80, cell: 0.012f, """
            jaw    1.765  1.10  .11   .02   .06
            -      1.735  1.40  .08   .016  .05
            -      1.70   1.80  .042  .014  .034
            -      1.665  2.15  .014  .012  .014
            """);
        ShapeCrest(blend: 0.06f, detail: 10, """
            -      1.93  1.20   .055  .08   .06
            -      2.10   .92   .04   .095  .055
            -      2.26   .52   .022  .03   .025
            """);
        // The limb has one named row, so its first joint, the thigh, carries the whole leg and the
        // toes too; the leg swings as one stiff piece.
        foot = JointsOf(ShapeLimb(Hips, blend: 0.05f, detail: 2, """
            thigh  .11  1.46  -.04  .06  .08
            -      .16  1.40  -.32  .04  .045
            -      .17  1.38  -.62  .03  .03
            """))[0];
        // Poser.BeatWings addresses four wing joints by index from the root outward, so the four
        // named rows must stay, in this order. The unnamed last row only shapes the tip.
        ShapeArms(blend: 0.05f, detail: 3, """
            wing1   .17   1.62   .40   .10   .10
            wing2   .72   1.68   .18   .06   .06
            wing3  1.30   1.70   .62   .055  .055
            wing4  2.175  1.72   .305  .038  .038
            -      3.05   1.70  -.25   .022  .022
            """);
        RightEye = new(0.125f, 1.92f, 1.3f);
    }

    protected override Coloring OwnPaints { get; } = new(0x5b3550, 0xa85a6a, 0xf2d9b0, 0x3a2238, 0xffb63a, 0xfff06a) { Rim = 0xd0503a };
    /// <summary>
    /// The range ends at z 2.25, the last row of the skull; a longer or shorter beak needs both
    /// changed.
    /// </summary>
    protected override (float From, float To) Beak => (1.42f, 2.25f);
    protected virtual float Tatter => 0.12f;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.044f, forward: 0.5f);
        AddFingers(model, foot, new(0.17f, 1.38f, -0.66f), 3, 0.03f, 0.08f);
        // Index 1 is wing2, though the claws sit where wing3 begins: they follow the forearm and
        // stay put when the long finger folds.
        AddFingers(model, JointsOf(Arm!)[1], new(1.3f, 1.7f, 0.65f), 3, 0.035f, 0.1f);
        AddWingSkins(model, TrailingEdge, Tatter);
    }
}

/*
 * Builds a huge biped with heavy, spurred arms and a sail along its back. The constructor shapes
 * the flesh, and Adorn adds face, fingers, horns, spurs, sail and scars. AddSail works in two
 * passes: a row along the back first records root, reach and binding of the ribs, then a single
 * sheet is stretched over that list by CornerAt. Mark and Pattern paint a patch above the eye.
 */
using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>An upright giant with a torn, two-peaked sail and arms that could fell a tree.</summary>
public sealed class Ridgeback : Anatomy
{
    const int SailRibs = 13;

    /// <summary>
    /// Shares of a rib's reach at which the sheet has its rows of corners, from root to rim. Four
    /// rows enclose three strips, so the colour bands in AddSail must number one fewer than these.
    /// </summary>
    static readonly float[] SailRows = [0, 0.4f, 0.76f, 1];

    /// <summary>
    /// Points near the outside of the arm, three down the forearm and then two on the upper arm,
    /// with the way the spur grows: outwards, up and back. Written for positive X and mirrored in
    /// Adorn.
    /// </summary>
    static readonly (Vector3 Near, Vector3 Reach)[] ArmSpurs =
    [
        (new(1.35f, 1.96f, 1.72f), new(0.2f, 0.15f, -0.58f)), (new(1.35f, 1.66f, 2.06f), new(0.24f, 0.16f, -0.32f)),
        (new(1.35f, 1.4f, 2.36f), new(0.21f, 0.16f, -0.21f)), (new(1.35f, 2.95f, 1.95f), new(0.34f, 0.37f, -0.19f)),
        (new(1.35f, 2.55f, 1.85f), new(0.3f, 0.14f, -0.17f)),
    ];

    public Ridgeback() : base(Carriage.Biped, triangles: 1600, cell: 0.06f)
    {
        ShapeTrunk(blend: 0.2f, """
            hips   2.95   0     .72   .75  .76
            -      2.98   .85   .88   .86  1.00
            chest  3.22  1.65   .95  1.00  1.10
            neck1  3.72  2.40   .61   .69  .80
            neck2  4.22  2.92   .46   .51  .58
            -      4.52  3.26   .42   .42  .46
            """, """
            tail1  2.92 -1.10   .62   .64  .66
            tail2  2.84 -2.30   .44   .52  .50
            tail3  2.80 -3.50   .29   .40  .36
            tail4  2.86 -4.60   .17   .26  .22
            -      3.02 -5.70   .06   .08  .06
            """);
        ShapeSkull(boxiness: 0.6f, detail: 5, blend: 0.15f, """
            head   4.68  3.24   .52  .48  .33
            -      4.78  3.70   .62  .50  .31
            -      4.66  4.25   .44  .42  .26
            -      4.54  4.78   .36  .35  .23
            -      4.48  5.22   .36  .32  .24
            -      4.40  5.50   .24  .24  .26
            """);
        ShapeJaw(boxiness: 0.55f, triangles: 190, cell: 0.045f, """
            jaw    4.30  3.34   .50  .10  .34
            -      4.24  3.85   .48  .07  .34
            -      4.21  4.50   .34  .06  .27
            -      4.22  5.02   .31  .05  .27
            -      4.24  5.30   .22  .05  .20
            """);
        // The brow lies above and inside the eye at (0.555, 4.93, 4), so the two belong together.
        ShapeBump(new(0.43f, 5.15f, 3.86f), new(0.17f, 0.12f, 0.42f), blend: 0.1f, axis: new(-0.18f, -0.3f, 1));
        ShapeBump(new(0.54f, 4.5f, 3.5f), new(0.16f, 0.3f, 0.26f), blend: 0.16f);
        ShapeBump(new(0.15f, 4.86f, 4.95f), new(0.1f, 0.09f, 0.24f), blend: 0.08f);
        ShapeLegs(Hips, blend: 0.24f, new Toes(new(0.7f, 0.2f, 0.08f), 0.62f, 1.1f, 0.165f, 0.32f, 0.05f), """
            thigh  .60  2.80   .05  .42  .76
            -      .74  2.20   .38  .38  .60
            shin   .74  1.62   .64  .28  .36
            -      .72  1.24   .18  .24  .30
            ankle  .70   .86  -.24  .19  .21
            toe    .70   .24   .08  .21  .21
            """);
        ShapeArms(blend: 0.18f, detail: 1.6f, """
            arm       .84  3.02  2.08  .42  .60
            -        1.10  2.42  2.00  .34  .44
            forearm  1.12  1.94  1.88  .26  .31
            -        1.08  1.56  2.24  .31  .35
            -        1.00  1.14  2.58  .22  .23
            -         .98   .96  2.80  .25  .18
            """);
        RightEye = new(0.555f, 4.93f, 4);
    }

    protected override Coloring OwnPaints { get; } =
        new(0x16283e, 0x3a76a0, 0xf0dfbc, 0x0f1a2c, 0xcf2a2a, Paint.Glow(0xffc21a)) { Mouth = 0x6e1f2a };

    protected override float StripeSpacing => 1.3f;

    /// <summary>
    /// Positive inside an ellipsoid with half-axes of about 0.42, 0.32 and 0.6, centred above and
    /// behind the eye. The eye itself comes out at almost exactly zero, so the patch ends right at
    /// it.
    /// </summary>
    protected override float Mark(Vector3 point) =>
        0.42f - ((point - new Vector3(0.4f, 5.2f, 3.75f)) * new Vector3(1, 1.3f, 0.7f)).Length();

    protected override Paint Pattern(Facet facet, Paint plain) => facet.Within(MarkZone) ? Paints.Accent * 0.9f : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.14f);
        AddNostrils(model, new(0.17f, 4.74f, 5.5f), 0.05f);
        AddTeeth(model, 11, 0.27f, from: 0.26f);
        // The fingers start just ahead of the last arm row, (0.98, 0.96, 2.80), and hang on the
        // arm's second joint; moving the hand means moving this point too.
        AddFingers(model, JointsOf(Arm!)[1], new(0.98f, 0.96f, 2.88f), 3, 0.19f, 0.58f);
        model.BothSides(() =>
        {
            model.On(Head).Horn(new(0.34f, 5.18f, 3.5f), new(0.5f, 5.55f, 3.3f), new(0.46f, 5.72f, 2.85f), 0.12f);
            // A spur's radius is a quarter of its length, so the first, about 0.63 long, is 0.16
            // thick at the root.
            foreach (var (near, reach) in ArmSpurs)
                model.Spike(Follow(model, near), reach, reach.Length() * 0.25f, Horny.Root, Horny.Tip);
        });
        AddSail(model);
        AddScars(model, new(1, 3.35f, 1.2f), new(1, 2.6f, 0.9f), 0.09f, count: 3);
        AddScars(model, new(-0.6f, 5.12f, 4.25f), new(-0.62f, 4.55f, 3.88f), 0.07f);
    }

    /// <summary>Each rib hangs on the skin below it, so the sail bends with the back.</summary>
    void AddSail(Sculpture model)
    {
        List<(Vector3 Root, Vector3 Reach, Binding Binding)> ribs = [];
        Row(model, SailRibs, 0.3f, 0.8f, 0, spot =>
        {
            // Ribs fan out: the Z part runs from -0.55, leaning back, where Share is 0 to 0.15,
            // slightly forward, where it is 1.
            var up = new Vector3(0, 1, -0.55f + 0.45f * spot.Share + 0.25f * spot.Share * spot.Share).Unit();
            // Two bells make the two peaks. With only the first at 1 the rib is 2.95 long, with
            // only the second at 1 it is 0.72 of that, about 2.12; where both are 0 a stub of
            // 0.295 remains.
            var reach = up * 2.95f * (0.1f + 0.9f * Bell(spot.Share, 0.66f, 0.19f) + 0.62f * Bell(spot.Share, 0.26f, 0.13f));
            var root = spot.Point - up * 0.1f;
            // The binding is read while the row is at this spot; the sheet needs it later, when
            // the model has moved on.
            ribs.Add((root, reach, model.Binding));
            // The last point goes beyond the full reach where the sheet ends, so the horn-coloured
            // tips stick out above the rim.
            Vector3[] rib = [root, root + reach, root + reach * 1.1f + up * 0.12f];
            model.Tube(rib, [0.08f, 0.04f, 0], 4, [Paints.Stripe, Paints.Stripe, Horny.Tip], caps: false);
        });

        Paint low = 0xff9a3a;
        Paint[] bands = [low, low.Mix(Paints.Accent, 0.62f), Paints.Accent * 0.88f];
        // Needs the list of ribs complete. There is one column on each rib and one between
        // neighbours, 25 for 13 ribs. The shade changes halfway between ribs: strips 1 and 2, on
        // either side of rib 1, are both darkened to 0.9.
        model.Sheet(2 * SailRibs - 1, SailRows.Length, CornerAt, (column, row) => bands[row] * ((column + 1) / 2 % 2 == 0 ? 1 : 0.9f));

        Corner CornerAt(int column, int row)
        {
            // An even column finds the same rib twice, an odd one the two beside it: column 4
            // gives rib 2 and 2, column 5 gives 2 and 3. The last column, 24, gives rib 12 twice
            // and so stays within the list.
            var (rib, next) = (ribs[column / 2], ribs[(column + 1) / 2]);
            // Only the rim between two ribs is pulled in, to 0.9 of the reach, or to 0.78 in
            // columns 13 and 19 for the deeper tears. On the ribs and in the lower rows the sheet
            // is not shortened.
            float sag = column % 2 == 0 || row < SailRows.Length - 1 ? 1 : column is 13 or 19 ? 0.78f : 0.9f;
            // Averaging two equal ribs gives the rib itself, so one formula serves both kinds of
            // column. A corner between ribs follows the binding of the rib with the lower index.
            return new Corner((rib.Root + next.Root + (rib.Reach + next.Reach) * SailRows[row] * sag) / 2, rib.Binding);
        }
    }
}

/*
 * Builds a tall, long-necked quadruped: the constructor shapes trunk, skull, jaw and legs from
 * tables of cross-sections, and Adorn adds eyes, nostrils and a row of soft spines. Mark and
 * Pattern work as a pair, the first measuring how far a point lies inside the coloured crown and
 * the second painting the facets that fall in that zone. Heights in Mark, the eye and the nostrils
 * are absolute, so they must be shifted along with the head rows if the neck changes.
 */
namespace Zelko.Content;

/// <summary>The gentle giant of scenery and cut-scenes.</summary>
public sealed class LongNeck : Anatomy
{
    public LongNeck() : base(Carriage.Quadruped, triangles: 1600, cell: 0.08f)
    {
        ShapeTrunk(blend: 0.3f, """
            hips   2.95   0      .88  .84   .98
            -      2.98  1.00   1.12  .88  1.22
            chest  3.10  2.00    .95  .84  1.08
            neck1  3.75  3.00    .60  .66   .78
            neck2  4.85  3.72    .42  .46   .52
            neck3  5.95  4.20    .34  .37   .39
            neck4  6.85  4.65    .30  .31   .32
            -      7.25  5.00    .28  .28   .28
            """, """
            tail1  2.80 -1.10    .66  .68   .74
            tail2  2.46 -2.40    .44  .46   .48
            tail3  2.16 -3.80    .28  .29   .30
            tail4  2.05 -5.20    .15  .15   .16
            -      2.25 -6.60    .07  .07   .07
            """);
        // The first skull row shares Z 5.00 with the end of the neck, so the two overlap instead
        // of leaving a gap.
        ShapeSkull(boxiness: 0.35f, detail: 5, blend: 0.15f, """
            head   7.36  5.00   .36  .36  .22
            -      7.40  5.35   .41  .36  .20
            -      7.26  5.85   .33  .25  .18
            -      7.20  6.25   .27  .18  .14
            """);
        ShapeJaw(boxiness: 0.35f, triangles: 100, cell: 0.04f, """
            jaw    7.12  5.05   .30  .07  .18
            -      7.08  5.50   .30  .05  .16
            -      7.04  6.15   .22  .04  .11
            """);
        // A low dome on top of the head; its centre at Y 7.72 lies above the 7.64 limit in Mark,
        // so the dome takes the accent colour.
        ShapeBump(new(0.12f, 7.72f, 5.5f), new(0.16f, 0.13f, 0.22f), blend: 0.12f);
        ShapeLegs(Hips, blend: 0.3f, new Toes(new(0.86f, 0.2f, 0.14f), 0.2f, 1.2f, 0.16f, 0.18f, 0.12f) { ClawPaint = Horny.Root }, """
            thigh  .74  2.80   0    .52  .80
            -      .88  2.10   .22  .46  .58
            shin   .88  1.60   .32  .36  .42
            ankle  .86   .62  -.04  .29  .31
            toe    .86   .20   .05  .33  .35
            """);
        ShapeLegs(Chest, blend: 0.3f, new Toes(new(0.88f, 0.2f, 2.16f), 0.18f, 1.2f, 0.15f, 0.18f, 0.12f) { ClawPaint = Horny.Root }, """
            arm      .74  2.75  2.00  .44  .58
            forearm  .90  1.55  1.74  .32  .36
            wrist    .88   .60  2.02  .26  .27
            finger   .88   .20  2.08  .30  .32
            """);
        RightEye = new(0.385f, 7.5f, 5.45f);
    }

    protected override Coloring OwnPaints { get; } = new(0x3f6a58, 0x6fa283, 0xeadfb6, 0x2c4e45, 0xe8b04a, 0x6a3a1c);
    protected override float StripeSpacing => 1.5f;

    /// <summary>
    /// Positive above Y 7.64 and negative below it: the crown bump at 7.72 gives 0.08, the eye at
    /// 7.5 gives -0.14. Only height counts, which is enough because nothing but the head reaches so
    /// high.
    /// </summary>
    protected override float Mark(Vector3 point) => point.Y - 7.64f;

    /// <summary>
    /// Mixes in 0.8 of the accent instead of replacing the paint, so a trace of the plain colouring
    /// still shows through.
    /// </summary>
    protected override Paint Pattern(Facet facet, Paint plain) => facet.Within(MarkZone) ? plain.Mix(Paints.Accent, 0.8f) : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.09f, forward: 0.35f, pupilWidth: 1, anger: 0.1f);
        AddNostrils(model, new(0.14f, 7.42f, 6.25f), 0.045f);
        Row(model, 13, 0.36f, 0.93f, 0, spot =>
        {
            // Spines shrink along the row, from 0.34 where Share is 0 to 0.2 where it is 1, and
            // their radius follows at 0.45 of the height.
            float height = 0.34f - 0.14f * spot.Share;
            var tip = spot.Point + spot.Leaning(0.5f) * height;
            // The base starts 0.06 beneath the skin, so that its flat rim does not show where the
            // back curves away.
            model.Cone(spot.Point - spot.Outward * 0.06f, tip, height * 0.45f, Paints.Accent, flatten: 0.5f);
        });
    }
}

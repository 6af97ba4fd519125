namespace Zelko.Content;

/// <summary>The crested venom spitter, whose frill flies open when it threatens.</summary>
public class Spitter : Anatomy
{
    readonly Frill frill;

    public Spitter() : this(frillLength: 0.74f, torn: false)
    {
    }

    protected Spitter(float frillLength, bool torn) : base(Carriage.Biped, triangles: 1050, cell: 0.032f)
    {
        ShapeTrunk(blend: 0.1f, """
            hips   1.62   0     .27   .30   .32
            -      1.60   .45   .31   .29   .40
            chest  1.70   .85   .29   .29   .39
            neck1  1.98  1.20   .19   .23   .27
            neck2  2.34  1.40   .15   .17   .195
            -      2.62  1.56   .145  .15   .17
            """, """
            tail1  1.68  -.50   .235  .25   .27
            tail2  1.74 -1.15   .155  .165  .175
            tail3  1.84 -1.90   .092  .098  .10
            -      2.02 -2.85   .028  .028  .028
            """);
        ShapeSkull(boxiness: 0.5f, detail: 5, blend: 0.08f, """
            head   2.73   1.58  .185  .18   .115
            -      2.77   1.83  .215  .175  .095
            -      2.72   2.12  .165  .15   .085
            -      2.67   2.38  .14   .135  .08
            -      2.63   2.58  .105  .10   .06
            """);
        ShapeJaw(boxiness: 0.5f, triangles: 120, cell: 0.02f, """
            jaw    2.61   1.64  .165  .04   .115
            -      2.58   1.92  .16   .025  .11
            -      2.57   2.24  .12   .022  .09
            -      2.575  2.50  .09   .02   .07
            """);
        ShapeBump(new(0.14f, 2.92f, 1.86f), new(0.055f, 0.04f, 0.15f), blend: 0.03f, axis: new(-0.2f, -0.28f, 1));
        ShapeBump(new(0.18f, 2.7f, 1.72f), new(0.055f, 0.1f, 0.1f), blend: 0.06f);
        ShapeLegs(Hips, blend: 0.1f, new Toes(new(0.27f, 0.1f, 0.03f), 0.3f, 1, 0.066f, 0.12f, 0.03f), """
            thigh  .22   1.54   .02  .175  .33
            -      .285  1.21   .20  .16   .26
            shin   .285   .92   .34  .11   .148
            -      .28    .70   .10  .09   .118
            ankle  .275   .48  -.16  .07   .08
            toe    .27    .12   .03  .08   .08
            """);
        ShapeArms(blend: 0.05f, detail: 3, """
            arm      .24  1.52  1.10  .085  .11
            forearm  .32  1.26  1.02  .058  .066
            -        .29  1.20  1.32  .046  .05
            -        .28  1.17  1.43  .04   .04
            """);
        RightEye = new(0.192f, 2.815f, 1.9f);
        frill = new Frill(Skeleton, Neck[^1], frillLength, torn);
    }

    protected override Coloring OwnPaints { get; } = new(0x3a2a66, 0x7a55b4, 0xeee0b8, 0x26194a, 0xffb02e, 0xb8f02e) { Mouth = 0x7d2a4a };
    protected override float StripeSpacing => 0.68f;

    protected virtual (float, float)[] CrestOutline =>
        [(-0.04f, -0.05f), (0.62f, -0.07f), (0.6f, 0.06f), (0.4f, 0.26f), (0.16f, 0.36f), (-0.06f, 0.34f), (-0.26f, 0.42f), (-0.2f, 0.16f)];

    public override void PoseOwnParts(Pose pose, Channels channels) => frill.Pose(pose, channels[Channel.Frill]);

    protected override Paint Pattern(Facet facet, Paint plain) =>
        facet.Chain.Role == HeadRole && facet.Center.Z > 2.34f && facet.Normal.Y > -0.3f ? plain.Mix(Paints.Stripe, 0.7f) : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.052f);
        AddNostrils(model, new(0.08f, 2.74f, 2.6f), 0.02f);
        AddTeeth(model, 9, 0.075f, from: 0.36f);
        AddFingers(model, JointsOf(Arm!)[1], new(0.28f, 1.17f, 1.44f), 3, 0.05f, 0.13f);
        var (along, up) = (new Vector3(-0.04f, -0.1f, 1).Unit(), new Vector3(0.3f, 1, 0.06f).Unit());
        model.On(Head).BothSides(() =>
            model.Plate(new(0.085f, 2.86f, 1.8f), along, up, 0.028f, CrestOutline, Paints.Accent, Paints.Rim, 0.66f));
        frill.Sculpt(model, Paints);
    }
}

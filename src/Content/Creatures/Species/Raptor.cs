/*
 * Builds a small feathered biped and serves as the base for a variant that changes its look
 * through overrides. The constructor shapes the flesh; Adorn then adds eyes, teeth, fingers,
 * sickle claws, crest and feathers in turn. Adorn reaches Sickle and AddFeathers through virtual
 * calls, so a subclass can alter the claw or swap the plumage while the rest stays. Mark and
 * Pattern together paint a patch around the eye.
 */
namespace Zelko.Content;

/// <summary>The small, quick pack hunter: sickle claws, and feathers on head, forearms and tail.</summary>
public class Raptor : Anatomy
{
    public Raptor() : base(Carriage.Biped, triangles: 940, cell: 0.024f)
    {
        ShapeTrunk(blend: 0.07f, """
            hips   1.15   0     .19   .21   .22
            -      1.13   .30   .215  .20   .26
            chest  1.18   .54   .20   .20   .27
            neck1  1.35   .80   .14   .165  .20
            neck2  1.58   .93   .115  .13   .145
            -      1.76  1.04   .11   .115  .125
            """, """
            tail1  1.18  -.35   .155  .165  .175
            tail2  1.22  -.80   .10   .11   .115
            tail3  1.28 -1.30   .065  .07   .07
            -      1.42 -2.00   .022  .022  .022
            """);
        ShapeSkull(boxiness: 0.5f, detail: 5, blend: 0.06f, """
            head   1.85   1.02  .135  .135  .085
            -      1.875  1.20  .155  .135  .07
            -      1.835  1.40  .115  .11   .065
            -      1.81   1.60  .085  .085  .055
            """);
        ShapeJaw(boxiness: 0.5f, triangles: 100, cell: 0.018f, """
            jaw    1.755  1.06  .12   .03   .085
            -      1.735  1.26  .115  .02   .08
            -      1.735  1.55  .07   .018  .055
            """);
        ShapeBump(new(0.1f, 1.99f, 1.25f), new(0.045f, 0.032f, 0.11f), blend: 0.025f, axis: new(-0.2f, -0.3f, 1));
        ShapeBump(new(0.13f, 1.82f, 1.1f), new(0.045f, 0.08f, 0.08f), blend: 0.05f);
        // Only two toes are made here; the sickle claw gets a short toe of its own in AddSickle.
        ShapeLegs(Hips, blend: 0.08f, new Toes(new(0.195f, 0.07f, 0.02f), 0.2f, 0.7f, 0.048f, 0.09f, 0.025f) { Count = 2 }, """
            thigh  .16   1.10   .03  .125  .23
            -      .205   .88   .15  .115  .185
            shin   .205   .68   .25  .08   .105
            -      .20    .52   .07  .066  .085
            ankle  .195   .36  -.12  .05   .058
            toe    .195   .085  .02  .058  .058
            """);
        ShapeArms(blend: 0.04f, detail: 3, """
            arm      .155  1.05  .70  .06   .08
            forearm  .215   .87  .63  .043  .048
            -        .20    .84  .87  .034  .036
            -        .19    .82  .94  .03   .03
            """);
        RightEye = new(0.135f, 1.925f, 1.27f);
    }

    protected override Coloring OwnPaints { get; } = new(0x1f4e55, 0x3f9a8a, 0xe8e2b4, 0x12303a, 0xff7a2a, 0xffe03a);
    protected override float StripeSpacing => 0.46f;
    /// <summary>
    /// The second joint of the arm chain. It is looked up on each use and relies on ShapeArms
    /// having run, since Arm is taken as not null.
    /// </summary>
    protected int Forearm => JointsOf(Arm!)[1];

    /// <summary>How large the sickle claw is.</summary>
    protected virtual float Sickle => 1;

    /// <summary>
    /// Positive inside an ellipsoid on the side of the head. Scaling the offset before taking its
    /// length turns the radius of 0.1 into half-axes of 0.1, 0.067 and 0.2, long from front to
    /// back. The eye at (0.135, 1.925, 1.27) gives about 0.1 - 0.084 = 0.016, so it lies just
    /// inside.
    /// </summary>
    protected override float Mark(Vector3 point) =>
        0.1f - ((point - new Vector3(0.15f, 1.875f, 1.2f)) * new Vector3(1, 1.5f, 0.5f)).Length();

    protected override Paint Pattern(Facet facet, Paint plain) => facet.Within(MarkZone) ? plain.Mix(Paints.Accent, 0.85f) : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.04f);
        AddTeeth(model, 8, 0.055f);
        AddFingers(model, Forearm, new(0.19f, 0.82f, 0.95f), 3, 0.035f, 0.1f);
        // AddSickle chooses no joint itself, so it depends on the toe being selected here.
        model.On(Legs[0].Toe).BothSides(() => AddSickle(model));
        AddCrest(model);
        AddFeathers(model);
    }

    protected virtual void AddFeathers(Sculpture model) => model.BothSides(() =>
    {
        for (int i = 0; i < 4; i++)
        {
            // Dividing by 3 makes the four roots run from one end point to the other, both
            // included.
            var root = Vector3.Lerp(new(0.225f, 0.87f, 0.66f), new(0.21f, 0.85f, 0.86f), i / 3f);
            // Feathers shorten towards the hand, from a factor of 0.22 down to 0.16.
            var reach = new Vector3(0.35f, -0.55f, -0.85f) * (0.22f - 0.02f * i);
            model.On(Forearm).Feather(root, reach, new(0, 0.6f, -0.5f), 0.075f, i % 2 == 0 ? Paints.Accent : Paints.Stripe);
        }

        for (int i = 0; i < 3; i++)
        {
            // Roots step back from Z -1.68 to -1.94, staying just short of the tail's end at
            // -2.00.
            var root = new Vector3(0.01f, 1.36f + i * 0.025f, -1.68f - i * 0.13f);
            model.On(Tail[^1]).Feather(root, new(0.16f, 0.05f, -0.34f), Vector3.One, 0.12f, Paints.Accent);
        }
    });

    /// <summary>
    /// The crest stands on the middle line at X 0, so it is drawn once and not mirrored.
    /// </summary>
    void AddCrest(Sculpture model)
    {
        for (int i = 0; i < 5; i++)
        {
            // Later feathers rise less steeply, 0.75 down to 0.39 before the vector is normalised,
            // and shorten from 0.26 to 0.2, so the crest flattens down the nape.
            var reach = new Vector3(0, 0.75f - i * 0.09f, -1).Unit() * (0.26f - 0.015f * i);
            var root = new Vector3(0, 1.99f - i * 0.04f, 1.14f - i * 0.05f);
            // The first three follow the head and the last two the end of the neck, so the crest
            // bends where the head turns.
            model.On(i < 3 ? Head : Neck[^1]).Feather(root, reach, Vector3.UnitY, 0.1f, Paints.Accent);
        }
    }

    void AddSickle(Sculpture model)
    {
        var knuckle = new Vector3(0.125f, 0.14f, 0.1f);
        // This stub carries the claw from the foot to the knuckle. It ends with the claw's own
        // radius, 0.032, and has four sides like it, so the uncapped end is covered by the horn.
        model.Tube([new(0.16f, 0.08f, 0.03f), knuckle], [0.034f, 0.032f], 4, [Paints.Back], caps: false);
        // Sickle scales only the offsets from the knuckle, so a bigger claw stays attached. The
        // middle point rises and the tip drops again, which makes the hook; at 1.7 the tip lies
        // 0.1 below and 0.24 ahead of the knuckle.
        model.Horn(knuckle, knuckle + new Vector3(0, 0.13f, 0.14f) * Sickle, knuckle + new Vector3(0, -0.06f, 0.14f) * Sickle,
            0.032f, Horny.Claw, Horny.Claw * 1.8f, sides: 4);
    }
}

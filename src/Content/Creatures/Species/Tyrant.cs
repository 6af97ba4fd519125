using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>The old tyrant: a mask of bone, a broken brow horn and a mane of spikes.</summary>
public sealed class Tyrant : Anatomy
{
    /// <summary>The slabs of the mask: where they lie, and their half-width and half-length.</summary>
    static readonly (Vector3 Near, float Width, float Length)[] MaskTop =
    [
        (new(0, 5, 3.3f), 0.34f, 0.34f), (new(0, 5, 3.8f), 0.29f, 0.37f),
        (new(0, 5, 4.28f), 0.27f, 0.34f), (new(0, 5, 4.64f), 0.22f, 0.2f),
    ];

    static readonly (Vector3 Near, float Width, float Length)[] MaskSide =
    [
        (new(0.5f, 4.66f, 4.02f), 0.2f, 0.34f), (new(0.42f, 4.52f, 4.45f), 0.2f, 0.3f),
        (new(0.66f, 4.34f, 3.02f), 0.28f, 0.32f), (new(0.62f, 3.98f, 2.92f), 0.22f, 0.29f),
    ];

    public Tyrant() : base(Carriage.Biped, triangles: 1500, cell: 0.055f)
    {
        ShapeTrunk(blend: 0.2f, """
            hips   2.75   0     .62  .66  .68
            -      2.72   .75   .76  .78  .87
            chest  2.85  1.40   .80  .88  .94
            neck1  3.22  2.00   .60  .72  .81
            neck2  3.74  2.40   .48  .55  .62
            -      4.12  2.75   .44  .46  .50
            """, """
            tail1  2.80  -.90   .54  .56  .60
            tail2  2.82 -1.90   .40  .43  .45
            tail3  2.88 -2.90   .27  .29  .30
            tail4  3.02 -3.80   .15  .16  .16
            -      3.25 -4.70   .06  .06  .06
            """);
        ShapeSkull(boxiness: 0.6f, detail: 5, blend: 0.15f, """
            head   4.26  2.72   .55  .55  .36
            -      4.36  3.20   .68  .57  .34
            -      4.28  3.75   .51  .52  .31
            -      4.20  4.30   .45  .47  .29
            -      4.15  4.72   .35  .35  .23
            """);
        ShapeJaw(boxiness: 0.55f, triangles: 180, cell: 0.045f, """
            jaw    3.86  2.82   .50  .10  .34
            -      3.80  3.35   .49  .07  .36
            -      3.78  4.00   .38  .06  .31
            -      3.82  4.56   .28  .05  .25
            """);
        ShapeBump(new(0.46f, 4.78f, 3.38f), new(0.17f, 0.11f, 0.4f), blend: 0.1f, axis: new(-0.16f, -0.24f, 1));
        ShapeBump(new(0.56f, 4.12f, 3), new(0.15f, 0.3f, 0.26f), blend: 0.16f);
        ShapeLegs(Hips, blend: 0.22f, new Toes(new(0.6f, 0.18f, 0.08f), 0.56f, 1.1f, 0.15f, 0.3f, 0.05f), """
            thigh  .54  2.62   .05  .42  .72
            -      .66  2.05   .36  .38  .58
            shin   .65  1.52   .60  .27  .34
            -      .62  1.15   .18  .23  .29
            ankle  .60   .80  -.22  .18  .20
            toe    .60   .22   .08  .19  .19
            """);
        ShapeArms(blend: 0.1f, detail: 3, """
            arm      .56  2.46  1.95  .23  .29
            forearm  .68  2.02  1.92  .15  .16
            -        .62  1.88  2.30  .12  .12
            -        .58  1.82  2.42  .09  .09
            """);
        RightEye = new(0.58f, 4.56f, 3.52f);
    }

    protected override Coloring OwnPaints { get; } = new(0x30222c, 0x783236, 0xe0bf92, 0x17131b, 0xe8b04a, Paint.Glow(0xffc21a));
    protected override float StripeSpacing => 1.15f;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.15f);
        AddNostrils(model, new(0.2f, 4.4f, 5), 0.055f);
        AddTeeth(model, 9, 0.27f, from: 0.3f);
        AddFingers(model, JointsOf(Arm!)[1], new(0.58f, 1.83f, 2.46f), 2, 0.11f, 0.3f);
        AddMask(model, MaskTop);
        model.BothSides(() => AddMask(model, MaskSide));
        AddHorns(model);
        Row(model, 12, 0.14f, 0.84f, 0.26f, spot =>
            AddSpike(model, spot, 0.3f + 0.74f * Bell(spot.Share, 0.8f, 0.26f) + 0.2f * Bell(spot.Share, 0.45f, 0.2f), lean: 0.55f));
        Row(model, 5, 0.56f, 0.8f, 0.95f, spot => AddSpike(model, spot, 0.3f + 0.26f * Bell(spot.Share, 0.7f, 0.3f), lean: 0.8f));
        AddScars(model, new(-0.58f, 4.98f, 3.78f), new(-0.66f, 4.12f, 3.4f), 0.08f);
        AddScars(model, new(0.9f, 3.15f, 1.75f), new(0.9f, 2.4f, 1.35f), 0.095f, count: 3);
        AddScars(model, new(-1, 2.7f, 0.35f), new(-1, 2, 0.65f), 0.1f, count: 2);
    }

    void AddMask(Sculpture model, (Vector3 Near, float Width, float Length)[] slabs)
    {
        foreach (var (near, width, length) in slabs)
        {
            var spot = Follow(model, near);
            model.On(Head).Slab(spot, new(width, 0.07f, length), Horny.Root * 0.62f, Horny.Root.Speckled(near, 0.2f));
        }
    }

    void AddHorns(Sculpture model)
    {
        model.On(Head).Horn(new(0.42f, 4.86f, 3.22f), new(0.72f, 5.42f, 3.05f), new(0.62f, 5.86f, 3.62f), 0.175f);
        model.Stump(new(-0.42f, 4.82f, 3.22f), new(-0.6f, 5.22f, 3.12f), 0.175f);
        model.BothSides(() =>
        {
            model.On(Head).Horn(new(0.46f, 4.62f, 2.98f), new(0.86f, 4.8f, 2.6f), new(0.92f, 4.62f, 2.1f), 0.13f);
            model.On(Jaw).Horn(new(0.36f, 3.74f, 4.18f), new(0.6f, 3.92f, 4.42f), new(0.54f, 4.4f, 4.56f), 0.085f);
            foreach (float ahead in (float[])[3.55f, 3.95f, 4.3f])
            {
                var chin = LowerJaw.Nearest(new(0.22f, 3.3f, ahead));
                model.Cone(chin + Vector3.UnitY * 0.05f, chin + new Vector3(0.05f, -0.26f, -0.1f), 0.07f, Horny.Bone);
            }
        });
    }

    static void AddSpike(Sculpture model, SkinSpot spot, float length, float lean)
    {
        length *= 0.86f + 0.28f * Hash(spot.Point);
        model.Spike(spot, spot.Leaning(lean) * length, 0.03f + length * 0.15f, Horny.Bone * 0.7f, Horny.Tip);
    }
}

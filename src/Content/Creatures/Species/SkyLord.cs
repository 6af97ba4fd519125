namespace Zelko.Content;

/// <summary>The giant flyer, which also walks on its folded wings.</summary>
public sealed class SkyLord : Winged
{
    /// <summary>How far the skin behind each wing joint gathers when the wing is folded.</summary>
    static readonly float[] Gathered = [0.75f, 0.42f, 0.3f, 0.45f];

    static readonly Vector3[] TrailingEdge =
    [
        new(0.24f, 2.16f, -0.35f), new(1.05f, 2.3f, -1.15f), new(2.05f, 2.5f, -0.8f),
        new(3.25f, 2.62f, -1.15f), new(4.85f, 2.76f, -0.85f),
    ];

    public SkyLord() : base(Carriage.WingWalker, triangles: 1500, cell: 0.045f)
    {
        ShapeTrunk(blend: 0.14f, """
            hips   2.35   0     .36  .36  .40
            -      2.42   .40   .48  .44  .54
            chest  2.56   .85   .60  .52  .66
            neck1  2.92  1.42   .35  .39  .45
            neck2  3.42  1.82   .25  .28  .31
            neck3  3.95  2.06   .21  .23  .25
            -      4.34  2.26   .21  .22  .23
            """, """
            tail1  2.28  -.50   .17  .17  .18
            -      2.22 -1.05   .04  .04  .04
            """);
        ShapeSkull(boxiness: 0.3f, detail: 8, blend: 0.08f, """
            head   4.52  2.26   .30   .30  .18
            -      4.56  2.66   .33   .31  .15
            -      4.42  3.25   .21   .24  .12
            -      4.26  4.00   .13   .15  .09
            -      4.10  4.62   .07   .09  .06
            -      3.94  4.86   .035  .05  .05
            """);
        ShapeJaw(boxiness: 0.25f, triangles: 110, cell: 0.025f, """
            jaw    4.32  2.36   .25  .05   .16
            -      4.27  2.95   .19  .035  .13
            -      4.15  3.80   .11  .03   .08
            -      4.03  4.45   .04  .025  .04
            """);
        ShapeCrest(blend: 0.08f, detail: 7, """
            -      4.72  2.55   .12   .20  .16
            -      5.20  2.05   .075  .22  .14
            -      5.62  1.15   .04   .05  .04
            """);
        ShapeCrest(blend: 0.08f, detail: 7, """
            -      4.62  2.30   .12   .20  .16
            -      4.78  1.85   .075  .16  .12
            -      4.86  1.25   .04   .05  .04
            """);
        ShapeBump(new(0.21f, 4.82f, 2.7f), new(0.07f, 0.05f, 0.2f), blend: 0.04f, axis: new(-0.16f, -0.28f, 1));
        ShapeLegs(Hips, blend: 0.12f, new Toes(new(0.33f, 0.12f, 0.04f), 0.36f, 1, 0.075f, 0.18f, 0.03f), """
            thigh  .28   2.26   0    .23  .34
            -      .35   1.80   .22  .20  .27
            shin   .34   1.40   .36  .13  .16
            -      .335  1.02   .14  .10  .125
            ankle  .33    .64  -.12  .085 .095
            toe    .33    .14   .04  .09  .09
            """);
        ShapeArms(blend: 0.12f, detail: 2, """
            wing1   .40   2.74   .92   .27  .29
            wing2  1.55   2.86   .34   .17  .18
            wing3  2.95   2.90  1.12   .14  .15
            wing4  4.775  2.91   .505  .08  .08
            -      6.60   2.86  -.55   .04  .04
            """);
        RightEye = new(0.3f, 4.64f, 2.78f);
        SkinJoints = [.. JointsOf(Arm!).Select(AddSkinJoint)];
    }

    protected override Coloring OwnPaints { get; } =
        new(0x2a2a44, 0x5a5f9a, 0xe8dcc0, 0x1a1a2e, 0xffb22e, Paint.Glow(0xffe03a)) { Mouth = 0x7a2a30, Rim = 0xc8462e };

    protected override float StripeSpacing => 0.6f;
    protected override (float From, float To) Beak => (2.98f, 4.86f);
    protected override int[] SkinJoints { get; }

    /// <summary>On the ground the skin is squeezed toward the arm, so that it gathers instead of dragging.</summary>
    public override void PoseOwnParts(Pose pose, Channels channels)
    {
        float folded = MathF.Max(channels[Channel.Fists], channels[Channel.Lie] * 0.5f);
        foreach (var (index, joint) in SkinJoints.Index())
            foreach (int side in (int[])[joint, Skeleton.Opposite(joint)])
                pose.Squeeze(side, new Vector3(1, 1, float.Lerp(1, Gathered[index], folded)));
    }

    protected override void Adorn(Sculpture model)
    {
        int forearm = JointsOf(Arm!)[1];
        AddEyes(model, 0.088f);
        AddFingers(model, forearm, new(2.91f, 2.9f, 1.22f), 3, 0.09f, 0.3f);
        AddWingSkins(model, TrailingEdge, tatter: 0.26f);
        model.On(forearm).BothSides(() =>
        {
            model.Horn(new(1.55f, 2.91f, 0.26f), new(1.5f, 3.04f, 0), new(1.5f, 2.98f, -0.3f), 0.09f);
            for (int spur = 1; spur <= 3; spur++)
            {
                var root = Vector3.Lerp(new(1.55f, 2.96f, 0.37f), new(2.95f, 3, 1.15f), spur / 4f);
                model.Cone(root, root + new Vector3(-0.04f, 0.28f, -0.05f), 0.07f, Horny.Bone);
            }
        });
        Row(model, 10, 0.4f, 0.94f, 0, spot => AddSpike(model, spot, 0.24f + 0.34f * Shaping.Bell(spot.Share, 0.2f, 0.3f)));
        Row(model, 4, 0.36f, 0.6f, 0.75f, spot => AddSpike(model, spot, 0.34f));
        AddScars(model, new(-0.3f, 4.82f, 2.95f), new(-0.26f, 4.44f, 2.74f), 0.04f);
    }

    static void AddSpike(Sculpture model, SkinSpot spot, float length) =>
        model.Spike(spot, spot.Leaning(0.7f) * length, length * 0.2f, Horny.Bone * 0.8f, Horny.Tip);

    /// <summary>A joint on a wing joint whose x runs along the bone, so that its z can be squeezed across it.</summary>
    int AddSkinJoint(int wingJoint, int index)
    {
        var bone = Arm!.Stretches.Last(stretch => stretch.Joint == wingJoint).To.Center - Skeleton[wingJoint].Rest;
        return Skeleton.AddPair($"wingskin{index + 1}.{{0}}", wingJoint, Skeleton[wingJoint].Rest, heading: -MathF.Atan2(bone.Z, bone.X));
    }
}

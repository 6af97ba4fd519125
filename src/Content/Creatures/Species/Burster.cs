/*
 * Builds a grub in its constructor from tables of cross-sections, then paints and decorates it in
 * Adorn. Both kinds share trunk, skull, jaw and wing joints; the big flag raises the triangle
 * budget and adds blisters, spikes, horns and a sting. The wings list links building to motion:
 * the constructor makes their joints, AddWingsAndLegs hangs plates on them, and PoseOwnParts beats
 * them in each pose.
 */
namespace Zelko.Content;

/// <summary>A fat grub on wings far too small, full of what will burst. The big kind has horns, spikes and a sting.</summary>
public sealed class Burster : Anatomy
{
    public static readonly Coloring Red = new(0x7a2430, 0xd2503e, 0xf6dca6, 0x4a1624, 0xffa01e, 0xffb21e) { Mouth = 0x5a1220 };
    public static readonly Coloring Wine = Red with { Back = 0x3a1c2c, Side = 0x9a2c4a };
    public static readonly Coloring Frost = new(0x27508e, 0x5a94d4, 0xe8f4ff, 0x18284e, 0x5af0e6, 0xc8fff4) { Mouth = 0x3a1a4a };
    public static readonly Coloring Night = Frost with { Back = 0x201c4a, Side = 0x4a4aa8 };

    /// <summary>Where the bright skin shows between the segments.</summary>
    static readonly float[] Creases = [0.325f, 0.08f, -0.185f, -0.43f];

    /// <summary>
    /// The order matters: the small kind takes the first three and the big kind all five, on both
    /// sides.
    /// </summary>
    static readonly (float Way, float Angle, float Radius)[] Blisters =
        [(0.4f, 1.1f, 0.11f), (0.54f, 0.85f, 0.14f), (0.67f, 1.4f, 0.11f), (0.53f, 1.75f, 0.13f), (0.29f, 1, 0.08f)];

    readonly bool big;
    /// <summary>
    /// Holds the right wing's joint of each pair; the left one is found through Skeleton.Opposite.
    /// </summary>
    readonly (int Joint, float Length, float Sweep)[] wings;

    public Burster(Coloring colors, bool big) : base(Carriage.Grub, triangles: big ? 950 : 760, cell: 0.028f)
    {
        (OwnPaints, this.big) = (colors, big);
        // Wide and narrow rows alternate, which makes the segments: 0.61 at the hips, 0.41 at the
        // waist, 0.53 at the chest. The first table runs forward from the hips, the second back
        // along the tail. Creases repeats the depths of four waists (.33, .08, -.18, -.42) nearly
        // exactly, so a waist that moves needs its crease moved too.
        ShapeTrunk(blend: 0.2f, """
            hips   1.24   -.05  .61  .62  .65
            -      1.255   .08  .41  .42  .44
            chest  1.26    .21  .53  .54  .57
            -      1.26    .33  .34  .35  .36
            neck1  1.26    .44  .38  .39  .40
            -      1.26    .54  .30  .30  .30
            """, """
            tail1  1.22   -.18  .42  .43  .45
            -      1.19   -.31  .53  .54  .57
            tail2  1.15   -.42  .33  .34  .35
            -      1.10   -.52  .36  .37  .38
            -      1.04   -.61  .22  .22  .23
            -       .99   -.68  .15  .15  .15
            -       .95   -.75  .10  .10  .10
            """);

        // Round ends would fill the waists between the segments.
        Trunk.Cap = 0.3f;
        ShapeSkull(boxiness: 0.45f, detail: 4, blend: 0.06f, """
            head   1.28  .60  .29  .27  .20
            -      1.29  .78  .31  .27  .13
            -      1.24  .98  .23  .20  .10
            """);
        ShapeJaw(boxiness: 0.45f, triangles: 80, cell: 0.026f, """
            jaw    1.12  .62  .26  .04  .14
            -      1.09  .80  .26  .04  .14
            -      1.09  .98  .18  .03  .10
            """);
        ShapeBump(new(0.15f, 1.5f, 0.8f), new(0.09f, 0.05f, 0.12f), blend: 0.03f, axis: new(-0.25f, -0.35f, 1));
        RightEye = new(0.24f, 1.38f, 0.95f);
        // Each entry is joint, length and sweep. The length also sets the wing's lag in the beat,
        // so changing it shifts the timing as well as the size.
        wings =
        [
            (Skeleton.AddPair("forewing.{0}", Chest, new(0.24f, 1.69f, 0.22f)), 0.82f, -0.1f),
            (Skeleton.AddPair("hindwing.{0}", Chest, new(0.24f, 1.74f, -0.05f)), 0.6f, -0.5f),
        ];
    }

    protected override Coloring OwnPaints { get; }

    /// <summary>
    /// Poser.At lowers the finished pose by this much, so the heights in the tables here stand 0.55
    /// above those shown.
    /// </summary>
    public override float Lift => 0.55f;

    public override void PoseOwnParts(Pose pose, Channels channels)
    {
        foreach (var (joint, length, _) in wings)
        {
            // The beat swings about 0.15, from -0.55 to 0.85. Lags of 1.312 and 0.96 keep the fore
            // and hind wings out of step.
            float beat = 0.15f + 0.7f * channels.Wave(7.5f, length * 1.6f);
            pose.Turn(joint, Shaping.Turn(0, 0, beat));
            // The opposite sign mirrors the beat, so both wings of a pair rise together.
            pose.Turn(Skeleton.Opposite(joint), Shaping.Turn(0, 0, -beat));
        }
    }

    /// <summary>
    /// Gives 0.03 in the middle of a crease, 0 at 0.03 away from it and less beyond; the nearest
    /// crease wins. The second term tilts creases away from z 0.1 with height: at y 1.7 the rear
    /// one at -0.43 has moved back by about 0.048, while at y 1.2 each lies exactly at its listed
    /// depth.
    /// </summary>
    protected override float Mark(Vector3 point) =>
        Creases.Max(z => 0.03f - MathF.Abs(point.Z - z + (point.Y - 1.2f) * 0.18f * (0.1f - z)));

    protected override Paint Pattern(Facet facet, Paint plain) => facet.Within(MarkZone) ? Paints.Accent.Glowing : plain;

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.088f, forward: 1);
        AddTeeth(model, 5, 0.1f, from: 0.45f);
        model.BothSides(() =>
        {
            model.On(Jaw).Horn(new(0.2f, 1.05f, 0.86f), new(0.36f, 1.08f, 1.14f), new(0.14f, 1.3f, 1.17f), 0.05f);
            AddWingsAndLegs(model);
            foreach (var (way, angle, radius) in Blisters.Take(big ? 5 : 3))
                model.Blister(Follow(model, OnTrunk(way, angle).Point), radius, Paints.Eye.Glowing, Paints.Stripe);
        });
        // All that follows belongs to the big kind alone.
        if (!big)
            return;

        Row(model, 6, 0.26f, 0.8f, 0, spot =>
            model.Spike(spot, spot.Leaning(0.5f) * (0.18f + 0.2f * spot.Middle), 0.075f, Horny.Bone, Horny.Tip));
        model.On(Head).BothSides(() => model.Horn(new(0.16f, 1.5f, 0.76f), new(0.34f, 1.74f, 0.8f), new(0.3f, 1.86f, 1.1f), 0.07f));
        model.On(Tail[^1]).Horn(new(0, 0.98f, -0.72f), new(0, 0.9f, -1.05f), new(0, 0.58f, -1.02f), 0.075f);
    }

    void AddWingsAndLegs(Sculpture model)
    {
        (float, float)[] outline = [(-0.02f, -0.03f), (0.35f, -0.16f), (0.8f, -0.2f), (1, -0.07f), (0.94f, 0.08f), (0.5f, 0.13f)];
        foreach (var (joint, length, sweep) in wings)
        {
            // Made a unit vector before scaling, so sweep changes the direction and leaves the
            // length as listed.
            var span = new Vector3(1, 0.25f, sweep).Unit() * length;
            model.On(joint).Plate(Skeleton[joint].Rest, span, Vector3.UnitZ * 0.85f, 0.012f, outline, Paints.Belly, 0xb98a5a, 0.72f);
        }

        for (int leg = 0; leg < 3; leg++)
        {
            // The three roots lie at z 0.24, 0.08 and -0.08. These legs have no joints of their
            // own and move stiffly with the chest.
            var root = new Vector3(0.2f, 0.8f, 0.24f - 0.16f * leg);
            Vector3[] hook = [root, root + new Vector3(0.1f, -0.14f, 0.05f), root + new Vector3(0.05f, -0.27f, 0.11f)];
            model.On(Chest).Tube(hook, [0.05f, 0.036f, 0], 3, [Paints.Stripe, Paints.Stripe, Horny.Claw], caps: false);
        }
    }
}

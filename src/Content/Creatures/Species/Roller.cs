/*
 * Builds a low armoured quadruped that can roll up and dig. Besides the usual flesh it owns a
 * rigid tail club and two extra joints, one for a shell and one for a mound of earth; Adorn draws
 * both at full size around their resting points, and PoseOwnParts shrinks, grows and moves them
 * for each pose. That method reads the hips and the trunk from the pose, so these must be set
 * before it runs. Shell geometry and scaling share ShellCenter, and the mound's share the joint's
 * resting point, so neither may change alone.
 */
namespace Zelko.Content;

/// <summary>The low armoured one with a tail club. It digs itself in, and curls into a ball when it is near death.</summary>
public sealed class Roller : Anatomy
{
    const int ShellSides = 8;

    /// <summary>Joints are never scaled to nothing: their turn could no longer be read.</summary>
    const float Hidden = 0.01f;

    static readonly Vector3 ShellCenter = new(0, 1.1f, 0);

    static readonly (Vector3 Near, Vector3 Reach)[] HeadHorns =
    [
        (new(0.4f, 1.2f, 2.22f), new(0.32f, 0.2f, -0.24f)),
        (new(0.42f, 0.92f, 2.2f), new(0.32f, -0.1f, -0.22f)),
        (new(0.2f, 1.34f, 2.3f), new(0.1f, 0.22f, -0.18f)),
    ];

    /// <summary>
    /// Joint numbers handed out by the skeleton in the constructor, used later both to draw the
    /// parts and to pose them.
    /// </summary>
    readonly int shell, mound;
    readonly Piece club;

    public Roller() : base(Carriage.Quadruped, triangles: 950, cell: 0.045f)
    {
        ShapeTrunk(blend: 0.14f, """
            hips   1.10   0     .74  .50  .50
            back   1.14   .62   .90  .54  .56
            chest  1.07  1.24   .80  .50  .50
            neck1   .98  1.80   .48  .38  .38
            -       .98  2.12   .42  .34  .32
            """, """
            tail1  1.05  -.62   .54  .40  .42
            tail2   .96 -1.22   .32  .27  .28
            tail3   .88 -1.86   .20  .19  .20
            tail4   .86 -2.46   .15  .14  .15
            -       .88 -2.95   .14  .13  .14
            """);
        ShapeSkull(boxiness: 0.55f, detail: 5, blend: 0.1f, """
            head   1.00  2.14   .42  .35  .28
            -      1.03  2.42   .47  .34  .22
            -       .95  2.78   .36  .28  .18
            -       .86  3.04   .25  .22  .15
            """);
        ShapeJaw(boxiness: 0.4f, triangles: 90, cell: 0.035f, """
            jaw     .80  2.22   .34  .05  .17
            -       .76  2.55   .32  .05  .15
            -       .72  2.94   .19  .04  .10
            """);
        ShapeBump(new(0.32f, 1.26f, 2.52f), new(0.12f, 0.08f, 0.16f), blend: 0.05f, axis: new(-0.2f, -0.3f, 1));
        ShapeLegs(Hips, blend: 0.15f, new Toes(new(0.72f, 0.11f, 0.1f), 0.14f, 1.3f, 0.095f, 0.12f, 0.06f), """
            thigh  .60  1.02   .02  .33  .47
            -      .74   .74   .16  .28  .33
            shin   .74   .56   .22  .20  .23
            ankle  .72   .30  -.04  .17  .18
            toe    .72   .12   .04  .20  .21
            """);
        ShapeLegs(Chest, blend: 0.14f, new Toes(new(0.8f, 0.11f, 1.36f), 0.13f, 1.3f, 0.09f, 0.12f, 0.06f), """
            arm      .64  .98  1.26  .29  .35
            forearm  .82  .60  1.06  .20  .21
            wrist    .80  .28  1.24  .16  .165
            finger   .80  .12  1.30  .19  .20
            """);
        RightEye = new(0.39f, 1.1f, 2.72f);
        // Has to follow ShapeTrunk, because the club is fixed to the last tail joint.
        club = ShapeClub();
        shell = Skeleton.Add("shell", Hips, ShellCenter);
        // Without a parent the mound stays on the ground while the body above it moves.
        mound = Skeleton.Add("mound", Skeleton.None, Vector3.UnitZ * Pivot);
    }

    protected override Coloring OwnPaints { get; } = new(0x4a3424, 0xc08a3c, 0xf0deb0, 0x6a4a2a, 0xe8542a, 0xff9a1e);

    Paint DarkArmour => Paints.Armour.Mix(Paints.Back, 0.5f);

    /// <summary>A shell grows out of nothing to close the ball's sides, and a mound of earth marks where it digs.</summary>
    public override void PoseOwnParts(Pose pose, Channels channels)
    {
        // Nothing shows until the curl passes 0.35, and the shell is full at 0.95, before the curl
        // itself is complete; halfway, at 0.65, it has half its size.
        float grown = Maths.SmoothStep(0.35f, 0.95f, channels[Channel.Curl]);
        var center = Vector3.Lerp(pose.Position(Hips), Poser.MiddleOfTrunk(this, pose), grown);
        // Scales about the shell's own centre first and applies the hips' pose after that, so
        // growing does not shift the shell.
        pose[shell] = Matrix4x4.CreateScale(MathF.Max(grown, Hidden), ShellCenter) * pose[Hips];
        // Moves the shell from where the hips carry it to the wanted centre. The position read
        // here is the one set by the line above, so the order matters.
        pose[shell].Translation += center - pose.Position(shell);

        // A mound that is not there waits inside the body, so that no speck is left on the ground.
        float heaped = channels[Channel.Mound];
        pose[mound] = Matrix4x4.CreateScale(MathF.Max(heaped, Hidden), Skeleton[mound].Rest);
        float trembling = 0.04f * channels[Channel.Shake] * channels.Wave(5);
        // Up to the Hidden limit the mound is lifted to hip height; beyond it the mound sits on
        // the ground and only trembles, by at most 0.04 times the shake and the wave.
        pose[mound].Translation += Vector3.UnitY * (heaped > Hidden ? trembling : pose.Position(Hips).Y);
    }

    protected override float Mark(Vector3 point) => AboveOnTrunk(point, 0.08f);

    /// <summary>
    /// The first match wins: the mark zone comes before the head, and the snout beyond Z 2.95
    /// before the top of the head, so an upward facet on the snout gets the stripe colour. The sine
    /// swings the mix between 0 and 1 about every 0.62 along Z, which makes bands across the back.
    /// </summary>
    protected override Paint Pattern(Facet facet, Paint plain) => facet switch
    {
        _ when facet.Within(MarkZone) => Paints.Back.Mix(Paints.Stripe, 0.5f + 0.5f * MathF.Sin(facet.Center.Z * 10.2f)),
        { Chain.Role: HeadRole, Center.Z: > 2.95f } => Paints.Stripe,
        { Chain.Role: HeadRole, Normal.Y: > 0.25f } => Paints.Back * 1.15f,
        _ => plain,
    };

    protected override void Adorn(Sculpture model)
    {
        AddEyes(model, 0.09f, forward: 1.1f);
        AddNostrils(model, new(0.12f, 0.98f, 3.2f), 0.035f);
        AddArmour(model);
        // A coarse model gets the club at 0.4 instead of full detail.
        model.Add(club, model.Coarse ? 0.4f : 1);
        model.BothSides(() =>
        {
            foreach (var (near, reach) in HeadHorns)
                model.Spike(Follow(model, near), reach, reach.Length() * 0.25f, DarkArmour, Paints.Armour);
            // Selects the joint for the two cones below as well; it is the club's own joint, so
            // the spikes cannot drift from it.
            model.On(Tail[^1]).Cone(new(0.42f, 0.92f, -3.05f), new(0.68f, 0.94f, -2.98f), 0.09f, Horny.Tip);
            model.Cone(new(0.42f, 0.92f, -3.3f), new(0.66f, 0.94f, -3.42f), 0.09f, Horny.Tip);
            model.Cone(new(0.22f, 1.04f, -3.14f), new(0.33f, 1.29f, -3.14f), 0.09f, Horny.Tip);
            AddShell(model.On(shell));
        });
        AddMound(model.On(mound));
    }

    Piece ShapeClub() => new(
        new Chain(Chain.Egg(new(0, 0.9f, -3.16f), width: 0.28f, height: 0.23f, length: 0.46f)),
        new Chain([Ring.Oval(0.27f, 0.9f, -3, 0.2f, 0.17f), Ring.Oval(0.3f, 0.9f, -3.26f, 0.22f, 0.19f)]) { Blend = 0.06f })
    {
        RigidJoint = Tail[^1],
        Triangles = 110,
        Cell = 0.045f,
        Painter = facet => DarkArmour.Mix(Paints.Armour, Maths.SmoothStep(-0.2f, 0.9f, facet.Normal.Y)).Speckled(facet.Center, 0.14f),
    };

    void AddArmour(Sculpture model)
    {
        void AddScute(SkinSpot spot) =>
            model.Scute(spot, 0.13f + 0.09f * spot.Middle, 0.14f + 0.11f * spot.Middle, DarkArmour, Paints.Armour);

        // The row along the middle of the back is left out when there is a Coat; the rows beside
        // it stay.
        if (Coat == null)
            Row(model, 8, 0.3f, 0.86f, 0, AddScute);
        Row(model, 7, 0.32f, 0.86f, 0.52f, AddScute);
        Row(model, 5, 0.46f, 0.84f, 1.02f, AddScute);
        Row(model, 5, 0.43f, 0.8f, 1.5f, spot =>
            model.Spike(spot, spot.Leaning(0.5f) * (0.3f + 0.24f * spot.Middle) + Vector3.UnitY * 0.08f, 0.12f, Paints.Armour, Horny.Tip));
        Row(model, 4, 0.1f, 0.26f, 0.75f, spot =>
            model.Cone(spot.Point - spot.Outward * 0.03f, spot.Point + spot.Leaning(0.7f) * 0.18f, 0.065f, Paints.Armour));
    }

    void AddShell(Sculpture model)
    {
        // A ring around the X axis, through the shell's centre line at the given distance to the
        // side.
        Vector3[] Round(float x, float radius) =>
            Sculpture.Circle(ShellCenter + Vector3.UnitX * x, Vector3.UnitY * radius, Vector3.UnitZ * radius, ShellSides);

        // Draws half a ball, from its widest ring at X 0 to a tip at X 1; BothSides supplies the
        // other half. Neighbouring strips are given the same ring, so their edges meet without a
        // gap.
        model.Band(Round(0, 1.26f), Round(0.6f, 1.2f), _ => Paints.Back);
        model.Band(Round(0.6f, 1.2f), Round(0.88f, 0.75f), side => Paints.Stripe * (side % 2 == 0 ? 1 : 0.88f));
        model.Fan(Round(0.88f, 0.75f), ShellCenter + Vector3.UnitX, _ => Paints.Back * 1.2f);
        // Eight spikes in a ring and one in the middle. Their feet lie a little inside the
        // surface, and they point straight away from the centre.
        foreach (var point in Round(0.82f, 0.78f).Append(ShellCenter + Vector3.UnitX * 0.92f))
            model.Cone(point, point + (point - ShellCenter).Unit() * 0.3f, 0.17f, Paints.Armour);
    }

    void AddMound(Sculpture model)
    {
        const int Clods = 12;
        const float TurnPerClod = 2.399f;

        for (int clod = 0; clod < Clods; clod++)
        {
            // The square root spreads the clods evenly over the disc instead of crowding them in
            // the middle: clod 0 is at 0, clod 3 at 0.85, clod 11 at about 1.63. Without the cast
            // the integer division would give 0 for all of them.
            float reach = 1.7f * MathF.Sqrt((float)clod / Clods);
            // A turn of 2.399 radians, about 137 degrees, keeps successive clods from lining up in
            // spokes.
            var foot = Skeleton[mound].Rest + new Vector3(MathF.Cos(clod * TurnPerClod), 0, MathF.Sin(clod * TurnPerClod)) * reach;
            var earth = Paint.Matte(0x8a6238).Speckled(foot, 0.5f);
            // Clods get lower and narrower outwards, from 0.8 high in the middle to about 0.31 at
            // the edge, which gives the heap its slope.
            var peak = foot + new Vector3(0.1f, 0.8f - 0.3f * reach, 0);
            model.Cone(foot - Vector3.UnitY * 0.1f, peak, 0.85f - 0.15f * reach, earth, sides: 5);
        }
    }
}

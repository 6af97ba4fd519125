namespace Zelko.Content;

/// <summary>
/// Gives a creature the volumes that shots hit, each on a node that is named as its body part. Common monsters come in crowds and get
/// few, generous ones; a boss is covered limb by limb.
/// </summary>
static class HitVolumes
{
    const string Head = "Bip01 Head", Tail = "Bip01 Tail", Pelvis = "Bip01 Pelvis";

    /// <summary>A shot that grazes the outline should count.</summary>
    const float Generosity = 1.15f;

    public static void Add(Figure figure)
    {
        var body = figure.Body;
        string spine = body is FurnaceBack ? "Bip01 Spine1" : "Bip01 Spine";
        if (body.Carriage == Carriage.Grub)
        {
            AddCapsule(figure, spine, body.Hips, body.Trunk.At(0.28f).Ring.Center, body.Skull.At(0.5f).Ring.Center, body.Girth);
            return;
        }

        AddHead(figure);
        AddAlong(figure, spine, body.Hips, body.Trunk, joint => joint <= body.Chest);
        if (body.Carriage != Carriage.Quadruped || figure.Creature.IsBoss)
            AddAlong(figure, spine, body.Neck[0], body.Trunk, body.Neck.Contains);
        if (body is Winged)
            AddWings(figure);
        if (figure.Creature.IsBoss)
            AddBossLimbs(figure);
        else if (body is not Winged)
            AddCommonLimbs(figure);
    }

    static void AddHead(Figure figure)
    {
        var (skull, head) = (figure.Body.Skull, figure.Body.Head);
        var (back, front) = (skull.At(0.15f).Ring, skull.At(0.8f).Ring);
        var towardJaw = Vector3.UnitY * -0.4f * back.Below;
        AddCapsule(figure, Head, head, back.Center + towardJaw, front.Center + towardJaw, back.Width * Generosity);
    }

    static void AddCommonLimbs(Figure figure)
    {
        var body = figure.Body;
        AddAlong(figure, Tail, body.Tail[0], body.Trunk, joint => body.Tail.AsSpan(..^1).Contains(joint));

        // One volume stands for all the legs.
        var (hip, toe) = (body.Skeleton[body.Legs[0].Thigh].Rest, body.Skeleton[body.Legs[^1].Toe].Rest);
        float thigh = body.Legs[0].Flesh.Stretches[0].From.Above;
        var legs = Volume(figure, Pelvis, body.Hips, new Vector3(0, hip.Y * 0.55f, (hip.Z + toe.Z) / 2));
        legs.Add(new BoxCollider { Size = new Vector3(2 * MathF.Abs(toe.X) + thigh * 0.7f, hip.Y * 0.9f, toe.Z - hip.Z + thigh * 1.6f) });
    }

    static void AddBossLimbs(Figure figure)
    {
        var body = figure.Body;
        foreach (int[] pair in body.Tail.Chunk(2))
            AddAlong(figure, Tail, pair[0], body.Trunk, pair.Contains);

        foreach (var leg in body.Legs.Where(leg => leg.Side > 0))
        {
            string part = leg.IsFore ? "Hand" : "Foot";
            AddPair(figure, part, leg.Thigh, leg.Flesh, joint => joint == leg.Thigh);
            AddPair(figure, part, leg.Shin, leg.Flesh, joint => joint != leg.Thigh);
        }

        if (body is Ridgeback or SkyLord)
            foreach (int bone in Anatomy.JointsOf(body.Arm!)[..2])
                AddPair(figure, "Hand", bone, body.Arm!, joint => joint == bone);
    }

    /// <summary>A flat box over the inner wing, and for a boss another over the outer.</summary>
    static void AddWings(Figure figure)
    {
        var body = figure.Body;
        int[] wing = Anatomy.JointsOf(body.Arm!);
        var (shoulder, wrist, knuckle) = (body.Skeleton[wing[0]].Rest, body.Skeleton[wing[2]].Rest, body.Skeleton[wing[3]].Rest);
        float chord = wrist.X * (body.Carriage == Carriage.WingWalker ? 0.35f : 0.7f);
        (int Joint, Vector3 From, Vector3 To)[] panels = !figure.Creature.IsBoss
            ? [(wing[1], shoulder, knuckle)]
            : [(wing[1], shoulder, wrist), (wing[2], wrist, knuckle * new Vector3(1.15f, 1, 1))];
        foreach (var (joint, from, to) in panels)
        {
            var middle = (from + to) / 2 - Vector3.UnitZ * chord * 0.4f;
            var size = new Vector3(to.X - from.X, 0.25f, chord);
            Volume(figure, "Bip01 R Hand", joint, middle).Add(new BoxCollider { Size = size });
            Volume(figure, "Bip01 L Hand", body.Skeleton.Opposite(joint), middle.Mirrored()).Add(new BoxCollider { Size = size });
        }
    }

    static void AddPair(Figure figure, string part, int joint, Chain limb, Func<int, bool> covers)
    {
        var (from, to, radius) = Span(limb, covers);
        AddCapsule(figure, $"Bip01 R {part}", joint, from, to, radius);
        AddCapsule(figure, $"Bip01 L {part}", figure.Body.Skeleton.Opposite(joint), from.Mirrored(), to.Mirrored(), radius);
    }

    static void AddAlong(Figure figure, string part, int joint, Chain chain, Func<int, bool> covers)
    {
        var (from, to, radius) = Span(chain, covers);
        AddCapsule(figure, part, joint, from, to, radius);
    }

    /// <summary>The ends and the mean thickness of the stretches of a chain that some joints carry.</summary>
    static (Vector3 From, Vector3 To, float Radius) Span(Chain chain, Func<int, bool> covers)
    {
        var stretches = Array.FindAll(chain.Stretches, stretch => covers(stretch.Joint));
        float radius = stretches.Average(stretch => MathF.Max(stretch.From.Width, (stretch.From.Above + stretch.From.Below) / 2));
        return (stretches[0].From.Center, stretches[^1].To.Center, radius * Generosity);
    }

    static void AddCapsule(Figure figure, string part, int joint, Vector3 from, Vector3 to, float radius)
    {
        float height = MathF.Max(Vector3.Distance(from, to) + radius, 2 * radius);
        var capsule = new CapsuleCollider { Axis = (to - from).Unit(), Radius = radius, Height = height };
        Volume(figure, part, joint, (from + to) / 2).Add(capsule);
    }

    static SceneNode Volume(Figure figure, string part, int joint, Vector3 center)
    {
        var node = figure.Attach(part, joint, center);
        node.Layer = PhysicLayer.LayerMob;
        return node;
    }
}

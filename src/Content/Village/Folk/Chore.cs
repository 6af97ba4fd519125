namespace Zelko.Content.VillageParts;

/// <summary>A hunter's posture with a free left hand. The right fist holds the tool where the posture's weapon would be.</summary>
readonly record struct Bearing(Posture Body, Vector3 LeftFist)
{
    static readonly Vector3 LeftThumb = new Vector3(0.4f, 0.6f, 0.7f).Unit();

    public Bearing Toward(Bearing other, float share) => new(Body.Toward(other.Body, share), Vector3.Lerp(LeftFist, other.LeftFist, share));

    public Bearing Nudged(Vector3 chest = default, Vector3 gaze = default, Vector3 grip = default, Vector3 left = default) =>
        new(Body.Nudged(chest, gaze, grip), LeftFist + left);

    /// <summary>The same with the right fist, the tool and the trunk in other places.</summary>
    public Bearing Holding(Vector3 grip, Vector3 aim, Vector3? chest = null, Vector3? gaze = null) =>
        this with { Body = Body with { Grip = grip, Aim = aim, Chest = chest ?? Body.Chest, Gaze = gaze ?? Body.Gaze } };

    public Pose Solve()
    {
        var intoTool = Quaternion.Conjugate(Quaternion.CreateFromYawPitchRoll(Body.Aim.Y, Body.Aim.X, Body.Aim.Z));
        var hold = Handling.Melee with
        {
            LeftGrip = Vector3.Transform(LeftFist - Body.Grip, intoTool),
            LeftHandle = Vector3.Transform(LeftThumb, intoTool),
        };
        return new PostureSolver(hold, Body).Solve();
    }
}

/// <summary>One looping motion. Its function gets the share of the loop that has passed.</summary>
sealed record Motion(float Seconds, Func<float, Bearing> At, params ClipEvent[] Events);

/// <summary>What a villager does: one motion over and over, or two between which he changes as the mood takes him.</summary>
/// <param name="Tool">Adds what the right fist holds, with its handle along z.</param>
sealed record Chore(Action<Sculpture>? Tool, params Motion[] Motions)
{
    const int KeysPerLoop = 28;

    /// <summary>Where a lantern hangs that he carries.</summary>
    public Vector3? Lantern { get; init; }

    /// <summary>Null for one who keeps to his one motion.</summary>
    public NPC_Village.NPCType? Kind => Motions.Length == 1 ? null
        : Motions[0].Events.Length > 0 ? NPC_Village.NPCType.NPC_02 : NPC_Village.NPCType.NPC_01;

    public List<Clip> MakeClips()
    {
        string[] names = Kind is { } kind ? NPC_Village.ClipsOf(kind) : ["Work"];
        var sampler = new ClipSampler(HunterRig.Skeleton);
        foreach (var (name, motion) in names.Zip(Motions))
            sampler.Add(name, motion.Seconds, KeysPerLoop, share => motion.At(share).Solve());

        var clips = sampler.Finish();
        foreach (var (clip, motion) in clips.Zip(Motions))
        {
            clip.Wrap = WrapMode.Loop;
            clip.Events.AddRange(motion.Events);
        }

        return clips;
    }
}

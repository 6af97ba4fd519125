namespace Zelko.Content;

/// <summary>Every clip of a hunter: the same motions for each family of weapons, on the ground and in the air.</summary>
public static class HunterMotions
{
    public const string StepSound = "Step_hunter";

    const int KeysPerSecond = 30;
    const int FewestKeys = 14;
    const float FlightSeconds = 1.6f;

    /// <param name="Steps">Whether the right foot comes down at the start and the left one halfway.</param>
    sealed record Motion(
        string Name, float Seconds, Func<Stances, float, Posture> At, WrapMode Wrap = WrapMode.HoldLast, bool Steps = false);

    static readonly Motion[] Shared =
    [
        new("ground_idle", 2.6f, (stances, cycle) => Travel.Breathe(stances.Ready, cycle), WrapMode.Loop),
        new("ground_move_forward", Travel.Forward.Period, Travel.RunForward, WrapMode.Loop, Steps: true),
        new("ground_move_backward", Travel.Backward.Period, Travel.RunBackward, WrapMode.Loop, Steps: true),
        new("ground_useskill_rush", Travel.Rush.Period, Travel.Charge, WrapMode.Loop, Steps: true),
        new("ground_useskill", 0.8f, Attacks.UseSkill),
        new("ground_damage", 0.3f, Reactions.Flinch),
        new("ground_damage_flyfront", 0.65f, (stances, moment) => Reactions.Thrown(stances, stances.Ready, 1, moment)),
        new("ground_damage_flyback", 0.65f, (stances, moment) => Reactions.Thrown(stances, stances.Ready, -1, moment)),
        new("ground_stun", 1.4f, Reactions.Reel, WrapMode.Loop),
        new("ground_death", 1.5f, Reactions.Die),
        new("ground_death_fly", 1.2f, Reactions.DieAloft),
        new("ground_victory", 2, Reactions.Cheer),
        new("ground_victoryidle", 5, Reactions.StandProud, WrapMode.Loop),
        new("ground_fail", 1.8f, Reactions.Despair),
        new("ground_failidle", 2.4f, Reactions.Mourn, WrapMode.Loop),
        Flight("air_idle", Vector2.Zero),
        Flight("air_move_forward", Vector2.UnitY),
        Flight("air_move_backward", -Vector2.UnitY),
        Flight("air_move_left", -Vector2.UnitX),
        Flight("air_move_right", Vector2.UnitX),
        new("air_damage_flyfront", 0.65f, (stances, moment) => Reactions.Thrown(stances, stances.Hovering, 1, moment)),
        new("air_damage_flyback", 0.65f, (stances, moment) => Reactions.Thrown(stances, stances.Hovering, -1, moment)),
    ];

    static readonly string[] FlightDirections = ["idle", "forward", "backward", "left", "right"];

    /// <summary>The clips under all the names that the game asks for.</summary>
    public static IReadOnlyList<(string Name, Clip Clip)> All { get; } = Make();

    static Motion Flight(string name, Vector2 heading) =>
        new(name, FlightSeconds, (stances, cycle) => Travel.Fly(stances, heading, cycle), WrapMode.Loop);

    static Motion[] AttacksOf(Handling handling) => handling != Handling.Melee
        ? [new("ground_attack01", handling.AttackSeconds, Attacks.Shoot)]
        :
        [
            new("ground_attack01", handling.AttackSeconds, (stances, moment) => Attacks.Swing(stances, 1, moment)),
            new("ground_attack02", handling.AttackSeconds, (stances, moment) => Attacks.Swing(stances, -1, moment)),
        ];

    static List<(string, Clip)> Make()
    {
        var sampler = new ClipSampler(HunterRig.Skeleton);
        List<Motion> sampled = [];
        foreach (var handling in Handling.All)
        {
            var stances = new Stances(handling);
            foreach (var motion in Shared.Concat(AttacksOf(handling)))
            {
                Pose At(float moment) => new PostureSolver(handling, motion.At(stances, moment)).Solve();
                sampler.Add($"{handling.Prefix}_{motion.Name}", motion.Seconds, KeysOf(motion), At);
                sampled.Add(motion);
            }
        }

        var clips = sampler.Finish();
        foreach (var (clip, motion) in clips.Zip(sampled))
        {
            clip.Wrap = motion.Wrap;
            if (motion.Steps)
                clip.Events.AddRange([.. Footstep(0.02f, "Right"), .. Footstep(0.02f + clip.Length / 2, "Left")]);
        }

        return [.. clips.SelectMany(clip => NamesOf(clip).Select(name => (name, clip)))];
    }

    // Slow loops need few keys; strides and swings need many, or feet would slip and hands part between them.
    static int KeysOf(Motion motion) => motion switch
    {
        { Steps: true } => 36,
        { Wrap: WrapMode.Loop } => FewestKeys,
        _ => Math.Max(FewestKeys, (int)(motion.Seconds * KeysPerSecond * (motion.Name.Contains("attack") ? 2 : 1))),
    };

    static ClipEvent[] Footstep(float second, string side) =>
        [new(second, nameof(VAudioController.PlayAudio), StepSound), new(second, $"iStepEffect{side}_PlayEffect")];

    // Only the upper body of an attack is shown, and that is the same in flight.
    static IEnumerable<string> NamesOf(Clip clip) => clip.Name.Contains("_attack")
        ? FlightDirections.Select(direction => $"{clip.Name.Replace("ground", "air")}_{direction}").Prepend(clip.Name)
        : [clip.Name];
}

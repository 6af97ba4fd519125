using static Zelko.kAnimEnum;

namespace Zelko;

/// <summary>The clips of the hunter's model: one set for each family of weapons, on the ground and in flight.</summary>
public static class HunterClips
{
    /// <summary>A block of action kinds, and what its clip names begin with.</summary>
    public sealed record Family(kAnimEnum First, string Prefix);

    /// <summary>The metres a second for which the running clips plant their feet.</summary>
    public const float RunSpeed = 6;

    /// <summary>The kinds of one attack: standing and in the four directions.</summary>
    const int AttackKinds = Crossbow_Hurt - Crossbow_Attack;

    /// <summary>The families, by a weapon row's action type.</summary>
    public static readonly Family[] Families =
    [
        new(Crossbow_Idle, "crossbow"),
        new(Melee_Idle, "melee"),
        new(AutoRifle_Idle, "autorifle"),
        new(ShootGun_Idle, "shootgun"),
        new(HoldGun_Idle, "holdgun"),
        new(Rocket_Idle, "rocket"),
    ];

    public static readonly CAnimInfo[] Jetpack =
    [
        new(BackPack_Idle, "attack"),
        new(BackPack_Forward, "front"),
        new(BackPack_Left, "left"),
        new(BackPack_Right, "right"),
    ];

    /// <summary>
    /// A block in its order: the generic action that each kind stands for, and the ends of its clip names.
    /// On the ground the legs twist instead of walking sideways, and a flier is never shown stunned.
    /// </summary>
    static readonly (kAnimEnum Action, string? Ground, string? Flight)[] Block =
    [
        (Idle, "ground_idle", "air_idle"),
        (MoveForward, "ground_move_forward", "air_move_forward"),
        (MoveBack, "ground_move_backward", "air_move_backward"),
        (MoveLeft, null, "air_move_left"),
        (MoveRight, null, "air_move_right"),
        (Death, "ground_death", "ground_death_fly"),
        (Stun, "ground_stun", null),
        (Victory, "ground_victory", "ground_victory"),
        (VictoryIdle, "ground_victoryidle", "ground_victoryidle"),
        (Fail, "ground_fail", "ground_fail"),
        (FailIdle, "ground_failidle", "ground_failidle"),
        .. Attacks("attack01"),
        (Hurt, "ground_damage", "ground_damage"),
        (BigHurtFront, "ground_damage_flyfront", "air_damage_flyfront"),
        (BigHurtBehind, "ground_damage_flyback", "air_damage_flyback"),
        (Skill, "ground_useskill", "ground_useskill"),
        (Skill_Rush, "ground_useskill_rush", "air_move_forward"),
    ];

    /// <summary>The melee block has a second attack after its first.</summary>
    static readonly (kAnimEnum Action, string? Ground, string? Flight)[] MeleeBlock =
        [.. Block[..(Melee_Attack2 - Melee_Idle)], .. Attacks("attack02"), .. Block[(Melee_Attack2 - Melee_Idle)..]];

    static IEnumerable<(kAnimEnum, string?, string?)> Attacks(string name) =>
        new[] { "idle", "forward", "backward", "left", "right" }
            .Select(direction => (Attack, (string?)$"ground_{name}", (string?)$"air_{name}_{direction}"));

    static (kAnimEnum Action, string? Ground, string? Flight)[] BlockOf(Family family) => family.First == Melee_Idle ? MeleeBlock : Block;

    /// <summary>The clip table of a hunter that moves in that way.</summary>
    public static IEnumerable<CAnimInfo> For(kCharMoveMode mode)
    {
        foreach (var family in Families)
            foreach (var (offset, (_, ground, flight)) in BlockOf(family).Index())
                if (mode switch { kCharMoveMode.Ground => ground, kCharMoveMode.Fly => flight, _ => null } is { } ending)
                    yield return new CAnimInfo(family.First + offset, $"{family.Prefix}_{ending}");
    }

    /// <summary>The kind that plays a generic action with that weapon while the legs do <paramref name="move"/>.</summary>
    public static kAnimEnum Translate(int actionType, kAnimEnum move, kAnimEnum action)
    {
        if (actionType < 0 || actionType >= Families.Length)
            return action;

        var family = Families[actionType];
        if (action == Attack)
            return TranslateAttack(family, move);

        int offset = OffsetOf(BlockOf(family), action);
        return offset < 0 ? action : family.First + offset;
    }

    static kAnimEnum TranslateAttack(Family family, kAnimEnum move)
    {
        // The attacks come in the order of the block's first kinds: standing, forward, back, left, right.
        int direction = OffsetOf(Block.AsSpan(0, AttackKinds), move);
        if (direction < 0)
            return Attack;

        int swing = family.First == Melee_Idle ? Chance.Index(2) : 0;
        return family.First + OffsetOf(Block, Attack) + swing * AttackKinds + direction;
    }

    static int OffsetOf(ReadOnlySpan<(kAnimEnum Action, string? Ground, string? Flight)> block, kAnimEnum action)
    {
        for (int i = 0; i < block.Length; i++)
            if (block[i].Action == action)
                return i;

        return -1;
    }
}

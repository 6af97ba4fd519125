namespace Zelko;

/// <summary>What the bot knows of weapons: how far they carry, when a shot is worth it, and which one the moment asks for.</summary>
sealed class BotArms
{
    const float LongestShot = 32;
    const float LongestRocket = 26;
    const float BlastRadius = 4;
    const float SmallestMark = 0.9f;
    const float SweepAngle = 25;

    /// <summary>Another weapon is drawn only when it promises so much more, and not sooner than this after the last.</summary>
    const float WorthChanging = 1.3f;
    const float LeastHoldTime = 2.5f;

    /// <summary>What a weapon is worth that does not reach the target yet, and a blade, which takes the hunter among the teeth.</summary>
    const float OutOfReachWorth = 0.15f;
    const float BladeWorth = 0.6f;

    /// <summary>Each further monster that a sweep or blast would catch counts so much.</summary>
    const float BystanderWorth = 0.6f;

    int wantedSlot;
    float chosenAt = float.MinValue;

    public bool IsChanging { get; private set; }

    /// <summary>The distance, root to root, up to which the bot uses a weapon.</summary>
    public static float Reach(CWeaponInfoLevel weapon) => weapon.nAttackMode switch
    {
        kWeaponMode.Shoot => LongestShot,
        kWeaponMode.Spawn or kWeaponMode.SpawnWithHead => LongestRocket,
        _ => ModeValue(weapon, 0),
    };

    /// <summary>The direction to look in: a sweep starts from the hunter, a shot from the crosshair.</summary>
    public static Vector3 LineOfFire(CCharUser user, Vector3 lens, CCharMob target) => user.GetCurWeaponLvlInfo()?.nAttackMode switch
    {
        kWeaponMode.Shoot or kWeaponMode.Spawn or kWeaponMode.SpawnWithHead => target.GetBone(kBonePart.Body).Position - lens,
        _ => target.Pos - user.Pos,
    };

    public static bool WouldHit(CCharUser user, CCharMob target, float degreesOff)
    {
        float distance = Vector3.Distance(user.Pos, target.Pos);
        if (user.GetCurWeaponLvlInfo() is not { } weapon || !IsInReach(user, weapon, target))
            return false;
        float mark = SmallestMark + Footprint.BodyRadius(target);
        return degreesOff < (Sweeps(weapon) ? SweepAngle : MathF.Atan2(mark, distance) * Maths.ToDegrees);
    }

    /// <summary>Presses the key that leads toward the best weapon, one slot at a time.</summary>
    public void Choose(iGameSceneBase scene, CCharUser user, CCharMob? target)
    {
        var state = user.m_GameState;
        if (!IsChanging && target != null && (Clock.Time > chosenAt + LeastHoldTime || user.GetWeapon()?.IsBulletEmpty() == true))
            wantedSlot = BestSlot(scene, user, target);
        else if (!IsChanging)
            return;

        IsChanging = wantedSlot != user.CurWeaponIndex && state.GetWeapon(wantedSlot) != null
            && scene.CurGameLevelInfo is { m_bLimitMelee: false };
        if (!IsChanging)
            return;
        chosenAt = Clock.Time;
        bool isNext = WeaponSlots.Neighbour(state, user.CurWeaponIndex, 1) == wantedSlot;
        Input.Feed.Tap(isNext ? CControlWindows.NextWeaponKey : CControlWindows.PreviousWeaponKey);
    }

    static int BestSlot(iGameSceneBase scene, CCharUser user, CCharMob target)
    {
        var (best, most) = (user.CurWeaponIndex, WorthChanging * Worth(scene, user, user.GetWeapon(), target));
        for (int slot = 0; slot < WeaponSlots.Count; slot++)
            if (Worth(scene, user, user.m_GameState.GetWeapon(slot), target) is var worth && worth > most)
                (best, most) = (slot, worth);
        return best;
    }

    /// <summary>Roughly the damage in a second that the weapon would do now.</summary>
    static float Worth(iGameSceneBase scene, CCharUser user, CWeaponBase? weapon, CCharMob target)
    {
        if (weapon?.CurWeaponLvlInfo is not { } row || weapon.IsBulletEmpty())
            return 0;

        bool isBlade = row.nType == kWeaponType.Melee;
        if (target is CCharBoss { isInBlack: true } && !isBlade)
            return 0;
        float worth = user.CalcWeaponDamage(row) / user.CalcWeaponShootSpeed(row) * (isBlade ? BladeWorth : 1);
        if (!IsInReach(user, row, target))
            return worth * OutOfReachWorth;
        return row.nAttackMode == kWeaponMode.Shoot ? worth : worth * (1 + BystanderWorth * Bystanders(scene, target));
    }

    static bool IsInReach(CCharUser user, CWeaponInfoLevel weapon, CCharMob target) =>
        Vector3.Distance(user.Pos, target.Pos) <= Reach(weapon) || ArmsLength.IsWithinSwing(user, target);

    static int Bystanders(iGameSceneBase scene, CCharMob target)
    {
        int count = 0;
        foreach (var mob in scene.GetMobEnumerator())
            count += mob != target && !mob.isDead && Vector3.Distance(mob.Pos, target.Pos) < BlastRadius ? 1 : 0;
        return count;
    }

    static bool Sweeps(CWeaponInfoLevel weapon) => weapon.nAttackMode is kWeaponMode.Melee or kWeaponMode.ShotGun or kWeaponMode.Holdy;

    static float ModeValue(CWeaponInfoLevel weapon, int index)
    {
        float value = 0;
        weapon.GetAtkModeValue(index, ref value);
        return value;
    }
}

namespace Zelko;

/// <summary>What the bot makes of the monsters: which to attack, and whose attack to step out of.</summary>
sealed class BotEyes
{
    // A monster's claim to attention is reckoned in metres: the least wins.
    const float MetresPerDegree = 0.04f;
    const float HiddenMetres = 14;
    const float OverheadMetres = 10;
    const float KeptTargetMetres = 3;
    const float QuarryMetres = 8;

    /// <summary>The camera cannot look up more steeply.</summary>
    const float SteepestView = 30;

    /// <summary>The share of the attacks before its eyes that the bot sees coming.</summary>
    const float Alertness = 0.65f;

    const float FieldOfView = 55;
    const float ThreatDistance = 30;

    CCharMob? attacker;
    bool hasNoticedAttack;
    float turnsAt;
    float dodgesAt;

    public CCharMob? Target { get; private set; }

    /// <summary>No scenery stands before the target.</summary>
    public bool SeesTarget { get; private set; }

    /// <summary>The monster whose attack the bot has seen begin, until it is over.</summary>
    public CCharMob? Dodged => hasNoticedAttack && Clock.Time >= dodgesAt ? attacker : null;

    /// <summary>The target is new, and the bot has not taken that in yet.</summary>
    public bool IsHesitating => Target != null && Clock.Time < turnsAt;

    public void Look(iGameSceneBase scene, CCharUser user, BotHabit habit)
    {
        var lens = scene.GetCamera().Node;
        var (best, least) = ((CCharMob?)null, float.MaxValue);
        foreach (var mob in scene.GetMobEnumerator())
            if (CanBeHurt(mob) && Remoteness(scene, user, lens, mob) is var remoteness && remoteness < least)
                (best, least) = (mob, remoteness);
        if (best != Target && !IsHesitating)
            turnsAt = Clock.Time + habit.Hesitation;
        Target = scene.GameStatus == kGameStatus.Gameing ? best : null;
        SeesTarget = Target != null && Sees(user, lens, Target);
        WatchForAttack(scene, user, lens, habit);
    }

    static bool CanBeHurt(CCharMob mob) => !mob.isDead && mob.Property.GetValue(kProEnum.Invincible) <= 0;

    static bool Sees(CCharUser user, SceneNode lens, CCharMob mob) =>
        mob.GetBone(kBonePart.Body).Position - lens.Position is var way
        && !Crosshair.Meets(new(lens.Position, Maths.Normal(way)), user, way.Length(), RayMask.Visible, out _);

    float Remoteness(iGameSceneBase scene, CCharUser user, SceneNode lens, CCharMob mob)
    {
        float distance = Vector3.Distance(user.Pos, mob.Pos);
        if (mob.MobBehavior == iBehaviorCenter.BuildingAttacker && scene.CurBuilding is { Alive: true } fence)
            distance = (distance + mob.FlatDistanceTo(fence.Node.Position)) / 2;

        return distance + Maths.Angle(lens.Forward, mob.Pos - user.Pos) * MetresPerDegree
            + (Sees(user, lens, mob) ? 0 : HiddenMetres)
            + (Bearing.Elevation(mob.Pos - lens.Position) > SteepestView ? OverheadMetres : 0)
            - (mob == Target ? KeptTargetMetres : 0)
            - (mob.GetMobInfo()?.nRareType > 0 ? QuarryMetres : 0);
    }

    // One attack is watched at a time, and whether it is noticed is settled once, when it begins.
    void WatchForAttack(iGameSceneBase scene, CCharUser user, SceneNode lens, BotHabit habit)
    {
        if (IsAttacking(attacker))
            return;

        attacker = null;
        foreach (var mob in scene.GetMobEnumerator())
            if (IsAttacking(mob) && (attacker == null || mob.IsBoss()) && user.FlatDistanceTo(mob.Pos) < ThreatDistance
                && Maths.Angle(Maths.Flat(lens.Forward), user.FlatDirectionTo(mob.Pos)) < FieldOfView)
                attacker = mob;
        hasNoticedAttack = Chance.Float(0, 1) < Alertness;
        dodgesAt = Clock.Time + habit.Hesitation;
    }

    static bool IsAttacking(CCharMob? mob) => mob is { Alive: true, isDead: false, m_pSkillComboInfo: not null };
}

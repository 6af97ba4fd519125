using static Zelko.kSkillFunc;

namespace Zelko.Tests.Flow;

public class EffectInterpreterTests : FlowTest
{
    const int HighHalf = 65536;
    const int ArmourPerPercent = 10;

    readonly CCharMob target;
    readonly iGameLogic.HitInfo hit = new() { v3HitDir = Vector3.UnitZ };

    public EffectInterpreterTests()
    {
        Play();
        target = Spawn(Vector3.Zero);
    }

    static iGameLogic Logic => Scene.GetGameLogic();

    void Apply(CCharBase? actor, CCharBase? on, int function, int x, int y = 0) => Logic.CaculateFunc(actor, on, [function], [x], [y], hit);

    [Theory]
    [InlineData(AtkDmg, 100, 0, 0, 100)]
    [InlineData(AtkDmg, 100, 25, 0, 75)]
    [InlineData(AtkDmg, 10, 95, 0, 1)]
    [InlineData(AtkDmg, 100, 20, 101, 120)]
    [InlineData(DmgByAtk, 150, 0, 0, 60)]
    [InlineData(DmgByAtk, 50 * HighHalf, 0, 0, 50)]
    [InlineData(DmgByAtk, 50 * HighHalf + 150, 50, 0, 55)]
    public void DamageIsRaisedByACriticalHitThenLoweredByProtection(int function, int x, int protection, int chance, float dealt)
    {
        target.Property.SetValue(kProEnum.Damage, 40);
        target.Property.SetValue(kProEnum.Critical, chance);
        target.Property.SetValue(kProEnum.CriticalDmg, 50);
        var victim = Spawn(Vector3.UnitX * 9);
        victim.Property.SetValue(kProEnum.Protect, protection * ArmourPerPercent);

        Apply(target, victim, function, x);

        Assert.Equal(dealt, RaptorLife - victim.CurHP, 0.01f);
        Assert.Equal(dealt, Logic.m_fTotalDmg, 0.01f);
        Assert.True(hit.isHurt);
    }

    [Theory]
    [InlineData(AtkDmg)]
    [InlineData(DmgByAtkRange)]
    [InlineData(BeatBack)]
    [InlineData(Stun)]
    public void NothingHarmsAnInvincibleTarget(int function)
    {
        target.Property.SetValue(kProEnum.Invincible, 1);

        Apply(User, target, function, 100, 10);

        Assert.Equal((RaptorLife, false, false, false), (target.CurHP, target.m_bBeatBack, target.isStun, hit.isHurt));
    }

    [Fact]
    public void AreaDamageReachesMonstersUpToItsRadiusButNotItsActorOrAHunter()
    {
        var onTheEdge = Spawn(new(10, 0, 0));
        var outside = Spawn(new(0, 0, 10.1f));

        Apply(target, User, AtkDmgRange, 30, 10);

        Assert.Equal([RaptorLife - 30, RaptorLife, RaptorLife, HunterLife], [onTheEdge.CurHP, outside.CurHP, target.CurHP, User.CurHP]);
        Assert.Empty(Logic.ltDamageInfo);
    }

    [Theory]
    [InlineData(0, 5)]
    [InlineData(4, 3)]
    [InlineData(12, 5)]
    public void ResistanceShortensOnlyAPushThatIsStronger(int resistance, float distance)
    {
        target.Property.SetValue(kProEnum.ResistBeatBack, resistance);

        Apply(User, target, BeatBack, 5, 10);

        Assert.Equal(distance, target.m_fBeatBackDis, 0.001f);
    }

    [Fact]
    public void ASpreadingHealGivesLessToLivingTeamMatesAndNothingToDeadOnes()
    {
        CCharPlayer[] hunters = [User, TeamMate(1), TeamMate(2)];
        Array.ForEach(hunters, hunter => hunter.SetHP(10, HunterLife));
        hunters[2].isDead = true;
        (hit.ismutiply, hit.mutiplyeff) = (true, 30);

        Apply(User, User, Heal, 25, 50);

        Assert.Equal([110, 80, 10], hunters.Select(hunter => MathF.Round(hunter.CurHP)));
    }

    static CCharPlayer TeamMate(int place)
    {
        var mate = Scene.AddPlayer(1, 500 + place, Birth + Vector3.UnitX * place, Vector3.UnitZ)!;
        mate.InitChar(1, 1, 0);
        return mate;
    }

    [Fact]
    public void RewardsGoToTheUserOnlyWithTheirBonusCutToTheWholePart()
    {
        User.Property.SetValue(kProEnum.Char_IncreaseGold, 15);
        User.Property.SetValue(kProEnum.Char_IncreaseExp, 10);

        foreach (var receiver in new CCharBase[] { User, target })
            Logic.CaculateFunc(receiver, receiver, [AddGold, AddExp, AddCrystal], [10, 50, 3], [0, 0, 0], hit);

        Assert.Equal((11, 55, 3), (State.m_nGainGoldInGame, User.EXP, State.m_nGainCrystalInGame));
    }

    [Theory]
    [InlineData(AddBuff, false)]
    [InlineData(Stun, true)]
    [InlineData(AtkDmg, true)]
    public void WithoutATargetOnlyABuffEndsTheList(int function, bool goesOn)
    {
        Logic.CaculateFunc(User, null, [function, AddMaterial], [10, Herb], [1, 1], hit);

        Assert.Equal(goesOn, State.HasAnyMaterial());
    }

    [Fact]
    public void AListEndsWithItsShortestArray()
    {
        Logic.CaculateFunc(User, target, [AtkDmg, AtkDmg, AtkDmg], [5, 7], [0, 0, 0], hit);

        Assert.Equal([5, 7], Logic.ltDamageInfo);
    }

    [Theory]
    [InlineData(kSkillRangeType.Single, new float[] { 2, 5 }, 0, 5, true)]
    [InlineData(kSkillRangeType.Single, new float[] { 2, 5 }, 0, 1, false)]
    [InlineData(kSkillRangeType.Single, new float[] { 2 }, 0, 80, true)]
    [InlineData(kSkillRangeType.Mutiply, new float[] { 0, 5 }, 0, -4, true)]
    [InlineData(kSkillRangeType.Mutiply, new float[] { 0, 5, 90 }, 2, 3, true)]
    [InlineData(kSkillRangeType.Mutiply, new float[] { 0, 5, 90 }, 3, 2, false)]
    [InlineData(kSkillRangeType.Mutiply, new float[] { }, 0, 1, false)]
    public void ASkillReachesBetweenItsDistancesAndWithinItsSector(int type, float[] range, float x, float z, bool reaches)
    {
        target.Pos = User.Pos + new Vector3(x, 0, z);

        Assert.Equal(reaches, Logic.IsSkillCanUse(User, target, new CSkillInfoLevel { nRangeType = type, ltRangeValue = [.. range] }));
    }

    [Theory]
    [InlineData(kSkillTargetLimit.ALL, true, true, true)]
    [InlineData(kSkillTargetLimit.Friend, true, true, false)]
    [InlineData(kSkillTargetLimit.Enemy, false, false, true)]
    [InlineData(kSkillTargetLimit.Self, true, false, false)]
    public void AnExplosionHitsWhomItsLimitAllows(int limit, bool actor, bool ally, bool hunter)
    {
        var other = Spawn(new(3, 0, 0));

        Scene.Boom(Vector3.Zero, 10, [AtkDmg], [10], [0], "", -1, null, target, limit);

        Assert.Equal((actor, ally, hunter), (target.CurHP < RaptorLife, other.CurHP < RaptorLife, User.CurHP < HunterLife));
    }

    [Fact]
    public void AKillByTheUsersExplosionGivesThemTheExperience()
    {
        Scene.Boom(-Vector3.UnitX, 2, [AtkDmg], [5000], [0], "", -1, null, User, kSkillTargetLimit.Enemy);

        Assert.Equal(7, User.EXP);
        AssertNear(Vector3.UnitX, target.m_v3DeadDirection);
    }
}

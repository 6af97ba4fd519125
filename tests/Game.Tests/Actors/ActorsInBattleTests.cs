namespace Zelko.Tests;

/// <summary>What actors do only with a battle around them; this one has no level and no HUD.</summary>
public class ActorsInBattleTests : ActorTest
{
    const int MobModel = 21;

    readonly iGameSceneBase battle;

    public ActorsInBattleTests()
    {
        battle = iGameApp.GetInstance().m_GameScene = new iGameSceneBase();
        battle.Initialize();
    }

    [Theory]
    [InlineData(0, 2.2f, 1)]
    [InlineData(0.5f, 2.2f, 4)]
    [InlineData(0.5f, 0, 0)]
    public void ABuffWorksOnceOrInEachPeriodOfItsTime(float period, float seconds, int runs)
    {
        DefineBuffs($"""<buff id="1" functime="{period}" {Functions((kSkillFunc.Heal, 0, 10))} />""");
        var monster = Monster<CCharMob>();
        monster.AddHP(-900);
        monster.AddBuff(1, seconds);
        StepSeconds(5);
        Assert.Equal(100 + 10 * runs, monster.CurHP);
    }

    [Fact]
    public void ABossThatDiesInItsArmourIsNoLongerCountedAsArmoured()
    {
        var (first, second) = (Monster<CCharBossTriceratops>(), Monster<CCharBossTriceratops>());
        first.SetBlack(true, 10);
        first.SetBlack(true, 10);
        second.SetBlack(true, 10);
        second.OnHit(-1000);
        Assert.Equal(1, battle.m_nBlackMonsterCount);
    }

    [Theory]
    [InlineData(new[] { 10f, 0, 5 }, new[] { 20f, -10, 5 })]
    [InlineData(new[] { 0f, 90, 170 }, new[] { 0f, 90, 170 })]
    public void TheMeleeRingSpreadsOnlyThoseWhoStandTooClose(float[] before, float[] after)
    {
        Resources.Add(PrefabManager.GetPath(MobModel), SceneNode.Template(() => new SceneNode("mob").Add<CCharMob>().Node));
        Data.m_MobCenter.LoadData($"""<table><mob id="1" lvl="1" life="10" meleerange="3" model="{MobModel}" /></table>""");
        var hunter = Hunter<CCharPlayer>();
        var attackers = before.Select((yaw, index) => battle.AddMob(1, 1, index + 1, AtYaw(yaw), Vector3.UnitZ)!).ToList();
        attackers.ForEach(attacker => hunter.AddMeleeAttacker(attacker.UID));

        hunter.UpdateMelleAttackerPos(FrameTime);
        StepSeconds(1.1f);
        foreach (var (yaw, attacker) in after.Zip(attackers))
            AssertNear(AtYaw(yaw), attacker.Pos);
    }

    static Vector3 AtYaw(float yaw) => Vector3.Transform(Vector3.UnitZ * 3, Maths.Euler(0, yaw, 0));
}

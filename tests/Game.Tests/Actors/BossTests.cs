namespace Zelko.Tests;

public class BossTests : ActorTest
{
    const int Calm = 1, Angry = 2, Furious = 3, Flying = 4;

    /// <summary>Three gauges of 100; the head takes one and a half times the damage.</summary>
    const string BodyParts = """bodypart1="1,100,1501,150" bodypart2="2,100,1500,100" bodypart3="3,100,1502,100" """;

    // Behaviour 77 is no tree, so these bosses stand still.
    public BossTests() => Data.m_AICenter.LoadData($"""
        <table>
          <aiinfo>
            <ai id="{Calm}" behavior="77" />
            <ai id="{Angry}" behavior="77" effectlist="1501" />
            <ai id="{Furious}" behavior="77" />
            <ai id="{Flying}" behavior="2" />
          </aiinfo>
          <aimanagerinfo>
            <aimanager id="1" ai="{Calm}">
              <trigger type="1" oprate="1" value="10" ai="{Angry}" priority="3" />
              <trigger type="2" oprate="4" value="20" ai="{Furious}" priority="5" />
              <trigger type="2" oprate="4" value="50" ai="{Angry}" priority="3" />
            </aimanager>
          </aimanagerinfo>
        </table>
        """);

    [Theory]
    [InlineData(500, 9.9f, Calm)]
    [InlineData(501, 0.1f, Angry)]
    [InlineData(0, 10.1f, Angry)]
    [InlineData(900, 0.02f, Furious)]
    [InlineData(900, 11, Furious)]
    [InlineData(1000, 11, Calm)]
    public void TheHighestTriggerThatHoldsSwitchesALivingBoss(float damage, float seconds, int ai)
    {
        var boss = Monster<CCharBossTyrannosaurus>();
        boss.OnHit(-damage);
        StepSeconds(seconds);
        Assert.Equal(ai, boss.m_nCurAIID);
    }

    [Fact]
    public void ItsClockStandsWhileItIsFrozenAndABadRequestDoesNotStopIt()
    {
        var boss = Monster<CCharBossTyrannosaurus>();
        boss.ChangeAI = 0;
        boss.SetActive(false);
        StepSeconds(11);
        boss.SetActive(true);
        StepSeconds(9);
        Assert.Equal(Calm, boss.m_nCurAIID);
        StepSeconds(2);
        Assert.Equal(Angry, boss.m_nCurAIID);
    }

    [Fact]
    public void ANewAIBringsItsOwnAngerAndAnotherShow()
    {
        Resources.Add(PrefabManager.GetPath(PrefabPath.anger_body_tyrannosaurus), SceneNode.Template(() => new SceneNode("anger")));
        var boss = Monster<CCharBossTyrannosaurus>();
        foreach (var (ai, angry) in new[] { (Angry, true), (Furious, false) })
        {
            boss.m_bShowTime = true;
            boss.ChangeAI = ai;
            Step();
            Assert.Equal((angry, false), (boss.Node.Find("anger(Copy)") != null, boss.m_bShowTime));
        }
    }

    [Fact]
    public void TheWalkingFlierSwapsItsClipsWithItsAI()
    {
        var boss = Monster<CCharBossPterodactylNew>();
        foreach (var (ai, move, rush) in new[] { (Flying, "Sky_Fly", ""), (Calm, "Ground_Walk", "Ground_Rush") })
        {
            boss.SetAI(ai);
            Assert.Equal((move, rush), (boss.m_AnimData.GetName(kAnimEnum.MoveForward), boss.m_AnimData.GetName(kAnimEnum.Mob_Rush)));
        }
    }

    [Theory]
    [InlineData("Bip01 Head", 66, kAnimEnum.None)]
    [InlineData("Bip01 Head", 67, kAnimEnum.Mob_Hurt_Head)]
    [InlineData("Bip01 L Hand", 100, kAnimEnum.Mob_Hurt_Leg)]
    [InlineData("Bip01 Spine1", 100, kAnimEnum.Mob_Hurt)]
    [InlineData("Bip01 Spine", 900, kAnimEnum.None)]
    [InlineData("", 210, kAnimEnum.Mob_Hurt_Head)]
    [InlineData("", 300, kAnimEnum.Mob_Hurt_Leg)]
    public void AHitWearsDownThePartItMeets(string bone, float damage, kAnimEnum flinch)
    {
        var boss = Monster<CCharBossStegosaurus>(BodyParts);
        boss.OnHit(-damage, null, bone);
        Assert.Equal((flinch != kAnimEnum.None, flinch), (boss.m_bHurting, boss.m_HurtAnim));
    }

    [Fact]
    public void TheArmourHasALifeOfItsOwnAndGoesWithIt()
    {
        var boss = Monster<CCharBossVelociraptor>();
        boss.m_BlackGear = new SceneNode("armour", boss.Entity);
        boss.SetBlack(true, 10);
        boss.AddBlackDmg(-9);
        Assert.True(boss.isInBlack);

        boss.AddBlackDmg(-1);
        Assert.Equal((false, false, 1000), (boss.isInBlack, boss.m_BlackGear.Active, boss.CurHP));
    }

    [Fact]
    public void ItStandsFirmAndItsDeathIsCountedOnce()
    {
        var boss = Monster<CCharBossRidgebackDragon>();
        boss.BeatBack(Vector3.UnitX);
        Assert.False(boss.m_bBeatBack);

        boss.OnHit(-1000);
        boss.OnHit(-1000);
        Assert.Equal(1, Data.m_DataCenter.GetKillMonster(boss.ID));
    }
}

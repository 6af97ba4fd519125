namespace Zelko.Tests;

public class MonsterTests : ActorTest
{
    [Theory]
    [InlineData(false, kWeaponMode.ShotGun, kDeadMode.HitFly)]
    [InlineData(false, kWeaponMode.Melee, kDeadMode.HitFly)]
    [InlineData(false, kWeaponMode.Shoot, kDeadMode.Normal)]
    [InlineData(false, null, kDeadMode.Normal)]
    [InlineData(true, kWeaponMode.ShotGun, kDeadMode.Normal)]
    public void TheKillingWeaponChoosesTheDeath(bool boss, int? attackMode, kDeadMode death)
    {
        CCharMob monster = boss ? Monster<CCharBossTriceratops>() : Monster<CCharMobTriceratops>();
        monster.OnHit(-1000, attackMode is { } mode ? new CWeaponInfoLevel { nAttackMode = mode } : null);
        Assert.Equal((true, death), (monster.isDead, monster.m_DeadMode));
    }

    [Fact]
    public void ItStaggersWhenItsGaugeRunsOutAndTheGaugeRestsMeanwhile()
    {
        var monster = Monster<CCharMobVelociraptor>("""hardiness="30" """);
        monster.OnHit(-20);
        Assert.False(monster.m_bHurting);
        monster.OnHit(-10);
        monster.OnHit(-20);
        Assert.Equal((true, kAnimEnum.Mob_Hurt, 30), (monster.m_bHurting, monster.m_HurtAnim, monster.Hardiness));
    }

    [Fact]
    public void AMoribundMonsterSurvivesOnceBehindItsShell()
    {
        DefineSkill(TestSkill, kSkillType.Passive, Plus(kProEnum.Skill_MoribundTime, 5), Plus(kProEnum.Skill_MoribundDefence, 40));
        var monster = Monster<CCharMobAnkylosaur>($"""skillpassive="{TestSkill}" """);
        monster.OnHit(-2000);
        Assert.Equal((false, 500, 40), (monster.isDead, monster.CurHP, monster.CalcProtect()));
        monster.OnHit(-500);
        Assert.Equal(kDeadMode.MoribundDead, monster.m_DeadMode);
    }

    [Fact]
    public void HitsShakeLooseCarriedGoldByTheirWeight()
    {
        DefineSkill(TestSkill, kSkillType.Passive, Plus(kProEnum.Mob_Gold_Carry, 40));
        var monster = Monster<CCharMobVelociraptor>($"""skillpassive="{TestSkill}" """);
        monster.OnHit(-100);
        monster.OnHit(-10);
        Assert.Equal(40 - 2 - 1, monster.m_nCarryGoldCur);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyTheRoomMasterKillsAndSaysSoOnce(bool asMaster)
    {
        var room = FakeRoom.Join(asMaster);
        var monster = Monster<CCharMobBombworm>();
        monster.OnHit(-1000);
        monster.OnHit(-1);
        Assert.Equal(asMaster, monster.isDead);
        Assert.Equal(asMaster ? [new nmsg_mob_dead(monster.UID)] : [], room.Sent);
    }
}

namespace Zelko.Tests;

public class RespiteTests : SkirmishTest
{
    const int Pack = 4;
    const int Opening = 15;
    const int Seconds = 30;
    const float Unhurt = Life;
    const float Hurt = 0.65f * Life;

    [Theory]
    [InlineData(Hurt, true, true, 4, 12)]
    [InlineData(Unhurt, true, true, 20, 60)]
    [InlineData(Hurt, true, false, 20, 60)]
    [InlineData(Hurt, false, true, 20, 60)]
    public void APackLeavesRoomOnlyToAHurtHunterWhoFightsOnTheMove(float life, bool walks, bool shoots, int fewestBites, int mostBites)
    {
        var hunter = Hunter(Vector3.Zero);
        StepSeconds(Opening);
        hunter.SetHP(life, Life);
        hunter.SetMoveAnim(walks ? kCharMoveDir.Forward : kCharMoveDir.None);
        var rifle = Arm(hunter, new CWeaponInfoLevel { nType = kWeaponType.AutoRifle, nAttackMode = kWeaponMode.Shoot, nCapacity = 100 });
        if (shoots)
            rifle.Fire(hunter);

        SurroundWithAPack();
        StepSeconds(Seconds);

        Assert.InRange((life - hunter.CurHP) / BlowDamage, fewestBites, mostBites);
    }

    [Fact]
    public void AtTheStartOfAHuntAPackLeavesRoomAlsoToWhoStillStandsThere()
    {
        var hunter = Hunter(Vector3.Zero);
        SurroundWithAPack();

        StepSeconds(Opening);
        float bites = (Life - hunter.CurHP) / BlowDamage;
        Assert.InRange(bites, 3, 8);

        StepSeconds(Opening);
        Assert.True((Life - hunter.CurHP) / BlowDamage > 2 * bites);
    }

    void SurroundWithAPack()
    {
        var bite = Combo(Skill(kSkillCastMode.Once, 0.5f));
        for (int mob = 0; mob < Pack; mob++)
            Monster(Bearing.Direction(mob * 360 / Pack, 0) * MeleeRange, combo: bite);
    }
}

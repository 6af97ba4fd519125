namespace Zelko.Tests;

public class RespiteTests : SkirmishTest
{
    const int Pack = 4;
    const int Seconds = 30;

    [Theory]
    [InlineData(true, true, 5, 12)]
    [InlineData(true, false, 20, 60)]
    [InlineData(false, true, 20, 60)]
    public void APackLeavesRoomOnlyToAHunterWhoFightsOnTheMove(bool walks, bool shoots, int fewestBites, int mostBites)
    {
        var hunter = Hunter(Vector3.Zero);
        hunter.SetMoveAnim(walks ? kCharMoveDir.Forward : kCharMoveDir.None);
        var rifle = Arm(hunter, new CWeaponInfoLevel { nType = kWeaponType.AutoRifle, nAttackMode = kWeaponMode.Shoot, nCapacity = 100 });
        if (shoots)
            rifle.Fire(hunter);

        var bite = Combo(Skill(kSkillCastMode.Once, 0.5f));
        for (int mob = 0; mob < Pack; mob++)
            Monster(Bearing.Direction(mob * 360 / Pack, 0) * MeleeRange, combo: bite);
        StepSeconds(Seconds);

        Assert.InRange((Life - hunter.CurHP) / BlowDamage, fewestBites, mostBites);
    }
}

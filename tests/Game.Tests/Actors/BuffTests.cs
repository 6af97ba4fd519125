namespace Zelko.Tests;

public class BuffTests : ActorTest
{
    const int Weak = 1, Strong = 2, Other = 3, Misplaced = 4;
    const int Glow = PrefabPath.player_levelup;

    readonly CCharPlayer hunter;

    public BuffTests()
    {
        DefineBuffs($"""
            <buff id="{Weak}" slot="2" priority="1" effhold="{Glow},5" {Functions(Plus(kProEnum.Protect, 10))} />
            <buff id="{Strong}" slot="2" priority="2" {Functions(Plus(kProEnum.Protect, 50))} />
            <buff id="{Other}" slot="5" {Functions(Plus(kProEnum.Protect, 100))} />
            <buff id="{Misplaced}" slot="10" />
            """);
        hunter = Hunter<CCharPlayer>();
    }

    float Armour => hunter.Property.GetValue(kProEnum.Protect);

    [Theory]
    [InlineData(Weak, Strong, 2, 50)]
    [InlineData(Strong, Weak, -1, 50)]
    [InlineData(Strong, Strong, 2, 50)]
    [InlineData(Weak, Other, 5, 110)]
    [InlineData(Weak, Misplaced, -1, 10)]
    [InlineData(Weak, 99, -1, 10)]
    public void ASlotHoldsOneBuffAndKeepsTheHigherPriority(int first, int second, int slot, float armour)
    {
        hunter.AddBuff(first, 0);
        Assert.Equal(slot, hunter.AddBuff(second, 0));
        Step();
        Assert.Equal(armour, Armour);
    }

    [Fact]
    public void ATimedBuffRunsOutButNotWhileTheActorIsFrozen()
    {
        hunter.AddBuff(Weak, 1);
        hunter.AddBuff(Other, 0);
        StepSeconds(0.5f);
        hunter.SetActive(false);
        StepSeconds(5);
        hunter.SetActive(true);
        StepSeconds(0.4f);
        Assert.Equal(110, Armour);
        StepSeconds(0.2f);
        Assert.Equal(100, Armour);
    }

    [Fact]
    public void ALastingEffectHangsOnItsBoneUntilTheBuffIsReplaced()
    {
        Resources.Add(PrefabManager.GetPath(Glow), SceneNode.Template(() => new SceneNode("glow")));
        hunter.AddBuff(Weak, 0);
        var glow = Assert.Single(hunter.GetBone(kBonePart.Back).Children);
        hunter.AddBuff(Strong, 0);
        Assert.False(glow.Alive);
    }

    [Theory]
    [InlineData(TestSkill, 14)]
    [InlineData(-1, 10)]
    public void ABuffIsStrongerWhenABoostedSkillGivesIt(int fromSkill, float armour)
    {
        ((CProPlayer)hunter.Property).CaculateProSkill(MyUtils.Make32(1, TestSkill), 4);
        hunter.AddBuff(Weak, 0, fromSkill);
        Step();
        Assert.Equal(armour, Armour);
    }

    [Fact]
    public void StealthFadesTheModelOutAndInAgain()
    {
        hunter.SetStealth(true, 3);
        foreach (var (seconds, alpha) in new[] { (0.5f, 0.6f), (2, 0.2f), (1, 0.6f), (1, 1) })
        {
            StepSeconds(seconds);
            Assert.Equal(alpha, hunter.Entity.Get<SkinnedRenderer>()!.Material.Color.W, 0.03f);
        }
    }
}

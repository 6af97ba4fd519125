namespace Zelko.Tests.Hud;

public class MissionPanelTests : HudTest
{
    static string Shown(string path) => Widgets.mTaskPlane!.Node.Tree.First(node => node.Name == path).Get<Label>()!.Text;

    [Fact]
    public void TheMissionPanelCountsKillsAndKeepsItsPlaceWhenRebuilt()
    {
        Hunt($"""type="2" FinishList="1" FinishValueList="90" IDList="{Raptor}" NUMList="3" """);
        Facade.InitTaskUI();
        Facade.InitTaskUI();
        Kill(Spawn(new(0, 0, 5)));
        Step(2);

        Assert.Equal(("1", $"{3 * MyUtils.MobNumExpand}", "00:01:28"), (Shown("txtCur"), Shown("txtMax"), Shown("txtTime")));
        Assert.Equal(Vector3.Zero, Facade.GetTaskUI()!.Node.LocalPosition);
    }

    [Fact]
    public void AfterTheLastGiantsFallTheClockCountsTheSecondsThatAreLeftToGather()
    {
        Hunt($"type='2' FinishList='1' FinishValueList='90' IDList='{Boss}' NUMList='1'");
        Scene.FinishGame(true, -1);
        AssertReaches(kGameStatus.GameOver_ShowTime, 3);
        StepSeconds(3.5f);

        Assert.Equal("00:00:06", Shown("txtTime"));
    }

    [Fact]
    public void TheMissionPanelFadesOnlyWhileABosssFaceIsBehindIt()
    {
        Hunt();
        var face = new SceneNode("face");
        var boss = Spawn(User.Pos + User.Dir2D * 12, Boss);
        boss.m_ModelHead = boss.m_ModelHeadUp = face;
        float AlphaWithFaceAt(float height)
        {
            var ray = Camera.Main!.ScreenRay(new Vector2(0.5f, height) * Screen.Size);
            face.Position = ray.Origin + ray.Direction * 12;
            StepSeconds(0.3f);
            return Widgets.mTaskPlane!.Node.GetBelow<Sprite>()!.Alpha;
        }

        Assert.Equal([1, 0.35f, 1], new[] { 0.7f, 0.95f, 0.7f }.Select(AlphaWithFaceAt));
    }

    /// <summary>A limit breaks the packs of three up, so that another number comes than the whole packs that were foretold.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("<MonsterNumLimit><limit type='1' maxnumber='1'/></MonsterNumLimit>")]
    public void AClearingHuntCountsTheBeastsOfAllItsWavesTowardAGoalThatStays(string limit)
    {
        Hunt("type='5'", Wave(1, "loop='2' number='3'", $"{Raptor},{Raptor}") + Wave(2, "trigger=''", $"{Raptor}"), inLevel: limit);
        int inAll = 3 * MyUtils.MobNumExpand + 1;
        var order = (ClearingOrder)Facade.GetTaskUI()!;
        Assert.Equal($"{inAll}", order.Goal.Text);
        Scene.AddMob(Raptor, 1, MyUtils.GetUID(), Vector3.Zero, Vector3.UnitZ);

        for (int round = 0; round < 20 && !Scene.m_TaskManager.isAllCompleted; round++)
        {
            StepSeconds(0.5f);
            KillAll();
        }
        Step();

        Assert.Equal(($"{inAll}", $"{inAll}"), (order.Count.Text, order.Goal.Text));

        Scene.RestartGame();
        Step();
        Assert.Equal("0", order.Count.Text);
    }

    [Fact]
    public void TheCarriedEggsBarNamesItAndFlashesAtABite()
    {
        Hunt($"""type="1" IDList="{Egg}" NUMList="2" EggLife="100" """);
        var row = Widgets.mTaskPlane!.Node.GetBelow<iGameTaskUICollect>()!;
        User.TakeItem(Egg, null);
        Step(2);
        var sound = row.mSpritePrecents.Color;
        Assert.Equal((true, false), (row.m_LifeCaption.Running, row.m_Errand.Running));

        User.OnHit(-10);
        Step(2);
        Assert.True(row.mSpritePrecents.Color.X > sound.X + 0.3f, $"{row.mSpritePrecents.Color}");

        StepSeconds(1);
        Assert.Equal((sound, 0.9f), (row.mSpritePrecents.Color, row.mSpritePrecents.Fill));
        User.DropItem();
        Assert.Equal((false, true), (row.m_LifeCaption.Running, row.m_Errand.Running));
    }
}

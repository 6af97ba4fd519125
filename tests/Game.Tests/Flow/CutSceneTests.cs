namespace Zelko.Tests.Flow;

public class CutSceneTests : FlowTest
{
    const string Opening = "cutscene='Flight' cutscenecontent='Walker'";

    static readonly Vector3 Focus = new(0, 0, 40);

    public CutSceneTests()
    {
        AddTemplate("Artist/CutScene/Flight", root =>
            root.Add<RoamOrder>().roamlist = [Move(root, 10, delay: 0), Move(root, 20, delay: 1)]);
        AddTemplate("Artist/CutScene/Empty", root => root.Add<RoamOrder>());
        AddTemplate("Artist/CutScene/CGContent/Walker", root =>
        {
            var walker = new SceneNode("walker", root);
            walker.Add(new iMSModelShow { filename = "walk", isEditor = true, m_MSModel = walker.Add<iMSModel>() });
        });
        Resources.Add("_Config/MSModelShow/walk", """
            <Root>
              <MSNode Begin="1" End="2" Type="2" dst="4,0,6"/>
              <MSNode Begin="0" End="1" Type="2" dst="4,0,0"/>
              <MSNode Begin="0" End="0" Type="1" dst="9,9,9"/>
              <MSNode Begin="0" Type="7"/>
            </Root>
            """);
    }

    static SceneNode Lens => Scene.GetCamera().Node;

    static RoamOrder.RoamInfo Move(SceneNode root, float height, float delay)
    {
        var node = new SceneNode("move", root);
        var path = node.Add(new Tracks.Path { nodes = [new(0, height, 0), new(10, height, 0)] });
        var focus = new SceneNode("focus", root) { Position = Focus };
        var move = node.Add(new CameraRoam { cameraPath = path, cameraTime = 1, m_focus = focus });
        return new() { cameraRoam = move, delaytime = delay, lasttime = 1 };
    }

    [Fact]
    public void TheOpeningPlaysItsMovesInTurnAndThenStartsTheBattle()
    {
        Build(level: Opening);
        StepSeconds(0.5f);
        Assert.Equal((kGameStatus.CutScene, null), (Scene.GameStatus, Scene.GetUser()));
        AssertNear(new(5, 10, 0), Lens.Position, 0.2f);
        AssertNear(Maths.Normal(Focus - Lens.Position), Lens.Forward);

        StepSeconds(2);
        AssertNear(new(5, 20, 0), Lens.Position, 0.5f);
        AssertNear(new(4, 0, 6), Scenes.Find("walker")!.Position);

        AssertReaches(kGameStatus.GameBegin, 0.7f);
        Assert.InRange(Vector3.Distance(Lens.Position, User.Pos), 3, 6);
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.5f)]
    [InlineData(2.5f)]
    public void TheBackKeySkipsAtAnyMomentAndTheBattleStartsOnce(float seconds)
    {
        Build(waves: Wave(1), level: Opening);
        StepSeconds(seconds);

        AndroidReturnPlugin.instance.ClickAndroidReturn();
        CCameraRoam.GetInstance().Stop();
        StepSeconds(4);

        Assert.Equal((kGameStatus.Gameing, 4), (Scene.GameStatus, Living.Count));
        Assert.InRange(Vector3.Distance(Lens.Position, User.Pos), 3, 6);
        Assert.Empty(AndroidReturnPlugin.instance.m_ltFuncCur);
    }

    [Theory]
    [InlineData("Empty")]
    [InlineData("Missing")]
    public void AnOpeningWithNothingToShowIsPassedOver(string name)
    {
        Build(level: $"cutscene='{name}'");

        Assert.Equal(kGameStatus.GameBegin, Scene.GameStatus);
    }

    [Fact]
    public void APassedLevelHasNoOpening()
    {
        Save.SetPassedLevel(Level);
        Build(level: Opening);

        Assert.Equal((kGameStatus.GameBegin, null), (Scene.GameStatus, Scenes.Find("walker")));
    }

    [Fact]
    public void AWavesActorsWaitForTheirWaveWhileTheMonstersWaitForThem()
    {
        Play(waves: Wave(1, $"trigger='0' triggervalue='3' {Opening}"));
        var bystander = Spawn(Vector3.Zero);
        StepSeconds(2);
        Assert.Null(Scenes.Find("walker"));

        AssertReaches(kGameStatus.CutScene, 1.1f);
        StepSeconds(0.5f);
        AssertNear(new(2, 0, 0), Scenes.Find("walker")!.Position, 0.2f);
        Assert.False(bystander.m_bActive);

        AssertReaches(kGameStatus.Gameing, 4);
        Assert.True(bystander.m_bActive && Scene.GetCamera().Active);
    }

    [Fact]
    public void AWaveThatNamesTheCutSceneJustPlayedComesWithoutIt()
    {
        Build(waves: Wave(1, Opening), level: Opening);
        AssertReaches(kGameStatus.GameBegin, 4);

        StepSeconds(6);

        Assert.Equal((kGameStatus.Gameing, 4), (Scene.GameStatus, Living.Count));
    }

    [Fact]
    public void ARestartBringsTheMusicOfAWaveWhoseCutSceneIsUsedUp()
    {
        Play(waves: Wave(1, "cutscene='Flight' cutscene_BGM='BGM_Duel'"));
        StepSeconds(5);
        Logged.Clear();

        Scene.RestartGame();
        StepSeconds(2);

        Assert.Contains(Logged, line => line.Text == "player bgm BGM_Duel");
    }

    [Fact]
    public void AScriptIsReadBackAsItWasSaved()
    {
        Folders.Resources = Path.Combine(SaveFolder, "Resources");
        var walker = new SceneNode("walker");
        var show = walker.Add(new iMSModelShow { m_MSModel = walker.Add<iMSModel>() });
        show.Load("walk");
        show.Add(new MSDataUnit.CMSDataAnim { m_sAnim = "roar", m_fTimeEnd = 1, m_fAnimSpeed = 0.5f, m_WrapMode = WrapMode.Loop });
        var written = show.m_ltMSData.ConvertAll(entry => entry.ToXml().ToString());

        Assert.True(show.Save("copy") && show.Load("copy"));

        Assert.Equal(written, show.m_ltMSData.Select(entry => entry.ToXml().ToString()));
        Assert.Equal(["Tele", "Move", "Anim", "Move"], show.m_ltMSData.Select(entry => entry.m_Type.ToString()));
    }
}

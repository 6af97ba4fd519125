namespace Zelko.Tests;

public class TouchOrderTests : ToolkitTest
{
    [Theory]
    [InlineData(-1, 0, true)]
    [InlineData(0, -1, false)]
    [InlineData(0, 0, false)]
    public void TheButtonThatIsDrawnOnTopTakesTheTouch(float firstZ, float secondZ, bool firstWins)
    {
        var (first, second) = (Button(z: firstZ), Button(z: secondZ));

        Click(0, 0);

        Assert.Equal(1, ClicksOf(firstWins ? first : second));
        Assert.DoesNotContain(Events, heard => heard.Control == (firstWins ? second : first));
    }

    [Fact]
    public void HiddenDisabledAndCutOffControlsLetTheTouchThrough()
    {
        var behind = Button();
        Button(z: -1).Node.Active = false;
        Button(z: -2).Disable(true);
        Button(under: Put(new VUIControl { Enabled = false }, z: -3));
        Button(under: Put(new VUIGrid(), z: -4));

        Click(0, 0);

        Assert.All(Events, heard => Assert.Same(behind, heard.Control));
        Assert.Equal(1, ClicksOf(behind));
    }

    [Theory]
    [InlineData(-15, 0, true)]
    [InlineData(-15, 15, false)]
    [InlineData(10, 0, false)]
    public void AControlIsHitOnlyInsideItsWindowAndOutsideItsHole(float x, float y, bool isHit)
    {
        var button = Button();
        button.m_showClipObj = Put(new VUIRect { size = new(40, 100) }, x: -20).Node;
        button.m_hideClipObj = Put(new VUIRect { size = new(10, 10) }, -15, 15).Node;

        Assert.Equal(isHit, button.PtInControl(new(x, y)));
    }

    [Fact]
    public void ABlockServesItsOwnButtonsAndKeepsTouchAndWheelFromAllBehindIt()
    {
        var behind = Button(x: 60);
        Put(new VUIMove { size = new(400, 300), wheelStep = Vector2.One }, z: 1);
        var block = Put(new VUIBlock { size = new(400, 300) }, z: -10);
        var own = Button(under: block);

        Click(0, 0);
        Click(60, 0);
        Wheel(1);
        Assert.Equal(1, ClicksOf(own));
        Assert.All(Events, heard => Assert.Same(own, heard.Control));

        block.m_bEnable = false;
        StepSeconds(0.5f);
        Click(60, 0);
        Assert.Equal(1, ClicksOf(behind));
    }

    [Fact]
    public void AHoleInABlockLetsTheTouchReachWhatIsBehindIt()
    {
        var (inHole, beside) = (Button(x: -60), Button(x: 60));
        Put(new VUIBlockEx { size = new(400, 300), rect_list = [Put(new VUIRect { size = new(50, 50) }, x: -60)] }, z: -10);

        Click(-60, 0);
        Click(60, 0);

        Assert.Equal((1, 0), (ClicksOf(inHole), ClicksOf(beside)));
    }

    [Fact]
    public void AFadeBlocksUntilItIsOverAndIsNotSkippedByALongFrame()
    {
        var button = Button();
        var fade = Put(new VUIFade { size = new(600, 400), fadeInTime = 0.3f }, z: -100);

        Loop.Step(0.5f);
        Click(0, 0);
        Assert.True(fade.IsFading);
        Assert.Empty(Events);

        StepSeconds(0.5f);
        Click(0, 0);
        Assert.Equal(1, ClicksOf(button));
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void AHigherRootHidesWhatItTakesUnlessItIsPenetrating(bool penetrate, int clicksBelow)
    {
        var (covered, free) = (Button(), Button(x: 100));
        var upper = NewRoot();
        var cover = Button(under: upper.ControlManager);
        Dispatcher.AddHandle(new(upper, priority: 10, penetrate));

        Click(0, 0);
        Click(100, 0);

        Assert.Equal((1, clicksBelow, 1), (ClicksOf(cover), ClicksOf(covered), ClicksOf(free)));
    }

    [Fact]
    public void TheInputLockFreezesTouchAndWheel()
    {
        Button();
        Put(new VUIMove { size = new(100, 100), wheelStep = Vector2.One }, z: -1);
        MirexGlobalUI.Instance.SetLimit(true);

        Click(0, 0);
        Wheel(1);

        Assert.Empty(Events);
    }

    [Fact]
    public void ABoxThatComesWhileAButtonIsDownLetsGoOfIt()
    {
        var button = Button();
        Press(0, 0);
        MirexGlobalUI.Instance.SetLimit(true);
        Step();
        Assert.False(button.m_bPressed);

        Lift();
        MirexGlobalUI.Instance.SetLimit(false);
        Drag(new(100, 0), Vector2.Zero);
        Lift();

        Assert.Equal(0, ClicksOf(button));
    }

    [Fact]
    public void AnEventReachesTheMethodThatItsControlNamesAndAWrongNameOnlyWarns()
    {
        var scene = new SceneNode("scene").Add<Listener>();
        scene.Node.Add(new VUIEventHandler { targets = [Root] });
        Button().Bind(scene.Node, nameof(Listener), nameof(Listener.Hear));
        Button(x: 100).Bind(scene.Node, nameof(Listener), "VUIEvent_Missing");

        Click(100, 0);
        Click(0, 0);

        Assert.Equal([VUIButtonClick.CommandDown, VUIButtonClick.CommandUp, VUIButtonClick.CommandClick], scene.Heard);
        Assert.Contains("functionName:VUIEvent_Missing", Warnings);
    }

    [Theory]
    [InlineData(960, 640, 160, 200, 150)]
    [InlineData(1280, 720, 160, 236.67f, 150)]
    [InlineData(1024, 768, 180, 200, 168.75f)]
    public void EveryScreenShowsTheReferenceAndAnchorsMoveOutward(int width, int height, float halfHeight, float x, float y)
    {
        Screen.SetWindowSize(width, height);
        Screen.TakeWindowSize();
        var root = NewRoot();
        var anchor = Put(new VUISelfAdaptiveAnchor(), 200, 150, under: root.ControlManager);

        Step();

        AssertNear(halfHeight, root.Camera.Lens.HalfHeight);
        AssertNear(new Vector3(x, y, 0), anchor.Node.LocalPosition, 0.01f);
    }

    sealed class Listener : Component
    {
        public List<int> Heard { get; } = [];

        public void Hear(VUIControl control, int eventType, float wparam, float lparam, object? data) => Heard.Add(eventType);
    }
}

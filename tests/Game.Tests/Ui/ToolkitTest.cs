namespace Zelko.Tests;

/// <summary>An empty menu with a small atlas and a font, and a mouse that is moved in the menu's units.</summary>
public abstract class ToolkitTest : EngineTest, VUIHandler
{
    /// <summary>"picture" is 50 x 30 units and "square" 32 x 32.</summary>
    const string Atlas = """
        <OutputParam><textureInfo/><textureInfoHD><TextureInfo><textureFile>page</textureFile><frames>
          <FrameInfo><frameName>picture</frameName><x>10</x><y>20</y><width>100</width><height>60</height></FrameInfo>
          <FrameInfo><frameName>square</frameName><x>0</x><y>0</y><width>64</width><height>64</height></FrameInfo>
        </frames></TextureInfo></textureInfoHD></OutputParam>
        """;

    protected ToolkitTest()
    {
        Root = NewRoot();
        Dispatcher = new SceneNode("input").Add(new VUIInputHandler { handles = [new(Root)] });

        // Every character is a square of 10 pixels, in lines of 20.
        var letters = Enumerable.Range(' ', 95).Select(code => $"char id={code} x=0 y=0 w=10 h=10 dx=0 dy=0 advance=10\n");
        const string Head = "common lineHeight=20 base=16 w=256 h=256 pages=1\n", Kerning = "kerning first=65 second=86 amount=-2";
        Resources.Add("font", new Font("font", Head + string.Concat(letters) + Kerning));
        Font = new SceneNode("font").Add(new VUIFont { fontTxt = "font" });
    }

    protected VUI Root { get; }

    protected VUIInputHandler Dispatcher { get; }

    protected VUIFont Font { get; }

    protected List<(VUIControl Control, int Code, float W, float L)> Events { get; } = [];

    protected int[] Codes => [.. Events.Select(heard => heard.Code)];

    public virtual void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data) =>
        Events.Add((control, eventType, wparam, lparam));

    protected VUI NewRoot()
    {
        var root = new SceneNode("root").Add<VUI>();
        root.TextureManagers[0].Initialize(Atlas);
        root.SetHandler(this);
        return root;
    }

    /// <summary>Puts a component on a node of its own, below the root's controls unless told otherwise.</summary>
    protected T Put<T>(T component, float x = 0, float y = 0, float z = 0, Component? under = null) where T : Component =>
        new SceneNode(typeof(T).Name, (under ?? Root.ControlManager).Node) { LocalPosition = new(x, y, z) }.Add(component);

    protected VUIButtonClick Button(float x = 0, float y = 0, float z = 0, Component? under = null) =>
        Put(new VUIButtonClick { size = new(40, 40) }, x, y, z, under);

    protected static void MoveTo(float x, float y)
    {
        Input.Feed.PointAt(Screen.Size / 2 + new Vector2(x, y) * Screen.Size / VUICamera.VisibleSize);
        Step();
    }

    protected static void Press(float x, float y)
    {
        Input.Feed.Set(Key.MouseLeft, true);
        MoveTo(x, y);
    }

    protected static void Lift()
    {
        Input.Feed.Set(Key.MouseLeft, false);
        Step();
    }

    protected static void Click(float x, float y)
    {
        Press(x, y);
        Lift();
    }

    /// <summary>Presses and moves in even steps, and keeps the button down.</summary>
    protected static void Drag(Vector2 from, Vector2 to, int steps = 10)
    {
        Press(from.X, from.Y);
        for (int i = 1; i <= steps; i++)
            MoveTo(float.Lerp(from.X, to.X, (float)i / steps), float.Lerp(from.Y, to.Y, (float)i / steps));
    }

    /// <summary>Negative notches turn toward the player, which goes onward.</summary>
    protected static void Wheel(float notches, float x = 0, float y = 0)
    {
        Input.Feed.TurnWheel(notches);
        MoveTo(x, y);
    }

    protected int ClicksOf(VUIButtonClick button) =>
        Events.Count(heard => heard.Control == button && heard.Code == VUIButtonClick.CommandClick);

    /// <summary>A clip of half a second that moves its node along x.</summary>
    protected static Clip Slide(string name, float from, float to) => new(name, 0.5f, new ClipTrack("", [new(from, 0, 0), new(to, 0, 0)]));

    protected static void AssertNear(float expected, float actual, float tolerance = 0.01f) => Assert.Equal(expected, actual, tolerance);
}

/*
 * Lays out four scenes for trying out components: a debug console, a walking demo, avatar parts
 * with other trials, and simulated adverts. Each scene method builds a camera or a studio first
 * and then hangs the components under trial on nodes of their own. TestComponents asks for armour
 * parts by template name, and TestPart answers those names by building a node with the matching
 * mesh. Legend puts the title and help lines on the screen, and the point-set editor uses it too.
 */
namespace Zelko;

/// <summary>The small tools for developers: <c>./play --developer --scene NAME</c>.</summary>
static class ToolScenes
{
    /// <summary>The slots that have armour to try on, and the letter with which the names of their parts end.</summary>
    static readonly Dictionary<string, char> ArmourSlots = new() { ["Head"] = 'h', ["Upper"] = 'u', ["Lower"] = 'l' };

    /// <summary>
    /// Each slot is tried with armours 1 to 6, which makes 18 names for three slots. TestPart
    /// writes a fixed 0 before the number, so the mesh names keep two digits only up to 9.
    /// </summary>
    const int Armours = 6;
    const float WidgetDistance = 3000;

    [Scene("DebugConsole")]
    static void Console()
    {
        Backdrop();
        new SceneNode("Console").Add(new iWindowAccount { m_arrKeyCode = [Key.D1, Key.D2, Key.D3], m_arrAccount = ["ana", "bo", "cy"] });
        Legend(
            "Debug console (add --server HOST)",
            "1 2 3   log in as ana, bo or cy",
            "T   ask the game API to enter",
            "K   put 200 fake players into the ranking",
            "M N   100 more or less hunter experience",
            "C   check the waves' monsters");
    }

    [Scene("TreeDemo")]
    static void TreeDemo()
    {
        var reach = new Vector3(doRandomPointTask.Reach, 1, doRandomPointTask.Reach);
        // The box runs from -reach to reach, so it is twice Reach wide and deep, and 2 high.
        StudioSet.Aim(StudioSet.Build(), new(-reach, reach), yaw: 0, pitch: 40);

        // The shapes walk with their middles at height 0.
        Scenes.Find("Floor")?.LocalPosition = -Vector3.UnitY / 2;
        new SceneNode("Demo").Add<MainCpp>();
    }

    [Scene("TestComponents")]
    static void TestComponents()
    {
        // Takes only the HUD and overlay layers out of the studio camera's mask; its other layers
        // stay as they were.
        StudioSet.Build().Layers &= ~Physics.Mask(Widget.HudLayer, Overlay.Layer);
        var avatar = HunterTemplates.Dressed("Hunter", 1).GetBelow<Avatar>()!;
        var parts = ArmourSlots.Keys.SelectMany(slot => Enumerable.Range(1, Armours).Select(armour => $"{slot}_{armour}"));

        // By its own name this slot would take helmets, which need the whole skeleton.
        avatar.m_AvatarPart[Avatar.HeadupSlot]!.Name = "Halo";
        avatar.Node.Add<_AnimController>();
        // OfType drops the names for which no template came back, so m_AvatarList holds no null.
        avatar.Node.Add(new _Main
        {
            m_Avatar = avatar,
            m_AvatarList = [.. parts.Select(name => Resources.Template($"{_Main.ToolFolder}/Model/{name}")).OfType<SceneNode>()],
        });

        Pieces.Root("Widgets").WithCamera(WidgetDistance, depth: 1).Icon(Emblems.Crystal, 0, 0, 1).Node.Add<kwUITest>();
        var trials = new SceneNode("Trials");
        trials.Add<iCSharpTest>();
        trials.Add<CTransition>();
        trials.Add<FrameCounter>();
        Legend("Test components", "1   loop a random clip", "2   try a random part on a random slot", "J   try a regular expression");
    }

    /// <summary>"Head_3" is the helmet of the third armour.</summary>
    [Template(_Main.ToolFolder + "/Model/")]
    static SceneNode? TestPart(string name)
    {
        // The name must have exactly two parts and a known slot: "Head_3" leads to the mesh
        // avatar_03_h, while "Halo" or "Foot_3" gives null. The armour part is not checked to be a
        // number.
        if (name.Split('_') is not [var slot, var armour] || !ArmourSlots.TryGetValue(slot, out char letter))
            return null;

        var mesh = Resources.Mesh($"{HunterTemplates.PartFolder}avatar_0{armour}_{letter}");
        return new SceneNode(name).Add(new SkinnedRenderer { Mesh = mesh }).Node;
    }

    [Scene("TestAdverts")]
    static void TestAdverts()
    {
        Backdrop();
        var root = Pieces.Root("Adverts").WithCamera(WidgetDistance, depth: 1);
        var column = root.Group("Buttons");
        column.LocalScale = new(Anchor.ScreenScale, Anchor.ScreenScale, 1);
        // Rows 0 to 3 stand at heights 40, 6, -28 and -62. The answer is the event component on
        // the button, which the advert components below take as their buttons.
        kwUIEventRegister Button(string caption, int row) =>
            column.Button(Purpose.Main, caption, HudButtonSize.Medium with { X = 150 }, 0, 40 - row * 34).Add<kwUIEventRegister>();

        root.Add(new AdvertHub3to1Sample
        {
            button1 = Button("INTERSTITIAL", 0),
            button2 = Button("REWARDED, SLOT 0", 1),
            button3 = Button("REWARDED, SLOT 1", 2),
        });
        root.Add(new MirexAdButton { confUrl = SimulatedAdverts.StoreLinks, uiButton = Button("MORE GAMES", 3) });
        root.Add<AdvertSwitchboard>();
        root.Add<CheckAppInstall>();
        Legend("Simulated adverts", "Nothing leaves this machine.", "A won hunt offers one too.");
    }

    public static void Legend(string title, params string[] lines) =>
        new SceneNode("Legend").Add(new ToolLegend { Title = title, Lines = lines });

    /// <summary>
    /// With no layers to draw, this camera only clears the screen to its background colour.
    /// </summary>
    static void Backdrop() => new SceneNode("Camera").Add(new Camera { Layers = 0, Clear = Clearing.Color, Background = Tones.Dim });
}

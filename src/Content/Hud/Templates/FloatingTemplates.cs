namespace Zelko.Content;

/// <summary>The pooled widgets that float over the world.</summary>
static class FloatingTemplates
{
    const string Folder = "Artist/GameUI/";

    // Bars lie under numbers, and both under the widgets at the screen's edges; pointers and headlines lie over everything.
    const int BarDepth = -20;
    const int NumberDepth = -10;
    const int PointerDepth = 10;

    [Template(Folder + "TolvDamage")]
    static SceneNode Damage() => Pooled("TolvDamage", NumberDepth, zoom: 1, (root, body) => root.Add(new kwUILabelDmg
    {
        m_Plate = body.Slab("keycap", 0, 0, 1, 1).With(plate => plate.Color = Colors.Hex(0xa8c4f0) with { W = 0.8f }),
        m_Bullets = body.Icon("sign.bullet", 0, 0, 11),
        mLabel = body.Text("", 0, 0, 9.5f).Node,
    }));

    [Template(Folder + "TolvGoldTip")]
    static SceneNode GoldTip() => Gain("TolvGoldTip", Emblems.Coin, Colors.Hex(0xffcf4a));

    [Template(Folder + "TolvCrystalTip")]
    static SceneNode CrystalTip() => Gain("TolvCrystalTip", Emblems.Crystal, Colors.Hex(0x9fe8ff));

    // It crosses the screen a quarter of its height above the middle, where the mission panel of a hunt for two kinds still hangs.
    [Template(Folder + "TolvTextTip")]
    static SceneNode TextTip() => FloatingLabel("TolvTextTip", kwUILabelDmg.kMode.Mode4, PointerDepth,
        body => body.Text("", 0, -20, 30, Tones.Gold).Fitted(230).Verbatim());

    // The game shows it at twice its size.
    [Template(Folder + "TolvMaterialTip")]
    static SceneNode MaterialTip() => Pooled("TolvMaterialTip", PointerDepth, zoom: 0.5f, (root, body) => root.Add(new kwUIMaterials
    {
        mIcon = body.Slot(-8, 0, 30, 30),
        mLabel = body.Text("", 8, -4, 13, pivot: Pivot.Left),
    }));

    // The game shows it at half its size.
    [Template(Folder + "TolvLifeBar")]
    static SceneNode LifeBar() => Pooled("TolvLifeBar", BarDepth, zoom: 2, (root, body) =>
    {
        body.TrailBar(Filling.Tinted, 0, 4, 28, 3, holder: root);
        root.Add<kwLifeBarHUD>();
    });

    [Template(Folder + "TolvPlayerHUD")]
    static SceneNode NameTag() => Pooled("TolvPlayerHUD", BarDepth, zoom: 1, (root, body) =>
        root.Add(new kwUIPlayerHUD { m_Label = body.Text("", 0, 6, 9, Colors.Hex(0x9fe8ff)).Fitted(90).Verbatim() }));

    [Template(Folder + "TolvScreenTip")]
    static SceneNode ScreenTip() => Pooled("TolvScreenTip", PointerDepth, zoom: 1, (root, body) =>
    {
        var tip = root.Add(new kwUIScreenTip
        {
            // A target in view is marked where it is, however far.
            m_fCloseDistance = 2 * Arena.Border,
            m_fTopMargin = 80,
            m_Arrow = body.Icon("arrow", 0, 0, 14).Node,
            m_Item = body.Icon("dan", 0, 0, 22).Node,
        });
        tip.m_Arrow.Add(new kwUIAnimationHop { m_fHopDis = 5, m_fHopTime = 0.7f, isLoop = true });
        tip.m_Item.Add(new kwUIAnimationBump { m_v3BumpScale = new(4, 4, 0), m_fBumpTime = 0.7f, isLoop = true });
    });

    static SceneNode Gain(string name, string icon, Vector4 color) => FloatingLabel(name, kwUILabelDmg.kMode.Mode5, NumberDepth, body =>
    {
        body.Icon(icon, -8, 0, 10.5f);
        body.Text("+", -3, 0, 9, color, Pivot.Left);
        return body.Text("", 2, 0, 9, color, Pivot.Left);
    });

    static SceneNode FloatingLabel(string name, kwUILabelDmg.kMode mode, int depth, Func<SceneNode, Label> layOut) =>
        Pooled(name, depth, zoom: 1, (root, body) => root.Add(new kwUILabelDmg { m_Mode = mode, mLabel = layOut(body).Node }));

    /// <summary>A root that the game moves in pixels, with a body below it that is laid out in units.</summary>
    static SceneNode Pooled(string name, int depth, float zoom, Action<SceneNode, SceneNode> layOut)
    {
        var root = Pieces.Root(name).Add<kwUIPoolObject>().Node;
        var body = root.Group("Body").Add<HudUnits>().Node;
        body.LocalScale = new(zoom);
        layOut(root, body);
        foreach (var widget in root.GetAllBelow<Widget>())
            widget.Depth = depth;
        return root;
    }
}

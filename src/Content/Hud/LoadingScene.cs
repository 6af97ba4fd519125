namespace Zelko.Content;

/// <summary>The screen between two scenes: a tip with its picture.</summary>
static class LoadingScene
{
    // The backdrop is cut at the screen's sides, or at its top and bottom, but never stretched.
    const float BackdropAspect = 240f / 108;

    [Scene("SceneLoad")]
    static void LayOut()
    {
        // From one menu to the next takes a blink, in which the screen stays as dark as the fade has left it.
        if (iGameApp.GetInstance().m_GameState.CurScene == kGameSceneEnum.OutOfGame)
            new SceneNode("Loading").Add(new iGameLoadUI { m_bBlank = true });
        else
            Build();
    }

    public static iGameLoadUI Build()
    {
        var root = BattleHud.Screenful("HUD Root LoadUI");
        float height = MathF.Max(Screen.Height, Screen.Width / BackdropAspect);
        root.Slab("dusk", 0, 0, height * BackdropAspect, height);

        var center = root.Anchored("Center", 0, 0);
        var holder = root.Add(new kwUIManagerLoad { mParent = root, mDesc = Tip(center), mIcon = Exhibit(center) });

        var corner = root.Anchored("TopLeft", -1, 1);
        holder.mLoading = corner.Text("LOADING", 16, -20, 15, pivot: Pivot.Left);
        for (int fang = 0; fang < 3; fang++)
            corner.Icon("fang", 82 + fang * 10, -20, 7.4f);
        return new SceneNode("Loading").Add<iGameLoadUI>();
    }

    static Sprite Exhibit(SceneNode center)
    {
        center.Slab("glow", 0, 26, 460, 280).Color = Colors.Hex(0x9fd6e6, 0.25f);
        return center.Slot(0, 30, 300, 200);
    }

    static Label Tip(SceneNode center)
    {
        var tip = center.Group("Tip", 0, -108);
        tip.Slab("panel", 0, 0, 420, 54);
        tip.Slab("card", 18, 0, 366, 40);
        tip.Icon("medal", -184, 2, 60);
        return tip.Note("", -148, 0, 10.2f, pivot: Pivot.Left).Wrapped(338);
    }
}

namespace Zelko.Content;

/// <summary>The offers that a fallen hunter gets.</summary>
static class RevivePanels
{
    public static kwUIPanelRevive Alone(SceneNode parent)
    {
        var panel = parent.Group("Revive");
        panel.Dimming(0.55f);
        var board = ResultPanels.Board(panel, height: 146);
        board.Text("Get up, or lose what you have found:", 0, 34, 10);
        board.Text("", 0, -82, 7.5f, Tones.Mute).Node.Add<PurseBalance>();
        if (!Input.TouchControl)
        {
            board.KeyCap(CControlWindows.GoOnKey, 92, -50);
            board.Text("GIVE UP", 92, -63, 8, Tones.Mute);
        }

        var (gold, crystals) = board.Purses(4);
        var title = panel.Group("Heading");
        ResultPanels.Headline(title, "title.big.night", "YOU ARE DOWN");
        ResultPanels.Medal(title, "medal.lost");
        var countdown = panel.TrailBar(Filling.Foe, 0, -28, 244, 8);
        countdown.isMinusOffProc = true;
        return panel.Add(new kwUIPanelRevive
        {
            mTitleText = title,
            mStatistics = board,
            mGoldLabel = gold,
            mCrystalLabel = crystals,
            mLifeBar = countdown,
            mReviveButton = ReviveButton(panel, 0, -56),
        });
    }

    /// <summary>Low on the screen, so that the fallen hunter can watch the others fight on.</summary>
    public static kwUIPanelReviveMutiply InTeam(SceneNode parent)
    {
        var panel = parent.Group("ReviveMutiply");
        var window = panel.Group("Window", 0, -105);
        window.Window("YOU ARE DOWN", 270, 72);
        window.Text("", 0, -26, 7.5f, Tones.Mute).Node.Add<PurseBalance>();
        var revive = ReviveButton(window, 60, 0);
        var pulse = ClipTrack.Keys(12, time => new Vector3(1 + 0.03f * Shaping.Wave(time)));
        revive.Add<Animation>().Add(new Clip("Ani_ScaleChange03", 1, new ClipTrack("", Scales: pulse)) { Wrap = WrapMode.Loop });
        return panel.Add(new kwUIPanelReviveMutiply
        {
            m_Back = window.Button(Purpose.Plain, "LEAVE", HudButtonSize.Large with { X = 108 }, -66, 0, "sign.house").Switchable(),
            m_Revive = revive.Switchable(),
        });
    }

    static SceneNode ReviveButton(SceneNode parent, float x, float y) =>
        parent.PriceButton(Purpose.Main, "REVIVE", iGameSceneBase.RevivePrice, HudButtonSize.Large with { X = 116 }, x, y).Node;
}

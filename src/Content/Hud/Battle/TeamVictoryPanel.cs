namespace Zelko.Content;

/// <summary>A team's victory: three rows of rewards, the best hunter first.</summary>
static class TeamVictoryPanel
{
    const float FirstRow = 56;
    const float RowPitch = 56;

    public static kwUIPanelMissionSuccessMutiply Build(SceneNode parent)
    {
        var panel = parent.Group("SuccessMutiply");
        panel.Dimming(0.55f);
        panel.Slab("panel", 0, 4, 440, 196);
        ResultPanels.Headline(panel, "title.big", "HUNT COMPLETE").LocalPosition = new(0, 122, 0);
        return panel.Add(new kwUIPanelMissionSuccessMutiply
        {
            m_arrPlayerRewards = [.. Enumerable.Range(0, 3).Select(index => Row(panel.Group("Rewards", 0, FirstRow - index * RowPitch)))],
            m_Champion = Crown(panel.Group("Champion", -200, FirstRow + 24)),
            m_Continue = panel.Button(Purpose.Main, "GO ON", HudButtonSize.Medium, 0, -116),
        });
    }

    static kwUIPlayerRewards Row(SceneNode row)
    {
        var rim = row.Slab("tab.on", 0, 0, 422, 56);
        row.Slab("well", 0, 0, 418, 52);
        row.Text("SCORE", 122, 12, 7.5f, Tones.Mute);
        row.Icon(Emblems.Coin, 32, 11, 16);
        row.Icon(Emblems.Crystal, 32, -11, 16);
        row.Text("FRIEND", 181, -12, 7.5f, Tones.Mute, Pivot.Left).Fitted(25);
        var admirers = row.Text("0", 184, 11, 13, pivot: Pivot.Left).Fitted(21);
        admirers.Node.Add(new kwUIAnimationBump { m_v3BumpScale = new(8, 8, 0), m_fBumpTime = 0.4f });
        return row.Add(new kwUIPlayerRewards
        {
            m_OwnMark = rim,
            m_PlayerFace = row.Face(-183, 0, 44),
            m_PlayerPhoto = row.Put(new Picture(), "photo", -183, 0, 31, 31),
            m_PlayerDeathFlag = row.Icon("sign.skull", -168, -14, 17),
            m_PlayerName = row.Text("", -155, 7, 10.4f, pivot: Pivot.Left).Fitted(78).Verbatim(),
            m_PlayerTitle = row.Text("", -155, -7, 8, Tones.Gold, Pivot.Left).Fitted(78),
            m_CharExp = row.LevelBar("LV.", Filling.Exp, -28, 7, 84, 4),
            m_HunterExp = row.LevelBar("HUNTER LV", Filling.Sky, -28, -15, 84, 4),
            m_Gold = Counter(row.Text("0", 43, 11, 12, pivot: Pivot.Left).Fitted(48)),
            m_Crystal = Counter(row.Text("0", 43, -11, 12, pivot: Pivot.Left).Fitted(48)),
            m_BattleRate = Counter(row.Text("0", 122, -4, 18, Tones.Gold).Fitted(52)),
            m_Admire = row.SignButton(Purpose.Warning, "sign.heart", 22, 167, 12).Switchable(),
            m_Befriend = row.SignButton(Purpose.Gain, "sign.plus", 22, 167, -12).Switchable(),
            m_AdmireCount = admirers.Node.Add<kwUIPanelMissionMutiply_BeadmireCount>(),
        });
    }

    static kwUIPanelMissionMutiply_HopNumber Counter(Label label)
    {
        label.Node.Add<kwUIHopNumber>();
        return label.Node.Add<kwUIPanelMissionMutiply_HopNumber>();
    }

    static SceneNode Crown(SceneNode champion)
    {
        const float Size = 32;
        champion.Icon("crown", 0, 0, Size).Node.LocalEulerAngles = new(0, 0, 22);
        var landing = ClipTrack.Keys(24, time => new Vector3(Size * float.Lerp(4, 1, Ease.BounceIn.At(time))));
        champion.Add<Animation>()
            .Add(new Clip("ChampionAppear", 0.6f, new ClipTrack("crown", Scales: landing)) { Wrap = WrapMode.HoldLast });
        return champion;
    }
}

namespace Zelko.Content;

/// <summary>The materials of a won hunt beside the stash into which they go.</summary>
static class LootPanel
{
    const int Columns = 4;
    const float CellSize = 48;
    const float CellPitch = 56;
    static readonly Vector2 TakeAllSize = new(120, 28);

    /// <summary>The middle of the panel lies so far from the right edge of the screen, which leaves the winner in view.</summary>
    const float FromEdge = 192;

    public static kwUIPanelMaterial Build(SceneNode parent)
    {
        var panel = parent.Group("BesideWinner", -FromEdge).Group("Material");
        panel.Dimming(0.3f);
        var board = panel.Group("Statistics", -52, -4);
        board.Slab("panel", 0, 0, 256, 208);
        board.Text($"{Deeds.Click} a find to take one piece", 0, 76, 8.5f, Tones.Mute);
        var title = panel.Group("Title", -52, -4);
        title.Title("YOUR FINDS", 104);
        var takeAll = board.Button(Purpose.Main, "TAKE ALL", TakeAllSize, 48, -72, "sign.bag");
        takeAll.KeyHint(CControlWindows.GoOnKey, 42, -17);
        return panel.Add(new kwUIPanelMaterial
        {
            mTitle = title,
            mStatistics = board,
            arrItem = [.. Enumerable.Range(0, iMacroDefine.GainMaterialFromGameMax).Select(index => Cell(board, index))],
            mBackButton = board.Button(Purpose.Plain, "LEAVE THEM", HudButtonSize.Small, -64, -72),
            mTakeAllButton = takeAll,
            mStash = Stash(panel.Group("Stash", 134, 8)),
            m_HUD = NameBubble(board.Group("Name", z: -1)),
        });
    }

    static kwUIItem Cell(SceneNode board, int index)
    {
        float x = (index % Columns - (Columns - 1) / 2f) * CellPitch;
        float y = 38 - index / Columns * CellPitch;
        board.Slab("cell.empty", x, y, CellSize, CellSize);
        var cell = board.Group("Cell", x, y);
        cell.Touchable(CellSize, CellSize).TakesEveryClick = true;
        cell.Add(new kwUICell { nIndex = index });
        return cell.Add(new kwUIItem
        {
            mBackground = cell.Slab("cell", 0, 0, CellSize, CellSize),
            mIcon = cell.Slot(0, 0, 40, 40),
            mCount = cell.Group("Count", z: -0.2f).Text("", 20, -16.5f, 11, pivot: Pivot.Right),
        });
    }

    static kwUIStash Stash(SceneNode stash)
    {
        stash.Slab("panel", 0, -6, 96, 110);
        stash.Text("STASH", 0, 35, 11, Tones.Mute);
        stash.Slab("well", 0, -41, 78, 22);
        stash.Text("/", 0, -41, 13, Tones.Mute);
        return stash.Add(new kwUIStash
        {
            mIcon = stash.Icon("chest", 0, -1, 60),
            mValueCur = stash.Text("", -4, -41, 13, pivot: Pivot.Right),
            mValueMax = stash.Text("", 4, -41, 13, pivot: Pivot.Left),
        });
    }

    static kwUIHUD NameBubble(SceneNode bubble)
    {
        SceneNode Strip(string part, float width) => bubble.Slab("bubble." + part, 0, 9, width, 21).Node;

        return bubble.Add(new kwUIHUD
        {
            m_LeftLine = Strip("line", 1),
            m_RightLine = Strip("line", 1),
            m_Bottom = Strip("middle", 10),
            m_Left = Strip("left", 5),
            m_Right = Strip("right", 5),
            m_Label = bubble.Note("", 0, 11.5f, 9),
        });
    }
}

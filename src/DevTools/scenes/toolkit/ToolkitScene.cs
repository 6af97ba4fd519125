namespace Zelko;

/// <summary>The developers' gallery: every control of the menus at work, on one sheet for each family.</summary>
static class ToolkitScene
{
    /// <summary>A sheet has room for four by three of these, or for larger exhibits.</summary>
    public static readonly Vector2 Cell = new(114, 84);

    const float TabsY = 144, FootY = -149;

    [Scene(nameof(Scene_Toolkit))]
    static void LayOut()
    {
        var scene = new SceneNode(nameof(Scene_Toolkit)).Add<Scene_Toolkit>();
        var screen = MenuScreen.Root();
        scene.m_delivery = screen.Node.Root.Get<VUIEventHandler>()!;
        screen.Group("Ground", z: Band.Backdrop + 10).Slab("white", 0, 0, MenuScreen.Size.X + 4, MenuScreen.Size.Y + 4).Color = Tones.Night;
        scene.m_fade = MenuScreen.Fade(screen);
        scene.label_event = screen.Label("Click, drag, flick, turn the wheel.", 0, FootY, 10, Tones.Mute);

        scene.m_arrSheet =
        [
            ButtonSheet.Build(screen.Group("BUTTONS"), scene),
            PictureSheet.Build(screen.Group("PICTURES"), scene),
            ListSheet.Build(screen.Group("LISTS")),
            PageSheet.Build(screen.Group("PAGES")),
        ];
        var tabs = screen.Place(new VUIButtonSelectGroup(), "Tabs");
        Controls.Row(0, TabsY, Cell.X, scene.m_arrSheet.Select((sheet, index) => Tab(tabs, scene, sheet.Node.Name, index)));
    }

    static VUIButtonSelect Tab(VUIControl tabs, Scene_Toolkit scene, string caption, int index)
    {
        var tab = tabs.Tab(ButtonSize.Medium).Captioned(caption).Calls(scene, nameof(scene.VUIEvent_Tab));
        (tab.index, tab.m_bPressed) = (index, index == 0);
        return tab;
    }

    /// <summary>A named place on a sheet, from a cell counted from the upper left; the answer is the middle of its free room.</summary>
    public static VUIControl Exhibit(this VUIControl sheet, string name, int column, int row, int columns = 1, int rows = 1)
    {
        const float Gap = 5, NameRoom = 12;
        var size = Cell * new Vector2(columns, rows) - new Vector2(Gap);
        var place = sheet.Group(name, (column + columns / 2f - 2) * Cell.X, (1.5f - row - rows / 2f) * Cell.Y - Gap);
        place.Slab("well", 0, 0, size.X, size.Y);
        place.Text(name, 0, (size.Y - NameRoom) / 2 - 2, 8, Tones.Mute);
        return place.Group("Room", 0, -NameRoom / 2);
    }
}

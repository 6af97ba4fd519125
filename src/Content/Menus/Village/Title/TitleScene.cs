namespace Zelko.Content;

/// <summary>The title: the logo over the valley, and one click to play.</summary>
static class TitleScene
{
    [Scene(iGameCGScene.TitleScene)]
    static void LayOut()
    {
        TitleBackdrop.Build();
        var scene = new Scene_Main { popup_server_template = Messages.ServerMessage() };
        var screen = MenuScreen.Begin(scene);
        scene.tui_control = screen.Node;
        var enter = screen.Hotspot("Enter", MenuScreen.Size, z: Band.Backdrop).Calls(scene, nameof(scene.VUIEvent_Enter));
        enter.Add(new AnswerKey { ReadingTime = 0 });

        // It keeps clear of the giant, who comes nearer to the middle on a narrow screen.
        var logo = screen.Group("Logo", MathF.Max(MenuScreen.Left + 142, -112), MenuScreen.Top - 66);
        logo.Slab("title", 0, -47, 214, 18);
        logo.Text("THE GREAT DINOSAUR HUNT", 0, -46.6f, 11.5f);
        logo.Sprite("logo", scale: 0.92f);

        var prompt = screen.Group("Prompt", 0, MenuScreen.Bottom + 38);
        scene.label_text = prompt.Group("Pulse").Playing(Motions.Pulse).Label("", 0, 0, 18).Wrapped(400, 36);
        prompt.Group("Fang", 0, -25).Group("Nod").Playing(Motions.Nod(0, 1.5f)).Icon("fang", 0, 0, 8);
        scene.popup_warning = Messages.Message(screen, scene, "ONLINE PLAY", "", "", nameof(scene.VUIEvent_CloseWarnning));
    }
}

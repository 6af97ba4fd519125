namespace Zelko.Content;

/// <summary>The first visit to co-op: one field for the nickname.</summary>
static class NameScene
{
    static readonly Vector2 FieldSize = new(200, 32);

    [Scene(nameof(Scene_CoopInputName))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Gate, calm: true);
        var scene = new Scene_CoopInputName();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "CO-OP", nameof(scene.VUIEvent_Back), gold: null);

        var form = screen.Group("Form", 0, -10);
        form.Slab("panel", 0, 0, 300, 176);
        form.Slab("card", 0, 45, 274, 60);
        form.Note("WHAT DO THEY CALL YOU?", 0, 59, 14);
        form.Note("Other hunters will see this name in rooms and rankings.", 0, 41, 9.6f, Tones.BrownMute);
        form.Note("2 to 12 letters (A to Z) or numbers. It cannot be changed later.", 0, 29, 9.6f, Tones.BrownMute);

        var field = form.Slabs(new VUIButtonClick(), new("well", "chip", "well"), FieldSize, 0, -17)
            .Calls(scene, nameof(scene.VUIEvent_OpenInputName));
        scene.label_input = field.Face().Label($"{Deeds.Click} here to type", 0, 0, 15, Tones.Mute).Fitted(FieldSize.X - 20);
        scene.label_refusal = form.Label("", 0, 7, 10, Tones.Bad).Fitted(FieldSize.X).Verbatim();
        scene.btn_continue = form.Button(Purpose.Main, "CONTINUE", ButtonSize.Large, 0, -60)
            .Calls(scene, nameof(scene.VUIEvent_ClickBtnContinue));
    }
}

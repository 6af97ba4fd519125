namespace Zelko.Content;

/// <summary>The small popups: a title, a few words on a card, and a button or two below.</summary>
static class Messages
{
    const float Width = 280;
    const float Height = 118;

    /// <summary>The height of the buttons' row.</summary>
    public const float ButtonLine = -36;

    /// <summary>A parked popup of the usual size with its card; the buttons go on its body at <see cref="ButtonLine"/>.</summary>
    public static (PopupLayout Popup, VUILabel Text) Card(VUIControl parent, string name, string text, float z)
    {
        var popup = parent.Popup(name, Width, Height, z, y: 0);
        popup.Body.Slab("card", 0, 10, Width - 26, 52);
        return (popup, popup.Body.Reading(text, 0, 10, 11).Wrapped(Width - 46, 44));
    }

    /// <summary>Asks something, with a button for each answer.</summary>
    public static PopupOnlyText Question(
        VUIControl parent, MenuScene scene, string title, string text, (string Caption, string Handler) yes,
        (string Caption, string Handler) no, float z = Band.Question)
    {
        var (popup, label) = Card(parent, title, text, z);
        Answers(popup.Titled(title), scene, yes, no);
        return popup.Becomes(new PopupOnlyText { label_text = label });
    }

    /// <summary>Answers the button that says yes.</summary>
    public static VUIButtonClick Answers(
        PopupLayout popup, MenuScene scene, (string Caption, string Handler) yes, (string Caption, string Handler) no)
    {
        var buttons = Buttons(popup, yes.Caption, no.Caption);
        buttons.No.Calls(scene, no.Handler);
        return buttons.Yes.Calls(scene, yes.Handler);
    }

    static (VUIButtonClick Yes, VUIButtonClick No) Buttons(PopupLayout popup, string yes, string no)
    {
        var row = Controls.Row(0, ButtonLine, ButtonSize.Medium.X + 16,
            popup.Body.Button(Purpose.Plain, no, ButtonSize.Medium),
            popup.Body.Button(Purpose.Main, yes, ButtonSize.Medium));
        return (row[1].SaysYes(), row[0].SaysNo());
    }

    /// <summary>Gives a menu the notice that crystals are short.</summary>
    public static void AddShortfall(VUIControl screen, MenuScene scene)
    {
        const string Close = nameof(scene.VUIEvent_CloseCrystalNoEnough);
        scene.popup_crystal_no_enough =
            Shortfall(screen, scene, new PopupCrystalNoEnough(), Purpose.Main, Close, Close, Band.Shortfall - 5);
    }

    /// <summary>Gives a menu both popups for a balance that falls short.</summary>
    public static void AddShortfalls(VUIControl screen, MenuScene scene)
    {
        AddShortfall(screen, scene);
        scene.popup_gold_to_crystal = Shortfall(screen, scene, new PopupGoldToCrystal(), Purpose.Crystal,
            nameof(scene.VUIEvent_BtnGoldToCrystal), nameof(scene.VUIEvent_CloseGoldToCrystal), Band.Shortfall);
    }

    static T Shortfall<T>(VUIControl screen, MenuScene scene, T shortfall, Purpose purpose, string confirm, string close, float z)
        where T : PopupShortfall
    {
        (var popup, shortfall.label_introduce) = Card(screen, typeof(T).Name, "", z);
        shortfall.label_title = popup.Title(200);
        shortfall.btn_yes = popup.Body.Blank(purpose, ButtonSize.Medium, 0, ButtonLine).Calls(scene, confirm);
        shortfall.btn_yes.SaysYes().PriceFace();
        popup.Cross().Calls(scene, close);
        return popup.Becomes(shortfall);
    }

    /// <summary>Gives a menu the offer to go to the camp with what was bought, and answers the button that goes there.</summary>
    public static VUIButtonClick AddGoEquip(VUIControl screen, MenuScene scene, string text)
    {
        var (popup, label) = Card(screen, "GoEquip", text, Band.Question);
        scene.popup_go_equip = popup.Becomes(new PopupGoEquip { label_text = label });
        return Answers(popup.Titled("IT'S YOURS"), scene,
            ("TO CAMP", nameof(scene.VUIEvent_ClickGoEquip)), ("LATER", nameof(scene.VUIEvent_CloseGoEquip)));
    }

    /// <summary>A message with an OK button, and one to wait by, each with the wording that an empty text keeps.</summary>
    public static PopupMessage Message(VUIControl screen, MenuScene scene, string title, string text, string waiting, string close)
    {
        var root = screen.Group("Message", z: Band.Question);
        var (told, toldText) = Card(root, "Told", text, 0);
        told.Titled(title).Body.Button(Purpose.Main, "OK", ButtonSize.Medium, 0, ButtonLine).SaysYes().Calls(scene, close);
        var wait = root.Popup("Waiting", 180, 44, 0, y: 0);
        told.Root.Node.MoveTo(0, 0);
        wait.Root.Node.MoveTo(0, 0);
        return root.Add(new PopupMessage
        {
            popup_yes = told.Root.Node,
            label_yes_text = toldText,
            popup_waitting = wait.Root.Node,
            label_waiting_text = wait.Body.Label(waiting, 0, 0, 12).Fitted(160),
        });
    }

    /// <summary>The template of a message from the server, whose two buttons are bound when it is copied.</summary>
    public static PopupServer ServerMessage() => Controls.Template("ServerMessage", new VUIControl(), root =>
    {
        var (popup, label) = Card(root, "Popup", "", Band.Shortfall);
        popup.Titled("NOTICE").Root.Node.MoveTo(0, 0);
        var (ok, cancel) = Buttons(popup, "OK", "CANCEL");
        return root.Add(new PopupServer { go_popup = popup.Body.Node, label_text = label, btn_cancle = cancel, btn_ok = ok });
    });
}

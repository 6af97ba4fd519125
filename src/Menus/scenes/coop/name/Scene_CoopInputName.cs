/*
 * Takes a nickname through the keyboard and lets the player go on once it is long enough. The
 * keyboard opens on a click or at the first typed letters, and OnKeyBoardDone judges the finished
 * text. The greatest length and the permitted signs are handed to the keyboard, while the least
 * length is checked here. Continue sends player_name, which holds the last accepted name.
 */
using Event = Zelko.VUIEvent.SceneCoopInputNameEventType;

namespace Zelko;

/// <summary>Asks a player who has never played with others for a nickname.</summary>
public class Scene_CoopInputName : MenuScene<Event, BackEvent_SceneCoopInputName>
{
    const int ShortestName = 2;
    const int LongestName = 12;

    /// <summary>What every font can show and the server's rankings can hold.</summary>
    const string NamePattern = "^[A-Za-z0-9_]+$";

    public VUILabel label_input;

    /// <summary>Why the last name was refused; else empty.</summary>
    public VUILabel label_refusal;

    public VUIButtonClick btn_continue;

    string player_name = "";

    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        OpenBtnContinue(false);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Letters typed while the scene fades out are ignored, so no keyboard opens on the way
        // out.
        if (!is_fade_out && Input.AwaitLetters() is not "" and var typed)
            TakeFirstLetters(typed);
        UpdateKeyboard();
    }

    // Whoever begins to type need not click the field first.
    void TakeFirstLetters(string typed)
    {
        OpenKeyBoard(player_name);
        // The entry exists only after OpenKeyBoard, hence the order. The letters that opened it
        // are added by hand or they would be lost: with "Ann" accepted before, typing "a" gives
        // "Anna".
        TextEntry.Current!.Text += typed;
    }

    static void UpdateKeyboard() => IphoneInputPlugin.GetInstance().Update(Clock.Delta);

    public override void Send(Event type, int wparam = 0, int lparam = 0) =>
        Publish(new SendEvent_SceneCoopInputName(type, wparam, lparam));

    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_Continue => VUISceneType.Scene_CoopMainMenu,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneCoopInputName answer)
    {
        // Any answer that has player_info refreshes the top bar, whatever its event.
        if (answer.info?.player_info is { } player)
            top_bar.SetAllValue(player);
    }

    public void VUIEvent_OpenInputName(VUIControl? control, int eventType) => OnClick(eventType, () => OpenKeyBoard(player_name));

    public void VUIEvent_ClickBtnContinue(VUIControl? control, int eventType) =>
        OnClick(eventType, () => Publish(new SendEvent_SceneCoopInputName(Event.VUIEvent_Continue, player_name)));

    public void VUIEvent_Back(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Back);

    /// <summary>
    /// The prompt spells out the limit of 12, so it must change together with LongestName.
    /// </summary>
    void OpenKeyBoard(string text) =>
        IphoneInputPlugin.GetInstance().Open("Enter a name(max 12 letters or numbers)", text, LongestName, OnKeyBoardDone, NamePattern);

    void OnKeyBoardDone(string text)
    {
        // Where no keyboard comes on the screen, nobody could play with others.
        if (Input.TouchControl && text == "" && player_name == "")
            text = $"Hunter{Chance.Int(100, 999)}";
        // "A" closes the button and is named in the refusal; an empty text closes it without a
        // word. Neither touches player_name, which the keyboard offers again next time. The name
        // made up for touch play, "Hunter" and three digits, has 9 characters and passes.
        OpenBtnContinue(text.Length >= ShortestName);
        label_refusal.Text = text.Length is > 0 and < ShortestName ? $"\"{text}\" is too short for a name." : "";
        if (text.Length >= ShortestName)
            (label_input.Text, label_input.color) = (player_name = text, Colors.White);
    }

    void OpenBtnContinue(bool open) => btn_continue.Disable(!open);
}

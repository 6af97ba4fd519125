using Event = Zelko.VUIEvent.SceneCoopInputNameEventType;

namespace Zelko;

/// <summary>Asks a player who has never played with others for a nickname.</summary>
public class Scene_CoopInputName : MenuScene<BackEvent_SceneCoopInputName>
{
    const int ShortestName = 2;
    const int LongestName = 12;

    /// <summary>What every font can show and the server's rankings can hold.</summary>
    const string NamePattern = "^[A-Za-z0-9_]+$";

    public Top_Bar top_bar;
    public VUILabel label_input;
    public VUIButtonClick btn_continue;

    string player_name = "";

    protected override void OnStart()
    {
        Publish(new SendEvent_SceneCoopInputName(Event.VUIEvent_TopBar));
        OpenBtnContinue(false);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        IphoneInputPlugin.GetInstance().Update(Clock.Delta);
    }

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneCoopInputName answer)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            case Event.VUIEvent_Continue: OnSceneAnswer(answer.control_success, answer.wparam, iGameApp.CoopLobbyScene); break;
            case Event.VUIEvent_Back: OnSceneAnswer(answer.control_success, answer.wparam, Hub); break;
        }
    }

    public void VUIEvent_OpenInputName(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            OpenKeyBoard(player_name);
    }

    public void VUIEvent_ClickBtnContinue(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Publish(new SendEvent_SceneCoopInputName(Event.VUIEvent_Continue, player_name));
    }

    public void VUIEvent_Back(VUIControl? control, int eventType)
    {
        if (Clicked(eventType))
            Publish(new SendEvent_SceneCoopInputName(Event.VUIEvent_Back));
    }

    void OpenKeyBoard(string text) =>
        IphoneInputPlugin.GetInstance().Open("Enter a name(max 12 letters or numbers)", text, LongestName, OnKeyBoardDone, NamePattern);

    void OnKeyBoardDone(string text)
    {
        OpenBtnContinue(text.Length >= ShortestName);
        if (text.Length >= ShortestName)
            (label_input.Text, label_input.color) = (player_name = text, Colors.White);
    }

    void OpenBtnContinue(bool open) => btn_continue.Disable(!open);
}

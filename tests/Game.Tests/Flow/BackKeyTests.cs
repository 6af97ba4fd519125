namespace Zelko.Tests.Flow;

public class BackKeyTests : EngineTest
{
    readonly List<string> called = [];

    static AndroidReturnPlugin Router => AndroidReturnPlugin.instance;

    void CloseDialog() => called.Add("dialog");

    void ClosePopUp(VUIControl? control, int eventType, float wparam, float lparam, object? data) => called.Add($"popup {eventType}");

    void Register(string what)
    {
        switch (what)
        {
            case "quit": Router.SetQuitFunc(() => called.Add("quit")); break;
            case "back": Router.SetBackFunc(() => called.Add("back")); break;
            case "tutorial": Router.SetSkipTutorialFunc((_, _, _, _, _) => called.Add("tutorial")); break;
            case "offer": Router.m_bSkipTutorial = true; break;
            case "dialog": Router.SetCurFunc(CloseDialog); break;
            case "closed": Router.ClearFunc(CloseDialog); break;
            case "popup": Router.SetCurFunc(ClosePopUp); break;
            case "switch": Router.Clear(); break;
            case "coop": Router.SetIngameMutiply(true); break;
            case "paused": Router.SetIngamePause(true); break;
            case "battle":
                Router.SetIngame(true);
                Router.SetIngamePause(() => called.Add("pause"));
                Router.SetIngameContinue(() => called.Add("resume"));
                break;
        }
    }

    [Theory]
    [InlineData("", "")]
    [InlineData("quit", "quit")]
    [InlineData("quit back", "back")]
    [InlineData("back popup", "popup 3")]
    [InlineData("back popup dialog", "dialog")]
    [InlineData("back popup dialog closed", "back")]
    [InlineData("back dialog dialog closed", "back")]
    [InlineData("back dialog switch", "back")]
    [InlineData("tutorial dialog", "tutorial")]
    [InlineData("tutorial offer popup", "popup 3")]
    [InlineData("back battle", "pause")]
    [InlineData("back battle paused", "resume")]
    [InlineData("battle paused dialog", "dialog")]
    [InlineData("back battle coop", "")]
    public void APressGoesToWhatIsOnTop(string registered, string expected)
    {
        Array.ForEach(registered.Split(' '), Register);

        Router.ClickAndroidReturn();

        Assert.Equal(expected, string.Join(',', called));
    }

    [Theory]
    [InlineData("", "back")]
    [InlineData("Scene_Map", "")]
    public void EscapeHeldDownIsOnePressAndNoneWhileASceneLoads(string loading, string expected)
    {
        iGameApp.GetInstance().m_GameState.m_sLoadScene = loading;
        Register("back");

        Input.Feed.Set(Key.Escape, true);
        Step(10);

        Assert.Equal(expected, string.Join(',', called));
    }
}

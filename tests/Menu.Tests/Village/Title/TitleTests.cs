using static Zelko.VUIEvent;
using static Zelko.VUIEvent.SceneMainEventType;

namespace Zelko.Tests;

public sealed class TitleTests : MenuTest
{
    [Fact]
    public void AClickTakesAPlayerToTheVillage()
    {
        Open<Scene_Main>();
        Click(100, 20);
        Arrive<Scene_MainMenu>();
    }

    [Theory]
    [InlineData(false, "Play")]
    [InlineData(true, "Touch to play")]
    public void ThePlayerIsAskedForWhatTheirHandCanDo(bool touch, string invitation)
    {
        Input.TouchControl = touch;
        Assert.Equal(invitation, Open<Scene_Main>().label_text.Text);
    }

    [Fact]
    public void EnterTakesANewPlayerIntoTheFirstHunt()
    {
        StartAfresh(seed: 1);
        Open<Scene_Main>();
        Input.Feed.Tap(CControlWindows.GoOnKey);
        PlayUntil(() => App.m_GameScene?.CurGameLevelInfo?.nID == 1001, 5);
        Assert.NotEmpty(Save.GetDailyTask());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void EscapeAsksWhetherToLeaveTheGame(bool inVillage)
    {
        if (inVillage)
            Open<Scene_MainMenu>();
        else
            Open<Scene_Main>();
        ClickNewsAway();

        Escape();
        Assert.True(Dialog.IsOpen);
        Escape();
        Assert.Equal((false, false), (Dialog.IsOpen, Loop.QuitAsked));

        Escape();
        Input.Feed.Tap(Key.Enter);
        Pass(0.1f);
        Assert.True(Loop.QuitAsked);
    }

    [Fact]
    public void EscapePressedTwiceInAMenuLeadsBackAndAsksNothing()
    {
        Open<Scene_Forge>();
        Escape();
        Input.Feed.Tap(Key.Escape);
        PlayUntil(() => MenuPointer.Scene is Scene_MainMenu, 5);
        Input.Feed.Tap(Key.Escape);
        Arrive<Scene_MainMenu>();

        Assert.False(Dialog.IsOpen);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFailedLoginKeepsThePlayerOutUntilItHasBeenTriedAgain(bool byKey)
    {
        var title = Open<Scene_Main>();
        title.Publish(new BackEvent_SceneMain(VUIEvent_ConnectResult, false, (int)ServerConnectFailType.ServerMaintain, "Back at noon."));
        Click(200, 120);
        Assert.Equal((true, "Back at noon."), (title.IsReady, title.popup_warning.label_yes_text.Text));

        if (byKey)
            Input.Feed.Tap(CControlWindows.GoOnKey);
        else
            Click(nameof(title.VUIEvent_CloseWarnning));
        Pass(0.5f);
        Assert.Equal((true, false), (title.IsReady, title.popup_warning.IsShown));
        Click(200, 120);
        Arrive<Scene_MainMenu>();
    }

    [Fact]
    public void AQuestionOfTheServerIsAnsweredOnceByClickOrEscape()
    {
        var title = Open<Scene_Main>();
        List<string> answers = [];
        void Ask() => VUIDataServer.Instance().ShowDialogInMain("Which?", () => answers.Add("ok"), () => answers.Add("cancel"));

        Ask();
        Pass(0.3f);
        Click(nameof(title.VUIEvent_PopupServerOK));
        Ask();
        Escape();

        Assert.Equal(["ok", "cancel"], answers);
        Assert.True(CanClick(nameof(title.VUIEvent_Enter)));
    }
}

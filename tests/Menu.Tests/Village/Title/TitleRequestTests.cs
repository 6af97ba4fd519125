using static Zelko.VUIEvent;
using static Zelko.VUIEvent.SceneMainEventType;

namespace Zelko.Tests;

/// <summary>The title, and the tutorial's step on the way from there.</summary>
public class TitleRequestTests : DataServerTest
{
    [Fact]
    public void ANewPlayerIsLetInAndSentOnTheFirstHunt()
    {
        Assert.Equal(
            [(VUIEvent_ChangeText, false, "Touch to play"), (VUIEvent_ConnectResult, true, ""), (VUIEvent_EnterInfo, false, "")],
            Ask(VUIEvent_EnterInfo).Select(answer => (answer.name, answer.control_success, answer.str)));

        var answer = Ask(VUIEvent_EnterLevel).Single();
        Assert.Equal((true, (int)kGameSceneEnum.Game, Save.LatestLevel), (answer.control_success, answer.wparam, State.GameLevel));
    }

    [Theory]
    [InlineData(2, 0, VUISceneType.Scene_MainMenu)]
    [InlineData(3, 4, VUISceneType.Scene_Equip)]
    [InlineData(10, 7, VUISceneType.Scene_MainMenu)]
    [InlineData(12, 10, VUISceneType.Scene_MainMenu)]
    [InlineData(15, 14, VUISceneType.Scene_Equip)]
    [InlineData(16, 17, VUISceneType.Scene_MainMenu)]
    [InlineData(23, 20, VUISceneType.Scene_MainMenu)]
    [InlineData(24, 25, VUISceneType.Scene_MainMenu)]
    public void TheTutorialGoesOnWhereItsLegBegins(int saved, int step, VUISceneType scene)
    {
        Save.nTutorialVillageState = saved;

        Assert.Equal((int)scene, Ask(VUIEvent_EnterLevel).Single().wparam);
        Assert.Equal((NewHelpState)step, Mapping.GetNewHelpState());
        Assert.Equal(step == 25 ? 25 : saved, Save.nTutorialVillageState);
    }

    [Theory]
    [InlineData(-1, 1001, true, 0)]
    [InlineData(10, 1002, true, 10)]
    [InlineData(10, 1002, false, -1)]
    [InlineData(11, 1002, true, -1)]
    [InlineData(20, 1003, true, 20)]
    public void AWonHuntOpensTheNextLegInTheVillage(int saved, int hunt, bool isWon, int step)
    {
        (Save.nTutorialVillageState, Save.LastLevel) = (saved, hunt);
        if (isWon)
            Save.SetPassedLevel(hunt);

        Ask(SceneMainMenuEventType.VUIEvent_TopBar);

        Assert.Equal((NewHelpState)step, Mapping.GetNewHelpState());
    }

    [Fact]
    public void AStepThatGaveSomethingIsWrittenAndSkippingEndsAll()
    {
        Mapping.SetNewHelpState(NewHelpState.Help03_ClickWeaponMake);
        Mapping.NextNewHelpState();
        Mapping.NextNewHelpState();
        Assert.Equal((4, 3), (Save.nTutorialVillageState, SaveOnDisk().nTutorialVillageState));

        Ask(SceneForgeEventType.VUIEvent_SkipTutorial);
        Mapping.NextNewHelpState();
        Assert.Equal((NewHelpState.Help_Over, 25), (Mapping.GetNewHelpState(), SaveOnDisk().nTutorialVillageState));
    }

    [Theory]
    [InlineData(iLoginManager.kFailedType.VersionError, ServerConnectFailType.NeedUpdate, "")]
    [InlineData(iLoginManager.kFailedType.ServerMaintain, ServerConnectFailType.ServerMaintain, "Back at noon")]
    [InlineData(iLoginManager.kFailedType.GMUsing, ServerConnectFailType.GMUsing, "")]
    [InlineData(iLoginManager.kFailedType.Timeout, ServerConnectFailType.FetchFailed, "")]
    public void AFailedLoginTellsWhy(iLoginManager.kFailedType failure, ServerConnectFailType reason, string text)
    {
        Config.m_dictServerStateStr[Config.m_ServerState] = "Back at noon";

        var answer = AnswersTo<BackEvent_SceneMain>(() => VUIDataServer.Instance().OnLoginFailed(failure)).Single();

        Assert.Equal((VUIEvent_ConnectResult, false, (int)reason, text), (answer.name, answer.control_success, answer.wparam, answer.str));
    }

    [Fact]
    public void TheServersDialogClosesBeforeItsActionRuns()
    {
        List<string> deeds = [];
        Assert.Equal(VUIEvent_HidePopupServer, Ask(VUIEvent_PopupServerOK).Single().name);
        VUIDataServer.Instance().ShowDialogInMain("Sure?", () => deeds.Add("ok"), () => deeds.Add("cancel"));
        Hub.Register<BackEvent_SceneMain>((_, _) => deeds.Add("closed"));

        Ask(VUIEvent_PopupServerCancle);

        Assert.Equal(["closed", "cancel"], deeds);
    }
}

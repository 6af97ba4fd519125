using static Zelko.Tests.MenuHand;
using static Zelko.VUIEvent;
using static Zelko.VUIEvent.SceneMainEventType;

namespace Zelko.Tests;

sealed class TitleSheet : MenuSheet
{
    protected override (string, Action)[] States =>
    [
        ("title", () => Open<Scene_Main>()),
        ("offline", () => Tell(new(VUIEvent_ConnectResult, false, (int)ServerConnectFailType.NeedNet))),
        ("message", () => Tell(new(VUIEvent_ShowPopupServer, "The cloud holds another save, of level 12. Go on with that one?"))),
    ];

    static void Tell(BackEvent_SceneMain answer) => Open<Scene_Main>().Publish(answer);
}

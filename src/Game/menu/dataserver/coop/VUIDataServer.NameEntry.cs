using static Zelko.VUIEvent.SceneCoopInputNameEventType;

namespace Zelko;

// The way into co-op: it needs a server, and a nickname before the first visit.
public sealed partial class VUIDataServer
{
    public const string NoServerText = "Co-op needs a server: one player runs ./serve, and everyone starts with ./play --server HOST.";
    public const string OfflineText = "The server could not be reached: check that it runs, then start the game again.";

    /// <summary>Why there is no co-op now, in a sentence for the player; null when there is.</summary>
    static string? CoopObstacle()
    {
        if (!AccountServer.IsChosen)
            return NoServerText;

        return iLoginManager.GetInstance().IsOnline ? null : OfflineText;
    }

    /// <summary>None leaves the choice to the menu, which then asks for a nickname.</summary>
    static VUISceneType CoopEntrance() => m_DataCenter.NickName == "" ? VUISceneType.None : VUISceneType.Scene_CoopMainMenu;

    void VUIEvent_BackInfo_SceneCoopInputName(object? sender, SendEvent_SceneCoopInputName request)
    {
        switch (request.name)
        {
            case VUIEvent_TopBar when OpenMenu(EventBack_CoopInputName) is { } info:
                Publish(new BackEvent_SceneCoopInputName(request.name, info));
                break;
            case VUIEvent_Continue:
                m_DataCenter.NickName = request.str;
                App.SaveData();
                Publish(new BackEvent_SceneCoopInputName(request.name, true));
                break;
            case VUIEvent_Back: EventBack_CoopInputName(); break;
        }
    }

    public void EventBack_CoopInputName() => Publish(new BackEvent_SceneCoopInputName(VUIEvent_Back, true));
}

using static Zelko.VUIEvent.SceneCoopInputNameEventType;

namespace Zelko;

// The way into co-op: it needs a server, and a nickname before the first visit.
public sealed partial class VUIDataServer
{
    /// <summary>Why there is no co-op now, in a sentence for the player; null when there is.</summary>
    static string? CoopObstacle()
    {
        if (!AccountServer.IsChosen)
            return "Hunting with friends needs a server: see \"With a friend\" in the game's README.";

        string server = new Uri(AccountServer.Address).Authority;
        if (iServerVerify.GetInstance().IsOtherVersion)
            return $"{server} needs a newer version of the game.";
        if (ServerConfig.m_ServerState >= 1)
            return $"{server} is down for maintenance. {ServerConfig.GetServerStateStr()}";

        if (iLoginManager.GetInstance().IsOnline)
            return null;

        return iServerVerify.GetInstance().IsUntrusted
            ? $"{server} has shown no certificate that this computer trusts. If the date here is right, the server's owner can mend that."
            : $"You are not logged in to {server}. Check that the server runs.";
    }

    /// <summary>Whoever came before the server was up need not start the game again; false when a login is not what is missing.</summary>
    bool OfferLogin()
    {
        if (!AccountServer.IsChosen || CoopObstacle() is not { } sentence)
            return false;

        CMessageBoxScript.GetInstance().MessageBox("", sentence, OnLoginFailedOnOK, null, "Reconnect", "Cancel");
        return true;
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

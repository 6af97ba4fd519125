namespace Zelko;

/// <summary>A bare lobby for trying co-op: without a login it connects to the rooms of the chosen server or of this machine.</summary>
public sealed class iLobbyUI : Component
{
    const float Margin = 16;

    static CGameNetManager Net => CGameNetManager.GetInstance();

    /// <summary>From now on the test lobby and the test room stand in for the real ones.</summary>
    public static void ReplaceMenus()
    {
        Scenes.Add(iGameApp.CoopLobbyScene, () => new SceneNode("Lobby").Add<iLobbyUI>());
        Scenes.Add(CGameNetAccepter.RoomScene, () => new SceneNode("Room").Add<iRoomUI>());
    }

    protected override void OnStart()
    {
        ReplaceMenus();
        if (iGameApp.GetInstance().m_GameData.m_DataCenter.NickName is { Length: > 0 } name)
            Net.UserName = name;
    }

    protected override void OnGui()
    {
        int half = Screen.Width / 2;
        var column = GuiCursor.Column(new Rect(Net.IsConnected() ? half : Margin, Margin, half - Margin, Screen.Height));
        if (!Gui.Button(column.Next(), Net.IsConnected() ? "Refresh" : "Connect"))
            return;

        if (Net.IsConnected())
        {
            Net.SearchRoom();
            return;
        }

        var server = iServerVerify.GetInstance().GetServerConfigInfo().GetGameServerInfoRandom() ?? UsualRooms();
        Net.Connect(server.sUrl, server.nPort, server.nGroup);
    }

    static CGameServerInfo UsualRooms()
    {
        var server = new Uri(AccountServer.IsChosen ? AccountServer.Address : $"http://127.0.0.1:{ServerFiles.UsualPort}");
        return new CGameServerInfo(server.IdnHost, server.Port + 1, 0);
    }
}

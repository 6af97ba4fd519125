using Zelko.VNetSdk;

namespace Zelko;

// Turns the client's events into the callbacks that the co-op manager installs.
public sealed partial class VNetManager
{
    public delegate void OnCommonFunc();
    public delegate void OnEnterRoomFunc(VNetRoom? room);
    public delegate void OnRoomListFunc(List<VNetRoom> ltRoom);
    public delegate void OnCreateRoomFunc(int nRoomId);
    public delegate void OnRoomMasterChangeFunc(VNetUser? master);
    public delegate void OnUserEnterRoomFunc(VNetUser user);
    public delegate void OnCustomMsgFunc(VNetUser? sender, int nMsg, TypedObject? data);

    public OnCommonFunc? m_OnConnectSuccess;

    /// <summary>A connection that stood has been lost.</summary>
    public OnCommonFunc? m_OnConnectFailed;

    /// <summary>No connection came about.</summary>
    public OnCommonFunc? m_OnConnectTimeout;

    /// <summary>This client has closed the connection.</summary>
    public OnCommonFunc? m_OnConnectDisconnect;

    public OnCommonFunc? m_OnLoginSuccess;
    public OnCommonFunc? m_OnLoginFailed;
    public OnRoomListFunc? m_OnRoomList;
    public OnCreateRoomFunc? m_OnCreateRoom;
    public OnCommonFunc? m_OnJoinFailed;
    public OnEnterRoomFunc? m_OnEnterRoom;
    public OnEnterRoomFunc? m_OnLeaveRoom;
    public OnCommonFunc? m_OnRoomStart;
    public OnRoomMasterChangeFunc? m_OnRoomMasterChange;
    public OnCommonFunc? m_OnRoomCommentChange;
    public OnUserEnterRoomFunc? m_OnUserEnterRoom;
    public OnUserEnterRoomFunc? m_OnUserLeaveRoom;
    public OnCustomMsgFunc? m_OnCustomMsgFunc;

    public void SetCustomMsgFunc(OnCustomMsgFunc func)
    {
        Log.Info($"SetCustomMsgFunc {func}");
        m_OnCustomMsgFunc = func;
    }

    public void ClearCustomMsgFunc() => m_OnCustomMsgFunc = null;

    public void Register()
    {
        if (NetObject is not { } client)
            return;

        client.AddEventListener(VNetEventSystem.CONNECTION, _ => Tell("OnConnectSuccess", m_OnConnectSuccess));
        client.AddEventListener(VNetEventSystem.CONNECTION_KILLED, _ => Tell("OnConnectKilled", m_OnConnectFailed));
        client.AddEventListener(VNetEventSystem.CONNECTION_TIMEOUT, _ => Tell("OnConnectTimeout", m_OnConnectTimeout));
        client.AddEventListener(VNetEventSystem.DISCONNECT, _ => Tell("OnDisConnect", m_OnConnectDisconnect));
        client.AddEventListener(VNetEventSystem.LOGIN, OnLogin);
        client.AddEventListener(VNetEventSystem.REVERSE_HEART_TIMEOUT, _ => Log.Info("OnHeartTimeout"));
        client.AddEventListener(VNetEventRoom.GET_ROOM_LIST, OnRoomList);
        client.AddEventListener(VNetEventRoom.ROOM_CREATION, OnCreateRoom);
        client.AddEventListener(VNetEventRoom.ROOM_MASTER_CHANGE, OnRoomMasterChange);
        client.AddEventListener(VNetEventRoom.ROOM_JOIN, OnJoinRoom);
        client.AddEventListener(VNetEventRoom.USER_ENTER_ROOM, OnUserEnterRoom);
        client.AddEventListener(VNetEventRoom.USER_EXIT_ROOM, OnUserExitRoom);
        client.AddEventListener(VNetEventRoom.USER_BE_KICKED, OnUserExitRoom);
        client.AddEventListener(VNetEventRoom.ROOM_VARIABLES_UPDATE, OnRoomVarChange);
        client.AddEventListener(VNetEventRoom.ROOM_START, _ => m_OnRoomStart?.Invoke());
        client.AddEventListener(VNetEventRoom.ROOM_COMMENT_CHANGE, _ => m_OnRoomCommentChange?.Invoke());
        client.AddEventListener(VNetEventRoom.OBJECT_MESSAGE, OnCustomMsg);
    }

    public void Unregister() => NetObject?.RemoveAllEventListeners();

    static void Tell(string what, OnCommonFunc? callback)
    {
        Log.Info(what);
        callback?.Invoke();
    }

    void OnLogin(VNetEventData reply)
    {
        if (reply.Get<SysLoginResCmd.Result>("result") == SysLoginResCmd.Result.ok)
            Tell("OnLoginSuccess", m_OnLoginSuccess);
        else
            Tell("OnLoginFailed", m_OnLoginFailed);
    }

    void OnRoomList(VNetEventData reply)
    {
        Log.Info($"OnRoomList page = {reply.data["curPage"]} pagenum = {reply.data["pageSum"]}  listtype = {reply.data["roomListType"]}");
        m_OnRoomList?.Invoke(reply.Get<List<VNetRoom>>("roomList") ?? []);
    }

    void OnCreateRoom(VNetEventData reply)
    {
        Log.Info("OnCreateRoom");
        if (reply.Get<RoomCreateResCmd.Result>("result") == RoomCreateResCmd.Result.ok)
            m_OnCreateRoom?.Invoke(reply.Get<ushort>("roomId"));
        else
            Log.Warning("cant create room!");
    }

    void OnRoomMasterChange(VNetEventData notice)
    {
        Log.Info("OnRoomMasterChange");
        m_OnRoomMasterChange?.Invoke(notice.Get<VNetUser>("user"));
    }

    // A refusal is no fault: another player may have taken the last seat since the list was made.
    void OnJoinRoom(VNetEventData reply)
    {
        if (reply.Get<VNetRoom>("room") is not { } room)
        {
            Tell($"OnJoinRoom failed result = {reply.data["result"]}", m_OnJoinFailed);
            return;
        }

        Log.Info($"OnJoinRoom {room.Name}");
        m_OnEnterRoom?.Invoke(room);
    }

    void OnUserEnterRoom(VNetEventData notice)
    {
        Log.Info("OnUserEnterRoom");
        if (notice.Get<VNetUser>("user") is { } user)
            m_OnUserEnterRoom?.Invoke(user);
    }

    void OnUserExitRoom(VNetEventData notice)
    {
        Log.Info("OnUserExitRoom");
        if (notice.Get<VNetUser>("user") is not { } user)
            return;

        m_OnUserLeaveRoom?.Invoke(user);
        if (user.IsItMe)
            m_OnLeaveRoom?.Invoke(NetObject?.CurRoom);
    }

    void OnRoomVarChange(VNetEventData notice)
    {
        var key = notice.Get<VNetRoomVarType>("key");
        var (user, value) = (notice.Get<VNetUser>("user"), new BodyReader(NetObject?.CurRoom?.GetVariable(key)));
        Log.Info($"OnRoomVarChange {user?.Id} {user?.Name} {key} {value.Int("hunterlvl")} {value.Bool("limithunterlvl")}");
    }

    void OnCustomMsg(VNetEventData notice)
    {
        var (id, body) = Envelope.Open(notice.Get<TypedObject>("message"));
        m_OnCustomMsgFunc?.Invoke(notice.Get<VNetUser>("user"), (int)id, body);
    }
}

using Zelko.VNetSdk;
using static Zelko.VNetSdk.RoomCreateCmd;

namespace Zelko;

/// <summary>The one object through which the game talks to the room server. Without a connection every operation does nothing.</summary>
[Order(StepOrder.Network)]
public sealed partial class VNetManager : Component, IDisposable
{
    /// <summary>Opens the way to a host and port; asked when the first connection is made.</summary>
    public Func<string, int, IByteLink> OpenLink { get; set; } = static (host, port) => new SocketLink(host, port);

    /// <summary>The client, connected or not; none before the first <see cref="Connect"/>.</summary>
    public VNetObject? NetObject { get; private set; }

    /// <summary>The client, but only while it is connected.</summary>
    public VNetObject? Connection => NetObject?.IsContected() == true ? NetObject : null;

    /// <summary>Since its search for a room began. Whoever is out of a room without asking has been put out.</summary>
    public bool HasAskedToLeave { get; set; }

    public static VNetManager GetInstance() => Singles.OnNode<VNetManager>(nameof(VNetManager));

    // Not in the physics step: that stands still with the clock, and the heartbeat must not.
    protected override void OnFrame() => NetObject?.Update();

    protected override void OnLate() => NetObject?.Flush();

    public void Dispose() => NetObject?.Abort();

    /// <summary>Begins to connect. While an attempt is under way, it only gives that one up.</summary>
    public void Connect(string sAddress, int nPort)
    {
        var client = NetObject ??= new VNetObject(OpenLink);
        if (client.IsContected())
        {
            Log.Info("connect is alreay worked");
            return;
        }

        client.Close();
        if (client.GetStatus() == VNetObject.STATUS.kReady)
        {
            Log.Info($"Connect {sAddress} port {nPort}");
            client.Connect(sAddress, nPort);
        }

        Unregister();
        Register();
    }

    /// <summary>Ends the connection, or the attempt at one.</summary>
    public void DisConnect()
    {
        if (NetObject?.GetStatus() is VNetObject.STATUS.kConnected or VNetObject.STATUS.kConnecting)
            NetObject.Close();
    }

    /// <summary>Rooms are anonymous: the password is never sent.</summary>
    public void Login(string sUserName, string sPassword) => NetObject?.Send(new LoginRequest(sUserName));

    public void ApplyRoomList(int nGroup, int nPage, int nPageSize, RoomDragListCmd.ListType type) =>
        Connection?.Send(new GetRoomListRequest(nGroup, nPage, nPageSize, type));

    public void CreateRoom(
        string sName, string sPassword, int nGroup, int nMaxUsers, RoomType type, RoomSwitchMasterType switchMaster, string sComment) =>
        Connection?.Send(new CreateRoomRequest(sName, sPassword, nGroup, nMaxUsers, type, switchMaster, sComment));

    public void JoinRoom(int nRoomId, string sPassword) => Connection?.Send(new JoinRoomRequest(nRoomId, sPassword));

    public void LeaveRoom()
    {
        HasAskedToLeave = true;
        Connection?.Send(new LeaveRoomRequest());
    }

    public void StartRoom() => Connection?.Send(new RoomStartRequest());

    public void SetRoomVar(VNetRoomVarType key, TypedObject value) => Connection?.Send(new SetRoomVariableRequest(key, value));

    public void SetRoomComment(int nRoomId, string sComment) => Connection?.Send(new SetRoomCommentRequest(nRoomId, sComment));

    /// <summary>Sends a message to everyone in the room, the sender included.</summary>
    public void BroadcastMessage(nmsg_struct message) => Connection?.Send(new BroadcastMessageRequest(Envelope.Seal(message)));

    public void SendMessage(int nUserId, nmsg_struct message) =>
        Connection?.Send(new ObjectMessageRequest(nUserId, Envelope.Seal(message)));

    public void SendMessage(VNetUser user, nmsg_struct message) => SendMessage(user.Id, message);
}

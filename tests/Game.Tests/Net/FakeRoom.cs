using Zelko.VNetSdk;

namespace Zelko.Tests;

/// <summary>A room of two that keeps what the local player sends to it.</summary>
public sealed class FakeRoom : IRoomClient
{
    public static FakeRoom Join(bool asMaster)
    {
        var client = new FakeRoom();
        var other = new VNetUser(2, "other");
        client.CurRoom = new VNetRoom { RoomMasterID = asMaster ? client.Myself.Id : other.Id, UserList = { client.Myself, other } };
        VNetManager.GetInstance().NetObject = client;
        return client;
    }

    public List<nmsg_struct> Sent { get; } = [];
    public bool IsConnected { get; private set; } = true;
    public VNetUser Myself { get; } = new(1, "me");
    public VNetRoom? CurRoom { get; private set; }

    public void Broadcast(nmsg_struct message) => Sent.Add(message);

    public void Send(int userId, nmsg_struct message) => Sent.Add(message);

    public void LeaveRoom() => CurRoom = null;

    public void Close() => IsConnected = false;
}

using Zelko.VNetSdk;

namespace Zelko;

/// <summary>The one object through which the game talks to the room server. Without a connection every operation does nothing.</summary>
public sealed class VNetManager : Component
{
    /// <summary>The client, connected or not; none while the game plays alone.</summary>
    public IRoomClient? NetObject { get; set; }

    /// <summary>The client, but only while it is connected.</summary>
    public IRoomClient? Connection => NetObject is { IsConnected: true } ? NetObject : null;

    public static VNetManager GetInstance() => Singles.OnNode<VNetManager>(nameof(VNetManager));

    public void DisConnect() => Connection?.Close();

    public void LeaveRoom() => Connection?.LeaveRoom();

    public void BroadcastMessage(nmsg_struct message) => Connection?.Broadcast(message);

    public void SendMessage(int nUserId, nmsg_struct message) => Connection?.Send(nUserId, message);

    public void SendMessage(VNetUser user, nmsg_struct message) => SendMessage(user.Id, message);
}

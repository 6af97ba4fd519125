using Zelko.VNetSdk;

namespace Zelko;

/// <summary>What the game needs of a connection to the room server.</summary>
public interface IRoomClient
{
    bool IsConnected { get; }

    /// <summary>The local player, as the server knows it.</summary>
    VNetUser Myself { get; }

    VNetRoom? CurRoom { get; }

    /// <summary>Sends a message to everyone in the room, the sender included.</summary>
    void Broadcast(nmsg_struct message);

    void Send(int userId, nmsg_struct message);

    void LeaveRoom();

    void Close();
}

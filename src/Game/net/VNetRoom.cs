namespace Zelko.VNetSdk;

/// <summary>A user of the room server.</summary>
public sealed record VNetUser(int Id, string Name);

/// <summary>A room on the room server, with the users in it.</summary>
public sealed class VNetRoom
{
    public int Id;
    public string Name = "";
    public int RoomMasterID;
    public readonly List<VNetUser> UserList = [];

    public int UserCount => UserList.Count;
}

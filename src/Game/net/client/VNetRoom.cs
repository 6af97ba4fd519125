namespace Zelko.VNetSdk;

public enum VNetRoomVarType { RoomRight }

/// <summary>A room on the room server. The client knows the users and variables only of the one that it has joined.</summary>
public sealed class VNetRoom(int id, string name, int groupId = 0)
{
    const int GamingState = 1;

    readonly VNetUserManager userManager = new();
    readonly Dictionary<VNetRoomVarType, TypedObject> variables = [];
    int userCount;

    public int Id => id;
    public int GroupId => groupId;
    public string Name { get; set; } = name;
    public string CreaterName { get; set; } = "";

    /// <summary>The comment, by which a searching client tells whether the room suits it.</summary>
    public string Commnet { get; set; } = "";

    public bool IsJoined { get; set; }
    public bool IsGaming { get; set; }
    public bool IsPasswordProtected { get; set; }
    public int MaxUsers { get; set; }
    public int RoomMasterID { get; set; }

    public VNetUser? RoomMaster => GetUserById(RoomMasterID);

    /// <summary>The known members of a joined room; for any other, what the server's list has said.</summary>
    public int UserCount { get => IsJoined ? userManager.UserCount : userCount; set => userCount = value; }

    public List<VNetUser> UserList => userManager.GetUserList();

    public static VNetRoom FromRoomInfo(RoomDragListResCmd.RoomInfo info) => new(info.m_room_id, info.m_room_name, info.m_group_id)
    {
        IsPasswordProtected = info.m_passworded != 0,
        UserCount = info.m_online_user,
        MaxUsers = info.m_max_user,
        IsGaming = info.m_state == GamingState,
        CreaterName = info.m_creater_name,
        RoomMasterID = info.m_master_id,
        Commnet = info.m_comment,
    };

    public void Joined() => IsJoined = true;

    public VNetUser? GetUserById(int userId) => userManager.GetUserById(userId);

    public void AddUser(VNetUser user) => userManager.AddUser(user);

    public void RemoveUser(VNetUser user) => userManager.RemoveUser(user);

    public bool ContainsUser(VNetUser user) => userManager.ContainsUser(user);

    public IReadOnlyDictionary<VNetRoomVarType, TypedObject> GetVariables() => variables;

    public TypedObject? GetVariable(VNetRoomVarType key) => variables.GetValueOrDefault(key);

    public void SetVariable(VNetRoomVarType key, TypedObject value) => variables[key] = value;

    public bool ContainsVariable(VNetRoomVarType key) => variables.ContainsKey(key);

    /// <summary>Removes a variable of the room, whatever the name says.</summary>
    public void RemoveUserVariable(VNetRoomVarType key) => variables.Remove(key);

    public override string ToString() => $"[Room: {Name}, Id: {Id}, GroupId: {GroupId}]";
}

namespace Zelko.VNetSdk;

/// <summary>The keys of a user's variables are plain numbers.</summary>
public enum VNetUserVarType;

/// <summary>The keys of a user's status values are plain numbers.</summary>
public enum VNetUserStatusType;

/// <summary>A user of the room server.</summary>
public sealed class VNetUser(int id, string name, bool isItMe = false)
{
    readonly Dictionary<VNetUserVarType, TypedObject> variables = [];

    public int Id => id;
    public string Name => name;
    public bool IsItMe => isItMe;

    /// <summary>The seat in the room; -1 without one.</summary>
    public int SitIndex { get; private set; } = -1;

    public void SetIndex(int seat) => SitIndex = seat;

    public bool IsJoinedInRoom(VNetRoom room) => room.ContainsUser(this);

    public IReadOnlyDictionary<VNetUserVarType, TypedObject> GetVariables() => variables;

    public TypedObject? GetVariable(VNetUserVarType key) => variables.GetValueOrDefault(key);

    public void SetVariable(VNetUserVarType key, TypedObject value) => variables[key] = value;

    public bool ContainsVariable(VNetUserVarType key) => variables.ContainsKey(key);

    public void RemoveUserVariable(VNetUserVarType key) => variables.Remove(key);

    public override string ToString() => $"[User: {Name}, Id: {Id}, isMe: {(IsItMe ? "true" : "false")}]";
}

/// <summary>The users of one room, in the order in which they became known.</summary>
public sealed class VNetUserManager
{
    readonly OrderedDictionary<int, VNetUser> usersById = [];

    public int UserCount => usersById.Count;

    /// <summary>A user of that id who is there already stays.</summary>
    public void AddUser(VNetUser user) => usersById.TryAdd(user.Id, user);

    public void AddUserInternal(VNetUser user) => usersById[user.Id] = user;

    public void RemoveUser(VNetUser user) => RemoveUserById(user.Id);

    public void RemoveUserById(int id) => usersById.Remove(id);

    public VNetUser? GetUserById(int id) => usersById.GetValueOrDefault(id);

    public bool ContainsUser(VNetUser user) => ContainsUserId(user.Id);

    public bool ContainsUserId(int id) => usersById.ContainsKey(id);

    public List<VNetUser> GetUserList() => [.. usersById.Values];

    public void ClearAll() => usersById.Clear();
}

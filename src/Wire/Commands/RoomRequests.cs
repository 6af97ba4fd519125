using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

/// <summary>A packet of the room protocol being written. Its subclasses are what a client can ask.</summary>
public class RoomCmd(CMD cmd) : Packer
{
    public Packet? MakePacket() => MakePacket(PROTOCOLS.room, cmd);
}

public sealed class RoomDragListCmd : RoomCmd
{
    public enum ListType { all, not_full, not_full_not_game }

    public RoomDragListCmd(int groupId, int page, int pageSize, ListType type) : base(CMD.room_drag_list) =>
        PushNumbers(groupId, page, pageSize, (int)type);
}

public sealed class RoomCreateCmd : RoomCmd
{
    public enum RoomType { open, limit }

    /// <summary>Whether the room gets a new master when its master leaves, or ends.</summary>
    public enum RoomSwitchMasterType { None, Auto }

    public RoomCreateCmd(
        string name, string password, int groupId, int maxUsers, RoomType type, RoomSwitchMasterType switchMaster, string comment)
        : base(CMD.room_create)
    {
        PushString(name);
        PushString(password);
        PushNumbers(groupId, maxUsers, (int)type, (int)switchMaster);
        PushString(comment);
    }
}

public sealed class RoomDestroyCmd() : RoomCmd(CMD.room_destroy);

public sealed class RoomJoinCmd : RoomCmd
{
    public RoomJoinCmd(int roomId, string? password) : base(CMD.room_join)
    {
        PushNumbers(roomId);
        PushString(password ?? "");
    }
}

public sealed class RoomLeaveCmd() : RoomCmd(CMD.room_leave);

public sealed class RoomKickUserCmd : RoomCmd
{
    public RoomKickUserCmd(int userId) : base(CMD.room_kick_user) => PushNumbers(userId);
}

public sealed class RoomRenameCmd : RoomCmd
{
    public RoomRenameCmd(string name) : base(CMD.room_rename) => PushString(name);
}

/// <summary>A request that carries an object under a number: a key, or the id of a user.</summary>
public abstract class RoomObjectCmd : RoomCmd
{
    protected RoomObjectCmd(CMD cmd, int number, ITypedObject value) : base(cmd)
    {
        PushNumbers(number);
        PushObject(value);
    }
}

public sealed class RoomSetVarCmd(int key, ITypedObject value) : RoomObjectCmd(CMD.room_set_var, key, value);

public sealed class RoomSetUserVarCmd(int key, ITypedObject value) : RoomObjectCmd(CMD.room_set_user_var, key, value);

public sealed class RoomSetUserStatusCmd(int key, ITypedObject value) : RoomObjectCmd(CMD.room_set_user_status, key, value);

public sealed class RoomSendMsgCmd(int userId, ITypedObject message) : RoomObjectCmd(CMD.room_send_msg, userId, message);

public sealed class RoomBroadcastMsgCmd : RoomCmd
{
    public RoomBroadcastMsgCmd(ITypedObject message) : base(CMD.room_broadcast_msg) => PushObject(message);
}

public sealed class RoomLockReqCmd : RoomCmd
{
    public RoomLockReqCmd(string key) : base(CMD.room_lock_req) => PushString(key);
}

public sealed class RoomUnlockReqCmd : RoomCmd
{
    public RoomUnlockReqCmd(string key) : base(CMD.room_unlock_req) => PushString(key);
}

public sealed class RoomStartReqCmd() : RoomCmd(CMD.room_start);

public sealed class RoomCommentChangeReqCmd : RoomCmd
{
    public RoomCommentChangeReqCmd(int roomId, string comment) : base(CMD.room_set_create_param)
    {
        PushNumbers(roomId);
        PushString(comment);
    }
}

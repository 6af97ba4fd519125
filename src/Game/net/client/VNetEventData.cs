using Zelko.VNetSdk.BinaryProtocol;
using static Zelko.VNetSdk.VNetEventRoom;

namespace Zelko.VNetSdk;

/// <summary>What an event tells its listeners, by key. Reading a packet into it also brings the client's models up to date.</summary>
public sealed class VNetEventData
{
    public readonly Dictionary<string, object?> data = [];

    /// <summary>The value under a key; the default when there is none of that type.</summary>
    public T? Get<T>(string key) => data.GetValueOrDefault(key) is T value ? value : default;

    /// <summary>False when the packet cannot be read, or poses as an event of the connection.</summary>
    public bool CreateDataWithPacket(VNetEventSystem id, Packet packet, VNetObject client) => id switch
    {
        VNetEventSystem.HEARTBEAT => Read<SysHeartbeatResCmd>(packet, client, ToVNetEventData),
        VNetEventSystem.LOGIN => Read<SysLoginResCmd>(packet, client, ToVNetEventData),
        _ => !Enum.IsDefined(id),
    };

    /// <summary>False when the packet cannot be read. A command without a reader gives no data.</summary>
    public bool CreateDataWithPacket(VNetEventRoom id, Packet packet, VNetObject client) => id switch
    {
        GET_ROOM_LIST => Read<RoomDragListResCmd>(packet, client, ToVNetEventData),
        ROOM_CREATION => Read<RoomCreateResCmd>(packet, client, ToVNetEventData),
        ROOM_REMOVE_RES => Read<RoomDestroyResCmd>(packet, client, ToVNetEventData),
        ROOM_JOIN => Read<RoomJoinResCmd>(packet, client, ToVNetEventData),
        USER_ENTER_ROOM => Read<RoomJoinNotifyCmd>(packet, client, ToVNetEventData),
        USER_EXIT_ROOM => Read<RoomLeaveNotifyCmd>(packet, client, ToVNetEventData),
        USER_BE_KICKED => Read<RoomKickUserNotifyCmd>(packet, client, ToVNetEventData),
        ROOM_NAME_CHANGE => Read<RoomRenameNotifyCmd>(packet, client, ToVNetEventData),
        ROOM_VARIABLES_UPDATE => Read<RoomVarNotifyCmd>(packet, client, ToVNetEventData),
        USER_VARIABLES_UPDATE => Read<RoomUserVarNotifyCmd>(packet, client, ToVNetEventData),
        USER_STATE => Read<RoomUserStatusNotifyCmd>(packet, client, ToVNetEventData),
        OBJECT_MESSAGE => Read<RoomMsgNotifyCmd>(packet, client, ToVNetEventData),
        LOCK_STH => Read<RoomLockResCmd>(packet, client, ToVNetEventData),
        UNLOCK_STH => Read<RoomUnlockResCmd>(packet, client, ToVNetEventData),
        ROOM_START => Read<RoomStartNotifyCmd>(packet, client, ToVNetEventData),
        ROOM_MASTER_CHANGE => Read<RoomCreaterChangeNotifyCmd>(packet, client, ToVNetEventData),
        ROOM_COMMENT_CHANGE => Read<RoomCommentChangeNotifyCmd>(packet, client, ToVNetEventData),
        _ => true,
    };

    static bool Read<T>(Packet packet, VNetObject client, Action<T, VNetObject> take) where T : UnPacker, new()
    {
        var reader = new T();
        if (!reader.ParserPacket(packet))
            return false;

        take(reader, client);
        return true;
    }

    void Put(params ReadOnlySpan<(string Key, object? Value)> entries)
    {
        foreach (var (key, value) in entries)
            if (value != null)
                data[key] = value;
    }

    void ToVNetEventData(SysHeartbeatResCmd reply, VNetObject client)
    {
        client.OnHeartBeatProess((long)reply.m_server_time);
        Put(("serverTime", (long)reply.m_server_time));
    }

    void ToVNetEventData(SysLoginResCmd reply, VNetObject client)
    {
        Put(("result", reply.m_result), ("userId", reply.m_user_id), ("nickName", reply.m_nickname));
        if (reply.m_result == SysLoginResCmd.Result.ok)
            client.Myself = new VNetUser(reply.m_user_id, reply.m_nickname, isItMe: true);
    }

    void ToVNetEventData(RoomDragListResCmd reply, VNetObject client) => Put(
        ("curPage", reply.m_cur_page), ("pageSum", reply.m_page_sum), ("roomListType", reply.m_list_type),
        ("roomList", reply.m_room_list.ConvertAll(VNetRoom.FromRoomInfo)));

    void ToVNetEventData(RoomCreateResCmd reply, VNetObject client) => Put(("result", reply.m_result), ("roomId", reply.m_room_id));

    void ToVNetEventData(RoomDestroyResCmd reply, VNetObject client) => Put(("result", reply.m_result));

    void ToVNetEventData(RoomLockResCmd reply, VNetObject client) => Put(("result", reply.m_result), ("key", reply.m_key));

    void ToVNetEventData(RoomUnlockResCmd reply, VNetObject client) => Put(("result", reply.m_result), ("key", reply.m_key));

    void ToVNetEventData(RoomJoinResCmd reply, VNetObject client)
    {
        Put(("result", reply.m_result));
        if (reply.m_result != RoomJoinResCmd.Result.ok || client.Myself is not { } me)
            return;

        var room = client.CurRoom = VNetRoom.FromRoomInfo(reply.m_room_info);
        me.SetIndex(reply.m_sit_index);
        room.AddUser(me);
        room.Joined();
        Put(("room", room));
    }

    void ToVNetEventData(RoomJoinNotifyCmd notice, VNetObject client)
    {
        var user = new VNetUser(notice.m_user_id, notice.m_nickname);
        user.SetIndex(notice.m_sit_index);
        client.CurRoom?.AddUser(user);
        Put(("user", user));
    }

    void ToVNetEventData(RoomLeaveNotifyCmd notice, VNetObject client) => TakeOut(notice, client);

    void ToVNetEventData(RoomKickUserNotifyCmd notice, VNetObject client) => TakeOut(notice, client);

    void TakeOut(RoomUserNotice notice, VNetObject client)
    {
        if (client.CurRoom is not { } room || room.GetUserById(notice.m_user_id) is not { } user)
            return;

        if (user.IsItMe)
            client.CurRoom = null;
        else
            room.RemoveUser(user);
        Put(("user", user));
    }

    void ToVNetEventData(RoomRenameNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.Name = notice.m_room_name;
        Put(("userId", notice.m_user_id), ("roomName", notice.m_room_name));
    }

    void ToVNetEventData(RoomVarNotifyCmd notice, VNetObject client)
    {
        if (client.CurRoom is not { } room)
            return;

        room.SetVariable((VNetRoomVarType)notice.m_key, notice.m_value);
        Put(("user", room.GetUserById(notice.m_user_id)), ("key", (VNetRoomVarType)notice.m_key));
    }

    void ToVNetEventData(RoomUserVarNotifyCmd notice, VNetObject client)
    {
        if ((client.Myself?.Id == notice.m_user_id ? client.Myself : client.CurRoom?.GetUserById(notice.m_user_id)) is not { } user)
            return;

        user.SetVariable((VNetUserVarType)notice.m_key, notice.m_value);
        Put(("user", user), ("key", (VNetUserVarType)notice.m_key));
    }

    void ToVNetEventData(RoomUserStatusNotifyCmd notice, VNetObject client) =>
        Put(("userId", notice.m_user_id), ("key", (VNetUserStatusType)notice.m_key), ("value", notice.m_value));

    void ToVNetEventData(RoomMsgNotifyCmd notice, VNetObject client) =>
        Put(("user", client.CurRoom?.GetUserById(notice.m_user_id)), ("message", notice.m_message));

    void ToVNetEventData(RoomStartNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.IsGaming = true;
        Put(("userId", notice.m_user_id));
    }

    void ToVNetEventData(RoomCreaterChangeNotifyCmd notice, VNetObject client)
    {
        if (client.CurRoom is not { } room || room.GetUserById(notice.m_user_id) is not { } master)
            return;

        room.RoomMasterID = master.Id;
        Put(("user", master));
    }

    void ToVNetEventData(RoomCommentChangeNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.Commnet = notice.m_comment;
        Put(("userId", notice.m_user_id), ("comment", notice.m_comment));
    }
}

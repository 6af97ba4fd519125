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
        VNetEventSystem.HEARTBEAT => Read<SysHeartbeatResCmd>(packet, client, TakeHeartBeat),
        VNetEventSystem.LOGIN => Read<SysLoginResCmd>(packet, client, TakeLogin),
        _ => !Enum.IsDefined(id),
    };

    /// <summary>False when the packet cannot be read. A command without a reader gives no data.</summary>
    public bool CreateDataWithPacket(VNetEventRoom id, Packet packet, VNetObject client) => id switch
    {
        GET_ROOM_LIST => Read<RoomDragListResCmd>(packet, client, TakeRoomList),
        ROOM_CREATION => Read<RoomCreateResCmd>(packet, client, (reply, _) => Put(("result", reply.m_result), ("roomId", reply.m_room_id))),
        ROOM_REMOVE_RES => Read<RoomDestroyResCmd>(packet, client, (reply, _) => Put(("result", reply.m_result))),
        ROOM_JOIN => Read<RoomJoinResCmd>(packet, client, TakeJoin),
        USER_ENTER_ROOM => Read<RoomJoinNotifyCmd>(packet, client, TakeNewcomer),
        USER_EXIT_ROOM => Read<RoomLeaveNotifyCmd>(packet, client, TakeLeaver),
        USER_BE_KICKED => Read<RoomKickUserNotifyCmd>(packet, client, TakeLeaver),
        ROOM_NAME_CHANGE => Read<RoomRenameNotifyCmd>(packet, client, TakeRoomName),
        ROOM_VARIABLES_UPDATE => Read<RoomVarNotifyCmd>(packet, client, TakeRoomVariable),
        USER_VARIABLES_UPDATE => Read<RoomUserVarNotifyCmd>(packet, client, TakeUserVariable),
        USER_STATE => Read<RoomUserStatusNotifyCmd>(packet, client, TakeUserStatus),
        OBJECT_MESSAGE => Read<RoomMsgNotifyCmd>(packet, client, TakeMessage),
        LOCK_STH => Read<RoomLockResCmd>(packet, client, (reply, _) => Put(("result", reply.m_result), ("key", reply.m_key))),
        UNLOCK_STH => Read<RoomUnlockResCmd>(packet, client, (reply, _) => Put(("result", reply.m_result), ("key", reply.m_key))),
        ROOM_START => Read<RoomStartNotifyCmd>(packet, client, TakeStart),
        ROOM_MASTER_CHANGE => Read<RoomCreaterChangeNotifyCmd>(packet, client, TakeMaster),
        ROOM_COMMENT_CHANGE => Read<RoomCommentChangeNotifyCmd>(packet, client, TakeComment),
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
            if (value is not null)
                data[key] = value;
    }

    void TakeHeartBeat(SysHeartbeatResCmd reply, VNetObject client)
    {
        client.OnHeartBeatProess((long)reply.m_server_time);
        Put(("serverTime", (long)reply.m_server_time));
    }

    void TakeLogin(SysLoginResCmd reply, VNetObject client)
    {
        Put(("result", reply.m_result), ("userId", reply.m_user_id), ("nickName", reply.m_nickname));
        if (reply.m_result == SysLoginResCmd.Result.ok)
            client.Myself = new VNetUser(reply.m_user_id, reply.m_nickname, isItMe: true);
    }

    void TakeRoomList(RoomDragListResCmd reply, VNetObject client) => Put(
        ("curPage", reply.m_cur_page), ("pageSum", reply.m_page_sum), ("roomListType", reply.m_list_type),
        ("roomList", reply.m_room_list.ConvertAll(VNetRoom.FromRoomInfo)));

    void TakeJoin(RoomJoinResCmd reply, VNetObject client)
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

    void TakeNewcomer(RoomJoinNotifyCmd notice, VNetObject client)
    {
        var user = new VNetUser(notice.m_user_id, notice.m_nickname);
        user.SetIndex(notice.m_sit_index);
        client.CurRoom?.AddUser(user);
        Put(("user", user));
    }

    void TakeLeaver(RoomUserNotice notice, VNetObject client)
    {
        if (client.CurRoom is not { } room || room.GetUserById(notice.m_user_id) is not { } user)
            return;

        if (user.IsItMe)
            client.CurRoom = null;
        else
            room.RemoveUser(user);
        Put(("user", user));
    }

    void TakeRoomName(RoomRenameNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.Name = notice.m_room_name;
        Put(("userId", notice.m_user_id), ("roomName", notice.m_room_name));
    }

    void TakeRoomVariable(RoomVarNotifyCmd notice, VNetObject client)
    {
        if (client.CurRoom is not { } room)
            return;

        room.SetVariable((VNetRoomVarType)notice.m_key, notice.m_value);
        Put(("user", room.GetUserById(notice.m_user_id)), ("key", (VNetRoomVarType)notice.m_key));
    }

    void TakeUserVariable(RoomUserVarNotifyCmd notice, VNetObject client)
    {
        if ((client.Myself?.Id == notice.m_user_id ? client.Myself : client.CurRoom?.GetUserById(notice.m_user_id)) is not { } user)
            return;

        user.SetVariable((VNetUserVarType)notice.m_key, notice.m_value);
        Put(("user", user), ("key", (VNetUserVarType)notice.m_key));
    }

    void TakeUserStatus(RoomUserStatusNotifyCmd notice, VNetObject client) =>
        Put(("userId", notice.m_user_id), ("key", (VNetUserStatusType)notice.m_key), ("value", notice.m_value));

    void TakeMessage(RoomMsgNotifyCmd notice, VNetObject client) =>
        Put(("user", client.CurRoom?.GetUserById(notice.m_user_id)), ("message", notice.m_message));

    void TakeStart(RoomStartNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.IsGaming = true;
        Put(("userId", notice.m_user_id));
    }

    void TakeMaster(RoomCreaterChangeNotifyCmd notice, VNetObject client)
    {
        if (client.CurRoom is not { } room || room.GetUserById(notice.m_user_id) is not { } master)
            return;

        room.RoomMasterID = master.Id;
        Put(("user", master));
    }

    void TakeComment(RoomCommentChangeNotifyCmd notice, VNetObject client)
    {
        client.CurRoom?.Commnet = notice.m_comment;
        Put(("userId", notice.m_user_id), ("comment", notice.m_comment));
    }
}

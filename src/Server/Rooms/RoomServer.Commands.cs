using ListType = Zelko.VNetSdk.RoomDragListCmd.ListType;
using LockResult = Zelko.VNetSdk.RoomLockResCmd.Result;

namespace Zelko.Server;

// Reading each request. Its fields are read whether or not it will be ignored, so that a short one always ends the connection.
public sealed partial class RoomServer
{
    void Serve(Client client, Request request, long now)
    {
        if (request.Protocol == PROTOCOLS.sys)
            ServeSystem(client, request, now);
        else if (client.Id != 0)
            ServeRoom(client, request);
        else
            throw new InvalidDataException("a room command before the login");
    }

    void ServeSystem(Client client, Request request, long now)
    {
        switch (request.Command)
        {
            case CMD.sys_heartbeat: Heartbeat(client, request, now); break;
            case CMD.sys_login: LogIn(client, request); break;
            case CMD.sys_logout: Disconnect(client); break;
        }
    }

    void ServeRoom(Client client, Request request)
    {
        switch (request.Command)
        {
            case CMD.room_drag_list: List(client, request); break;
            case CMD.room_create: Create(client, request); break;
            case CMD.room_destroy: lobby.Destroy(client); break;
            case CMD.room_join: lobby.Join(client, roomId: request.Number(), password: request.Text()); break;
            case CMD.room_leave: lobby.Leave(client); break;
            case CMD.room_kick_user: lobby.Kick(client, userId: request.Number()); break;
            case CMD.room_rename: Rename(client, request.Name()); break;
            case CMD.room_set_var: SetRoomVariable(client, key: request.Number(), request.Object()); break;
            case CMD.room_set_user_var: SetUserVariable(client, key: request.Number(), request.Object()); break;
            case CMD.room_set_user_status: SetStatus(client, key: request.Number(), request.Object()); break;
            case CMD.room_send_msg: SendTo(client, userId: request.Number(), request.Object()); break;
            case CMD.room_broadcast_msg: Broadcast(client, request.Object()); break;
            case CMD.room_lock_req: Lock(client, key: request.Text()); break;
            case CMD.room_unlock_req: Unlock(client, key: request.Text()); break;
            case CMD.room_start: lobby.Start(client); break;
            case CMD.room_set_create_param: SetComment(client, roomId: request.Number(), request.Text()); break;
        }
    }

    static void Heartbeat(Client client, Request request, long now)
    {
        _ = request.Number(); // The last round trip.
        client.Send(new Answer(CMD.sys_heartbeat_res, PROTOCOLS.sys).Time(now).Seal());
    }

    void LogIn(Client client, Request request)
    {
        _ = (request.Text(), request.Text()); // Account and password: rooms are anonymous.
        lobby.LogIn(client, request.Name());
    }

    void List(Client client, Request request) =>
        lobby.List(client, group: request.Number(), page: request.Number(), pageSize: request.Number(), (ListType)request.Number());

    void Create(Client client, Request request)
    {
        var (name, password, group, capacity) = (request.Name(), request.Text(), request.Number(), request.Number());
        _ = request.Number(); // The room's type: the password alone decides.
        lobby.Create(client, new Room(client)
        {
            Name = name,
            Password = password,
            Group = group,
            Capacity = Math.Clamp((int)capacity, 1, Room.MostMembers),
            OutlivesMaster = request.Number() == (int)RoomCreateCmd.RoomSwitchMasterType.Auto,
            Comment = request.Text(),
        });
    }

    static void Rename(Client client, string name) => client.Room?.Rename(client, name);

    static void SetComment(Client client, ushort roomId, string comment) => client.Room?.SetComment(client, roomId, comment);

    static void SetRoomVariable(Client client, ushort key, ReadOnlySpan<byte> value) =>
        client.Room?.SetRoomVariable(client, key, ValueNotice(CMD.room_var_notify, client, key, value));

    static void SetUserVariable(Client client, ushort key, ReadOnlySpan<byte> value) =>
        client.Room?.SetUserVariable(client, key, ValueNotice(CMD.room_user_var_notify, client, key, value));

    static void SetStatus(Client client, ushort key, ReadOnlySpan<byte> value) =>
        client.Room?.Broadcast(client, ValueNotice(CMD.room_user_status_notify, client, key, value));

    static void SendTo(Client client, ushort userId, ReadOnlySpan<byte> message) =>
        client.Room?.SendTo(client, userId, MessageNotice(client, message));

    static void Broadcast(Client client, ReadOnlySpan<byte> message) => client.Room?.Broadcast(client, MessageNotice(client, message));

    static void Lock(Client client, string key) => client.Send(LockReply(CMD.room_lock_res, client.Room?.TryLock(client, key), key));

    static void Unlock(Client client, string key) => client.Send(LockReply(CMD.room_unlock_res, client.Room?.TryUnlock(client, key), key));

    static byte[]? ValueNotice(CMD notice, Client sender, ushort key, ReadOnlySpan<byte> value) =>
        new Answer(notice).Numbers(sender.Id, key).Object(value).Seal();

    static byte[]? MessageNotice(Client sender, ReadOnlySpan<byte> message) =>
        new Answer(CMD.room_msg_notify).Numbers(sender.Id).Object(message).Seal();

    static byte[]? LockReply(CMD reply, bool? granted, string key) =>
        new Answer(reply).Numbers((int)(granted == true ? LockResult.ok : LockResult.error)).Text(key).Seal();
}

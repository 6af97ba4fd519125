using System.Net;
using CreateResult = Zelko.VNetSdk.RoomCreateResCmd.Result;
using JoinResult = Zelko.VNetSdk.RoomJoinResCmd.Result;
using ListType = Zelko.VNetSdk.RoomDragListCmd.ListType;
using RoomInfo = Zelko.VNetSdk.RoomDragListResCmd.RoomInfo;

namespace Zelko.Server;

/// <summary>The users and the rooms of a server, and every change of who is where.</summary>
sealed class Lobby(Action<IPAddress, string>? log)
{
    const int LargestPage = 30;

    readonly Lock gate = new();
    readonly IdTable<Client> users = new();
    readonly IdTable<Room> rooms = new();
    readonly List<Room> newestFirst = [];

    public void LogIn(Client client, string nickname)
    {
        using var held = gate.EnterScope();
        if (client.Id == 0 && !client.IsGone)
            (client.Id, client.Nickname) = (users.Add(client), nickname);

        var reply = new Answer(CMD.sys_login_res, PROTOCOLS.sys).Numbers((int)SysLoginResCmd.Result.ok, client.Id);
        client.Send(reply.Text(client.Nickname).Seal());
    }

    /// <summary>Removes all trace of a client that is gone.</summary>
    public void LogOut(Client client)
    {
        using var held = gate.EnterScope();
        Leave(client);
        DropReserved(client);
        users.Remove(client.Id);
    }

    public void List(Client client, ushort group, ushort page, int pageSize, ListType type)
    {
        using var held = gate.EnterScope();
        var listed = newestFirst.FindAll(room => room.Group == group && IsListed(room, type));
        pageSize = Math.Clamp(pageSize, 1, LargestPage);
        page = Math.Max(page, (ushort)1);
        int pages = Math.Max((listed.Count + pageSize - 1) / pageSize, 1);

        // Games look at the first 15 alone, and one home that made new parties without end would hide all others.
        var newestOfEachHome = listed.DistinctBy(room => room.Home);
        RoomInfo[] shown = [.. newestOfEachHome.Union(listed).Skip((page - 1) * pageSize).Take(pageSize).Select(room => room.Record)];
        client.Send(new Answer(CMD.room_drag_list_res).Numbers(page, pages, (int)type, shown.Length).Records(shown).Seal());
    }

    // A master who cannot lose the lead could hold whoever finds the room for good.
    static bool IsListed(Room room, ListType type) => !room.IsEmpty && room.OutlivesMaster && type switch
    {
        ListType.not_full => !room.IsFull,
        ListType.not_full_not_game => !room.IsFull && !room.IsStarted,
        _ => true,
    };

    public void Create(Client client, Room room)
    {
        using var held = gate.EnterScope();
        if (client.Room != null || client.IsGone)
        {
            client.Send(Answer.Of(CMD.room_create_res, (int)CreateResult.full, 0));
            return;
        }

        DropReserved(client);
        client.Reserved = room;
        room.Id = rooms.Add(room);
        newestFirst.Insert(0, room);
        client.Send(Answer.Of(CMD.room_create_res, (int)CreateResult.ok, room.Id));
    }

    public void Join(Client client, ushort roomId, string password)
    {
        using var held = gate.EnterScope();
        var result = Admit(client, rooms[roomId], password);
        if (result == JoinResult.ok)
            Welcome(client);
        else
            client.Send(new Answer(CMD.room_join_res).Numbers((int)result, 0).Records(new RoomInfo()).Seal());
    }

    void Welcome(Client client)
    {
        if (client.Room == client.Reserved)
            log?.Invoke(client.Address, $"party {client.Room!.Id} of {client.Nickname}");
        DropReserved(client);
    }

    static JoinResult Admit(Client client, Room? room, string password)
    {
        if (client.Room != null || client.IsGone)
            return JoinResult.full;

        return room == null || (room.IsEmpty && room != client.Reserved) ? JoinResult.no_exist : room.Join(client, password);
    }

    public void Leave(Client client) => ChangeRoomOf(client, room => room.Leave(client));

    public void Kick(Client client, ushort userId) => ChangeRoomOf(client, room => room.Kick(client, userId));

    public void Destroy(Client client) => ChangeRoomOf(client, room => room.Destroy(client));

    public void Start(Client client)
    {
        using var held = gate.EnterScope();
        if (client.Room is { } room && room.TryStart(client))
            log?.Invoke(client.Address, $"party {room.Id} hunts: {room.MemberNames}");
    }

    public void CountWait(int milliseconds)
    {
        using var held = gate.EnterScope();
        newestFirst.ForEach(room => room.CountWait(milliseconds));
    }

    void ChangeRoomOf(Client client, Action<Room> change)
    {
        using var held = gate.EnterScope();
        if (client.Room is not { } room)
            return;

        change(room);
        if (room.IsEmpty)
            log?.Invoke(client.Address, $"party {room.Id} {(room.IsStarted ? "has ended its hunt" : "has parted")}");
        DropIfEmpty(room);
    }

    void DropReserved(Client client)
    {
        if (client.Reserved is { } room)
            DropIfEmpty(room);
        client.Reserved = null;
    }

    void DropIfEmpty(Room room)
    {
        if (!room.IsEmpty)
            return;

        rooms.Remove(room.Id);
        newestFirst.Remove(room);
    }
}

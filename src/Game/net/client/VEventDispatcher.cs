namespace Zelko.VNetSdk;

/// <summary>The ids from 992 on come from the connection itself; the others are those of the server's replies.</summary>
public enum VNetEventSystem
{
    HEARTBEAT = 2,
    LOGIN = 4,
    GetHostAddresses_Error = 992,
    REVERSE_HEART_RENEW = 993,
    REVERSE_HEART_WAITING = 994,
    REVERSE_HEART_TIMEOUT = 995,
    CONNECTION_TIMEOUT = 996,
    CONNECTION_KILLED = 997,
    DISCONNECT = 998,
    CONNECTION = 999,
}

/// <summary>Each id is that of the reply or notice which raises the event.</summary>
public enum VNetEventRoom
{
    GET_ROOM_LIST = CMD.room_drag_list_res,
    ROOM_CREATION = CMD.room_create_res,
    ROOM_REMOVE_RES = CMD.room_destroy_res,
    ROOM_REMOVE = CMD.room_destroy_notify,
    ROOM_JOIN = CMD.room_join_res,
    USER_ENTER_ROOM = CMD.room_join_notify,
    USER_EXIT_ROOM = CMD.room_leave_notify,
    USER_BE_KICKED = CMD.room_kick_user_notify,
    ROOM_NAME_CHANGE = CMD.room_rename_notify,
    ROOM_VARIABLES_UPDATE = CMD.room_var_notify,
    USER_VARIABLES_UPDATE = CMD.room_user_var_notify,
    USER_STATE = CMD.room_user_status_notify,
    OBJECT_MESSAGE = CMD.room_msg_notify,
    LOCK_STH = CMD.room_lock_res,
    UNLOCK_STH = CMD.room_unlock_res,
    ROOM_START = CMD.room_start_notify,
    ROOM_MASTER_CHANGE = CMD.room_creater_notify,
    ROOM_COMMENT_CHANGE = CMD.room_create_param_change,
}

public delegate void EventListenerDelegate(VNetEventData data);

/// <summary>Something whose events can be listened to.</summary>
public interface VDispatchable
{
    VEventDispatcher Dispatcher { get; }

    void AddEventListener(VNetEventSystem id, EventListenerDelegate listener);

    void AddEventListener(VNetEventRoom id, EventListenerDelegate listener);
}

/// <summary>Turns packets into events, and calls the listeners of each in the order in which they were added.</summary>
public sealed class VEventDispatcher(VNetObject target)
{
    readonly Dictionary<VNetEventSystem, EventListenerDelegate?> listeners_sys = [];
    readonly Dictionary<VNetEventRoom, EventListenerDelegate?> listeners_room = [];

    public void AddEventListener(VNetEventSystem id, EventListenerDelegate listener) => listeners_sys[id] = Chain(id) + listener;

    public void AddEventListener(VNetEventRoom id, EventListenerDelegate listener) => listeners_room[id] = Chain(id) + listener;

    public void RemoveEventListener(VNetEventSystem id, EventListenerDelegate listener) => listeners_sys[id] = Chain(id) - listener;

    public void RemoveEventListener(VNetEventRoom id, EventListenerDelegate listener) => listeners_room[id] = Chain(id) - listener;

    public void RemoveAll()
    {
        listeners_sys.Clear();
        listeners_room.Clear();
    }

    /// <summary>The packet updates the client's models even when nobody listens. An event of the connection has no packet.</summary>
    public void DispatchEvent(PROTOCOLS protocol, int id, BinaryProtocol.Packet? packet)
    {
        var data = new VNetEventData();
        bool isRead = packet == null || protocol switch
        {
            PROTOCOLS.sys => data.CreateDataWithPacket((VNetEventSystem)id, packet, target),
            PROTOCOLS.room => data.CreateDataWithPacket((VNetEventRoom)id, packet, target),
            _ => false,
        };
        if (isRead)
            (protocol == PROTOCOLS.sys ? Chain((VNetEventSystem)id) : Chain((VNetEventRoom)id))?.Invoke(data);
        else
            Log.Warning($"dropped packet {id} of protocol {(int)protocol}: it cannot be read");
    }

    EventListenerDelegate? Chain(VNetEventSystem id) => listeners_sys.GetValueOrDefault(id);

    EventListenerDelegate? Chain(VNetEventRoom id) => listeners_room.GetValueOrDefault(id);
}

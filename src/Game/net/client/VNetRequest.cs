using Zelko.VNetSdk.BinaryProtocol;
using static Zelko.VNetSdk.RoomCreateCmd;

namespace Zelko.VNetSdk;

/// <summary>The kinds of request that the protocol numbers. Only those with a class below can be made.</summary>
public enum RequestType
{
    HeartBeat, Login, Logout, GetRoomList, JoinRoom, AutoJoin, CreateRoom, GenericMessage, ChangeRoomName, ChangeRoomPassword,
    ObjectMessage, BroadcastMessage, SetRoomVariables, SetUserVariables, SetUserStatus, CallExtension, LeaveRoom, StartRoom,
    DestroyRoom, LockSth, UnLockSth, SubscribeRoomGroup, UnsubscribeRoomGroup, SpectatorToPlayer, PlayerToSpectator,
    ChangeRoomCapacity, PublicMessage, PrivateMessage, ModeratorMessage, AdminMessage, KickUser, BanUser, ManualDisconnection,
    FindRooms, FindUsers, PingPong, ChangeRoomComment,
    InitBuddyList = 200, AddBuddy, BlockBuddy, RemoveBuddy, SetBuddyVariables, GoOnline,
    InviteUser = 300, InvitationReply, CreateTypedGame, QuickJoinGame,
}

/// <summary>Something to ask of the room server, packed and ready to be sent.</summary>
public abstract class VNetRequest
{
    protected VNetRequest(RequestType type, SysCmd writer) => (Type, Message) = (type, writer.MakePacket());

    protected VNetRequest(RequestType type, RoomCmd writer) => (Type, Message) = (type, writer.MakePacket());

    public RequestType Type { get; }
    public int Id => (int)Type;

    /// <summary>None when the body does not fit a packet.</summary>
    public Packet? Message { get; }
}

public sealed class HeartBeatRequest(int pingMs) : VNetRequest(RequestType.HeartBeat, new SysHeartbeatCmd(pingMs));

public sealed class LoginRequest(string userName, string password = "", string account = "")
    : VNetRequest(RequestType.Login, new SysLoginCmd(account, password, userName))
{
    // The protocol reserves these keys; a login of this client sends none of them.
    public const string KEY_ZONE_NAME = "zn", KEY_USER_NAME = "un", KEY_PASSWORD = "pw", KEY_PARAMS = "p";
    public const string KEY_PRIVILEGE_ID = "pi", KEY_ID = "id", KEY_ROOMLIST = "rl", KEY_RECONNECTION_SECONDS = "rs";
}

public sealed class GetRoomListRequest(int groupId, int page, int pageSize, RoomDragListCmd.ListType type)
    : VNetRequest(RequestType.GetRoomList, new RoomDragListCmd(groupId, page, pageSize, type));

public sealed class JoinRoomRequest(int roomId, string? password) : VNetRequest(RequestType.JoinRoom, new RoomJoinCmd(roomId, password));

public sealed class CreateRoomRequest(
    string name, string password, int groupId, int maxUsers, RoomType type, RoomSwitchMasterType switchMaster, string comment)
    : VNetRequest(RequestType.CreateRoom, new RoomCreateCmd(name, password, groupId, maxUsers, type, switchMaster, comment));

public sealed class ChangeRoomNameRequest(string name) : VNetRequest(RequestType.ChangeRoomName, new RoomRenameCmd(name));

public sealed class ObjectMessageRequest(int userId, TypedObject message)
    : VNetRequest(RequestType.ObjectMessage, new RoomSendMsgCmd(userId, message));

public sealed class BroadcastMessageRequest(TypedObject message)
    : VNetRequest(RequestType.BroadcastMessage, new RoomBroadcastMsgCmd(message));

public sealed class SetRoomVariableRequest(VNetRoomVarType key, TypedObject value)
    : VNetRequest(RequestType.SetRoomVariables, new RoomSetVarCmd((int)key, value));

public sealed class SetUserVariableRequest(VNetUserVarType key, TypedObject value)
    : VNetRequest(RequestType.SetUserVariables, new RoomSetUserVarCmd((int)key, value));

public sealed class SetUserStatusRequest(VNetUserStatusType key, TypedObject value)
    : VNetRequest(RequestType.SetUserStatus, new RoomSetUserStatusCmd((int)key, value));

public sealed class LeaveRoomRequest() : VNetRequest(RequestType.LeaveRoom, new RoomLeaveCmd());

public sealed class RoomStartRequest() : VNetRequest(RequestType.StartRoom, new RoomStartReqCmd());

public sealed class RoomDestroyRequest() : VNetRequest(RequestType.DestroyRoom, new RoomDestroyCmd());

public sealed class LockSthRequest(string key) : VNetRequest(RequestType.LockSth, new RoomLockReqCmd(key));

public sealed class UnLockSthRequest(string key) : VNetRequest(RequestType.UnLockSth, new RoomUnlockReqCmd(key));

public sealed class KickUserRequest(int userId) : VNetRequest(RequestType.KickUser, new RoomKickUserCmd(userId));

public sealed class SetRoomCommentRequest(int roomId, string comment)
    : VNetRequest(RequestType.ChangeRoomComment, new RoomCommentChangeReqCmd(roomId, comment));

namespace Zelko;

// The requests and answers of the co-op room.
public static partial class VUIEvent
{
    public enum SceneCoopRoomEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_EnterInfo = 2,
        VUIEvent_IamEnter = 3,           // answer only
        VUIEvent_PlayerEnter = 4,        // answer only
        VUIEvent_PlayerExit = 5,         // answer only; str: the id of the player
        VUIEvent_GameStartBtn = 6,
        VUIEvent_GameStartYes = 7,
        VUIEvent_GameStartCancel = 8,
        VUIEvent_GameStart = 9,          // answer only; false when no game was started
        VUIEvent_Back = 10,
        VUIEvent_ShowBtnStart = 11,      // answer only; true shows, false hides
        VUIEvent_ShowStartWarning = 12,  // answer only; true shows, false hides
        VUIEvent_LastRoleSpeedOver = 13, // a newcomer has been introduced
        VUIEvent_Admission = 14,         // answer only; str: who may join
        VUIEvent_Leader = 15,            // answer only; str: who starts the hunt
    }

    public sealed record SendEvent_SceneCoopRoom(SceneCoopRoomEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneCoopRoomEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneCoopRoom(SceneCoopRoomEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneCoopRoomEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneCoopRoom(SceneCoopRoomEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneCoopRoom(SceneCoopRoomEventType name, string text) : this(name) => str = text;
    }
}

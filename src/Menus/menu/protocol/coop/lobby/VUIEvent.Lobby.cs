namespace Zelko;

// The requests and answers of the co-op lobby.
public static partial class VUIEvent
{
    public enum SceneCoopMainMenuEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_EnterInfo = 2,
        VUIEvent_Equip = 3,
        VUIEvent_Start = 4,
        VUIEvent_Friends = 5,
        VUIEvent_AddFriends = 6,
        VUIEvent_TitleList = 7,
        VUIEvent_AllRanking = 8,
        VUIEvent_FriendsRanking = 9,
        VUIEvent_AddAllRanking = 10,
        VUIEvent_AddFriendsRanking = 11,
        VUIEvent_InfoCard = 12,            // str: the id of a player; answered true when they could be befriended
        VUIEvent_Back = 13,
        VUIEvent_UpdatePlayerTexture = 14,
        VUIEvent_TitleChange = 15,         // wparam: title
        VUIEvent_ShowUnlockItem = 16,      // answer only
        VUIEvent_StatusChange = 17,        // str: the signature
        VUIEvent_ShowLoading = 18,         // answer only; true shows str, false hides it
        VUIEvent_EnterGold = 20,
        VUIEvent_UpdateInfoInRank = 21,    // answer only
        VUIEvent_CloseRanking = 22,
        VUIEvent_Befriend = 23,            // str: the id of a player
    }

    public sealed record SendEvent_SceneCoopMainMenu(SceneCoopMainMenuEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneCoopMainMenuEventType>(name, wparam, lparam)
    {
        public readonly string str = "";

        public SendEvent_SceneCoopMainMenu(SceneCoopMainMenuEventType name, string text) : this(name) => str = text;

        public string GetStr() => str;
    }

    public sealed class BackEvent_SceneCoopMainMenu(SceneCoopMainMenuEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneCoopMainMenuEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneCoopMainMenu(SceneCoopMainMenuEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneCoopMainMenu(SceneCoopMainMenuEventType name, bool success, string text) : this(name, success) => str = text;
    }
}

namespace Zelko;

// The requests and answers of the map.
public static partial class VUIEvent
{
    public enum SceneMapEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_MapEnterInfo = 3,
        VUIEvent_LevelInfo = 4,        // wparam: main level
        VUIEvent_EnterLevel = 5,       // wparam: level; the battle begins without an answer
        VUIEvent_Back = 6,
        VUIEvent_EnterRoleBuy = 7,     // wparam: hunter
        VUIEvent_EnterWeaponBuy = 8,   // wparam: weapon
        VUIEvent_EnterEquip = 9,       // wparam: the main level to come back to
        VUIEvent_EnterGold = 11,       // wparam: the main level to come back to
        VUIEvent_EnterVilliage = 12,
        VUIEvent_ClickPopularize = 13, // wparam: PopularizeType
        VUIEvent_SkipTutorial = 14,
        VUIEvent_EnterCoop = 15,       // answer: when false, str says how to get a server
    }

    public sealed record SendEvent_SceneMap(SceneMapEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneMapEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneMap(SceneMapEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneMapEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneMap(SceneMapEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneMap(SceneMapEventType name, string text) : this(name) => str = text;
    }
}

namespace Zelko;

// The requests and answers of the stash.
public static partial class VUIEvent
{
    public enum SceneStashEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_StashInfo = 3,
        VUIEvent_AddCapacity = 4,
        VUIEvent_SellGoods = 5,       // wparam: material, rparam: count
        VUIEvent_Back = 6,
        VUIEvent_SearchGoodsDrop = 7, // wparam: material; answered with false, and leads to the map all the same
        VUIEvent_GoldToCrystal = 8,   // wparam: gold
        VUIEvent_EnterGold = 10,
    }

    public sealed record SendEvent_SceneStash(SceneStashEventType name, int wparam = 0, int lparam = 0, int rparam = 0)
        : MenuRequest<SceneStashEventType>(name, wparam, lparam)
    {
        public int GetRparam() => rparam;
    }

    public sealed class BackEvent_SceneStash(SceneStashEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneStashEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneStash(SceneStashEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneStash(SceneStashEventType name, bool success, BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;
    }
}

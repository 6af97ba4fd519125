namespace Zelko;

// The requests and answers of the black market.
public static partial class VUIEvent
{
    public enum SceneBlackMarketEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_Back = 2,
        VUIEvent_EnterGold = 4,     // wparam: the item to come back to
        VUIEvent_GoodsInfo = 5,
        VUIEvent_ClickBtnBuy = 6,   // wparam: offer
        VUIEvent_GoldToCrystal = 8, // wparam: gold
        VUIEvent_EnterGoEquip = 9,  // wparam: the PopupType to open
    }

    public sealed record SendEvent_SceneBlackMarket(SceneBlackMarketEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneBlackMarketEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneBlackMarket(SceneBlackMarketEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneBlackMarketEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneBlackMarket(SceneBlackMarketEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneBlackMarket(SceneBlackMarketEventType name, bool success,
            BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;
    }
}

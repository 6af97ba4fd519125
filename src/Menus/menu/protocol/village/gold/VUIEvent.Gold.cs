/*
 * Carries the gold shop's traffic: a purchase goes out as VUIEvent_GoldBuy with the pack in
 * wparam, and its outcome comes back under a different name, VUIEvent_GoldResult, so the two
 * cannot be matched by name.
 */
namespace Zelko;

// The requests and answers of the gold shop.
public static partial class VUIEvent
{
    public enum SceneGoldEventType
    {
        None = 0,
        VUIEvent_OptionInfo = 1,
        VUIEvent_TopBar = 2,
        VUIEvent_GoldBuy = 3,    // wparam: pack; answered by the result
        VUIEvent_Back = 4,
        VUIEvent_GoldResult = 7, // answer only
    }

    public sealed record SendEvent_SceneGold(SceneGoldEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneGoldEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneGold(SceneGoldEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneGoldEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneGold(SceneGoldEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        /// <summary>
        /// Unlike in the primary constructor, wparam has no default here, so whoever gives a reason
        /// must also give a number.
        /// </summary>
        public BackEvent_SceneGold(SceneGoldEventType name, bool success, BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;
    }
}

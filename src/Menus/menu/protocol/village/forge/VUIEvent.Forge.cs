namespace Zelko;

// The requests and answers of the forge.
public static partial class VUIEvent
{
    public enum SceneForgeEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_WeaponInfo = 3,
        VUIEvent_WeaponGoodsBuy = 4,   // wparam: material, rparam: count; answer: material, count
        VUIEvent_Back = 5,
        VUIEvent_SearchGoodsDrop = 6,  // wparam: material
        VUIEvent_WeaponChoose = 7,     // wparam: item, lparam: WeaponType; answered by the marks alone
        VUIEvent_ClickUpgrade = 8,     // wparam: item, lparam: WeaponType; answer: item, new level
        VUIEvent_ShowSupplement = 10,  // answer only
        VUIEvent_ClickSupplement = 11, // supplement_info, as it was offered
        VUIEvent_GoldToCrystal = 12,   // wparam: gold
        VUIEvent_EnterGold = 14,
        VUIEvent_EnterGoEquip = 16,    // wparam: the PopupType to open
        VUIEvent_NewMarkInfo = 17,     // answer only
        VUIEvent_SkipTutorial = 18,
    }

    public sealed record SendEvent_SceneForge(SceneForgeEventType name, int wparam = 0, int lparam = 0, int rparam = 0)
        : MenuRequest<SceneForgeEventType>(name, wparam, lparam)
    {
        public readonly VUISupplementInfo? supplement_info;

        public SendEvent_SceneForge(SceneForgeEventType name, VUISupplementInfo? supplement) : this(name) => supplement_info = supplement;

        public int GetRparam() => rparam;

        public VUISupplementInfo? GetSupplementInfo() => supplement_info;
    }

    public sealed class BackEvent_SceneForge(SceneForgeEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneForgeEventType>(name, success, wparam, lparam)
    {
        public readonly VUISupplementInfo? m_SupplementInfo;
        public readonly Dictionary<int, NewMarkType>? m_dictMarkData;

        public BackEvent_SceneForge(SceneForgeEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneForge(SceneForgeEventType name, bool success, BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;

        public BackEvent_SceneForge(SceneForgeEventType name, VUISupplementInfo supplement) : this(name) => m_SupplementInfo = supplement;

        public BackEvent_SceneForge(SceneForgeEventType name, Dictionary<int, NewMarkType> marks) : this(name) => m_dictMarkData = marks;

        public VUISupplementInfo? GetSupplementInfo() => m_SupplementInfo;

        public Dictionary<int, NewMarkType>? GetMarkData() => m_dictMarkData;
    }
}

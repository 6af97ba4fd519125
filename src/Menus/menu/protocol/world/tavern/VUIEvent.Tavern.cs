namespace Zelko;

// The requests and answers of the tavern.
public static partial class VUIEvent
{
    public enum SceneTavernEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_AllRoleInfo = 3,
        VUIEvent_RoleUnlock = 4,     // wparam: hunter
        VUIEvent_RoleBuy = 5,        // wparam: hunter
        VUIEvent_RoleChange = 6,     // wparam: hunter
        VUIEvent_Back = 7,
        VUIEvent_RolesChoose = 8,    // wparam: the hunter looked at
        VUIEvent_GoldToCrystal = 9,  // wparam: gold
        VUIEvent_EnterGold = 11,
        VUIEvent_EnterGoEquip = 13,
        VUIEvent_NewMarkInfo = 14,   // answer only
        VUIEvent_GetActiveRole = 15, // wparam: a hunter who is given away
    }

    public sealed record SendEvent_SceneTavern(SceneTavernEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneTavernEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneTavern(SceneTavernEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneTavernEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneTavern(SceneTavernEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneTavern(SceneTavernEventType name, bool success, BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;
    }
}

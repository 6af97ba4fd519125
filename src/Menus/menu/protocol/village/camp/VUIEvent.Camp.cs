namespace Zelko;

// The requests and answers of the camp.
public static partial class VUIEvent
{
    public enum SceneEquipEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_RoleSign = 3,
        VUIEvent_SkillSign = 4,
        VUIEvent_PropSign = 5,
        VUIEvent_WeaponSign = 6,
        VUIEvent_RoleEquip = 7,                // wparam: hunter
        VUIEvent_SkillEquip = 8,               // wparam: slot, lparam: skill
        VUIEvent_SkillUnEquip = 9,             // wparam: slot
        VUIEvent_SkillExchange = 10,           // wparam, lparam: slots
        VUIEvent_WeaponEquip = 11,             // wparam: slot, lparam: item, m_EquipType
        VUIEvent_WeaponUnEquip = 12,           // m_EquipType
        VUIEvent_WeaponExchange = 13,          // wparam, lparam: slots, m_EquipType
        VUIEvent_Back = 14,
        VUIEvent_RolesChoose = 15,             // wparam: the hunter looked at
        VUIEvent_WeaponChoose = 16,            // wparam: the item looked at
        VUIEvent_SkillChoose = 17,             // wparam: the skill looked at
        VUIEvent_EnterGold = 19,
        VUIEvent_EnterGoBuyWeapon = 20,        // wparam: the PopupType of the empty slot
        VUIEvent_EnterGoBuyWeaponInBlack = 21,
        VUIEvent_EnterGoBuySkill = 22,         // wparam: hunter
        VUIEvent_RoleNewMarkInfo = 23,
        VUIEvent_SkillNewMarkInfo = 24,
        VUIEvent_WeaponNewMarkInfo = 25,
        VUIEvent_SkipTutorial = 26,
        VUIEvent_SetBattlePower = 27,          // answer only; wparam: the power, lparam: 1 after a change
    }

    public sealed record SendEvent_SceneEquip(
        SceneEquipEventType name, int wparam = 0, int lparam = 0, PopupType m_EquipType = PopupType.None)
        : MenuRequest<SceneEquipEventType>(name, wparam, lparam)
    {
        /// <summary>The kind of slot that the request is about.</summary>
        public new PopupType GetType() => m_EquipType;
    }

    public sealed class BackEvent_SceneEquip(SceneEquipEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneEquipEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneEquip(SceneEquipEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;
    }
}

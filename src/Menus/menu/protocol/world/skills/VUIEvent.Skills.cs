namespace Zelko;

// The requests and answers of the skill shop.
public static partial class VUIEvent
{
    public enum SceneSkillEventType
    {
        None = 0,
        VUIEvent_TopBar = 1,
        VUIEvent_OptionInfo = 2,
        VUIEvent_SkillInfo = 3,
        VUIEvent_SkillUnlcok = 4,   // lparam: skill
        VUIEvent_SkillBuy = 5,      // lparam: skill
        VUIEvent_SkillUpdate = 6,   // lparam: skill
        VUIEvent_Back = 7,
        VUIEvent_SkillChoose = 8,   // wparam: hunter, lparam: skill
        VUIEvent_GoldToCrystal = 9, // wparam: gold
        VUIEvent_EnterGold = 11,
        VUIEvent_EnterGoEquip = 13,
        VUIEvent_NewMarkInfo = 14,  // answer only
        VUIEvent_SkipTutorial = 15,
    }

    public sealed record SendEvent_SceneSkill(SceneSkillEventType name, int wparam = 0, int lparam = 0)
        : MenuRequest<SceneSkillEventType>(name, wparam, lparam);

    public sealed class BackEvent_SceneSkill(SceneSkillEventType name, bool success = false, int wparam = 0, int lparam = 0)
        : MenuAnswer<SceneSkillEventType>(name, success, wparam, lparam)
    {
        public BackEvent_SceneSkill(SceneSkillEventType name, VUIGameInfo payload, bool success = false)
            : this(name, success) => info = payload;

        public BackEvent_SceneSkill(SceneSkillEventType name, bool success, BackEventFalseType reason, int wparam, int lparam = 0)
            : this(name, success, wparam, lparam) => false_type = reason;
    }
}

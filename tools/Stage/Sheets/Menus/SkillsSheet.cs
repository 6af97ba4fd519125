using static Zelko.Tests.MenuHand;

namespace Zelko.Tests;

sealed class SkillSheet : MenuSheet
{
    const string Act = nameof(Scene_Skill.VUIEvent_OpenSkillUpdate);

    protected override (string, Action)[] States =>
    [
        ("shop", () => OpenOn(place: 2, iDataCenter.NotBought)),
        ("locked", () => OpenOn(place: 5, level: null)),
        ("mastered", () => OpenOn(place: 1, level: 5)),
        ("not hired", () => Do(() => Open<Scene_Skill>(), () => Click(nameof(Scene_Skill.VUIEvent_BtnRole), index: 4))),
        ("active", () => Do(() => Save.SetSkill(1, 2), () => Open<Scene_Skill>())),
        ("unlock", () => Do(() => OpenOn(place: 5, level: null), () => Click(Act))),
        ("sale", () => Do(() => OpenOn(place: 2, level: 1, percent: 75), () => Click(Act))),
        ("bought", () => Do(() => OpenOn(place: 2, iDataCenter.NotBought), () => Click(Act),
            () => Click(nameof(Scene_Skill.VUIEvent_SkillBuy)))),
        ("tutorial", Tutorial),
    ];

    static void OpenOn(int place, int? level, int percent = 100)
    {
        var state = iGameApp.GetInstance().m_GameState;
        int id = Data.GetCharacterInfo(1)!.ltCharacterPassiveSkill[place];
        (state.m_nLinkSkillRole, state.m_nLinkSkill) = (1, id);
        iServerVerify.GetInstance().GetServerConfigInfo().m_ltServerDiscount.Add(new(kDiscountType.Skill, id, percent));
        Save.GetPassiveSkillData().Remove(id);
        if (level != null)
            Save.SetPassiveSkill(id, level.Value);
        Open<Scene_Skill>();
    }

    static void Tutorial()
    {
        VUIMappingInfo.Instance().SetNewHelpState(NewHelpState.Help12_ClickOpenSkillBuy);
        OpenOn(place: 0, iDataCenter.NotBought);
        FollowGuide(until: () =>
            MenuPointer.Scene!.popup_new_help!.ShownStep is { help_state_now: NewHelpState.Help13_ClickSkillBuy, img_arrow.Active: true });
    }
}

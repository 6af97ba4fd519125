using static Zelko.VUIEvent.SceneEquipEventType;
using Request = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

/// <summary>The camp, where the player chooses the hunter, the skills and the gear for the next hunt.</summary>
public partial class Scene_Equip : MenuScene<BackEvent_SceneEquip>
{
    /// <summary>A new power shows when the popup that has changed it is gone.</summary>
    const float PowerDelay = 0.5f;

    public BtnItem_Item m_ButtonSkill;
    public BtnItem_Item[] m_arrButtonSkill;
    public BtnItem_Item m_ButtonRole;
    public PopupEquipFrame popup_equip_frame;
    public Popup_Show m_PopupShow_ActiveSkill;
    public Popup_Show m_PopupShow_PassiveSkill;
    public Popup_Show m_PopupShow_Equip;
    public Popup_Show m_PopupShow_Role;
    public Role_Control go_role;
    public VUILabel label_role_name;
    public LabelBattlePower m_BattlePower;
    public Top_Bar top_bar;
    public PopupGoBuy popup_go_buy;

    protected override void OnWake()
    {
        Array.ForEach([m_PopupShow_ActiveSkill, m_PopupShow_PassiveSkill, m_PopupShow_Equip, m_PopupShow_Role], popup => popup.Init(this));
        base.OnWake();
    }

    protected override void OnStart()
    {
        Array.ForEach([VUIEvent_TopBar, VUIEvent_RoleSign, VUIEvent_SkillSign, VUIEvent_WeaponSign], request => Send(request));
        DoNewHelp();
    }

    void Send(Request type, int wparam = 0, int lparam = 0, PopupType slot = PopupType.None) =>
        Publish(new SendEvent_SceneEquip(type, wparam, lparam, slot));

    protected override void VUIEvent_SetUIInfo(object? sender, BackEvent_SceneEquip answer)
    {
        switch (answer)
        {
            case { name: VUIEvent_TopBar, info.player_info: { } player }:
                top_bar.SetAllValue(player);
                break;
            case { name: VUIEvent_SetBattlePower }:
                m_BattlePower.Set(answer.wparam, answer.lparam > 0, answer.lparam > 0 ? PowerDelay : 0);
                break;
            case { name: VUIEvent_RoleSign, info.equip_info: { } loadout }:
                ShowRoles(loadout);
                break;
            case { name: VUIEvent_SkillSign, info.equip_info: { } loadout }:
                ShowSkills(loadout);
                break;
            case { name: VUIEvent_WeaponSign, info.equip_info: { } loadout }:
                ShowGear(loadout);
                break;
            case { name: VUIEvent_RolesChoose or VUIEvent_WeaponChoose or VUIEvent_SkillChoose }:
                MarkSeen(answer.name);
                break;
            case { name: Request.VUIEvent_SkipTutorial }:
                OnSkipAnswer(answer.control_success);
                break;
            case var _ when FallbackScene(answer.name) is { } fallback:
                OnSceneAnswer(answer.control_success, answer.wparam, fallback);
                break;
            case { control_success: true }:
                OnChanged(answer.name);
                break;
        }
    }

    static string? FallbackScene(Request type) => type switch
    {
        Request.VUIEvent_Back => Hub,
        VUIEvent_EnterGold => "Scene_Gold",
        VUIEvent_EnterGoBuyWeapon => "Scene_Forge",
        VUIEvent_EnterGoBuyWeaponInBlack => "Scene_BlackMarket",
        VUIEvent_EnterGoBuySkill => "Scene_Skill",
        _ => null,
    };

    void ShowRoles(VUIEquipInfo loadout)
    {
        ShowHunter(loadout.role);
        m_ButtonRole.SetInfo(loadout.role, animate: false, custom: false);
        m_PopupShow_Role.SetRoleInfo(loadout, Node);
        RefreshMarks();
    }

    void ShowHunter(VUIPopupInfo? role)
    {
        if (role?.m_CharacterAttribute is not { } look)
            return;

        go_role.ShowHunter(look.m_nModelID, role.texture_id);
        label_role_name.Text = role.name;
    }

    void ShowSkills(VUIEquipInfo loadout)
    {
        m_ButtonSkill.SetInfo(loadout.skill, animate: false, custom: false);
        foreach (var (slot, skill) in m_arrButtonSkill.Zip(loadout.arrSkill))
            slot.SetInfo(skill, animate: false, custom: false);
        m_PopupShow_PassiveSkill.SetSkillInfo(loadout, Node);
        RefreshMarks();
    }

    void ShowGear(VUIEquipInfo loadout)
    {
        popup_equip_frame.SetInfo(loadout);
        popup_equip_frame.SetBtnChoose(PopupEquipFrame.TabOf(loadout.m_GotoEquip_PopupType));
        if (loadout.arrWeapon[0] is { } weapon)
            go_role.ChangeWeapon(weapon.texture_id);
        m_PopupShow_Equip.SetEquipInfo(loadout, Node);
        RefreshMarks();
    }

    /// <summary>What has been looked at is new no longer.</summary>
    void MarkSeen(Request choice)
    {
        var popup = choice == VUIEvent_RolesChoose ? m_PopupShow_Role
            : choice == VUIEvent_SkillChoose ? m_PopupShow_PassiveSkill
            : m_PopupShow_Equip;
        if (popup.Selected is { m_MarkType: NewMarkType.New } seen)
            seen.m_MarkType = NewMarkType.None;
        RefreshMarks();
    }

    /// <summary>Each slot wears the strongest badge of what could go into it.</summary>
    void RefreshMarks()
    {
        m_ButtonRole.SetMark(m_PopupShow_Role.RefreshMark(PopupType.Roles));
        foreach (var slot in m_arrButtonSkill)
            slot.SetMark(m_PopupShow_PassiveSkill.RefreshMark(PopupType.Skills));
        foreach (var slot in popup_equip_frame.Slots)
            slot.SetMark(m_PopupShow_Equip.RefreshMark(slot.nPopupType));
    }

    void OnChanged(Request change)
    {
        switch (change)
        {
            case VUIEvent_RoleEquip:
                ShowHunter(m_PopupShow_Role.Selected);
                m_PopupShow_Role.Equip();
                break;
            case VUIEvent_SkillEquip:
                m_PopupShow_PassiveSkill.Equip();
                break;
            case VUIEvent_SkillUnEquip:
                m_PopupShow_PassiveSkill.UnEquip();
                break;
            case VUIEvent_SkillExchange:
                m_PopupShow_PassiveSkill.Exchange();
                break;
            case VUIEvent_WeaponEquip:
                m_PopupShow_Equip.Equip();
                ShowChosenGear();
                break;
            case VUIEvent_WeaponUnEquip:
                m_PopupShow_Equip.UnEquip();
                ShowChosenGear();
                break;
            case VUIEvent_WeaponExchange:
                m_PopupShow_Equip.Exchange();
                ShowChosenGear();
                break;
        }
    }

    void ShowChosenGear()
    {
        if (m_PopupShow_Equip.Selected is { } item && item.IsWeapon())
            go_role.ChangeWeapon(item.texture_id);
        else
            go_role.WearOwn(top_bar.GetRoleID());
    }
}

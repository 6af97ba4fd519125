/*
 * Shows the packed hunter, skills and gear, and keeps slots, popups and the hunter's figure in
 * step with what is answered. Requests leave through Send, and answers arrive in OnAnswer. Answers
 * that carry a loadout refill the slots and the matching popup, then refresh the badges, which are
 * worked out from the popups. Answers that grant a change carry no loadout here: OnChanged replays
 * the change on the popup, using the item that is still selected in it. The popups' Selected is
 * thus the state that links a request to its answer.
 */
using Event = Zelko.VUIEvent.SceneEquipEventType;

namespace Zelko;

/// <summary>The camp, where the player chooses the hunter, the skills and the gear for the next hunt.</summary>
public partial class Scene_Equip : MenuScene<Event, BackEvent_SceneEquip>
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
    public PopupGoBuy popup_go_buy;

    protected override void OnWake()
    {
        Array.ForEach([m_PopupShow_ActiveSkill, m_PopupShow_PassiveSkill, m_PopupShow_Equip, m_PopupShow_Role], popup => popup.Init(this));
        base.OnWake();
    }

    /// <summary>
    /// Asks for the balances first and then for each part of the loadout. The tutorial goes last,
    /// because its steps open lists from the slots that these answers fill.
    /// </summary>
    protected override void OnStart()
    {
        Send(Event.VUIEvent_TopBar);
        Send(Event.VUIEvent_RoleSign);
        Send(Event.VUIEvent_SkillSign);
        Send(Event.VUIEvent_WeaponSign);
        DoNewHelp();
    }

    public override void Send(Event type, int wparam = 0, int lparam = 0) => Publish(new SendEvent_SceneEquip(type, wparam, lparam));

    /// <summary>
    /// Names the scene that an event leads to. An event that is not listed gives None, so a new way
    /// out of the camp needs its own line here.
    /// </summary>
    protected override VUISceneType ExitOf(Event type) => type switch
    {
        Event.VUIEvent_Back => VUISceneType.Scene_MainMenu,
        Event.VUIEvent_EnterGold => VUISceneType.Scene_Gold,
        Event.VUIEvent_EnterGoBuyWeapon => VUISceneType.Scene_Forge,
        Event.VUIEvent_EnterGoBuyWeaponInBlack => VUISceneType.Scene_BlackMarket,
        Event.VUIEvent_EnterGoBuySkill => VUISceneType.Scene_Skill,
        _ => VUISceneType.None,
    };

    protected override void OnAnswer(BackEvent_SceneEquip answer)
    {
        // The order matters: the last case takes whatever the named ones let through, provided it
        // was granted. A loadout answer without its loadout may end up there too, and OnChanged
        // then ignores it, having no case for it.
        switch (answer.name)
        {
            case Event.VUIEvent_TopBar when answer.info?.player_info is { } player: top_bar.SetAllValue(player); break;
            // The first number is the power itself; the second only tells whether it has changed,
            // which is so when it is above zero.
            case Event.VUIEvent_SetBattlePower: ShowPower(answer.wparam, hasChanged: answer.lparam > 0); break;
            case Event.VUIEvent_RoleSign when answer.info?.equip_info is { } loadout: ShowRoles(loadout); break;
            case Event.VUIEvent_SkillSign when answer.info?.equip_info is { } loadout: ShowSkills(loadout); break;
            case Event.VUIEvent_WeaponSign when answer.info?.equip_info is { } loadout: ShowGear(loadout); break;
            case Event.VUIEvent_RolesChoose: MarkSeen(m_PopupShow_Role); break;
            case Event.VUIEvent_SkillChoose: MarkSeen(m_PopupShow_PassiveSkill); break;
            case Event.VUIEvent_WeaponChoose: MarkSeen(m_PopupShow_Equip); break;
            case Event.VUIEvent_SkipTutorial: OnSkipAnswer(answer.control_success); break;
            case var change when answer.control_success: OnChanged(change); break;
        }
    }

    /// <summary>
    /// A changed power waits 0.5 seconds, while one that is merely shown on entry appears with a
    /// delay of 0.
    /// </summary>
    void ShowPower(int power, bool hasChanged) => m_BattlePower.Set(power, hasChanged, hasChanged ? PowerDelay : 0);

    /// <summary>
    /// The popup gets the loadout before RefreshMarks runs, since the badge on the role button is
    /// read from that popup.
    /// </summary>
    void ShowRoles(VUIEquipInfo loadout)
    {
        ShowHunter(loadout.role);
        m_ButtonRole.SetInfo(loadout.role, animate: false, custom: false);
        m_PopupShow_Role.SetRoleInfo(loadout, Node);
        RefreshMarks();
    }

    void ShowHunter(VUIPopupInfo? role)
    {
        // Without a role, or without its attributes, the figure and the name stay as they were.
        if (role?.m_CharacterAttribute is not { } look)
            return;

        go_role.ShowHunter(look.m_nModelID, role.texture_id);
        label_role_name.Text = role.name;
    }

    void ShowSkills(VUIEquipInfo loadout)
    {
        m_ButtonSkill.SetInfo(loadout.skill, animate: false, custom: false);
        // Zip stops at the shorter side: with three slots and two skills, the third slot is not
        // touched. An empty entry within the list is still handed to its slot.
        foreach (var (slot, skill) in m_arrButtonSkill.Zip(loadout.arrSkill))
            slot.SetInfo(skill, animate: false, custom: false);
        m_PopupShow_PassiveSkill.SetSkillInfo(loadout, Node);
        RefreshMarks();
    }

    /// <summary>
    /// Fills the slots and opens the tab the loadout asks for, then fills the popup, and only then
    /// refreshes the badges that depend on it. The offer of a new purchase comes last, when all of
    /// this is on show.
    /// </summary>
    void ShowGear(VUIEquipInfo loadout)
    {
        popup_equip_frame.SetInfo(loadout);
        popup_equip_frame.SetBtnChoose(PopupEquipFrame.TabOf(loadout.m_GotoEquip_PopupType));
        // The first place of the array is the weapon the hunter holds, so the array must have at
        // least one place. If that place is null, the figure keeps its weapon.
        if (loadout.arrWeapon[0] is { } weapon)
            go_role.ChangeWeapon(weapon.texture_id);
        m_PopupShow_Equip.SetEquipInfo(loadout, Node);
        RefreshMarks();
        OfferNew(loadout.m_GotoEquip_PopupType, loadout.m_nLastBought);
    }

    /// <summary>What has been looked at is new no longer.</summary>
    void MarkSeen(Popup_Show popup)
    {
        // Only the New badge is cleared; an item with another badge keeps it.
        if (popup.Selected is { m_MarkType: NewMarkType.New } seen)
            seen.m_MarkType = NewMarkType.None;
        RefreshMarks();
    }

    /// <summary>Each slot wears the strongest badge of what could go into it.</summary>
    void RefreshMarks()
    {
        // RefreshMark works out a popup's badge for one type of item and returns it for the slot.
        // All skill slots ask for the same type and so wear the same badge, while each gear slot
        // asks for its own type.
        m_ButtonRole.SetMark(m_PopupShow_Role.RefreshMark(PopupType.Roles));
        foreach (var slot in m_arrButtonSkill)
            slot.SetMark(m_PopupShow_PassiveSkill.RefreshMark(PopupType.Skills));
        foreach (var slot in popup_equip_frame.Slots)
            slot.SetMark(m_PopupShow_Equip.RefreshMark(slot.nPopupType));
    }

    /// <summary>
    /// Runs only for granted changes and replays them on the popup that asked. Events without a
    /// case here are ignored.
    /// </summary>
    void OnChanged(Event change)
    {
        switch (change)
        {
            case Event.VUIEvent_RoleEquip:
                // The figure is drawn from the popup's selection before Equip works on that popup.
                ShowHunter(m_PopupShow_Role.Selected);
                m_PopupShow_Role.Equip();
                break;
            case Event.VUIEvent_SkillEquip: m_PopupShow_PassiveSkill.Equip(); break;
            case Event.VUIEvent_SkillUnEquip: m_PopupShow_PassiveSkill.UnEquip(); break;
            case Event.VUIEvent_SkillExchange: m_PopupShow_PassiveSkill.Exchange(); break;
            case Event.VUIEvent_WeaponEquip: ChangeGear(m_PopupShow_Equip.Equip); break;
            case Event.VUIEvent_WeaponUnEquip: ChangeGear(m_PopupShow_Equip.UnEquip); break;
            case Event.VUIEvent_WeaponExchange: ChangeGear(m_PopupShow_Equip.Exchange); break;
        }
    }

    /// <summary>Shows a change in the slots, and on the hunter.</summary>
    void ChangeGear(Action change)
    {
        // The change runs first, so the selection read below is the one the popup holds
        // afterwards. A weapon goes straight into the hunter's hands; for other gear, or with
        // nothing selected, the figure is dressed again by the role that the top bar names.
        change();
        if (m_PopupShow_Equip.Selected is { } item && item.IsWeapon())
            go_role.ChangeWeapon(item.texture_id);
        else
            go_role.WearOwn(top_bar.GetRoleID());
    }
}

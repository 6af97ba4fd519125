namespace Zelko;

/// <summary>The view of the tavern: the carousel of hunters, and the one in its middle on the plinth and in words.</summary>
public class PopupRole : Component
{
    public Scene_Tavern scene_tavern;
    public Role_Control role_control;
    public ScrollList_Role scroll_list_role;
    public VUILabel label_title;
    public VUILabel label_introduce;
    public VUILabel label_introduce_unlock;
    public PopupRoleBtnBuy btn_buy;
    public RoleActiveSkill role_active_skill;
    public UnlockBlink unlock_blink;
    public PopupRoleUnlock popup_unlock;
    public PopupRoleBuy popup_buy;
    public Popup_Show popup_active_skill;

    public ScrollList_RoleItem? item_choose { get; private set; }

    protected override void OnFrame() => CheckScrollChoose();

    /// <summary>Every hunter is shown with the player's own weapon.</summary>
    public void SetTopBarInfo(VUIPlayerInfo player)
    {
        scene_tavern.top_bar.SetAllValue(player);
        btn_buy.SetStateDisable();
        role_control.ShowHunter(player);
    }

    public void AddScrollListItem(VUIAllRoleInfo all)
    {
        scroll_list_role.AddScrollListItem(all);
        CheckScrollChoose();
    }

    public void UpdateNewMark(Dictionary<int, NewMarkType> marks) => scroll_list_role.UpdateNewMark(marks);

    void CheckScrollChoose()
    {
        scroll_list_role.CheckItemChoose();
        if (scroll_list_role.GetItemChoose() is not { } tile || tile == item_choose)
            return;

        if (item_choose != null)
            scene_tavern.PlaySound(MenuScene.ChoiceSound);
        item_choose = tile;
        SetInfo(tile.GetRoleInfo());
        scene_tavern.Send(SceneTavernEventType.VUIEvent_RolesChoose, GetRoleChooseID());
    }

    /// <summary>Stops the carousel on the hunter who is in the middle, so that a dialog sells the one it shows.</summary>
    public ScrollList_RoleItem? HoldChoice()
    {
        scroll_list_role.scroll_list_ex.Settle();
        CheckScrollChoose();
        return item_choose;
    }

    public void SetInfo(VUIRoleInfo role)
    {
        (label_title.Text, label_introduce.Text) = (role.name, role.introduce);
        ShowOffer(role);
        SetRoleID(role.id, role);
        role_active_skill.SetInfo(role.active_skill_list);
    }

    void ShowOffer(VUIRoleInfo role)
    {
        label_introduce_unlock.Text = role.unlock ? "" : role.introduce_unlock;
        if (!role.unlock)
            btn_buy.SetStateUnlock();
        else if (role.do_buy)
            btn_buy.SetStateDisable();
        else
            btn_buy.SetStateBuy();
    }

    public void SetRoleID(int roleID, VUICharacterAttribute look)
    {
        role_control.ChangeRole(look.m_nModelID);
        role_control.Wear(look, roleID);
        if (role_control.IsEmptyWeapon())
            role_control.ChangeWeapon(iDataCenter.FirstRangedWeapon);
        role_control.SetRoleFixedRotation(0, 0, 0);
    }

    public void SetRoleRotation(float wparam, float lparam) => role_control.SetRotation(wparam, lparam);

    public int GetRoleChooseID() => item_choose?.GetRoleInfo().id ?? 0;

    public PopupRoleBtnBuy.PopupRoleBuyState GetRoleBuyState() => btn_buy.GetState();

    public bool IsGetActiveRole() => item_choose?.IsActiveRole() ?? false;

    public void SetRoleUnlock() => Book(role => role.unlock_price, tile => tile.DoUnlock(), "New Character Unlocked For Purchase!");

    public void SetRoleBuy() => Book(role => role.do_buy_price?.Discounted(role.discount), tile => tile.DoBuy(), "Purchase complete!");

    /// <summary>Shows a purchase that has been granted; a hunter who is given away has no price.</summary>
    void Book(Func<VUIRoleInfo, VUIPriceInfo?> priceOf, Action<ScrollList_RoleItem> gain, string headline)
    {
        if (item_choose is not { } tile)
            return;

        var role = tile.GetRoleInfo();
        if (priceOf(role) is { } price)
            scene_tavern.Pay(price);
        gain(tile);
        ShowOffer(role);
        unlock_blink.OpenBlinkRole(role.id, headline);
    }

    public void CloseBlink() => unlock_blink.CloseBlink();

    public void ShowGoEquipAfterBuy()
    {
        scene_tavern.PlaySound(MenuScene.ButtonSound);
        if (item_choose?.GetBuy() == true)
            scene_tavern.ShowGoEquip();
    }

    public void ShowPopupActiveSkill(VUIControl icon)
    {
        popup_active_skill.Show(PopupType.Skills01, slot: null);
        popup_active_skill.SetSimpleInfo(icon.Node.GetAbove<BtnItem_Item>()?.GetInfo());
    }
}

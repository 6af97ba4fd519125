namespace Zelko;

/// <summary>The view of the skill shop: the hunters' tabs, their rows of skills, and the panel of the skill in the middle.</summary>
public class PopupSkill : Component
{
    public const float TabPitch = 48;

    public Scene_Skill scene_skill;
    public VUIButtonSelect btn_role_template;
    public SceneNode roles;
    public ScrollSkill scroll_skill;
    public VUILabel label_skill_name;
    public VUILabel label_skill_introduce;
    public VUILabel label_skill_introduce_unlock;
    public LevelStarsEx level_stars;
    public Btn_BuySkill btn_click;
    public UnlockBlink unlock_blink;
    public PopupSkillUnlock popup_skill_unlock;
    public PopupSkillBuy popup_skill_buy;
    public PopupSkillUpdate popup_skill_update;

    VUIButtonSelect[] btn_role_list = [];
    PopupSkillBtnRole? popup_skill_btn_role_now;

    public ScrollList_SkillItem? item_choose { get; private set; }

    protected override void OnFrame() => CheckScrollChoose();

    public void AddScrollList(VUIAllSkillInfo all, SceneNode receiver)
    {
        scroll_skill.AddScrollList(all);
        btn_role_list = [.. all.all_role_skill_list.Select((list, position) => AddTab(list.id, position, receiver))];
        ChooseRow(0, skill: -1);
    }

    VUIButtonSelect AddTab(int roleID, int position, SceneNode receiver)
    {
        var button = btn_role_template.Copy(parent: roles);
        button.Node.LocalPosition = Vector3.UnitX * TabPitch * position;
        button.invokeObject = receiver;
        var tab = button.Node.Get<PopupSkillBtnRole>()!;
        tab.SetIndex(position);
        tab.SetID(roleID);
        tab.SetTexture(roleID);
        return button;
    }

    /// <summary>Opens on the hunter and skill that the answer names, if it names any.</summary>
    public void SetLinkItem(VUIAllSkillInfo all)
    {
        var lists = all.all_role_skill_list;
        if (all.open_link && Array.FindIndex(lists, list => list.id == all.role_link_id) is >= 0 and var position)
            ChooseRow(position, Array.FindIndex(lists[position].skill_list_info, skill => skill.id == all.role_skill_link_id));
    }

    void ChooseRow(int position, int skill)
    {
        SetRoleBtnChoose(position);
        ScrollListChoose(btn_role_list[position], skill);
    }

    public void SetRoleBtnChoose(int position)
    {
        foreach (var (index, button) in btn_role_list.Index())
            button.SetSelected(index == position);
    }

    public void ScrollListChoose(VUIControl tab, int skill)
    {
        popup_skill_btn_role_now = tab.Node.Get<PopupSkillBtnRole>()!;
        scroll_skill.ScrollListChoose(popup_skill_btn_role_now.GetIndex(), skill);
    }

    public void UpdateNewMark(VUIAllSkillInfo all) => scroll_skill.UpdateNewMark(all);

    public void CheckScrollChoose()
    {
        scroll_skill.CheckItemChoose();
        if (scroll_skill.GetItemChoose() is not { } tile || tile == item_choose)
            return;

        if (item_choose != null)
            scene_skill.PlaySound(MenuScene.ChoiceSound);
        item_choose = tile;
        SetInfo(tile);
        int roleID = popup_skill_btn_role_now?.GetID() ?? 0;
        scene_skill.Send(SceneSkillEventType.VUIEvent_SkillChoose, roleID, tile.GetSkillID());
    }

    /// <summary>Stops the row on the skill that is in the middle, so that a dialog sells the one it shows.</summary>
    public ScrollList_SkillItem? HoldChoice()
    {
        scroll_skill.GetScrollListChoose()?.Settle();
        CheckScrollChoose();
        return item_choose;
    }

    public void SetInfo(ScrollList_SkillItem tile)
    {
        ShowOffer(tile);
        level_stars.ShowAfter(label_skill_name, tile.GetSkillLevel());
    }

    void ShowOffer(ScrollList_SkillItem tile)
    {
        bool isLocked = !tile.GetSkillActive() && !tile.GetSkillUnlock();
        label_skill_name.Text = tile.GetSkillName();
        label_skill_introduce.Text = tile.GetSkillIntroduceEx();
        label_skill_introduce_unlock.Text = isLocked ? tile.GetUnlockIntroduce() : "";
        if (tile.GetObstacle() != "")
            btn_click.SetStateDisable(tile.GetObstacle());
        else if (isLocked)
            btn_click.SetStateUnlock();
        else if (tile.GetSkillLevel() == 0)
            btn_click.SetStateBuy();
        else if (tile.ReachLevelMax())
            btn_click.SetStateDisable();
        else
            btn_click.SetStateUpdate();
    }

    public Btn_BuySkill.StateButtonSkill GetStateBtnSkill() => btn_click.GetStateBtnSkill();

    public int GetScrollListIndex() => scroll_skill.GetScrollListChoose()?.Node.Get<ScrollList_Skill>()?.GetIndex() ?? 0;

    public int GetSkillID() => item_choose?.GetSkillID() ?? 0;

    public int GetSkillLevel() => item_choose?.GetSkillLevel() ?? 0;

    public void SkillUnlock() => Book(tile => tile.GetSkillUnlockPrice(), tile => tile.SkillUnlock(), "New Skill Unlocked For Purchase!");

    public void SkillBuy() => Book(NextPrice, tile => tile.SkillBuy(), "Purchase complete!");

    public void SkillUpdate() => Book(NextPrice, tile => tile.SkillUpdate(), "Upgrade complete!");

    static VUIPriceInfo? NextPrice(ScrollList_SkillItem tile) => tile.GetSkillUpdatePrice()?.Discounted(tile.GetDiscount());

    /// <summary>Shows a purchase that has been granted. The stars wait until its announcement has been closed.</summary>
    void Book(Func<ScrollList_SkillItem, VUIPriceInfo?> priceOf, Action<ScrollList_SkillItem> gain, string headline)
    {
        if (item_choose is not { } tile || priceOf(tile) is not { } price)
            return;

        scene_skill.Pay(price);
        gain(tile);
        ShowOffer(tile);
        unlock_blink.OpenBlinkSkill(tile.GetCustomizeTexture(), headline, custom: false);
    }

    public void CloseBlink() => unlock_blink.CloseBlink();

    public void StarsBlink()
    {
        scene_skill.PlaySound(MenuScene.LevelUpSound);
        level_stars.ShowAfter(label_skill_name, GetSkillLevel(), blink: true);
    }

    /// <summary>A skill that was just learnt does nothing until it is packed, and the camp packs for the hunter who is played.</summary>
    public void ShowGoEquipAfterBuy()
    {
        scene_skill.PlaySound(MenuScene.ButtonSound);
        if (GetSkillLevel() == 1 && popup_skill_btn_role_now?.GetID() == scene_skill.top_bar.GetRoleID())
            scene_skill.ShowGoEquip();
    }
}

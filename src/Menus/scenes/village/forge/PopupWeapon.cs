/*
 * Shows the catalogue as one carousel per category and follows the item at the centre.
 * SetWeaponInfo must deliver the catalogue first; until then tabs and badges do nothing. Every
 * frame CheckScrollChoose compares the centre item with m_curWeaponAttributeInfo, and on a change
 * it refreshes the details, dresses the hunter and reports the choice to the scene. The purchase
 * methods work on that same chosen record, so HoldChoice settles the carousel before a dialog
 * opens.
 */
namespace Zelko;

/// <summary>The forge's bench: its tabs, the carousel of a category, and all that is told of the item at its centre.</summary>
[Order(StepOrder.ListViews)]
public partial class PopupWeapon : Component
{
    static readonly Vector3 normal_scroll_pos = new(84, 15, -3);

    public Scene_Forge scene_forge;
    public Role_Control role_control;
    public WeaponKindItem weapon_kind_item;
    public LevelStarsEx level_stars;
    public LabelInfo_Weapon label_info_weapon;
    public VUILabel label_title;
    public PopupWeaponUpdate popup_weapon_update;
    public PopupWeaponBuy popup_weapon_buy;
    public PopupWeaponSupplement popup_weapon_supplement;
    public UnlockBlink unlock_blink;
    public PopupTips popup_tips;
    public ScrollList_Weapon scroll_list_weapon_template;

    /// <summary>
    /// Filled on the first visit to a category; later visits show the same list again, with its own
    /// place in the carousel.
    /// </summary>
    readonly Dictionary<kShopWeaponCategory, ScrollList_Weapon> m_dictScrollListWeapon = [];
    VUIWeaponInfo? weapon_info;
    kShopWeaponCategory m_nCurWeaponCategory;

    /// <summary>The chosen item: a record of the catalogue, which purchases raise in place.</summary>
    public VUIWeaponAttributeInfo? m_curWeaponAttributeInfo { get; private set; }

    /// <summary>The list of the category that is shown.</summary>
    public ScrollList_Weapon? ShownList => GetScrollList(m_nCurWeaponCategory);

    Top_Bar top_bar => scene_forge.top_bar;

    static VUIMappingInfo Mapping => VUIMappingInfo.Instance();

    /// <summary>
    /// Empties the details and hides the main button until an item has come to the centre.
    /// </summary>
    protected override void OnStart() => SetInfo(null);

    protected override void OnFrame() => CheckScrollChoose();

    public void SetTopBarInfo(VUIPlayerInfo player)
    {
        top_bar.SetAllValue(player);
        role_control.ShowHunter(player);
    }

    /// <summary>
    /// Without a linked category the bench opens on Melee. The linked item is chosen only after the
    /// tab has been opened, since the choice is made in the list on show.
    /// </summary>
    public void SetWeaponInfo(VUIWeaponInfo catalogue)
    {
        weapon_info = catalogue;
        ShowTabMarks(catalogue);
        SetWeaponKindItem(catalogue.m_nLinkCategory == kShopWeaponCategory.None ? kShopWeaponCategory.Melee : catalogue.m_nLinkCategory);
        ShownList?.SetItemChoose(catalogue.m_nLinkID);
    }

    public void SetWeaponKindItem(kShopWeaponCategory category)
    {
        // Does nothing before the catalogue is there, or when the tab is already open.
        if (weapon_info == null || category == m_nCurWeaponCategory)
            return;

        weapon_kind_item.SetSelectWeaponBtn(category);
        // ShownList is looked up by the current category, so the old list has to be hidden before
        // the category changes. The same expression below then means the new list.
        ShownList?.Hide();
        m_nCurWeaponCategory = category;
        // A list is built only if there is none yet and the catalogue knows the category.
        // Otherwise ShownList stays null, which its callers allow for.
        if (ShownList == null && weapon_info.Get(category) is { } items)
            m_dictScrollListWeapon[category] = CreateScrollListWeapon(items);
        ShownList?.Show();
    }

    /// <summary>The tab under which an item stands.</summary>
    public kShopWeaponCategory? CategoryOf(int itemID) => weapon_kind_item.m_arrWeaponKind
        .FirstOrDefault(tab => weapon_info?.Get(tab.m_nCategory)?.Exists(item => item.m_nID == itemID) == true)?.m_nCategory;

    ScrollList_Weapon? GetScrollList(kShopWeaponCategory category) => m_dictScrollListWeapon.GetValueOrDefault(category);

    ScrollList_Weapon CreateScrollListWeapon(List<VUIWeaponAttributeInfo> items)
    {
        var list = scroll_list_weapon_template.Copy(parent: Node.Parent);
        list.Node.LocalPosition = normal_scroll_pos;
        list.SetItem(items);
        return list;
    }

    public void RefreshMark(Dictionary<int, NewMarkType> marks)
    {
        if (weapon_info == null)
            return;

        // The catalogue takes the new badges first; the tabs, refreshed last, read theirs from it.
        weapon_info.RefreshMark(marks);
        foreach (var list in m_dictScrollListWeapon.Values)
            list.RefreshMark();
        ShowTabMarks(weapon_info);
    }

    void ShowTabMarks(VUIWeaponInfo catalogue)
    {
        // Walks the categories by their numeric order, so one placed outside Melee to Accessory
        // would get no badge from here.
        for (var category = kShopWeaponCategory.Melee; category <= kShopWeaponCategory.Accessory; category++)
            weapon_kind_item.SetMark(category, catalogue.GetMark(category));
    }

    /// <summary>Stops the carousel on the item that is in the middle, so that a dialog sells the one it shows.</summary>
    public void HoldChoice()
    {
        // The check follows at once instead of waiting for the next frame, so the chosen item and
        // the state of the button already fit the settled carousel when the caller reads them.
        ShownList?.scroll_list_ex.Settle();
        CheckScrollChoose();
    }

    void CheckScrollChoose()
    {
        ShownList?.CheckItemChoose();
        // With no item at the centre the earlier choice stands, and an unchanged item ends the
        // check here, which keeps sound and report from repeating every frame.
        if (ShownList?.GetItemChoose()?.GetWeaponAttributeInfo() is not { } item || item == m_curWeaponAttributeInfo)
            return;

        scene_forge.PlaySound(MenuScene.ChoiceSound);
        // Takes off what was tried on before. Without this, going from a weapon to armour would
        // leave the tried weapon on the hunter.
        if (m_curWeaponAttributeInfo is { } before)
            role_control.WearOwn(before.m_WeaponType, top_bar.GetRoleID());
        // Set before the report below, so that whatever reacts to it finds the new item as the
        // chosen one.
        m_curWeaponAttributeInfo = item;
        SetInfo(item);
        role_control.TryOn(item.m_WeaponType, item.m_nID, top_bar.GetRoleID());
        scene_forge.Send(SceneForgeEventType.VUIEvent_WeaponChoose, item.m_nID, (int)item.m_WeaponType);
    }

    void SetInfo(VUIWeaponAttributeInfo? item)
    {
        // With no item, or no level to show for it, stars, figures and button are cleared, while
        // the title keeps its text.
        if (item?.Get() is not { } level)
        {
            level_stars.SetStarsDisable();
            label_info_weapon.SetNull();
            popup_weapon_buy.SetStateDisable();
            return;
        }

        label_title.Text = item.m_sName;
        level_stars.ShowAfter(label_title, item.m_nLevel);
        ShowAttributes(item, level, item.Get(item.m_nLevelMax));
        // A locked item or one at its top level offers nothing. With a top level of 5, level 0
        // gives the craft button, levels 1 to 4 the upgrade button, and level 5 none.
        if (!item.m_bUnlock || item.m_nLevel >= item.m_nLevelMax)
            popup_weapon_buy.SetStateDisable();
        else if (item.m_nLevel < 1)
            popup_weapon_buy.SetStateCraft();
        else
            popup_weapon_buy.SetStateUpdate();
    }

    /// <summary>
    /// The top level supplies only the figure to compare with, damage for weapons and defence for
    /// the rest; if it is missing, that figure is 0.
    /// </summary>
    void ShowAttributes(VUIWeaponAttributeInfo item, VUIWeaponLevelInfo level, VUIWeaponLevelInfo? top)
    {
        if (item.IsWeapon())
            label_info_weapon.SetWeaponInfo(
                level.m_nDamage, level.m_fShootRate, level.m_fBlastRadius, level.m_nKnockBack, level.m_nCapcity,
                top?.m_nDamage ?? 0, item.m_bUnlock, item.m_sUnlockStr, level.m_fDPS);
        else
            label_info_weapon.SetArmorAccessoryInfo(
                level.m_sDesc, level.m_nDefence, top?.m_nDefence ?? 0, item.m_bUnlock, item.m_sUnlockStr);
    }

    public void SetRoleRotation(float dx, float dy) => role_control.SetRotation(dx, dy);

    public void ShowTips(VUIControl control) => popup_tips.ShowFor(control);

    public void HideTips() => popup_tips.Hide();
}

/*
 * Holds the camp's gear slots in three groups and switches between them by tab number. SetInfo
 * spreads a loadout over the groups, TabOf turns a kind of slot into its tab, and SetItemsChoose
 * leaves one group active. The tab numbers, Groups and Tabs share one order (weapons, armor,
 * accessories), so a change to one has to be made in the others.
 */
namespace Zelko;

/// <summary>The camp's three groups of slots for gear, of which the tabs show one.</summary>
public class PopupEquipFrame : Component
{
    public const int Weapons = 1;
    public const int Armor = 2;
    public const int Accessories = 3;

    public PopupEquipItems items_weapon;
    public PopupEquipItems items_armor;
    public PopupEquipItems items_accessory;
    public VUIButtonSelect btn_select_weapon;
    public VUIButtonSelect btn_select_armor;
    public VUIButtonSelect btn_select_accessory;

    public IEnumerable<BtnItem_Item> Slots => Groups.SelectMany(group => group.m_arrItem);

    PopupEquipItems[] Groups => [items_weapon, items_armor, items_accessory];

    VUIButtonSelect[] Tabs => [btn_select_weapon, btn_select_armor, btn_select_accessory];

    /// <summary>The tab on which a kind of slot stands.</summary>
    public static int TabOf(PopupType slot) =>
        slot >= PopupType.Accessory_Halo ? Accessories : slot >= PopupType.Armor_Head ? Armor : Weapons;

    public void SetInfo(VUIEquipInfo loadout)
    {
        // Pairs groups and lists by position. Slots past the end of a shorter list keep what they
        // showed.
        foreach (var (group, entries) in Groups.Zip([loadout.arrWeapon, loadout.arrArmor, loadout.arrAccessory]))
            foreach (var (slot, entry) in entries.Index())
                group.SetInfo(slot, entry, animate: false, custom: true);
    }

    public void SetItemsChoose(int tab)
    {
        // Groups count from 0 and tabs from 1: tab 2 leaves only index 1, the armor, active.
        foreach (var (index, group) in Groups.Index())
            group.Node.Active = index + Weapons == tab;
    }

    /// <summary>Chooses a tab as a click would.</summary>
    public void SetBtnChoose(int tab) => Tabs.ElementAtOrDefault(tab - Weapons)?.Event_CommandSelect();

    public VUIButtonSelect TabButtonOf(PopupType slot) => Tabs[TabOf(slot) - Weapons];
}

/// <summary>The slots of one tab.</summary>
public class PopupEquipItems : Component
{
    public BtnItem_Item[] m_arrItem;

    /// <summary>
    /// A place past the end of the array is skipped, so surplus entries are dropped.
    /// </summary>
    public void SetInfo(int slot, VUIPopupInfo? entry, bool animate, bool custom) =>
        m_arrItem.ElementAtOrDefault(slot)?.SetInfo(entry, animate, custom);
}

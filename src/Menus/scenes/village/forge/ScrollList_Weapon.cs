/*
 * Copies a template tile for each item and tracks which tile the scroll list has at its centre.
 * SetItem fills the row. CheckItemChoose then compares the centred index with the last one and
 * moves the highlight when they differ. SetItemChoose moves the scroll list alone, so the choice
 * follows at the next CheckItemChoose.
 */
namespace Zelko;

/// <summary>The carousel of one category; the tile at its centre is the chosen one.</summary>
public class ScrollList_Weapon : Component
{
    public ScrollList_WeaponItem item_template;
    public VUIGrid grid;
    public VUIScrollListCircle scroll_list_ex;

    readonly List<ScrollList_WeaponItem> ltScrollList_WeaponItem = [];
    int m_nCurIndex = -1;

    public IReadOnlyList<ScrollList_WeaponItem> Tiles => ltScrollList_WeaponItem;

    public void SetItem(List<VUIWeaponAttributeInfo> items)
    {
        foreach (var item in items)
        {
            var tile = item_template.Copy(parent: grid.Node);
            tile.DoCreate(item);
            ltScrollList_WeaponItem.Add(tile);
            // Added to both lists in step, so that an index from the scroll list also finds the
            // tile in ltScrollList_WeaponItem.
            scroll_list_ex.Add(tile.Node);
        }
        scroll_list_ex.ResetGrid();
        scroll_list_ex.SetItemList();
    }

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    public void CheckItemChoose()
    {
        int centred = scroll_list_ex.GetNowIndex();
        if (centred == m_nCurIndex)
            return;

        // Must run before m_nCurIndex changes, because GetItemChoose reads it: going from 2 to 3,
        // tile 2 is unselected here and tile 3 selected below. At -1 there is no tile to unselect.
        GetItemChoose()?.OnUnselect();
        m_nCurIndex = centred;
        GetItemChoose()?.OnSelect();
    }

    public ScrollList_WeaponItem? GetItemChoose() => m_nCurIndex >= 0 ? ltScrollList_WeaponItem[m_nCurIndex] : null;

    /// <summary>Centres the tile of an item, if there is one.</summary>
    public void SetItemChoose(int itemID)
    {
        if (ltScrollList_WeaponItem.Find(tile => tile.GetWeaponAttributeInfo().m_nID == itemID) is { } found)
            scroll_list_ex.SetNowItem(found.Node);
    }

    public void RefreshMark() => ltScrollList_WeaponItem.ForEach(tile => tile.SetMark(tile.GetWeaponAttributeInfo().m_Mark));
}

namespace Zelko;

/// <summary>The tavern's carousel of hunters.</summary>
public class ScrollList_Role : Component
{
    public ScrollList_RoleItem item_template;
    public VUIScrollListCircle scroll_list_ex;
    public VUIGrid grid;

    ScrollList_RoleItem? item_choose;

    public ScrollList_RoleItem? GetItemChoose() => item_choose;

    public void AddScrollListItem(VUIAllRoleInfo all)
    {
        var roles = all.role_list.OfType<VUIRoleInfo>().ToList();
        foreach (var role in roles)
        {
            var tile = item_template.Copy(parent: grid.Node);
            tile.DoCreate(role, all.new_mark_list);
            scroll_list_ex.Add(tile.Node);
        }

        scroll_list_ex.ResetGrid();
        scroll_list_ex.SetItemList();
        if (all.open_link && roles.FindIndex(role => role.id == all.role_link_id) is >= 0 and var linked)
            scroll_list_ex.SetNowItem(linked);
    }

    public void UpdateNewMark(Dictionary<int, NewMarkType> marks)
    {
        foreach (var tile in grid.Node.GetAllBelow<ScrollList_RoleItem>())
            tile.UpdateNewMark(marks);
    }

    public void CheckItemChoose() => item_choose = ShopTile.Follow(item_choose, scroll_list_ex);
}

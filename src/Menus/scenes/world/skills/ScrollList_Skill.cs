namespace Zelko;

/// <summary>The row of one hunter's skills.</summary>
public class ScrollList_Skill : Component
{
    public ScrollList_SkillItem item_template;
    public VUIScrollListEx scroll_list_ex;
    public VUIGrid grid;

    /// <summary>The row's place among all, from 1.</summary>
    int index;

    /// <summary>The hunter.</summary>
    int id;

    public int GetIndex() => index;

    public int GetID() => id;

    public void AddItem(VUISkillListInfo list, int place)
    {
        (index, id) = (place, list.id);
        foreach (var skill in list.skill_list_info)
        {
            var tile = item_template.Copy(parent: grid.Node);
            tile.Node.SetLayerWithChildren(VUI.ClippedLayer);
            tile.DoCreate(skill, list.new_mark_list);
            scroll_list_ex.Add(tile.Node);
        }

        ResetPositionNow();
    }

    public void SetItemChoose(int position) => scroll_list_ex.SetNowItem(position);

    public void UpdateNewMark(Dictionary<int, NewMarkType> marks)
    {
        foreach (var tile in grid.Node.GetAllBelow<ScrollList_SkillItem>())
            tile.UpdateNewMark(marks);
    }

    /// <summary>Brings the row back to its first skill.</summary>
    public void ResetPositionNow()
    {
        grid.Reposition();
        SetItemChoose(0);
    }
}

namespace Zelko;

/// <summary>Holds a row of skills for each hunter, and shows one of them.</summary>
public class ScrollSkill : Component
{
    public VUIScrollListEx scroll_list_ex_template;

    VUIScrollListEx[] scroll_list_ex_list = [];
    VUIScrollListEx? scroll_list_ex_now;
    ScrollList_SkillItem? item_choose;

    IEnumerable<ScrollList_Skill> Rows => scroll_list_ex_list.Select(list => list.Node.Get<ScrollList_Skill>()!);

    public VUIScrollListEx? GetScrollListChoose() => scroll_list_ex_now;

    public ScrollList_SkillItem? GetItemChoose() => item_choose;

    public void AddScrollList(VUIAllSkillInfo all)
    {
        scroll_list_ex_list = [.. all.all_role_skill_list.Select(_ => scroll_list_ex_template.Copy(parent: Node))];
        foreach (var (position, row) in Rows.Index())
        {
            row.Node.LocalPosition = Vector3.UnitY * MenuParts.Parking;
            row.AddItem(all.all_role_skill_list[position], position + 1);
        }
    }

    /// <param name="skill">The position of the skill to bring to the middle; below 0 for the first.</param>
    public void ScrollListChoose(int position, int skill)
    {
        if (position < 0 || position >= scroll_list_ex_list.Length)
        {
            Log.Error($"error! {this} has no row {position}");
            return;
        }

        scroll_list_ex_now?.Node.MoveTo(0, MenuParts.Parking);
        scroll_list_ex_now = scroll_list_ex_list[position];
        scroll_list_ex_now.Node.MoveTo(0, 0);
        Rows.ElementAt(position).SetItemChoose(Math.Max(skill, 0));
    }

    public void UpdateNewMark(VUIAllSkillInfo all)
    {
        foreach (var row in Rows)
            if (Array.Find(all.all_role_skill_list, list => list.id == row.GetID())?.new_mark_list is { } marks)
                row.UpdateNewMark(marks);
    }

    public void CheckItemChoose() => item_choose = ShopTile.Follow(item_choose, scroll_list_ex_now);
}

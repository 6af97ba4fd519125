namespace Zelko;

/// <summary>The icons of a hunter's own skills; skills beyond the icons are not shown.</summary>
public class RoleActiveSkill : Component
{
    public List<BtnItem_Item> btn_active_skill_list = [];

    public void SetInfo(List<VUIPopupInfo> skills)
    {
        foreach (var (index, icon) in btn_active_skill_list.Index())
        {
            icon.Node.Active = index < skills.Count;
            icon.SetInfo(skills.ElementAtOrDefault(index), animate: false, custom: true);
        }
    }
}

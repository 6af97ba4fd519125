namespace Zelko;

/// <summary>A hunter's tab in the skill shop.</summary>
public class PopupSkillBtnRole : Component
{
    public VUIMeshSprite img_normal;
    public VUIMeshSprite img_press;

    int index;
    int id;

    public int GetIndex() => index;

    public void SetIndex(int value) => index = value;

    public int GetID() => id;

    public void SetID(int value) => id = value;

    public void SetTexture(int roleID) => img_normal.texture = img_press.texture = VUIMappingInfo.Instance().GetRoleTexture(roleID);
}

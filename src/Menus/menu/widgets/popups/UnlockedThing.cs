namespace Zelko;

/// <summary>One of the things that an <see cref="UnlockBlink"/> announces together: its picture and its name, or a title alone.</summary>
public class UnlockedThing : Component
{
    public VUIMeshSprite img_picture;
    public VUILabel label_name;
    public VUILabel label_title;

    public void Show(VUIUnlockInfo notice, string name)
    {
        bool isTitle = notice.unlock_type == UnlockType.Title;
        Node.Active = true;
        (label_name.Text, label_title.Text) = isTitle ? ("", name) : (name, "");
        ShowPicture(notice);
    }

    void ShowPicture(VUIUnlockInfo notice)
    {
        var mapping = VUIMappingInfo.Instance();
        switch (notice.unlock_type)
        {
            case UnlockType.Weapon: img_picture.ShowPicture(MenuPictures.Weapons + mapping.GetWeaponTexture(notice.item_id)); break;
            case UnlockType.Skill: img_picture.ShowPicture(MenuPictures.Skills + mapping.GetSkillTexture(notice.item_id)); break;
            case UnlockType.Role: img_picture.ShowFrame(mapping.GetRoleTexture(notice.item_id)); break;
            case UnlockType.Avatar: img_picture.ShowPicture(notice.m_sPath); break;
            default: img_picture.ClearPicture(); break;
        }
    }
}

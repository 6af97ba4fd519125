namespace Zelko;

/// <summary>The pictures of the hunters, skills and items in the camp's slots and lists.</summary>
public static class EntryPictures
{
    /// <param name="custom">Whether a skill's picture is found by its path and not as a frame.</param>
    public static void ShowEntry(this VUIMeshSprite sprite, VUIPopupInfo? entry, bool custom = false)
    {
        if (entry == null)
        {
            sprite.ClearPicture();
            return;
        }

        var mapping = VUIMappingInfo.Instance();
        string name = entry.m_sIcon != "" ? entry.m_sIcon
            : entry.IsProps() ? mapping.GetPropTexture(entry.texture_id)
            : mapping.GetTextureByID(entry.m_PopupType, entry.texture_id);
        if (FolderOf(entry, custom) is { } folder)
            sprite.ShowPicture(folder + name);
        else
            sprite.ShowFrame(name);
    }

    static string? FolderOf(VUIPopupInfo entry, bool custom) => entry switch
    {
        _ when entry.IsWeapon() => MenuPictures.Weapons,
        _ when entry.IsArmor() => MenuPictures.Armor,
        _ when entry.IsAccessory() => MenuPictures.Accessories,
        _ when entry.IsSkill() && custom => VUIMappingInfo.Instance().m_sPathCustomSkillTex + "/",
        _ => null,
    };
}

/*
 * Clears the figures of the previous entry before it shows those of the next, so that a weapon's
 * never stay beside an armor's.
 */
namespace Zelko;

/// <summary>Tells of the entry that is selected in a camp's list.</summary>
public class PopupEquipFrameIntroduce : ItemFigures
{
    public void HideInfo() => HideFigures();

    public void SetOnlyTextInfo(VUIPopupInfo entry)
    {
        HideInfo();
        ShowText(entry.introduce);
    }

    public void SetWeaponInfo(VUIPopupInfo entry)
    {
        HideInfo();
        ShowWeapon(entry.weapon_attribute ?? new());
    }

    public void SetArmorAccessoryInfo(VUIPopupInfo entry)
    {
        // Has to come first, since it hides the figures and would take the defence away again.
        SetOnlyTextInfo(entry);
        ShowDefence(entry.armor_accessory_attribute?.def ?? 0);
    }
}

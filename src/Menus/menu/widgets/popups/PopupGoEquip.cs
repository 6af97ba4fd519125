namespace Zelko;

/// <summary>Offers the way to the camp after a purchase.</summary>
public class PopupGoEquip : MenuPopup
{
    public VUILabel label_text;
}

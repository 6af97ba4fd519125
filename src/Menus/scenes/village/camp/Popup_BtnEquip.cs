namespace Zelko;

/// <summary>The face of the button that puts an entry into its slot or takes it out.</summary>
public class Popup_BtnEquip : Component
{
    public VUILabel label_normal;
    public VUILabel label_press;

    public void SetEquip() => label_normal.Text = label_press.Text = "Equip";

    public void SetUnEquip() => label_normal.Text = label_press.Text = "Demount";
}

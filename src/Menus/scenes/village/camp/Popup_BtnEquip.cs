namespace Zelko;

/// <summary>The face of the button that puts an entry into its slot or takes it out.</summary>
public class Popup_BtnEquip : Component
{
    public VUILabel label_normal;
    public VUILabel label_press;

    public void SetEquip() => Show("Equip", saysYes: true);

    public void SetUnEquip() => Show("Demount", saysYes: false);

    // Who opens the box of what they wear and presses Enter means to keep it.
    void Show(string deed, bool saysYes)
    {
        label_normal.Text = label_press.Text = deed;
        Node.Get<AnswerKey>()?.Enabled = saysYes;
    }
}

namespace Zelko;

/// <summary>The face of the button that puts an entry into its slot or takes it out.</summary>
public class Popup_BtnEquip : Component
{
    public VUILabel label_normal;
    public VUILabel label_press;

    /// <summary>Whether Enter clicks it.</summary>
    public bool HearsEnter { set => Node.Get<AnswerKey>()?.Enabled = value; }

    public void SetEquip() => Show("Equip");

    public void SetUnEquip() => Show("Demount");

    void Show(string deed) => label_normal.Text = label_press.Text = deed;
}

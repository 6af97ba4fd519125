namespace Zelko;

/// <summary>One reward or two: each an icon with its amount to the right of it.</summary>
public class AchievementRewardText : Component
{
    /// <summary>Where an amount begins when it is alone, the first of two and the second.</summary>
    const float AloneX = -15, FirstX = -37, SecondX = 10;

    /// <summary>From an icon's right edge to its amount.</summary>
    const float Gap = 4;

    public VUILabel label_value01, label_value02;
    public VUIMeshSprite img_unit01, img_unit02;

    public void Show(int value, UnitType unit)
    {
        ShowPart(label_value01, img_unit01, value, unit, AloneX);
        label_value02.Node.Active = img_unit02.Node.Active = false;
    }

    public void Show(int value1, UnitType unit1, int value2, UnitType unit2)
    {
        ShowPart(label_value01, img_unit01, value1, unit1, FirstX);
        ShowPart(label_value02, img_unit02, value2, unit2, SecondX);
    }

    public void Hide() => Node.Active = false;

    void ShowPart(VUILabel label, VUIMeshSprite icon, int value, UnitType unit, float x)
    {
        Node.Active = label.Node.Active = icon.Node.Active = true;
        label.Text = $"x{value}";
        label.Node.MoveTo(x, 0);
        icon.ShowUnit(unit);
        icon.Node.MoveTo(x - Gap, 0);
    }
}

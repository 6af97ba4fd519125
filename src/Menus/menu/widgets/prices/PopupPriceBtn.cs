namespace Zelko;

/// <summary>The face of a button that shows a price, or a word in its place.</summary>
public class PopupPriceBtn : Component, IPriced
{
    public VUILabel label_value_normal;
    public VUILabel label_value_press;
    public VUIMeshSprite img_unit_normal;
    public VUIMeshSprite img_unit_press;
    public string texture_gold = MenuFrames.Gold;
    public string texture_crystal = MenuFrames.Crystal;

    public bool CostsCrystals { get; private set; }

    // A price that the layout has written could not be measured before the atlases were read.
    protected override void OnStart() => Write(label_value_normal.Text);

    public void SetInfo(int price, UnitType unit)
    {
        img_unit_normal.ShowUnit(unit, texture_gold, texture_crystal);
        img_unit_press.ShowUnit(unit, texture_gold, texture_crystal);
        CostsCrystals = unit == UnitType.Crystal;
        Write($"{price}");
    }

    public void SetInfo(string text)
    {
        img_unit_normal.texture = img_unit_press.texture = "";
        CostsCrystals = false;
        Write(text);
    }

    /// <summary>A face keeps what it shows until it is given something new.</summary>
    public void ClearInfo() { }

    void Write(string text)
    {
        label_value_normal.Text = label_value_press.Text = text;
        MenuParts.CenterPair(label_value_normal, img_unit_normal);
        MenuParts.CenterPair(label_value_press, img_unit_press);
    }
}

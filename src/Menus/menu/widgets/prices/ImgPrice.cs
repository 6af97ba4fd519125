namespace Zelko;

/// <summary>An amount with the icon of its unit after it, centred as a pair.</summary>
public class ImgPrice : Component
{
    static readonly Vector4 Gray = Colors.Hex(0xa6a6a6);

    public VUILabel label_value;
    public VUIMeshSprite img_unit;
    public string gold_texture = MenuFrames.Gold;
    public string crystal_texture = MenuFrames.Crystal;

    Vector4 letter_color;

    protected override void OnWake() => letter_color = label_value.color;

    protected override void OnStart() => SetCenterPos();

    public void SetInfo(VUIPriceInfo price) => SetInfo(price.price, price.unit_type);

    public void SetInfo(int value, UnitType unit)
    {
        label_value.Text = $"{value}";
        img_unit.ShowUnit(unit, gold_texture, crystal_texture);
        SetCenterPos();
    }

    public void SetCenterPos() => MenuParts.CenterPair(label_value, img_unit);

    // The outline stays ink: in the letters' own colour it would only fatten them.
    public void SetGrayStyle(bool gray)
    {
        label_value.color = gray ? Gray : letter_color;
        img_unit.GrayStyle = gray;
    }
}

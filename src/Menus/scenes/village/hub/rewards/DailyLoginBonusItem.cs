namespace Zelko;

/// <summary>One day of the login bonus.</summary>
public class DailyLoginBonusItem : Component
{
    static readonly Vector4 Gray = Colors.Hex(0xa6a6a6);

    public ImgPrice img_price;
    public VUILabel label_title;
    public VUIMeshSprite img_texture;

    /// <summary>The frame round today's.</summary>
    public SceneNode go_chosen;

    /// <summary>The tick on a day that is past.</summary>
    public SceneNode go_taken;

    public void SetInfo(VUIPriceInfo price)
    {
        img_texture.ShowUnit(price.unit_type, gold: "jb_2", crystal: "sj_2");
        img_price.SetInfo(price);
    }

    public void SetGrayStyle(bool gray)
    {
        label_title.color = gray ? Gray : Colors.White;
        img_price.SetGrayStyle(gray);
        img_texture.GrayStyle = gray;
        go_chosen.Active = !gray;
    }
}

namespace Zelko;

/// <summary>The atlas frames that several menus choose by code.</summary>
public static class MenuFrames
{
    public const string Gold = "title_jingbi";
    public const string Crystal = "title_shuijing";

    /// <summary>Shows a unit's icon; what is no unit leaves the icon as it is.</summary>
    public static void ShowUnit(this VUIMeshSprite icon, UnitType unit, string gold = Gold, string crystal = Crystal) =>
        icon.texture = unit switch
        {
            UnitType.Gold => gold,
            UnitType.Crystal => crystal,
            _ => icon.texture,
        };

    /// <summary>Shows the frame of a material's quality; what is no quality leaves the frame as it is.</summary>
    public static void ShowQuality(this VUIMeshSprite cell, GoodsQualityType quality)
    {
        if (Enum.IsDefined(quality))
            cell.texture = $"kuangdj_{quality - GoodsQualityType.Quality01 + 1}";
    }

    /// <summary>Shows the ribbon of something new, the mark of something that can be had, or nothing.</summary>
    public static void ShowMark(this VUIMeshSprite badge, NewMarkType mark) => badge.texture = mark switch
    {
        NewMarkType.New => "new2",
        NewMarkType.Mark => "new",
        _ => "",
    };
}

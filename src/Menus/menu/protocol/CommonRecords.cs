namespace Zelko;

/// <summary>The badge of a thing: not looked at yet, or within the player's means.</summary>
public enum NewMarkType { None, New, Mark }

public static class NewMarks
{
    /// <summary>The badge of a group: something new in it counts for more than something affordable.</summary>
    public static NewMarkType Strongest(this IEnumerable<NewMarkType> marks) =>
        marks.Where(mark => mark != NewMarkType.None).DefaultIfEmpty().Min();
}

public enum GoodsQualityType { Quality01, Quality02, Quality03, Quality04, Quality05, Quality06 }

/// <summary>What the top bar shows and, in the menus with a preview, how the hunter looks; -1 is nothing.</summary>
public sealed class VUIPlayerInfo
{
    public int role_id;
    public string avatar_name = "";
    public int level;

    /// <summary>The experience that fills the bar of this level; 0 at the highest, whose bar stays full.</summary>
    public int level_exp;
    public int exp;
    public int gold;
    public int crystal;
    public int avatar_model = -1;
    public int avatar_head = -1;
    public int avatar_body = -1;
    public int avatar_leg = -1;
    public int avatar_headup = -1;
    public int avatar_bracelet = -1;
    public int avatar_neck = -1;
    public int default_weapon = -1;
}

/// <summary>The model of a hunter and the parts that it wears; -1 is no part.</summary>
public class VUICharacterAttribute
{
    public int m_nModelID;
    public int m_nAvatarHead = -1;
    public int m_nAvatarUpper = -1;
    public int m_nAvatarLower = -1;
    public int m_nAvatarHeadup = -1;
    public int m_nAvatarBracelet = -1;
    public int m_nAvatarNeck = -1;

    public void SetLook(int model, Outfit outfit)
    {
        m_nModelID = model;
        (m_nAvatarHead, m_nAvatarUpper, m_nAvatarLower, m_nAvatarHeadup, m_nAvatarNeck, m_nAvatarBracelet) = outfit;
    }
}

/// <summary>A material, in the stash with its count and what a piece sells for, among a level's rewards without them.</summary>
public sealed class VUIGoodsInfo(int id, GoodsQualityType quality, string name, int count = 0, VUIPriceInfo? price = null)
{
    public int id = id;
    public GoodsQualityType quality = quality;
    public string name = name;
    public int count = count;
    public VUIPriceInfo? price_info = price;

    public void SetCount(int value) => count = value;
}

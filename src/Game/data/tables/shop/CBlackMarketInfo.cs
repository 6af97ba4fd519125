namespace Zelko;

/// <summary>One entry of the black market's schedule: when it starts, for how many hours, and with what goods.</summary>
public class CBlackMarketInfo
{
    /// <summary>Such as "W1:H10" for Mondays at ten; see <see cref="CDateHelper.Parse"/>.</summary>
    public string m_sDate = "";
    public int m_nTime;
    public List<CBlackItemInfo> m_ltItem = [];
}

/// <summary>Something that the black market sells.</summary>
public class CBlackItemInfo
{
    /// <summary>The table in which the goods are found.</summary>
    public static class kBlackItemType
    {
        public const int None = 0;
        public const int Weapon = 1;
        public const int Temp = 2;
        public const int Avatar = 3;
    }

    public int m_nItemType;
    public int m_nItemID;
    public bool m_bCrystal;
    public int m_nPrice;

    /// <summary>Hours on sale; below 1, as long as its entry.</summary>
    public int m_nTime;
}

/// <summary>An offer on sale, with its duration and its age in seconds.</summary>
public class CBlackItem
{
    public required CBlackItemInfo m_curBlackItemInfo;
    public float m_fTime;
    public float m_fTimeCount;
}

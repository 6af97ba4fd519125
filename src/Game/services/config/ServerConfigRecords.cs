namespace Zelko;

// The entries of the server configuration.

/// <summary>The kinds of item that discounts and promoted apps name.</summary>
public static class kDiscountType
{
    public const int None = 0;
    public const int Weapon = 1;
    public const int Avatar = 2;
    public const int Character = 3;
    public const int Skill = 4;
}

/// <summary>An HTTP server of the online services; an empty key means plain bodies.</summary>
public sealed record CServerInfo(string sName, string sUrl = "", string sKey = "", float fTimeOut = -1);

/// <summary>A room server for co-op play.</summary>
public sealed record CGameServerInfo(string sUrl, int nPort, int nGroup);

/// <summary>An item for which only a percentage of its price is charged.</summary>
public sealed record CServerDiscount(int nType, int nID, int nDiscount);

/// <summary>An item that installing another app unlocks.</summary>
public sealed record CPopularizeInfo(int nType, int nID, string? sBundleID);

/// <summary>A rare monster that may enter any battle.</summary>
/// <param name="m_fRate">The chance in percent that it is scheduled when a battle starts.</param>
/// <param name="m_nDailyMax">The kills in a day after which it comes no more.</param>
/// <param name="m_ltTaskTypeLimit">The kinds of mission in which it never comes.</param>
/// <param name="m_arrRefreshTime">The least and the greatest delay before it enters, in seconds.</param>
public sealed record CWorldMonsterInfo(
    int m_nMobID, float m_fRate, int m_nDailyMax, List<int> m_ltTaskTypeLimit, float[]? m_arrRefreshTime);

/// <summary>An item whose stash count moves to another id when an older save is upgraded.</summary>
public sealed record CVersionIDChange(int m_nSrcID, int m_nDstID);

namespace Zelko;

/// <summary>One line of a ranking.</summary>
public class CRankInfo
{
    public string m_sID = "";
    public string m_sNickName = "";
    public int m_nHunterLevel;
    public int m_nCombatPower;

    /// <summary>The position from 1; 0 in a line read back from the cache file.</summary>
    public int m_nCurrRank;
    public int m_nLastRank;
    public int m_nBeAdmired;

    internal void Exchange(IAttributeExchange cache)
    {
        cache.Field("id", ref m_sID);
        cache.Field("nickname", ref m_sNickName);
        cache.Field("hunterlvl", ref m_nHunterLevel);
        cache.Field("combatpower", ref m_nCombatPower);
        cache.Field("beadmired", ref m_nBeAdmired);
        cache.Field("lastrank", ref m_nLastRank);
    }
}

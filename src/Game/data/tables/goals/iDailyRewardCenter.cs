namespace Zelko;

/// <summary>The bonus of one day of the login streak.</summary>
public class CDailyRewardInfo
{
    public int nLoginCount;
    public bool isCrystal;
    public int nValue;
}

/// <summary>The table of login bonuses.</summary>
public class iDailyRewardCenter : iBaseCenter
{
    readonly Dictionary<int, CDailyRewardInfo> m_dictDailyRewardInfo = [];

    public CDailyRewardInfo? Get(int nLoginCount) => m_dictDailyRewardInfo.GetValueOrDefault(nLoginCount);

    public override void Read(XmlRow table)
    {
        m_dictDailyRewardInfo.Clear();
        foreach (var (day, row) in table.Keyed("node", "logincount"))
        {
            var info = m_dictDailyRewardInfo.AddOnce(day, new CDailyRewardInfo { nLoginCount = day });
            row.Read("iscrystal", ref info.isCrystal);
            row.Read("value", ref info.nValue);
        }
    }
}

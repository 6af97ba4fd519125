namespace Zelko;

/// <summary>An honour for the name card, and what earns it.</summary>
public class CTitleInfo
{
    public int nID;
    public string sName = "";

    /// <summary>A <see cref="kTitleConditionType"/>.</summary>
    public int nConditionType;
    public int nConditionValueX;
    public int nConditionValueY;
}

/// <summary>The title table.</summary>
public class iTitleCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CTitleInfo> m_dictTitleInfo = [];

    public OrderedDictionary<int, CTitleInfo> GetData() => m_dictTitleInfo;

    public CTitleInfo? Get(int nID) => m_dictTitleInfo.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_dictTitleInfo.Clear();
        foreach (var (id, row) in table.Keyed("title"))
        {
            var title = m_dictTitleInfo.GetOrAdd(id, _ => new CTitleInfo { nID = id });
            row.Read("name", ref title.sName);
            row.Read("conditiontype", ref title.nConditionType);
            row.Read("conditionvaluex", ref title.nConditionValueX);
            row.Read("conditionvaluey", ref title.nConditionValueY);
        }
    }
}

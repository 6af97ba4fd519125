namespace Zelko;

/// <summary>A picture and a hint for the loading screen.</summary>
public class CLoadTipInfo
{
    public string sIcon = "";
    public string sDesc = "";
}

/// <summary>The table of loading tips.</summary>
public class iLoadTipCenter : iBaseCenter
{
    readonly List<CLoadTipInfo> m_ltLoadTipInfo = [];

    public List<CLoadTipInfo> GetData() => m_ltLoadTipInfo;

    public CLoadTipInfo? GetRandom() => m_ltLoadTipInfo.DrawAny();

    public override void Read(XmlRow table)
    {
        m_ltLoadTipInfo.Clear();
        foreach (var row in table.Rows("tip"))
            m_ltLoadTipInfo.Add(new CLoadTipInfo { sIcon = row.Text("icon") ?? "", sDesc = row.Text("desc") ?? "" });
    }
}

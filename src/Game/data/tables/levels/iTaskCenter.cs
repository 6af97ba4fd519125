namespace Zelko;

/// <summary>The table of mission goals.</summary>
public class iTaskCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CTaskInfo> m_dictTaskInfo = [];

    public OrderedDictionary<int, CTaskInfo> GetData() => m_dictTaskInfo;

    public CTaskInfo? Get(int nID) => m_dictTaskInfo.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_dictTaskInfo.Clear();
        foreach (var (id, row) in table.Keyed("task"))
        {
            if (ReadGoal(id, row) is not { } goal)
                continue;

            goal.sName = row.Text("name") ?? $"This is task {id}";
            goal.sDesc = row.Text("desc") ?? $"This is desc of task {id}";
            row.Read("FinishList", goal.arrFail);
            row.Read("FinishValueList", goal.arrFailValue);
            m_dictTaskInfo.AddOnce(id, goal);
        }
    }

    static CTaskInfo? ReadGoal(int id, XmlRow row) => row.Int("type") switch
    {
        kTaskType.Collect => LoadAttributeCollect(id, row),
        kTaskType.Hunter => LoadAttributeHunter(id, row),
        kTaskType.Defence => LoadAttributeDefence(id, row),
        kTaskType.Survival => LoadAttributeSurvival(id),
        kTaskType.Butcher => LoadAttributeButcher(id),
        kTaskType.Infinite => LoadAttributeInfinite(id),
        _ => null,
    };

    static CTaskInfoCollect LoadAttributeCollect(int nID, XmlRow row)
    {
        var goal = new CTaskInfoCollect { nID = nID, nType = kTaskType.Collect };
        goal.ltCollectInfo = [.. row.Ints("IDList").Select(item => new CTaskInfoCollect.CCollectInfo(item, 1))];
        row.Spread("NUMList", goal.ltCollectInfo, (wanted, count) => wanted.nMaxCount = count);
        row.Read("EggLife", ref goal.fLife);
        return goal;
    }

    static CTaskInfoHunter LoadAttributeHunter(int nID, XmlRow row)
    {
        var goal = new CTaskInfoHunter { nID = nID, nType = kTaskType.Hunter };
        goal.ltHunterInfo = [.. row.Ints("IDList").Select(monster => new CTaskInfoHunter.CHunterInfo(monster, 1))];
        row.Spread("NUMList", goal.ltHunterInfo, (wanted, count) => wanted.nMaxCount = count);
        return goal;
    }

    static CTaskInfoDefence LoadAttributeDefence(int nID, XmlRow row) => new()
    {
        nID = nID,
        nType = kTaskType.Defence,
        nWaveCount = row.Int("WaveCount") ?? 0,
        fLife = row.Float("ZhaLanLife") ?? 0,
    };

    static CTaskInfoSurvival LoadAttributeSurvival(int nID) => new() { nID = nID, nType = kTaskType.Survival };

    static CTaskInfoButcher LoadAttributeButcher(int nID) => new() { nID = nID, nType = kTaskType.Butcher };

    static CTaskInfoInfinite LoadAttributeInfinite(int nID) => new() { nID = nID, nType = kTaskType.Infinite };
}

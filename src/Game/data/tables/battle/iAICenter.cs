namespace Zelko;

/// <summary>One state of mind of a monster: its behaviour tree, and the skills and body effects it has meanwhile.</summary>
public class CAIInfo
{
    public int nID;
    public readonly List<SkillComboRateInfo> ltSkill = [];
    public List<int> ltSkillPassive = [];
    public int nBehavior;
    public List<int> ltEffect = [];
    public List<int> ltEffectBone = [];

    public bool GetBone(int nIndex, ref int nBone) => ltEffectBone.TryRead(nIndex, ref nBone);
}

/// <summary>The AI that a monster starts with, and the triggers that switch a boss to others.</summary>
public class CAIManagerInfo
{
    public int nID;
    public int nAI;
    public List<CAITriggerInfo> ltAITrigger = [];
}

/// <summary>A threshold of time or life at which a boss changes its AI.</summary>
public class CAITriggerInfo
{
    /// <summary>A <see cref="kBossAITriggerEnum"/>.</summary>
    public int nType;
    public int nValue;

    /// <summary>A <see cref="kBossAITriggerOperateEnum"/>.</summary>
    public int nOprate;
    public int nAI;

    /// <summary>A trigger fires only above the priority of the one that fired last.</summary>
    public int nPriority;
}

/// <summary>The table of monster AIs and their managers.</summary>
public class iAICenter : iBaseCenter
{
    public readonly OrderedDictionary<int, CAIInfo> m_dictAIInfo = [];
    public readonly OrderedDictionary<int, CAIManagerInfo> m_dictAIManagerInfo = [];

    public CAIInfo? GetAIInfo(int nID) => m_dictAIInfo.GetValueOrDefault(nID);

    public CAIManagerInfo? GetAIManagerInfo(int nID) => m_dictAIManagerInfo.GetValueOrDefault(nID);

    public override void Read(XmlRow table)
    {
        m_dictAIInfo.Clear();
        m_dictAIManagerInfo.Clear();
        foreach (var section in table.Rows())
        {
            if (section.Name == "aiinfo")
                LoadAIInfo(section);
            else if (section.Name == "aimanagerinfo")
                LoadAIManagerInfo(section);
        }
    }

    public void LoadAIInfo(XmlRow section)
    {
        foreach (var (id, row) in section.Keyed("ai"))
        {
            var info = new CAIInfo { nID = id };
            SkillComboRateInfo.ReadList(row, info.ltSkill);
            row.Read("skillpassive", ref info.ltSkillPassive);
            row.Read("behavior", ref info.nBehavior);
            row.Read("effectlist", ref info.ltEffect);
            row.Read("effectbonelist", ref info.ltEffectBone);
            m_dictAIInfo.AddOnce(id, info);
        }
    }

    public void LoadAIManagerInfo(XmlRow section)
    {
        foreach (var (id, row) in section.Keyed("aimanager"))
        {
            var triggers = row.Rows("trigger").Select(ReadTrigger).ToList();
            m_dictAIManagerInfo.AddOnce(id, new CAIManagerInfo { nID = id, nAI = row.Int("ai") ?? 0, ltAITrigger = triggers });
        }
    }

    static CAITriggerInfo ReadTrigger(XmlRow row) => new()
    {
        nType = row.Int("type") ?? 0,
        nOprate = row.Int("oprate") ?? 0,
        nValue = row.Int("value") ?? 0,
        nAI = row.Int("ai") ?? 0,
        nPriority = row.Int("priority") ?? 0,
    };
}

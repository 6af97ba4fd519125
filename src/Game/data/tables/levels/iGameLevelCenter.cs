namespace Zelko;

/// <summary>The table of levels and areas; the areas' lists, one after another, are the campaign.</summary>
public partial class iGameLevelCenter : iBaseCenter
{
    const int NotFound = -1;

    /// <summary>The percentage that is done with the last level.</summary>
    public const float WholeCampaign = 100;

    readonly OrderedDictionary<int, GameLevelInfo> m_dictGameLevelInfo = [];
    readonly OrderedDictionary<int, GameLevelGroupInfo> m_dictGameLevelGroupInfo = [];

    IEnumerable<int> Campaign => m_dictGameLevelGroupInfo.Values.SelectMany(area => area.ltLevelList);

    public OrderedDictionary<int, GameLevelInfo> GetData() => m_dictGameLevelInfo;

    public OrderedDictionary<int, GameLevelGroupInfo> GetDataGroup() => m_dictGameLevelGroupInfo;

    public GameLevelInfo? Get(int nID) => m_dictGameLevelInfo.GetValueOrDefault(nID);

    public GameLevelGroupInfo? GetGroupInfo(int nID) => m_dictGameLevelGroupInfo.GetValueOrDefault(nID);

    /// <summary>The first area that lists a level; -1 when none does.</summary>
    public int GetGroupID(int nLevelID) =>
        m_dictGameLevelGroupInfo.Values.FirstOrDefault(area => area.ltLevelList.Contains(nLevelID))?.nID ?? NotFound;

    /// <summary>A level's position in the campaign, from 0; -1 when it is not in it.</summary>
    public int GetLevelIndex(int nLevelID) => Campaign.Contains(nLevelID) ? Campaign.TakeWhile(id => id != nLevelID).Count() : NotFound;

    public int GetLevelCount() => Campaign.Count();

    /// <summary>The percentage of the campaign that is done with a level; -1 when it is not in it.</summary>
    public float GetProccess(int nLevelID) =>
        GetLevelIndex(nLevelID) is >= 0 and var position ? (position + 1) * WholeCampaign / GetLevelCount() : NotFound;

    /// <summary>The level with a number in the campaign, from 1; -1 when there is none.</summary>
    public int GetLevelBySeq(int nSeq) => nSeq < 1 ? NotFound : Campaign.Skip(nSeq - 1).FirstOrDefault(NotFound);

    /// <summary>The levels before the one with a number in the campaign.</summary>
    public List<int> GetLevelListBySeq(int nSeq) => [.. Campaign.Take(nSeq - 1)];

    /// <summary>The level after one, also in the next area; -1 after the last.</summary>
    public int GetNextLevel(int nLevelID) => Campaign.SkipWhile(id => id != nLevelID).Skip(1).FirstOrDefault(NotFound);
}

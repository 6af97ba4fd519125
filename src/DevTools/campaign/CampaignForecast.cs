namespace Zelko;

/// <summary>Books the campaign into the save without playing it, as a player who never loses and keeps the expected kit would.</summary>
public sealed class CampaignForecast(iGameData data)
{
    /// <summary>A kit that so many repeats do not pay for is left as it is.</summary>
    const int MostRepeats = 6;

    /// <summary>The fractions of materials that have not made up a whole one yet.</summary>
    readonly Dictionary<int, float> crumbs = [];

    public Quartermaster Quartermaster { get; } = new(data);

    /// <summary>All the gold that the wins have brought.</summary>
    public long Earned { get; private set; }

    /// <summary>The levels in the order of the campaign.</summary>
    public IEnumerable<GameLevelInfo> Levels => data.m_GameLevelCenter.GetDataGroup().Values
        .SelectMany(group => group.ltLevelList).Select(data.GetGameLevelInfo).OfType<GameLevelInfo>();

    iDataCenter Save => data.m_DataCenter;

    /// <summary>Makes the save that of a player who has won every level before this one, and has its kit packed.</summary>
    public void PlayUpTo(int levelID)
    {
        foreach (var level in Levels.TakeWhile(level => level.nID != levelID).Where(level => !Save.IsLevelPassed(level.nID)))
        {
            Prepare(level.nID);
            Win(level);
        }
        Prepare(levelID);
    }

    /// <summary>Buys a level's kit, and repeats earlier levels for what it lacks. Tells why each repeat was needed.</summary>
    public List<Shortfall> Prepare(int levelID)
    {
        List<Shortfall> repeats = [];
        while (Quartermaster.Outfit(levelID) is { } shortfall && repeats.Count < MostRepeats)
        {
            repeats.Add(shortfall);
            if (SourceOf(shortfall) is { } source)
                Win(source);
        }
        return repeats;
    }

    /// <summary>The level that takes the campaign on: the latest, or the next if that is won.</summary>
    public static int Frontier(iGameData data)
    {
        int latest = data.m_DataCenter.LatestLevel, next = data.m_GameLevelCenter.GetNextLevel(latest);
        return data.m_DataCenter.IsLevelPassed(latest) && data.GetGameLevelInfo(next) != null ? next : latest;
    }

    /// <summary>The level to repeat for what is lacking.</summary>
    public GameLevelInfo? SourceOf(Shortfall lack) => Levels.LastOrDefault(level => Save.IsLevelPassed(level.nID) && Brings(level, lack));

    static bool Brings(GameLevelInfo level, Shortfall shortfall) =>
        shortfall.MaterialID is not { } material || level.ltRewardMaterial.Exists(reward => reward.nID == material);

    public void Win(GameLevelInfo level)
    {
        var yield = new LevelYield(data, level);
        Earned += yield.Gold;
        Save.AddGold(yield.Gold);
        GainExperience(yield.Experience);
        foreach (var (material, count) in yield.Materials)
            Gather(material, count);

        Save.SetPassedLevel(level.nID);
        Save.SceneProccess = Math.Max(Save.SceneProccess, data.m_GameLevelCenter.GetProccess(level.nID));
        Save.isTutorial = true;
        if (Frontier(data) is var next && next != Save.LatestLevel)
            Save.UnlockNewLevelConfirm(next);
    }

    void Gather(int material, float count)
    {
        float heap = crumbs.GetValueOrDefault(material) + count;
        crumbs[material] = heap % 1;
        if (heap >= 1)
            Save.AddMaterialNum(material, (int)heap);
    }

    void GainExperience(int amount)
    {
        if (Save.GetCharacter(Save.CurCharID) is not { } hunter)
            return;
        var (level, exp) = (hunter.nLevel, hunter.nExp + amount);
        data.GetCharacterInfo(hunter.nID)?.LevelUp(ref exp, ref level);
        Save.SetCharacter(hunter.nID, level, exp);
    }
}

namespace Zelko.kwAchievementSystem;

/// <summary>A reached step that the battle HUD has yet to show.</summary>
public class CAchievementTip
{
    public int nID;
    public string sName = "";

    /// <summary>Counted from 1.</summary>
    public int nStep;
}

/// <summary>Turns game events into the progress of achievements, and queues a tip for each step reached.</summary>
public class CAchievementManager
{
    readonly Queue<CAchievementTip> m_ltAchievementTip = [];
    iGameData? m_GameData;
    bool m_bNeedSave;

    /// <summary>Tells the id of an achievement and the number of the step that it has reached.</summary>
    public event Action<int, int>? StepReached;

    public static CAchievementManager GetInstance() => Single<CAchievementManager>.Instance;

    /// <summary>Binds the tracker to the tables and the save; until then it ignores all events.</summary>
    public void Initialize(iGameData gameData)
    {
        m_GameData = gameData;
        m_ltAchievementTip.Clear();
    }

    /// <summary>Feeds a <see cref="kAchievementType"/> to the achievements in progress, and saves when a step is reached.</summary>
    public void AddAchievement(int nAchiType, params ReadOnlySpan<int> arrParam)
    {
        if (m_GameData == null)
            return;

        // Runs at every kill, so it walks the table itself instead of making an enumeration.
        foreach (var info in m_GameData.m_AchievementCenter.GetData().Values)
            if (InProgress(m_GameData, info) is { } progress && info.nType == nAchiType
                && NextValue(info, progress.nCurValue, arrParam) is { } value)
                SetAchievementCount(info.nID, value);

        if (!m_bNeedSave)
            return;

        m_bNeedSave = false;
        m_GameData.m_DataCenter.Save();
    }

    /// <summary>The value after an event; null when the event does not count for this achievement.</summary>
    static int? NextValue(CAchievementInfo info, int value, ReadOnlySpan<int> given) => info.nType switch
    {
        kAchievementType.Character_Level or kAchievementType.SceneCompleted or kAchievementType.GetPassiveSkill
            or kAchievementType.GetWeapon => given is [var standing] ? standing : null,
        kAchievementType.GainGoldInStage or kAchievementType.GainMaterialCount =>
            given is [var amount] ? iDataCenter.Sum(value, amount) : null,
        kAchievementType.Kill_Number_RARE_TYPE =>
            given is [var rarity, var species] && info.ltParam is [var wantedRarity, var wantedSpecies, ..]
            && (rarity, species) == (wantedRarity, wantedSpecies) ? value + 1 : null,
        kAchievementType.StealItem => given is [var item] && info.ltParam is [var wanted, ..] && item == wanted ? value + 1 : null,
        _ => value + 1,
    };

    /// <summary>Stores a value; of several steps that it reaches at once, only the first is announced.</summary>
    public void SetAchievementCount(int nID, int nCount)
    {
        if (m_GameData?.GetAchievementInfo(nID) is not { } info || m_GameData.m_DataCenter.GetAchiData(nID) is not { } progress)
            return;

        int step = FirstStepPassed(info, progress.nCurValue, nCount);
        progress.nCurValue = nCount;
        if (step == 0)
            return;

        m_bNeedSave = true;
        if (info.isDaily)
            return;

        AddAchievementTip(nID, info.sName, step);
        if (step == info.GetStepCount())
            progress.nState = kAchievementState.Compeleted_WaitSubmit;
    }

    /// <summary>The number of the first step whose goal lies between two values; 0 for none.</summary>
    static int FirstStepPassed(CAchievementInfo info, int before, int after)
    {
        for (int i = 0; i < info.ltStep.Count; i++)
            if (before < info.ltStep[i].nStepPurpose && info.ltStep[i].nStepPurpose <= after)
                return i + 1;
        return 0;
    }

    /// <summary>The records of the achievements in progress; one that has none yet gets it now.</summary>
    public IEnumerable<CAchievementData> GetAchievementData() => m_GameData is { } gameData
        ? gameData.m_AchievementCenter.GetData().Values.Select(info => InProgress(gameData, info)).OfType<CAchievementData>()
        : [];

    static CAchievementData? InProgress(iGameData gameData, CAchievementInfo info)
    {
        var progress = gameData.m_DataCenter.GetAchiDataData()
            .GetOrAdd(info.nID, static id => new CAchievementData { nID = id, nState = kAchievementState.Normal });
        return progress.nState == kAchievementState.Normal ? progress : null;
    }

    /// <summary>How many steps of an achievement are reached.</summary>
    public int GetAchiStar(int nAchiID) =>
        m_GameData?.GetAchievementInfo(nAchiID) is { } info && m_GameData.m_DataCenter.GetAchiData(nAchiID) is { } progress
            ? info.ltStep.TakeWhile(step => step.nStepPurpose <= progress.nCurValue).Count()
            : 0;

    public void AddAchievementTip(int nID, string sName, int nStep)
    {
        m_ltAchievementTip.Enqueue(new CAchievementTip { nID = nID, sName = sName, nStep = nStep });
        StepReached?.Invoke(nID, nStep);
    }

    public int GetTipCount() => m_ltAchievementTip.Count;

    /// <summary>Takes the oldest tip; there must be one.</summary>
    public CAchievementTip PopTip() => m_ltAchievementTip.Dequeue();
}

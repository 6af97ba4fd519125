namespace Zelko.Bake;

/// <summary>That the campaign goes on to show something new, and that hunts in a row differ.</summary>
sealed class VarietyRules : TableRules
{
    const int LongestWithoutNews = 9;

    /// <summary>Neighbours with the same place and mood; a story may ask for some.</summary>
    const int MostAlike = 20;

    protected override void Check()
    {
        var hunts = Tables.Rows("gamelevel", "gamelevel").FindAll(row => Data.m_GameLevelCenter.GetGroupID(row.Id) > 0);
        CheckNews(hunts);
        CheckLooks(hunts);
        CheckOrders([.. hunts.Chunk(LevelMap.LevelsPerMainLevel)]);
    }

    void CheckNews(List<CheckedRow> hunts)
    {
        HashSet<object> met = [];
        int stale = 0;
        foreach (var hunt in hunts)
        {
            int before = met.Count;
            met.UnionWith(Sights(Data.GetGameLevelInfo(hunt.Id)!));
            stale = met.Count > before ? 0 : stale + 1;
            hunt.Require(stale <= LongestWithoutNews, $"for {stale} hunts nothing has been new");
        }
    }

    /// <summary>The place, the kind of hunt, each beast with its tricks, and the weapons that the forge sells after it.</summary>
    IEnumerable<object> Sights(GameLevelInfo hunt) =>
    [
        hunt.sSceneName,
        (KindOf(hunt), hunt.m_bLimitMelee),
        .. new LevelYield(Data, hunt).Monsters.SelectMany(Tricks),
        .. from weapon in Data.m_WeaponCenter.GetData().Values
           where weapon.m_nUnlockStageID == hunt.nID && !Data.m_ShopDisplayCenter.IsInSellInBlack(weapon.nID)
           select weapon,
    ];

    /// <summary>
    /// The beast itself, its attacks and traits, and the way in which it rages. Of one that does not fight, only the purse changes.
    /// </summary>
    static IEnumerable<object> Tricks(CMobInfoLevel beast) =>
    [
        (beast.nModel, beast.nAIManagerID),
        .. beast.ltSkill.Select(combo => (beast.nModel, combo.m_nID)),
        .. beast.ltSkill.Count == 0 ? [] : beast.ltSkillPassive.Select(trait => (beast.nModel, trait)),
    ];

    /// <summary>A hunt for other prey is no other kind of hunt.</summary>
    string KindOf(GameLevelInfo hunt) =>
        Data.GetTaskInfo(hunt.nTaskID) is { } task and not CTaskInfoHunter ? task.sName : nameof(CTaskInfoHunter);

    static void CheckLooks(List<CheckedRow> hunts)
    {
        var (alike, streak) = (0, 0);
        foreach (var (last, hunt) in hunts.Zip(hunts.Skip(1)))
        {
            streak = LookOf(last) == LookOf(hunt) ? streak + 1 : 0;
            if (streak == 0)
                continue;

            alike++;
            hunt.Require(streak == 1, "the third hunt in a row with this place and mood");
            hunt.Require(alike <= MostAlike, $"{alike} hunts have the place and mood of the one before");
        }
    }

    static (string, string) LookOf(CheckedRow hunt) => (hunt.Text("scenename"), hunt.Text("mood"));

    void CheckOrders(List<CheckedRow[]> areas)
    {
        foreach (var (last, area) in areas.Zip(areas.Skip(1)))
        {
            bool repeats = last.Select(TaskType).SequenceEqual(area.Select(TaskType));
            area[0].Require(!repeats, "the area has the missions of the one before, in their order");
        }
    }

    int? TaskType(CheckedRow hunt) => Data.GetTaskInfo(hunt.Int("task"))?.nType;
}

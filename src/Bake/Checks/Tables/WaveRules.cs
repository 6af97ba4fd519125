/*
 * Checks each wave by itself, then each level together with the waves that it sets going. For a
 * level, StartedWaves first works out which waves can begin, and all later checks use that list
 * rather than the level's own: whether a wave's cause can occur, where its monsters arrive,
 * whether the mission can be won and whether the opening scene shows only monsters that come. Data
 * supplies the loaded waves, tasks and monsters, while the rows serve to read raw columns and to
 * take the faults.
 */
using Zelko.kwEvent;
using static Zelko.Bake.Domain;

namespace Zelko.Bake;

/// <summary>Waves, and that those of a level can fulfil its mission.</summary>
sealed class WaveRules : TableRules
{
    /// <summary>
    /// The value of m_nLoop by which CheckMission knows a wave that repeats itself without end.
    /// </summary>
    const int StartsOver = 0;

    /// <summary>The ids of the points of a set; none when there is no such set.</summary>
    public static ICollection<int> PointIds(string path)
    {
        var set = new CStartPointManager();
        // Has is asked first, so Load never runs on a path that leads nowhere.
        return Resources.Has(path) && set.Load(path) ? set.GetData().Keys : [];
    }

    protected override void Check()
    {
        Tables.Rows("gamewave").ForEach(CheckWave);
        Tables.Rows("gamelevel", "gamelevel").ForEach(CheckWavesOfLevel);
    }

    void CheckWave(CheckedRow row)
    {
        row.May("loop", Known.Wave.OrNone);
        row.May("interval", Positive);
        row.May("number", Positive);
        row.May("moblevel_default", Known.MonsterLevel);
        row.May("cutscene", Known.CutScene);
        row.May("cutscenecontent", Known.Cast);
        row.May("cutscene_BGM", Known.Sound);
        row.May("cutscene_ambience", Known.Sound);
        var wave = Data.GetWaveInfo(row.Id)!;
        row.Require(wave.m_ltWaveMobInfo.Count > 0 && row.Below("mob").Count() == 1, "a wave needs one list of monsters");
        // This is true of an empty list as well, so a wave without monsters is faulted once, by
        // the line above, and not again below.
        bool bringsBosses = wave.m_ltWaveMobInfo.TrueForAll(entry => IsBoss(entry.nID));
        row.Require(wave.GetWaveMobCount() > 0 || bringsBosses, "a wave of a single try loses all but bosses to a full cap");
        CheckTrigger(row);
        foreach (var monsters in row.Below("mob"))
        {
            monsters.Must("mob_id", Known.Monster);
            monsters.May("mob_level", Known.MonsterLevel.OrNone);
            // These columns are read side by side, one place for each monster, so their lengths
            // have to agree.
            monsters.Parallel("mob_id", "mob_level", "spawnmode", "startpoint", "random");
        }
    }

    /// <summary>
    /// Rarity is read at level 1, and an unknown monster is no boss.
    /// </summary>
    bool IsBoss(int monster) => Data.GetMobInfo(monster, 1)?.nRareType == kMobRareType.Boss;

    void CheckTrigger(CheckedRow row)
    {
        var happening = Of(typeof(EventConditionBehaviorType));
        // The values that each trigger takes, in their order. For MobByWave they are a wave, a
        // count, a happening and one value that is not checked; null marks a trigger that is not
        // known.
        Domain[]? values = row.Int("trigger") switch
        {
            kwEventType.Time => [NotNegative],
            kwEventType.MobByWave => [Known.Wave, NotNegative, happening, Anything],
            kwEventType.MobByID => [Known.Monster, happening, Anything],
            kwEventType.StealEgg_Home or kwEventType.StealEgg_Take => [Known.Egg, NotNegative],
            kwEventType.WaveNumberLeft => [Known.Wave, Positive],
            _ => null,
        };
        // A wave may lack both columns, as one does that is only reached through another's loop.
        // The first test guards the second, since values is null for an unknown trigger.
        if (row.Require(values != null, "trigger is no event") && (row.Has("trigger") || row.Has("triggervalue")))
            row.Lists("triggervalue", values!);
    }

    void CheckWavesOfLevel(CheckedRow row)
    {
        var level = Data.GetGameLevelInfo(row.Id)!;
        var waves = StartedWaves(level);
        // A listed wave is idle when it has no trigger and no started wave leads to it. Ids
        // without a wave are passed over here.
        foreach (int idle in level.ltGameWave.Where(id => Data.GetWaveInfo(id) is { } wave && !waves.Contains(wave)))
            row.Fault($"nothing starts wave {idle}");
        foreach (var wave in waves)
        {
            CheckCause(row, wave, waves);
            foreach (var entry in wave.m_ltWaveMobInfo)
                CheckArrival(row, level, wave, entry);
        }
        CheckMission(row, Data.GetTaskInfo(level.nTaskID), waves);
        CheckCast(row, level.sCutSceneContent, waves);
    }

    /// <summary>A wave that waits for a monster needs one in the level, and one that can come to be in the state it waits for.</summary>
    void CheckCause(CheckedRow row, WaveInfo wave, List<WaveInfo> waves)
    {
        if (wave is not { nEventType: kwEventType.MobByID, ltEventParam: [var id, var happening, var state] })
            return;

        // Only other waves count, since a wave cannot be set off by a monster that it has yet to
        // bring. Each monster is taken at the level at which its wave brings it.
        var causes =
            from other in waves
            from entry in other.m_ltWaveMobInfo
            where other != wave && entry.nID == id
            select Data.GetMobInfo(id, other.LevelOf(entry));
        // For a change of state, one of the monster's AIs must have the awaited id; for any other
        // happening it is enough that the monster comes. With no causes at all the result is
        // false.
        bool canHappen = causes.OfType<CMobInfoLevel>()
            .Any(monster => happening != EventConditionBehaviorType.State || Data.AllAIs(monster).Exists(ai => ai.nID == state));
        row.Require(canHappen, $"what wave {wave.nID} waits for never happens");
    }

    /// <summary>
    /// Such a wave begins while its monster still lives, so it can come before the last death ends
    /// the level.
    /// </summary>
    static bool AwaitsRage(WaveInfo wave) =>
        wave is { nEventType: kwEventType.MobByID, ltEventParam: [_, EventConditionBehaviorType.State, _] };

    /// <summary>
    /// Tasks of other classes, and a missing task, pass without a check.
    /// </summary>
    static void CheckMission(CheckedRow row, CTaskInfo? task, List<WaveInfo> waves)
    {
        switch (task)
        {
            case CTaskInfoButcher:
                // The level is won with the last death, before a wave that waits for one could begin.
                bool comeInTime = waves.TrueForAll(wave => wave.nEventType == kwEventType.Time || AwaitsRage(wave));
                row.Require(comeInTime, "a level that is cleared must chain its waves");
                row.Require(!waves.Exists(wave => wave.m_nLoop == StartsOver || wave.bEventLoop), "an endless wave can never be cleared");
                break;
            case CTaskInfoDefence defence:
                // Waves reached through a loop count too: two with triggers, one of which leads to
                // a third, make 3.
                row.Require(defence.nWaveCount == waves.Count, $"the task counts {defence.nWaveCount} waves, but {waves.Count} start");
                break;
            case CTaskInfoHunter hunt:
                var brought = waves.SelectMany(wave => wave.m_ltWaveMobInfo).Select(entry => entry.nID);
                // Except also drops repeats, so a prey that is missing is reported once however
                // often the task names it.
                foreach (int missing in hunt.ltHunterInfo.Select(prey => prey.nMobID).Except(brought))
                    row.Fault($"no wave brings the prey {missing}");
                break;
        }
    }

    void CheckCast(CheckedRow row, string cast, List<WaveInfo> waves)
    {
        if (cast == "" || Resources.Template(CCameraRoam.ContentFolder + cast) is not { } actors)
            return;

        // Actors are matched by the name of the monster's prefab, not by its id, so two monsters
        // with one model count as the same.
        var brought = waves.SelectMany(wave => wave.m_ltWaveMobInfo)
            .Select(entry => Data.GetMobInfo(entry.nID, 1) is { } monster ? PrefabManager.Get(monster.nModel)?.Name : null);
        foreach (string? stranger in actors.Children.Select(actor => actor.Name).Except(brought))
            row.Fault($"the opening shows {stranger}, which no wave brings");
    }

    /// <summary>The level's waves that have a trigger, and all that follow on from them.</summary>
    List<WaveInfo> StartedWaves(GameLevelInfo level)
    {
        var waves = level.ltGameWave.Select(Data.GetWaveInfo).OfType<WaveInfo>().Where(wave => wave.ltEventParam != null).ToList();
        // The list grows while it is walked, which a foreach would not allow. Contains ends a
        // circle: if wave 5 has the trigger and leads to 6, and 6 leads back to 5, the result is 5
        // and 6.
        for (int i = 0; i < waves.Count; i++)
            if (Data.GetWaveInfo(waves[i].m_nLoop) is { } next && !waves.Contains(next))
                waves.Add(next);
        return waves;
    }

    void CheckArrival(CheckedRow row, GameLevelInfo level, WaveInfo wave, WaveMobInfo entry)
    {
        // A monster without data or AI cannot be placed as flyer or walker, so nothing more is
        // asked of it here.
        if (Data.GetMobInfo(entry.nID, 1) is not { } monster || Data.FirstAI(monster) is not { } ai)
            return;
        bool flies = ai.nBehavior == kBehaviorEnum.Sky;
        row.Require(flies || !level.bIsSkyScene, $"wave {wave.nID} brings the walker {entry.nID} into the sky");

        // Flyers and walkers start from different sets, so the same point number may be right for
        // one and wrong for the other.
        int set = flies ? level.nDefaultSPSky : level.nDefaultSPGround;
        // A start point of 0 is not looked up. If the set itself is missing, PointIds is empty and
        // any other number is faulted.
        if (entry.nStartPoint != 0 && !PointIds(iGameSceneBase.StartPointPath + set).Contains(entry.nStartPoint))
            row.Fault($"wave {wave.nID} starts at point {entry.nStartPoint}, which the set {set} lacks");
    }
}

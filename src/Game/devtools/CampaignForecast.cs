using Zelko.kwEvent;

namespace Zelko;

/// <summary>Works out from the tables what winning a level brings, and books it into the save without playing.</summary>
public sealed class CampaignForecast(iGameData data)
{
    /// <summary>How long a level is taken to last whose waves never end, unless it is a survival.</summary>
    const float UsualSeconds = 70;

    /// <summary>The share of the coins that a player bothers to pick up.</summary>
    const float PickedUp = 0.7f;

    iDataCenter Save => data.m_DataCenter;

    /// <summary>The levels in the order of the campaign.</summary>
    public IEnumerable<GameLevelInfo> Levels => data.m_GameLevelCenter.GetDataGroup().Values
        .SelectMany(group => group.ltLevelList).Select(data.GetGameLevelInfo).OfType<GameLevelInfo>();

    /// <summary>Makes the save that of a player who has won every level before this one at the first try.</summary>
    public void PlayUpTo(int levelID)
    {
        foreach (var level in Levels.TakeWhile(level => level.nID != levelID).Where(level => !Save.IsLevelPassed(level.nID)))
        {
            new Quartermaster(data).Outfit(level.nID);
            Win(level);
        }
    }

    /// <summary>One row for each monster that the player is expected to bring down.</summary>
    public IEnumerable<CMobInfoLevel> Monsters(GameLevelInfo level) =>
        from wave in level.ltGameWave.Select(data.GetWaveInfo).OfType<WaveInfo>()
        from entry in Enumerable.Range(0, SpawnCount(wave, Seconds(level))).Select(wave.GetWaveMobInfo).OfType<WaveMobInfo>()
        select data.GetMobInfo(entry.nID, wave.LevelOf(entry)) into row
        where row != null
        select row;

    public int Gold(GameLevelInfo level) =>
        level.nRewardGold + (int)(PickedUp * Monsters(level).Sum(mob => mob.nGold * mob.nGoldRate / 100f));

    public int Experience(GameLevelInfo level) => level.nRewardExp + Monsters(level).Sum(mob => mob.nExp);

    /// <summary>Books a level's gold, its experience and the least of its materials.</summary>
    public void Win(GameLevelInfo level)
    {
        Save.AddGold(Gold(level));
        GainExperience(Experience(level));
        foreach (var material in level.ltRewardMaterial)
            Save.AddMaterialNum(material.nID, Math.Max(material.nMinCount, 0));
        Save.SetPassedLevel(level.nID);
        Save.isTutorial = true;
        NextHunt.UnlockNextLevel(data);
    }

    float Seconds(GameLevelInfo level) =>
        data.GetTaskInfo(level.nTaskID) is CTaskInfoSurvival task && Array.IndexOf(task.arrFail, kTaskFail.Time) is >= 0 and int limit
            ? task.arrFailValue[limit]
            : UsualSeconds;

    static int SpawnCount(WaveInfo wave, float levelSeconds)
    {
        float seconds = levelSeconds - (wave is { nEventType: kwEventType.Time, ltEventParam: [var start] } ? start : 0);
        int inTime = (int)MathF.Ceiling(Math.Max(seconds, 0) / (wave.m_fInterval * MyUtils.OneofMobNumExpand));
        if (wave.bEventLoop)
            return MyUtils.MobNumExpand - 1;
        return wave.m_nLoop == 0 ? inTime : Math.Min(wave.GetWaveMobCount(), inTime);
    }

    void GainExperience(int amount)
    {
        if (Save.GetCharacter(Save.CurCharID) is not { } hunter)
            return;
        var (level, exp) = (hunter.nLevel, hunter.nExp + amount);
        while (data.GetCharacterInfo(hunter.nID, level) is { } row && exp >= row.nExp
            && data.GetCharacterInfo(hunter.nID, level + 1) != null)
            (level, exp) = (level + 1, exp - row.nExp);
        Save.SetCharacter(hunter.nID, level, exp);
    }
}

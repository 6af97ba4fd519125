using Zelko.kwEvent;

namespace Zelko;

/// <summary>What the tables say that a win of one level brings, on average.</summary>
public sealed class LevelYield
{
    /// <summary>How long a level is taken to last whose waves never end, unless it is a survival.</summary>
    const float UsualSeconds = 70;

    /// <summary>The share of coins and materials that a player bothers to pick up.</summary>
    const float PickedUp = 0.7f;

    readonly iGameData data;
    readonly GameLevelInfo level;
    readonly CTaskInfo? task;

    public LevelYield(iGameData data, GameLevelInfo level)
    {
        (this.data, this.level, task) = (data, level, data.GetTaskInfo(level.nTaskID));
        Monsters =
        [
            .. from wave in level.ltGameWave.Select(data.GetWaveInfo).OfType<WaveInfo>()
               from entry in Enumerable.Range(0, SpawnCount(wave)).Select(wave.GetWaveMobInfo).OfType<WaveMobInfo>()
               select data.GetMobInfo(entry.nID, wave.LevelOf(entry)) into row
               where row != null
               select row,
        ];
    }

    /// <summary>One row for each monster that the player is expected to bring down.</summary>
    public IReadOnlyList<CMobInfoLevel> Monsters { get; }

    public int Gold => level.nRewardGold + (int)(PickedUp * Monsters.Sum(mob => mob.nGold * mob.nGoldRate / 100f));

    public int Experience => level.nRewardExp + Monsters.Sum(mob => mob.nExp);

    /// <summary>The rewards and the drops; a material may come up several times, and in fractions.</summary>
    public IEnumerable<(int ID, float Count)> Materials => level.ltRewardMaterial
        .Select(reward => (reward.nID, (Math.Max(reward.nMinCount, 0) + reward.nMaxCount) / 2f))
        .Concat(Monsters.CountBy(mob => mob).SelectMany(kind => Drops(kind.Key, kind.Value)));

    float Seconds => task is CTaskInfoSurvival && Array.IndexOf(task.arrFail, kTaskFail.Time) is >= 0 and int limit
        ? task.arrFailValue[limit]
        : UsualSeconds;

    IEnumerable<(int, float)> Drops(CMobInfoLevel mob, int kills)
    {
        var items = data.GetDropGrouInfo(mob.nDropGroup)?.ltItem ?? [];
        float each = (float)mob.arrDropCount.Zip(mob.arrDropCountRate, (count, rate) => count * rate).Sum() / mob.arrDropCountRate.Sum();
        float weight = items.Sum(item => item.fRate);
        return items.Select(item => (item.nItemID, PickedUp * kills * each * item.fRate / weight));
    }

    int SpawnCount(WaveInfo wave)
    {
        if (wave.bEventLoop)
            return MyUtils.MobNumExpand - 1;
        if (wave.GetWaveMobCount() == 0)
            return wave.m_nNumAtOnce;

        float seconds = Seconds - (wave is { nEventType: kwEventType.Time, ltEventParam: [var start] } ? start : 0);
        int inTime = wave.m_nNumAtOnce * (int)MathF.Ceiling(Math.Max(seconds, 0) / (wave.m_fInterval * MyUtils.OneofMobNumExpand));
        return wave.m_nLoop == 0 ? inTime : Math.Min(wave.GetWaveMobCount(), inTime);
    }
}

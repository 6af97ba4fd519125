using Zelko.kwEvent;
using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>Brings a level's monsters in waves: each wave's trigger becomes a level event that starts a run of that wave.</summary>
public class CMonsterGenerateManager
{
    readonly iGameData m_GameData = iGameApp.GetInstance().m_GameData;
    readonly iGameSceneBase? m_GameScene = iGameApp.GetInstance().m_GameScene;
    readonly List<int> m_ltWaveID = [];
    readonly List<WaveInfo> m_ltWaveInfo = [];
    readonly List<CMonsterGenerate> m_ltMonsterGenerate = [];
    readonly List<int> m_ltReadyToCreate = [];
    readonly List<(int Wave, int Sequence)> m_ltAnnounced = [];
    readonly CEventManager m_EventManager = new();

    public List<WaveInfo> GetWaveList() => m_ltWaveInfo;

    /// <summary>The event manager that the whole battle raises its conditions on.</summary>
    public CEventManager GetEventManager() => m_EventManager;

    public void RegisterWaveID(IEnumerable<int> arrWaveID)
    {
        m_ltWaveID.Clear();
        m_ltWaveID.AddRange(arrWaveID);
    }

    /// <summary>How many monsters will come in all; null when that depends on the fight, as where waves wait for events.</summary>
    public int? CountMobs()
    {
        var waves = m_ltWaveID.Select(m_GameData.GetWaveInfo).OfType<WaveInfo>().ToList();
        return waves.Count(static wave => wave.ltEventParam != null) == 1 ? waves.Sum(CountInWholePacks) : null;
    }

    // A wave's last pack comes whole, though fewer may have been due.
    static int CountInWholePacks(WaveInfo wave)
    {
        int pack = Math.Max(wave.m_nNumAtOnce, 1);
        return (wave.GetWaveMobCount() + pack - 1) / pack * pack;
    }

    public void Start()
    {
        foreach (int id in m_ltWaveID)
        {
            if (m_GameData.GetWaveInfo(id) is not { } wave)
                continue;

            m_ltWaveInfo.Add(wave);
            if (CreateCondition(wave) is { } condition)
                m_EventManager.AddEvent(new EventByFrame { m_Compare = condition, m_TriggerFunc = MGStart, m_ltParam = [id] });
        }
    }

    // A wave without a fitting trigger starts only as the successor of another.
    static EventCondition? CreateCondition(WaveInfo wave) => (wave.nEventType, wave.ltEventParam) switch
    {
        (kwEventType.Time, [var seconds]) => new EventCondition_Time(seconds),
        (kwEventType.MobByWave, [var id, var sequence, var kind, var state]) => new EventCondition_MobByWave(id, sequence, kind, state),
        (kwEventType.MobByID, [var id, var kind, var state]) => new EventCondition_MobByID(id, kind, state),
        (kwEventType.StealEgg_Home, [var item, var count]) => new EventCondition_StealEgg_Home(item, count),
        (kwEventType.WaveNumberLeft, [var id, var count]) => new EventCondition_WaveNumberLeft(id, count),
        (kwEventType.StealEgg_Take, [var item, var count]) => new EventCondition_StealEgg_Take(item, count),
        _ => null,
    };

    /// <summary>The action of every wave event; false keeps the event, so that a looping trigger starts the wave again.</summary>
    public bool MGStart(List<object> ltParam)
    {
        if (ltParam is not [int id, ..])
            return true;

        Log.Info($"MGStart {id}");
        if (m_GameData.GetWaveInfo(id) is not { } wave)
            return true;

        MGStart(id);
        return !wave.bEventLoop;
    }

    public void MGStart(int nWaveID)
    {
        var run = new CMonsterGenerate();
        run.Initialize(nWaveID);
        if (run.State == GenerateState.None)
            return;

        m_ltMonsterGenerate.Add(run);
        if (m_GameScene == null)
            return;

        // The clocks of a party differ, so there the film waits for the first monster that the master brings.
        if (!m_GameScene.m_bMutiplyGame)
            m_GameScene.StartWaveCG(nWaveID);
        m_GameScene.m_TaskManager.OnWaveBegin();
        if (m_GameScene.m_TaskManager.GetTask() is CTaskDefence defence)
            m_GameScene.GetGameUI()?.ShowTip($"WAVE {defence.m_nCurWave}");
    }

    public void Update(float deltaTime)
    {
        foreach (var run in m_ltMonsterGenerate)
        {
            run.Update(deltaTime);
            if (run.State == GenerateState.Destroy && run.nNextWave > 0)
                m_ltReadyToCreate.Add(run.nNextWave);
        }

        m_ltMonsterGenerate.RemoveAll(static run => run.State == GenerateState.Destroy);
        foreach (int id in m_ltReadyToCreate)
            MGStart(id);

        m_ltReadyToCreate.Clear();
        m_EventManager.Update(deltaTime);
    }

    /// <summary>Notes a monster that the room master has brought; its wave may not have begun on this peer yet.</summary>
    public void AddAnnounced(int nWaveID, int nSequence) => m_ltAnnounced.Add((nWaveID, nSequence));

    /// <summary>Tells, once, whether the room master has brought that monster.</summary>
    public bool TakeAnnounced(int nWaveID, int nSequence) => m_ltAnnounced.Remove((nWaveID, nSequence));

    /// <summary>Tells whether a run of the wave is still waiting or spawning.</summary>
    public bool IsWaveProcess(int nWaveID)
    {
        foreach (var run in m_ltMonsterGenerate)
            if (run.WaveID == nWaveID && run.State is GenerateState.Delay or GenerateState.Process)
                return true;

        return false;
    }

    /// <summary>Tells whether no wave is running; waves whose trigger has not fired yet do not count.</summary>
    public bool IsWaveCompleted() => m_ltMonsterGenerate.Count == 0;

    /// <summary>Forgets all runs and events but not the level's waves, so that <see cref="Start"/> can begin them anew.</summary>
    public void Reset()
    {
        m_ltWaveInfo.Clear();
        m_ltMonsterGenerate.Clear();
        m_ltReadyToCreate.Clear();
        m_ltAnnounced.Clear();
        m_EventManager.Clear();
    }

    public void Clear()
    {
        m_ltWaveID.Clear();
        Reset();
    }
}

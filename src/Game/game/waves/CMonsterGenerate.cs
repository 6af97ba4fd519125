namespace Zelko;

/// <summary>Where one run of a wave stands.</summary>
public enum GenerateState
{
    None,
    Destroy,
    Delay,
    Process,
}

/// <summary>One run of a wave: it waits out its delay, then spawns a batch at every tick until its count is reached.</summary>
public class CMonsterGenerate
{
    const int NoLoop = -1;

    /// <summary>The wave that follows this one; -1 for none.</summary>
    public int nNextWave = -1;

    readonly iGameSceneBase? m_GameScene = iGameApp.GetInstance().m_GameScene;
    readonly iGameData m_GameData = iGameApp.GetInstance().m_GameData;
    GenerateState m_State;
    WaveInfo? m_curWaveInfo;
    int m_nCurIndex;
    int m_nSequence;
    float m_fTimeCount;

    public int WaveID => m_curWaveInfo?.nID ?? -1;
    public GenerateState State => m_State;

    public void Initialize(int nWaveID)
    {
        m_curWaveInfo = m_GameData.GetWaveInfo(nWaveID);
        if (m_curWaveInfo is not { } wave)
        {
            Log.Error($"wave {nWaveID} is not in the wave table");
            return;
        }

        m_nCurIndex = 0;
        m_nSequence = 0;
        m_State = wave.m_fDelayTime > 0 ? GenerateState.Delay : GenerateState.Process;
        m_fTimeCount = wave.m_fDelayTime > 0 ? 0 : wave.m_fInterval;

        // A wave without entries is a pause, unless it is to draw monsters from them.
        bool drawsFromNothing = wave.GetWaveMobInfoCount() == 0 && wave.GetWaveMobCount() > 0;
        if (drawsFromNothing || !wave.m_ltWaveMobInfo.TrueForAll(entry => CanSpawn(wave, entry)))
            Abandon(wave);
    }

    bool CanSpawn(WaveInfo wave, WaveMobInfo entry) =>
        m_GameData.GetMobInfo(entry.nID, ChooseLevel(wave, entry)) is { } row && PrefabManager.Get(row.nModel) != null;

    // A run that waits for a monster that can never come would block its mission for good.
    void Abandon(WaveInfo wave)
    {
        Log.Error($"wave {wave.nID} is dropped: it names no monster, or one without a row or a model");
        End(wave);
    }

    void End(WaveInfo wave)
    {
        m_State = GenerateState.Destroy;
        if (wave.m_nLoop > 0 && m_GameData.GetWaveInfo(wave.m_nLoop) != null)
            nNextWave = wave.m_nLoop;
    }

    public void Update(float deltaTime)
    {
        if (m_curWaveInfo is not { } wave || m_State is GenerateState.None or GenerateState.Destroy)
            return;

        m_fTimeCount += deltaTime;
        if (m_State == GenerateState.Delay && m_fTimeCount >= wave.m_fDelayTime)
            BeginSpawning(wave);

        // The other peers count only what the master has brought, so that whoever becomes master goes on from there.
        while (m_State == GenerateState.Process && m_GameScene?.m_MGManager.TakeAnnounced(wave.nID, m_nSequence) == true)
            CountAnnounced(wave);

        bool isDue = m_State == GenerateState.Process && m_fTimeCount >= wave.m_fInterval * MyUtils.OneofMobNumExpand;
        if (isDue && CGameNetManager.GetInstance().IsRoomMaster())
            SpawnBatch(wave);
        else if (isDue && wave.GetWaveMobInfoCount() == 0)
            EndRoundIfComplete(wave);
    }

    void CountAnnounced(WaveInfo wave)
    {
        m_fTimeCount = 0;
        m_nCurIndex++;
        m_nSequence++;
        EndRoundIfComplete(wave);
    }

    void BeginSpawning(WaveInfo wave)
    {
        m_State = GenerateState.Process;
        m_fTimeCount = wave.m_fInterval;
        if (m_GameScene?.CurTaskType == kTaskType.Defence)
            m_GameScene.GetGameUI()?.ShowTip("G O !");
    }

    void SpawnBatch(WaveInfo wave)
    {
        m_fTimeCount = 0;
        for (int attempt = 0; attempt < wave.m_nNumAtOnce && m_State == GenerateState.Process; attempt++)
        {
            if (!GenerateMob(m_nCurIndex))
                continue;

            Log.Info("刷怪~~~");
            m_nCurIndex++;
            m_nSequence++;
        }

        EndRoundIfComplete(wave);
    }

    void EndRoundIfComplete(WaveInfo wave)
    {
        if (m_nCurIndex < wave.GetWaveMobCount())
            return;

        if (wave.m_nLoop is NoLoop or > 0)
            End(wave);
        else
            m_nCurIndex = 0;
    }

    /// <summary>Spawns the entry at an index; false when it must be tried again, as when a monster limit is full.</summary>
    public bool GenerateMob(int nIndex)
    {
        if (m_GameScene is not { } scene || m_curWaveInfo is not { } wave)
            return false;

        if ((wave.m_bRandom ? wave.GetWaveMobInfoRandom() : wave.GetWaveMobInfo(nIndex)) is not { } entry)
            return false;

        int level = ChooseLevel(wave, entry);
        if (m_GameData.GetMobInfo(entry.nID, level) is not { } row)
        {
            Abandon(wave);
            return false;
        }

        var position = ChoosePoint(scene, row, entry)?.GetRandom() ?? Vector3.Zero;
        var facing = Maths.Flat(Chance.OnSphere());
        int uid = MyUtils.GetUID();
        if (scene.AddMobByWave(entry.nID, level, uid, wave.nID, m_nSequence, position, facing) == null)
            return false;

        Log.Info($"wave {wave.nID} brings monster {entry.nID} {level}");
        if (CGameNetManager.GetInstance().IsInRoom())
            CGameNetSender.GetInstance().SendMsg_MGMANAGER_ADDMOB(entry.nID, level, uid, wave.nID, m_nSequence, position, facing);

        return true;
    }

    int ChooseLevel(WaveInfo wave, WaveMobInfo entry)
    {
        if (m_GameScene?.m_curHunterLevelInfo is { } difficulty)
            return Chance.Int(difficulty.m_nMonsterLvlMin, difficulty.m_nMonsterLvlMax);

        return wave.LevelOf(entry);
    }

    static CStartPoint? ChoosePoint(iGameSceneBase scene, CMobInfoLevel row, WaveMobInfo entry)
    {
        var points = scene.GetMobBehavior(row) == kBehaviorEnum.Sky ? scene.GetSPManagerSky() : scene.GetSPManagerGround();
        return entry.nStartPoint != 0 ? points?.Get(entry.nStartPoint) : scene.GetSpawnPointNearUser(points);
    }
}

using Zelko.kwEvent;
using Zelko.kwTaskSystem;

namespace Zelko;

/// <summary>One run of one level, from its opening cut-scene to its result panels. This file holds its status machine.</summary>
public partial class iGameSceneBase
{
    const float BeginTime = 1;

    public readonly CTaskManager m_TaskManager = new();
    public CMonsterGenerateManager m_MGManager = null!;
    public int m_nCurTaskID;

    protected iGameState m_GameState = null!;
    protected iGameData m_GameData = null!;
    protected iGameUIBase? m_GameUI;
    protected CControlBase? m_Input;
    protected readonly iGameLogic m_GameLogic = new();

    /// <summary>Stepped, but empty: all events of a level are with <see cref="m_MGManager"/>.</summary>
    protected readonly CEventManager m_EventManager = new();

    protected readonly CPathWalkerManager m_PathWalkerManager = new();

    kGameStatus m_Status;
    kGameStatus m_LastStatus;
    float m_StatusTime;
    float m_StatusTimeCount;

    public kGameStatus GameStatus => m_Status;

    /// <summary>The length of the running timed status; setting it starts the count anew.</summary>
    public float GameStatusStepTime
    {
        get => m_StatusTime;
        set => (m_StatusTime, m_StatusTimeCount) = (value, 0);
    }

    public bool m_bTutorialStage { get; set; }
    public bool isTutorialStage { get => m_bTutorialStage; set => m_bTutorialStage = value; }

    /// <summary>Whether the run is shared with a room. It stays so to the end, even when the connection does not last as long.</summary>
    public bool m_bMutiplyGame { get; set; }

    /// <summary>The kind of the level's mission, a <see cref="kTaskType"/>.</summary>
    public int CurTaskType => m_TaskManager.GetTask()?.GetTaskInfo().nType ?? kTaskType.None;

    public iDataCenter m_DataCenter => m_GameData.GetDataCenter();
    public iDataCenterNet m_DataCenterNet => m_GameData.m_DataCenterNet;

    static iGameApp App => iGameApp.GetInstance();
    static CSoundScene Sound => CSoundScene.GetInstance();
    static CGameNetManager Net => CGameNetManager.GetInstance();
    static CGameNetSender Sender => CGameNetSender.GetInstance();
    static CMirexCollectManager Collector => CMirexCollectManager.GetInstance();
    static kwAchievementSystem.CAchievementManager Achievements => kwAchievementSystem.CAchievementManager.GetInstance();

    public iGameUIBase? GetGameUI() => m_GameUI;

    public CControlBase? GetInput() => m_Input;

    public iGameLogic GetGameLogic() => m_GameLogic;

    public CPathWalkerManager GetPathWalkerManager() => m_PathWalkerManager;

    public virtual void Initialize()
    {
        m_GameState = App.m_GameState;
        m_GameData = App.m_GameData;
        m_MGManager ??= new CMonsterGenerateManager();
        if (m_GameUI == null)
        {
            m_GameUI = Scenes.Find("Game")?.Get<iGameUIBase>();
            m_GameUI?.Initialize();
        }

        m_GameLogic.Initialize();
        m_TaskManager.Initialize();
        FindCameras();
        m_Input ??= MyUtils.isWindows ? new CControlWindows() : new CControlIphone();
        m_ltRefreshWorldMonster.Clear();
        m_nBlackMonsterCount = 0;
    }

    /// <summary>Puts the level back as it was before <see cref="StartGame"/>; only the user stays.</summary>
    public virtual void Reset()
    {
        ClearNPC();
        ClearPlayer();
        ClearLevelObjects();
        BuildMonsterLimits();
        m_TaskManager.Reset();
        m_MGManager.Reset();
        m_ltCGWave.Clear();
        ResetInterruptions();
        ResetResult();
    }

    public virtual void Destroy()
    {
        KeepWinnings();
        m_DataCenter.Loot = [];
        m_User?.Destroy();
        ClearNPC();
        ClearPlayer();
        m_User = null;
        m_PlayerMap.Clear();
        ClearEndZoneTips();
        m_Input?.Destroy();
        m_GameUI?.Destroy();
        ReleaseLevel();
        Sound.Destroy();
    }

    public virtual void FrameStep(float deltaTime)
    {
        m_Input?.Update(deltaTime);
        switch (m_Status)
        {
            case kGameStatus.CutScene: UpdateStatus_CutScene(deltaTime); break;
            case kGameStatus.GameBegin: UpdateStatus_GameBegin(deltaTime); break;
            case kGameStatus.Gameing: UpdateStatus_Gaming(deltaTime); break;
            case kGameStatus.GameLeave: UpdateStatus_GameLeave(deltaTime); break;
            case kGameStatus.GameOver_Process: UpdateStatus_GameOver_Process(deltaTime); break;
            case kGameStatus.GameOver_ShowTime: UpdateStatus_GameOver_ShowTime(deltaTime); break;
            case kGameStatus.GameOver_Camera: UpdateStatus_GameOver_Camera(deltaTime); break;
            case kGameStatus.GameOver: UpdateStatus_GameOver(deltaTime); break;
        }
    }

    public virtual void PhysicsStep(float deltaTime) { }

    public virtual void LateStep(float deltaTime)
    {
        m_Input?.LateUpdate(deltaTime);
        StepPointers();
    }

    protected virtual void UpdateStatus_Movie(float deltaTime) { }

    protected virtual void UpdateStatus_GameBegin(float deltaTime)
    {
        if (!IsStatusOver(deltaTime))
            return;

        if (m_CameraFocus.Active)
            UseCamera(m_CameraTrail);
        ChangeStatus(kGameStatus.Gameing);
    }

    void ChangeStatus(kGameStatus status, float seconds = 0)
    {
        m_Status = status;
        GameStatusStepTime = seconds;
    }

    bool IsStatusOver(float deltaTime) => (m_StatusTimeCount += deltaTime) >= m_StatusTime;

    // The pause and the tutorial panel lie over another status, whose clock waits for them.
    void InterruptStatus(kGameStatus status) => (m_LastStatus, m_Status) = (m_Status, status);

    void ResumeStatus()
    {
        if (m_LastStatus != kGameStatus.None)
            m_Status = m_LastStatus;
    }
}

/// <summary>The scene classes of the test levels 0, 1 and 2; they play like any other level.</summary>
public class iGameScene0 : iGameSceneBase;

/// <inheritdoc cref="iGameScene0"/>
public class iGameScene1 : iGameSceneBase;

/// <inheritdoc cref="iGameScene0"/>
public class iGameScene2 : iGameSceneBase;

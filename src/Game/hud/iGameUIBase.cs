using Zelko.kwAchievementSystem;

namespace Zelko;

/// <summary>The one door to the battle HUD: the scene, the actors and the weapons call it and never touch a widget themselves.</summary>
public partial class iGameUIBase : Component
{
    const string TemplateFolder = "Artist/GameUI/";
    const string TaskPlanePath = "_AnchorTop/TolvTaskUIPlane";

    public SceneNode? mPreLoadNode;
    public kwUIManager? m_UIManager;
    public kwUIAimCross? m_UIAimCross;
    int m_nCurWeaponType;
    iGameSceneBase? m_GameScene;
    iGameData m_GameData;
    iGameState m_GameState;
    CPoolManage? m_TolvDamage;
    CPoolManage? m_TolvLifeBar;
    CPoolManage? m_TolvScreenTip;
    CPoolManage? m_TolvGoldTip;
    CPoolManage? m_TolvMaterialTip;
    CPoolManage? m_TolvTextTip;
    CPoolManage? m_TolvCrystalTip;
    CPoolManage? m_TolvPlayerHUD;
    readonly Dictionary<int, kwLifeBarHUD> m_dictLifeBar = [];
    iGameTaskUIPlane? m_GameTaskUIPlane;
    readonly Dictionary<int, kwUIPortrait> m_dictTeamMate = [];
    readonly CSlipAssistant m_SlipAssist = new();

    public kwUIManager? UIManager => m_UIManager;

    CCharUser? User => m_GameScene?.m_User is { Alive: true } user ? user : null;

    iDataCenter? SaveData => m_GameData?.m_DataCenter;

    bool IsTutorialStage => m_GameScene is { m_bTutorialStage: true };

    bool IsLastHunt =>
        m_GameScene?.CurGameLevelInfo is { } level && m_GameData.m_GameLevelCenter.GetProccess(level.nID) >= iGameLevelCenter.WholeCampaign;

    protected override void OnWake()
    {
        m_UIManager = HudRoot.FindHolder<kwUIManager>("HUD Root");
        if (m_UIManager == null)
            return;

        ShowSkipUI(false);
        ShowTutorials(false);
        mPreLoadNode ??= PrefabManager.PreLoadNode;
        m_GameTaskUIPlane = GetControl<iGameTaskUIPlane>(TaskPlanePath);
        HudRoot.ScaleAnchors(m_UIManager.mParent);
        Log.Info($"screen size = {Screen.Width} * {Screen.Height}");
        Log.Info($"screen scale times = {HudScreen.Scale}");
        m_SlipAssist.Init(transTime: 0.5f, resetTime: 0.5f, resetDistance: 0.5f);
    }

    protected override void OnLate()
    {
        // Coins still come in while a film runs.
        if (m_GameScene is { GameStatus: kGameStatus.CutScene })
            EndNumbers();
        m_NumberLanes.KeepApart();
    }

    protected override void OnFrame()
    {
        ShowNextTip();

        // What the last finds have reached is told in the next hunt, as the picture is already fading here.
        if (iGameApp.GetInstance().IsBetweenScenes)
            return;

        var achievements = CAchievementManager.GetInstance();
        if (achievements.GetTipCount() > 0 && m_UIManager?.mAchievementTip is { isActive: false } && achievements.PopTip() is { } tip)
            ShowAchievementTip(tip.sName, tip.nStep);
    }

    /// <summary>Binds the HUD to the running battle, builds the mission view and fills the pools.</summary>
    public void Initialize()
    {
        var app = iGameApp.GetInstance();
        m_GameScene = app.m_GameScene;
        m_GameData = app.m_GameData;
        m_GameState = app.m_GameState;

        m_GameTaskUIPlane?.Initialize();
        InitTaskUI();

        m_TolvDamage = CreatePool("TolvDamage", 10);
        m_TolvLifeBar = CreatePool("TolvLifeBar", 10);
        m_TolvScreenTip = CreatePool("TolvScreenTip", 1);
        m_TolvGoldTip = CreatePool("TolvGoldTip", 10);
        m_TolvMaterialTip = CreatePool("TolvMaterialTip", 5);
        m_TolvTextTip = CreatePool("TolvTextTip", 5);
        m_TolvCrystalTip = CreatePool("TolvCrystalTip", 10);
        m_TolvPlayerHUD = CreatePool("TolvPlayerHUD", 5);
        Reset();
    }

    CPoolManage? CreatePool(string template, int count)
    {
        if (m_UIManager == null || mPreLoadNode == null)
            return null;

        var pool = new CPoolManage();
        pool.Initialize(TemplateFolder + template, mPreLoadNode, m_UIManager.mParent, count);
        return pool;
    }

    public void Destroy()
    {
        foreach (var bar in m_dictLifeBar.Values)
            bar.Node.Destroy();
        m_dictLifeBar.Clear();
        ClearTeamMateProtrait();
    }

    public void Reset()
    {
        ShowSuccess(false, null);
        ShowFailed(false);
    }

    public SceneNode? GetControl(string path) => m_UIManager?.mParent.Find(path);

    public T? GetControl<T>(string path) where T : Component => GetControl(path)?.Get<T>();

    /// <summary>Copies a template into the HUD, below the root when no parent is given.</summary>
    public SceneNode? AddControl(int prefabId, SceneNode? parent) =>
        HudRoot.Instantiate(PrefabManager.Get(prefabId), parent ?? m_UIManager?.mParent);

    /// <summary>Builds the mission panel anew for the level's task.</summary>
    public void InitTaskUI()
    {
        if (m_GameTaskUIPlane == null || m_GameScene?.m_TaskManager?.GetTask() is not { } task)
            return;

        m_GameTaskUIPlane.Clear();
        if (task.GetTaskInfo() is { } info)
            m_GameTaskUIPlane.Add(info.nType)?.Initialize(task);
    }

    public iGameTaskUIBase? GetTaskUI() => m_GameTaskUIPlane?.Get(0);

    public iGameTaskUIPlane? GetTaskPlane() => m_GameTaskUIPlane;
}

namespace Zelko;

// Switching scenes, always through the loading scene, and building and tearing down a battle.
public partial class iGameApp
{
    public const string CoopLobbyScene = "Scene_CoopMainMenu";
    const string LoadingScene = "SceneLoad";
    public const string ThemeMusic = "BGM_theme";

    /// <summary>A scene is being left or loaded; the back key would reach the callbacks of one that is gone.</summary>
    public bool IsBetweenScenes => m_GameState.m_sLoadScene != "" || m_GameScene?.GameStatus == kGameStatus.GameLeave;

    /// <summary>Switches to a menu scene by its name; a running battle must be destroyed by the caller first.</summary>
    public void EnterScene(string sName)
    {
        LeaveScene();
        LoadScene(kGameSceneEnum.OutOfGame, sName);
    }

    /// <summary>Switches to a kind of scene; Game means the level that the game state names.</summary>
    public void EnterScene(kGameSceneEnum gotoscene)
    {
        // The target is looked up first, so that a switch that leads nowhere leaves the running scene whole.
        if (SceneNameOf(gotoscene) is not { } name)
        {
            Log.Error($"no scene to enter for {gotoscene}, level {m_GameState.GameLevel}");
            return;
        }

        LeaveScene();
        if (m_GameState.CurScene == kGameSceneEnum.Game)
            DestroyScene();

        Log.Info($"play theme {gotoscene}");
        if (gotoscene == kGameSceneEnum.Game)
            CUISound.GetInstance().Stop(ThemeMusic);
        else
            CUISound.GetInstance().Play(ThemeMusic);

        LoadScene(gotoscene, name);
    }

    string? SceneNameOf(kGameSceneEnum kind) => kind switch
    {
        kGameSceneEnum.Map => "Scene_Map",
        kGameSceneEnum.Game => m_GameData.GetGameLevelInfo(m_GameState.GameLevel)?.sSceneName,
        kGameSceneEnum.MutipyHome => CoopLobbyScene,
        kGameSceneEnum.Home => "Scene_MainMenu",
        _ => null,
    };

    static void LeaveScene()
    {
        Clock.Scale = 1;
        Input.CursorLocked = false;
        AndroidReturnPlugin.instance.Clear();
    }

    void LoadScene(kGameSceneEnum kind, string name)
    {
        m_GameState.CurScene = kind;
        m_GameState.m_sLoadScene = name;
        Scenes.Load(LoadingScene);
    }

    public void CreateScene()
    {
        MyUtils.SimulatePlatform = Input.TouchControl ? PlatformEnum.Android : PlatformEnum.Windows;
        m_GameState.Clear();
        for (int slot = 0; slot < iMacroDefine.CarryWeaponMax; slot++)
            CarryWeapon(slot, Save.GetSelectWeapon(slot));

        m_GameScene = m_GameState.GameLevel switch
        {
            0 => new iGameScene0(),
            1 => new iGameScene1(),
            2 => new iGameScene2(),
            _ => new iGameSceneBase(),
        };
        m_GameScene.Initialize();
        m_GameScene.InitializeGameLevel(m_GameState.GameLevel);
        m_GameScene.StartGame();
        PrefabManager.PreLoad();
    }

    public void DestroyScene()
    {
        if (m_GameScene == null)
            return;

        m_GameScene.Destroy();
        m_GameScene = null;
        PrefabManager.DestroyPreLoad();
        PrefabManager.DestroyAll();
    }

    /// <summary>Makes the weapon object for a slot of the next battle, if the player has bought that weapon.</summary>
    public void CarryWeapon(int nIndex, int nWeaponID)
    {
        if (LevelOf(Save.GetWeaponLevel, nWeaponID) is not { } level || level == iDataCenter.NotBought)
            return;

        if (m_GameData.GetWeaponInfo(nWeaponID, level) is not { } row || CWeaponBase.Create(row.nAttackMode) is not { } weapon)
            return;

        weapon.Initialize(nWeaponID, level);
        m_GameState.CarryWeapon(nIndex, weapon);
    }

    public void FrameStep(float deltaTime) => m_GameScene?.FrameStep(deltaTime);

    public void PhysicsStep(float deltaTime) => m_GameScene?.PhysicsStep(deltaTime);

    public void LateStep(float deltaTime) => m_GameScene?.LateStep(deltaTime);
}

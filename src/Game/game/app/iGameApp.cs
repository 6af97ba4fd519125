using Zelko.kwAchievementSystem;

namespace Zelko;

/// <summary>The root of the running game: it starts all in order and owns tables, save, game state and battle.</summary>
public partial class iGameApp
{
    static readonly (int Days, string Text)[] s_arrReminder =
    [
        (3, "Grab your weapon and hunt dinosaurs for rewards!"),
        (7, "Grab your weapon and hunt dinosaurs for rewards!"),
        (14, "Your villagers need you to help them forge weapons against dinosaurs!"),
        (21, "Dinosaurs are running wild! Return to tame those fierce beats!"),
    ];

    public readonly iGameData m_GameData = new();
    public readonly iGameState m_GameState = new();

    /// <summary>The battle being played; null outside one.</summary>
    public iGameSceneBase? m_GameScene;

    public DebugGUI m_Debug = null!;
    public iGizmos m_Gizmos = null!;
    public iClearMemory m_ClearMemory = null!;

    iDataCenter Save => m_GameData.m_DataCenter;

    /// <summary>The application; the first request starts it up.</summary>
    public static iGameApp GetInstance() => Single<iGameApp>.Get(static app => app.Initialize());

    void Initialize()
    {
        SetUpPhysics();
        m_Gizmos = Singles.OnNode<iGizmos>("_GizmosManager");
        m_Debug = Singles.OnNode<DebugGUI>("_DebugGUI");
        m_ClearMemory = Singles.OnNode<iClearMemory>("_ClearMemoryObject");
        Singles.OnNode<iGameWindow>("_GameWindow");

        PrefabManager.Initialize();
        LoadData();
        m_GameState.Initialize();

        // For whoever has played before the menus do it, by the tables of the server that they have logged in to.
        if (Save.isFirstTimePlay)
            CheckUnLock(bFirst: true);

        // The save's keeper also runs the black market's clock.
        m_GameData.m_BlackMarketCenter.InitBlackItem(Clock.Now);
        iServerSaveData.GetInstance();

        CAnalyticsManager.GetInstance().Initialize(BuildSettings.AnalyticsKey);
        iMirexDataCollect.GetInstance().SetAppSymbol(iMacroDefine.BundleID);
        foreach (var (days, text) in s_arrReminder)
            CLocalNotification.GetInstance().AddLocalNotification(text, days * iMacroDefine.SecondsOneDay);
    }

    static void SetUpPhysics()
    {
        Physics.SolidLayers = RayMask.WallsAndBuildings | Physics.Mask(PhysicLayer.LayerSceneFloor, PhysicLayer.LayerSceneIgnore);
        Physics.ItemLayers = Physics.Mask(PhysicLayer.LayerItem);
        Physics.SetTriggerLayers(PhysicLayer.LayerSpawn, RayMask.Shot | Physics.Mask(PhysicLayer.LayerPlayer));
        Physics.SetTriggerLayers(PhysicLayer.LayerItem, Physics.Mask(PhysicLayer.LayerPlayer));
    }

    void LoadData()
    {
        m_GameData.AddConfigInfo = iServerConfigData.GetInstance().AddConfigInfo;
        m_GameData.Load();
        ClearScreenLog();

        // Before anything saves: a save names the running version, after which an old one could not be told any more.
        UpgradeVersion(iMacroDefine.sGameVersion);
        CAchievementManager.GetInstance().Initialize(m_GameData);
        CAchievementManager.GetInstance().StepReached += Analytics_GainAchi;
        Save.DateRefreshed += (days, weekday) => (m_GameState.m_nDaysFromLastLogin, m_GameState.m_DayOfWeek) = (days, weekday);
        MirrorSoundSwitches();
    }

    /// <summary>Opens what the save has to tell the player, if there is anything.</summary>
    public void ShowSaveNotice()
    {
        if (Save.Notice is not { } notice)
            return;

        Save.Notice = null;
        Dialog.Show("Your save", notice, ["OK"]);
    }

    /// <summary>Writes the save file and asks for it to go to the cloud with the next check.</summary>
    public void SaveData(bool bImmediately = false)
    {
        Save.Save();
        iServerSaveData.GetInstance().UploadImmidately();
    }

    /// <summary>Tells whether the village tutorial is waiting for this level to be played.</summary>
    public bool IsTutorialStage(int nStageID)
    {
        var step = (NewHelpState)Save.nTutorialVillageState;
        if (step == NewHelpState.Help_Over)
            return false;

        Log.Info($"newhelpstate {step} {nStageID}");
        return (nStageID, step) is (Tutorial.FirstHunt, NewHelpState.None)
            or (Tutorial.SecondHunt, NewHelpState.Help11_ClickEnterSkills)
            or (Tutorial.ThirdHunt, NewHelpState.Help21_ClickEnterForge);
    }

    public void SetGizmosPoint(string key, Vector3 point, Vector4 color) => m_Gizmos.SetPoint(key, point, color);

    public void SetGizmosLine(string key, Vector3 from, Vector3 to, Vector4 color) => m_Gizmos.SetLine(key, from, to, color);

    public void SetGizmosRay(string key, Vector3 point, Vector3 direction, Vector4 color) => m_Gizmos.SetRay(key, point, direction, color);

    public void ScreenLog(string text) => Log.Info(text);

    public void ClearScreenLog() => m_Debug.Clear();

    public void ClearMemory() => m_ClearMemory.ClearImmidately();

    /// <summary>The key that the save file is written with.</summary>
    public string GetKey() => BuildSettings.SaveKey;

    /// <summary>The application lives as long as the process, so there is nothing to release.</summary>
    public void Destroy() { }

    /// <summary>A battle restarts itself, see <see cref="iGameSceneBase.RestartGame"/>; the application keeps nothing of it.</summary>
    public void ResetScene() { }
}

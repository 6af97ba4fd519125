namespace Zelko;

/// <summary>Stands in for the village and the map: it readies the player for the next level and starts it.</summary>
public sealed class NextHunt : Component
{
    /// <summary>Where a player goes who has won every level.</summary>
    public const int EndlessHunt = 99001;

    /// <summary>How long the loading screen's tip stays for a player who does not click it away.</summary>
    const float ReadingTime = 4;

    float waited;

    protected override void OnFrame()
    {
        if (Dialog.IsOpen)
            return;

        waited += Clock.RealDelta;
        if (waited < ReadingTime && !Input.Down(CControlWindows.GoOnKey) && !Input.Down(Key.MouseLeft))
            return;

        Enabled = false;
        var app = iGameApp.GetInstance();
        var (levels, save) = (app.m_GameData.m_GameLevelCenter, app.m_GameData.m_DataCenter);
        UnlockNextLevel(app.m_GameData);
        Start(save.IsLevelPassed(save.LatestLevel) && levels.Get(EndlessHunt) != null ? EndlessHunt : save.LatestLevel);
    }

    /// <summary>Opens the level that a win has earned.</summary>
    public static void UnlockNextLevel(iGameData data)
    {
        var save = data.m_DataCenter;
        if (!save.IsLevelPassed(save.LatestLevel))
            return;
        if (data.m_GameLevelCenter.GetNextLevel(save.LatestLevel) is var next && data.GetGameLevelInfo(next) != null)
            save.UnlockNewLevelConfirm(next);
    }

    /// <summary>Does what the village would before a hunt, and enters the level.</summary>
    public static void Start(int levelID)
    {
        var app = iGameApp.GetInstance();
        var save = app.m_GameData.m_DataCenter;
        // There is no village to be led through, and a level that belongs to its tutorial could not even be paused.
        save.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
        save.RefreshServerDateTime(Clock.Now);
        new Quartermaster(app.m_GameData).Outfit(levelID);
        save.LastLevel = app.m_GameState.GameLevel = levelID;
        app.SaveData();
        app.EnterScene(kGameSceneEnum.Game);
    }
}

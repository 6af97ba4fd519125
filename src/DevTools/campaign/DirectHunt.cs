namespace Zelko;

/// <summary>A developer's way into a level, past village and map.</summary>
public static class DirectHunt
{
    /// <summary>The level after the campaign's last, which no point of the map leads to.</summary>
    public const int EndlessHunt = 99001;

    /// <summary>Does what a player would in the village, and enters the level.</summary>
    public static void Start(int levelID)
    {
        var app = iGameApp.GetInstance();
        var save = app.m_GameData.m_DataCenter;
        // A level that belongs to the village's tutorial could not even be paused.
        save.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
        save.RefreshServerDateTime(Clock.Now);
        new Quartermaster(app.m_GameData).Outfit(levelID);
        save.LastLevel = app.m_GameState.GameLevel = levelID;
        app.SaveData();
        app.EnterScene(kGameSceneEnum.Game);
    }
}

using Zelko.kwAchievementSystem;

namespace Zelko;

/// <summary>The save with which a menu is opened by itself: a player some way into the campaign, with a little to spend.</summary>
public static class MenuShowcase
{
    const int LevelsWon = 14;
    const int Gold = 4000;
    const int Crystals = 120;

    /// <summary>Only a new player's save is changed.</summary>
    public static void Prepare(iGameData data)
    {
        var save = data.m_DataCenter;
        var forecast = new CampaignForecast(data);
        if (forecast.Levels.Any(level => save.IsLevelPassed(level.nID)))
            return;

        forecast.PlayUpTo(forecast.Levels.ElementAt(LevelsWon).nID);
        save.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
        save.AddGold(Gold);
        save.AddCrystal(Crystals);
        BookProgress(save);
    }

    /// <summary>The trophies and unlocks that the won levels would have brought.</summary>
    static void BookProgress(iDataCenter save)
    {
        var (app, trophies) = (iGameApp.GetInstance(), CAchievementManager.GetInstance());
        trophies.AddAchievement(kAchievementType.SceneCompleted, (int)save.SceneProccess);
        for (int win = 0; win < LevelsWon; win++)
            trophies.AddAchievement(kAchievementType.WinGameCount);
        app.m_GameState.isCheckUnLock = true;
        app.CheckUnLock(bFirst: true);
    }
}

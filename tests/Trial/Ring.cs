namespace Zelko.Tests;

/// <summary>Plays bouts in this process, each in a fresh world and without a window.</summary>
static class Ring
{
    const float Frame = 1f / 30;
    const float LongestBout = 400;

    public static Result Play(Bout bout)
    {
        var folder = Directory.CreateTempSubdirectory("zelko-trial-");
        List<string> complaints = [];
        Loop.Reset();
        Chance.Seed(bout.Seed);
        Folders.Save = folder.FullName;
        Log.Written += (level, text) => complaints.AddRange(level == LogLevel.Info ? [] : [text]);

        var app = iGameApp.GetInstance();
        var battles = BattleRecorder.Start().Battles;
        Equip(app.m_GameData, bout);
        app.m_GameState.GameLevel = bout.Level;
        app.EnterScene(kGameSceneEnum.Game);
        if (bout.Habit != null)
            Bot.Start().Habit = BotHabit.Named(bout.Habit)!;

        int mostAlive = 0;
        while (battles is not [{ Outcome: not BattleOutcome.None }] && Clock.Real < LongestBout)
        {
            Loop.Step(Frame);
            mostAlive = Math.Max(mostAlive, app.m_GameScene?.GetMobEnumerator().Count(IsUnderCap) ?? 0);
        }

        var battle = battles is [var first] ? first : new(bout.Level);
        bool isWon = battle.Outcome == BattleOutcome.Won;
        bool isTimedOut = battle.Outcome == BattleOutcome.None || (!isWon && HasRunOut(app.m_GameScene!));
        folder.Delete(recursive: true);
        return new(bout, isWon, isTimedOut, battle.Seconds, battle.LowestLife, battle.HeaviestLoss, mostAlive, [.. complaints.Distinct()]);
    }

    static bool IsUnderCap(CCharMob mob) => !mob.isDead && mob.GenerateWaveID != 0 && !mob.IsBoss();

    static bool HasRunOut(iGameSceneBase battle) =>
        battle.m_TaskManager.GetTask() is { TaskTime: <= 0 } task && task.GetTaskInfo().arrFail.Contains(kTaskFail.Time);

    /// <summary>Another hunter takes over the first one's level and gear, and is given the gold for their own skills.</summary>
    static void Equip(iGameData data, Bout bout)
    {
        const int Allowance = 10_000_000;

        var (save, forecast) = (data.m_DataCenter, new CampaignForecast(data));
        int kitLevel = bout.Level - bout.AreasBehind * Bout.IdsOfArea;
        forecast.PlayUpTo(kitLevel);
        save.isTutorial = true;
        save.nTutorialVillageState = iDataCenter.VillageTutorialFinished;
        if (bout.Hunter == save.CurCharID)
            return;

        save.SetCharacter(bout.Hunter, save.HighestCharLevel, 0);
        save.CurCharID = bout.Hunter;
        save.AddGold(Allowance);
        forecast.Quartermaster.Outfit(kitLevel);
    }
}

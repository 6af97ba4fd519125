namespace Zelko.Tests;

/// <summary>The way of a new player through the village, by clicks alone.</summary>
public class TutorialTests : PlayTest
{
    const float Minute = 60;

    static NewHelpState HelpStep => VUIMappingInfo.Instance().GetNewHelpState();

    static bool IsOver => Save.nTutorialVillageState == iDataCenter.VillageTutorialFinished;

    static bool IsHunting => App.m_GameScene != null;

    string SaveFile => Directory.GetFiles(SaveFolder, iDataCenter.FileName, SearchOption.AllDirectories).Single();

    /// <summary>Plays the tutorial to its end, and keeps the save's file as it was while each step was shown.</summary>
    Dictionary<NewHelpState, byte[]> PlayThrough()
    {
        Dictionary<NewHelpState, byte[]> files = [];
        Boot();
        Bot.Start();
        PlayUntil(() =>
        {
            if (MenuPointer.Scene?.popup_new_help?.ShownStep is { } shown && !files.ContainsKey(HelpStep))
            {
                AssertShowsWholeKey(shown);
                files[HelpStep] = File.ReadAllBytes(SaveFile);
            }
            return IsOver;
        }, 12 * Minute);
        return files;
    }

    /// <summary>The key that hangs on a button's lower edge is not cut by the opening over the button.</summary>
    static void AssertShowsWholeKey(PopupNewHelpState step)
    {
        const float KeyHeight = 10;
        foreach (var answer in step.target_go?.GetAllBelow<AnswerKey>() ?? [])
            if (answer.Hint is { } key)
                Assert.True(step.rect_show.GetRectLocal(key).Min.Y <= -KeyHeight / 2, $"{step.help_state_now} cuts the key of its button");
    }

    Bot Resume(byte[] file)
    {
        Restart();
        File.WriteAllBytes(SaveFile, file);
        Boot();
        return Bot.Start();
    }

    [Fact]
    public void EveryStepIsShownAndCanBeResumedOrSkipped()
    {
        var files = PlayThrough();
        // The outfit that the third hunt has unlocked.
        Assert.True(StepUntil(() => MenuPointer.Scene is Scene_MainMenu { unlock_blink.IsShown: true }, Minute));

        // Who has found enough for the upgrade passes over the step at which materials are bought.
        NewHelpState[] notAlways = [NewHelpState.None, NewHelpState.Help23_ClickGoodsSupplement, NewHelpState.Help_Over];
        Assert.Equal(Enum.GetValues<NewHelpState>().Except(notAlways), files.Keys.Except(notAlways));
        Assert.Equal([1001, 1002, 1003], Battles.Where(battle => battle.Outcome == BattleOutcome.Won).Select(battle => battle.Level));
        foreach (var (step, file) in files)
        {
            AssertGoesOn(step, file);
            // Whoever quits at the last step finds the tutorial over.
            if (step != NewHelpState.Help25_ClickBackToVillage)
                AssertCanBeSkipped(step, file);
        }
    }

    /// <summary>The leg of the tutorial is finished, up to its hunt or the end.</summary>
    void AssertGoesOn(NewHelpState step, byte[] file)
    {
        Resume(file);
        Assert.True(StepUntil(() => IsHunting || IsOver, Minute), $"resumed at {step}, stuck at {HelpStep} in {Sight()}");
        Assert.True(IsOver || HelpStep > step, $"resumed at {step}, hunting at {HelpStep}");
        Assert.True(IsOver || Save.GetSelectWeapon(2) > 0, $"resumed at {step}, the new rifle is not packed");
    }

    void AssertCanBeSkipped(NewHelpState step, byte[] file)
    {
        var bot = Resume(file);
        Assert.True(StepUntil(() => CanSkip() && HelpStep >= step, Minute), $"no way to skip {step}");
        bot.Enabled = false;
        Step();

        Click(nameof(MenuScene.VUIEvent_OpenSkipTutorial));
        Click(nameof(MenuScene.VUIEvent_SkipTutorial));

        Assert.False(MenuPointer.Scene is Scene_MainMenu { btn_coop.Node.Active: false }, $"skipped at {step}, co-op stays hidden");
        bot.Enabled = true;
        Assert.True(IsOver, $"{step} was not skipped");
        Assert.True(StepUntil(() => IsHunting || MenuPointer.Scene is Scene_Map, 2 * Minute), $"skipped at {step}, stuck in {Sight()}");
    }

    static bool CanSkip() => MenuPointer.Scene is { IsReady: true } && CanClick(nameof(MenuScene.VUIEvent_OpenSkipTutorial));
}

namespace Zelko.Tests;

/// <summary>Every step of the tutorial, as the bot meets it on its way from a new save.</summary>
sealed class TutorialSheet : Sheet
{
    const int PerPicture = 9;

    public override void Draw(Studio studio)
    {
        studio.Empty(640, 360);
        Folders.Save = Directory.CreateTempSubdirectory("zelko-sheet-").FullName;
        Scenes.LoadNow(Content.StartScenes.Boot);
        var bot = Bot.Start();
        for (var step = NewHelpState.Help01_ClickEnterForge; step < NewHelpState.Help_Over; step++)
        {
            // Who has found enough for the upgrade passes over the step at which materials are bought.
            while (PointedAt is not { } shown || shown < step)
                MenuHand.Pass(0.05f);
            if (PointedAt > step)
                continue;

            bot.Enabled = false;
            MenuHand.Pass(0.5f);
            studio.Shoot();
            bot.Enabled = true;
            if ((int)step % PerPicture == PerPicture - 1 || step + 1 == NewHelpState.Help_Over)
                studio.Save($"tutorial-{(int)step / PerPicture + 1}", columns: 3);
        }
        Directory.Delete(Folders.Save, recursive: true);
    }

    static NewHelpState? PointedAt =>
        MenuPointer.Scene?.popup_new_help?.ShownStep is { img_arrow.Active: true } shown ? shown.help_state_now : null;
}

namespace Zelko;

/// <summary>The bot's shortest way from the title through the village to the map.</summary>
public static class BotVillage
{
    /// <summary>The handlers of the buttons that lead on; what lies on top comes first.</summary>
    static readonly string[] Way =
    [
        nameof(Scene_Main.VUIEvent_CloseWarnning),
        nameof(Scene_Main.VUIEvent_PopupServerOK),
        nameof(Scene_Main.VUIEvent_Enter),
        nameof(MenuScene.VUIEvent_SkipTutorial),
        nameof(MenuScene.VUIEvent_OpenSkipTutorial),
        nameof(Scene_MainMenu.VUIEvent_HideUnlockBlink),
        nameof(Scene_MainMenu.VUIEvent_CloseReview),
        nameof(Scene_MainMenu.VUIEvent_ClickDailyLoginBonus),
        nameof(Scene_MainMenu.VUIEvent_CloseSale),
        nameof(Scene_MainMenu.VUIEvent_Map),
    ];

    /// <summary>The button to click now, if there is one.</summary>
    public static VUIButton? NextButton() => Way.SelectMany(MenuPointer.Buttons).FirstOrDefault();

    public static void GoOn()
    {
        if (NextButton() is not { } button)
            return;

        Input.Feed.PointAt(MenuPointer.PixelOf(button.Node));
        Input.Feed.Tap(Key.MouseLeft);
    }
}

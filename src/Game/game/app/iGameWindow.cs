namespace Zelko;

/// <summary>
/// What the window means to the application in every scene: it shows notices, Escape is the back key, which leads out of the game where
/// there is nothing else to go back to, and closing saves.
/// </summary>
[Order(StepOrder.Window)]
public class iGameWindow : Component
{
    static iGameApp App => iGameApp.GetInstance();

    protected override void OnWake() => AndroidReturnPlugin.instance.SetQuitFunc(AskToQuit);

    protected override void OnFrame()
    {
        App.ShowSaveNotice();
        if (Input.Down(Key.Escape) && !App.IsBetweenScenes)
            AndroidReturnPlugin.instance.ClickAndroidReturn();
    }

    static void AskToQuit()
    {
        // Whoever pressed once too often to leave a menu does not want to leave the game as well.
        if (Scenes.Any<VUIFade>() is { IsFading: true })
            return;

        // Tried once more: the disk may be full only now, or have room again. The box tells of it.
        var save = App.m_GameData.m_DataCenter;
        save.Save();
        save.Notice = null;
        Dialog.Show("LEAVE THE GAME?", save.Obstacle ?? "Everything you have won is saved.", ["LEAVE", "STAY"], answer =>
        {
            if (answer == 0)
                Loop.Quit();
        });
    }

    protected override void OnQuit()
    {
        App.m_GameScene?.KeepWinnings();
        App.SaveData();
    }
}

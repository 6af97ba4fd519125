namespace Zelko;

/// <summary>What the window means to the application in every scene: it shows notices, Escape is the back key, closing saves.</summary>
[Order(StepOrder.Window)]
public class iGameWindow : Component
{
    static iGameApp App => iGameApp.GetInstance();

    protected override void OnFrame()
    {
        App.ShowSaveNotice();
        if (Input.Down(Key.Escape) && !App.IsBetweenScenes)
            AndroidReturnPlugin.instance.ClickAndroidReturn();
    }

    protected override void OnQuit()
    {
        if (App.m_GameScene is { isMissionSuccess: true } battle)
            KeepWinnings(battle);
        App.SaveData();
    }

    // Only a player who went on from the loot panel has chosen to leave something behind.
    static void KeepWinnings(iGameSceneBase battle)
    {
        if (battle.GameStatus is kGameStatus.GameOver_Process or kGameStatus.GameOver_ShowTime)
            battle.GameOver(bSuccess: true);
        if (battle.GameStatus is kGameStatus.GameOver_Camera or kGameStatus.GameOver)
            battle.GetGameUI()?.StashWhatFits();
    }
}

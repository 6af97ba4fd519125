namespace Zelko;

/// <summary>What the window means to the application in every scene: Escape is the back key, and closing it saves.</summary>
/// <remarks>It steps before the battle, whose mouse look must know whether Escape has opened or closed a menu.</remarks>
[Order(-30)]
public class iGameWindow : Component
{
    protected override void OnFrame()
    {
        if (Input.Down(Key.Escape) && !iGameApp.GetInstance().IsBetweenScenes)
            AndroidReturnPlugin.instance.ClickAndroidReturn();
    }

    protected override void OnQuit() => iGameApp.GetInstance().SaveData();
}

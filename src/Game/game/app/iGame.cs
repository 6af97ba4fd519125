namespace Zelko;

/// <summary>Stands in every level scene: it builds the battle when the scene starts and passes the engine's steps on to it.</summary>
[Order(-20)]
public class iGame : Component
{
    static iGameApp App => iGameApp.GetInstance();

    protected override void OnStart()
    {
        if (App.m_GameState.CurScene == kGameSceneEnum.None)
            App.m_GameState.CurScene = kGameSceneEnum.Game;

        App.CreateScene();
    }

    protected override void OnPhysics() => App.PhysicsStep(Clock.Delta);

    protected override void OnFrame() => App.FrameStep(Clock.Delta);

    protected override void OnLate() => App.LateStep(Clock.Delta);

    // Coming back resumes nothing: the player does that when they are ready.
    protected override void OnPause(bool paused)
    {
        if (paused && App.m_GameScene is { isTutorialStage: false } battle)
            battle.SetGamePause(true);
    }
}

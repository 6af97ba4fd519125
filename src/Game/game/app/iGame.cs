namespace Zelko;

/// <summary>Stands in every level scene: it builds the battle when the scene starts and passes the engine's steps on to it.</summary>
[Order(StepOrder.Battle)]
public class iGame : Component
{
    /// <summary>The speed of the game's clock before a notice stopped it; null while none does.</summary>
    float? m_fHeldScale;

    static iGameApp App => iGameApp.GetInstance();

    protected override void OnStart()
    {
        if (App.m_GameState.CurScene == kGameSceneEnum.None)
            App.m_GameState.CurScene = kGameSceneEnum.Game;

        App.CreateScene();
    }

    protected override void OnPhysics() => App.PhysicsStep(Clock.Delta);

    protected override void OnFrame()
    {
        // Asked in every frame: a player who leaves during a cut-scene must not come back to a fight.
        OnPause(Input.IsAway);
        App.FrameStep(Clock.Delta);
    }

    protected override void OnLate()
    {
        App.LateStep(Clock.Delta);
        WaitForNotice();
    }

    // A notice takes all input, so the clock stands until it is closed. The others in a room cannot be made to wait.
    void WaitForNotice()
    {
        bool mustWait = Dialog.IsOpen && App.m_GameScene is { m_bMutiplyGame: false };
        if (mustWait && Clock.Scale > 0)
            (m_fHeldScale, Clock.Scale) = (Clock.Scale, 0);
        else if (!mustWait && m_fHeldScale is { } scale)
            (m_fHeldScale, Clock.Scale) = (null, scale);
    }

    // Coming back resumes nothing: the player does that when they are ready.
    protected override void OnPause(bool paused)
    {
        if (paused && App.m_GameScene is { isTutorialStage: false } battle)
            battle.SetGamePause(true);
    }
}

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
        WaitForPlayer();
    }

    // The clock stands while the player cannot act. The others in a room cannot be made to wait.
    void WaitForPlayer()
    {
        bool mustWait = App.m_GameScene is { m_bMutiplyGame: false } battle && (Dialog.IsOpen || IsPlayerAbsent(battle));
        if (mustWait && Clock.Scale > 0)
            (m_fHeldScale, Clock.Scale) = (Clock.Scale, 0);
        else if (!mustWait && m_fHeldScale is { } scale)
            (m_fHeldScale, Clock.Scale) = (null, scale);
    }

    // Elsewhere the pause dialog stops a hunt. It cannot cover a revive offer, and those of the village's tour have none.
    static bool IsPlayerAbsent(iGameSceneBase battle) =>
        (Input.IsAway && (battle.isWaitingRevive || battle.isTutorialStage)) || (battle.isTutorialStage && IsMouseFree(battle));

    static bool IsMouseFree(iGameSceneBase battle) =>
        !Input.ByFinger && !MouseLook.Held && battle is { GameStatus: kGameStatus.Gameing, m_User.isDead: false };

    // Coming back resumes nothing: the player does that when they are ready.
    protected override void OnPause(bool paused)
    {
        if (paused && App.m_GameScene is { isTutorialStage: false } battle)
            battle.SetGamePause(true);
    }
}

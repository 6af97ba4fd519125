namespace Zelko;

/// <summary>A control scheme: turns what the player does with a device into actions of the hunter and the camera.</summary>
public abstract class CControlBase
{
    const float AimDistance = 1000;

    protected iGameSceneBase? m_GameScene;
    protected iGameUIBase? m_GameUI;
    protected iGameState? m_GameState;
    protected CCharUser? m_User;
    protected iCameraTrail? m_Camera;

    protected CControlBase()
    {
        BindScene();
    }

    /// <summary>Takes the hunter and the camera of a game that starts, or starts again.</summary>
    public virtual void Initialize()
    {
        BindScene();
        m_GameState = iGameApp.GetInstance().m_GameState;
        m_User = m_GameScene?.GetUser();
        m_Camera = m_GameScene?.GetCamera();
    }

    void BindScene()
    {
        m_GameScene = iGameApp.GetInstance().m_GameScene;
        m_GameUI = m_GameScene?.GetGameUI();
    }

    public virtual void Destroy()
    {
        m_User = null;
        m_Camera = null;
    }

    public abstract void Update(float deltaTime);

    public abstract void LateUpdate(float deltaTime);

    /// <summary>Whether the player steers the hunter: during the hunt, and in the seconds after a won one.</summary>
    public static bool IsInPlay(iGameSceneBase? scene) => scene?.GameStatus is kGameStatus.Gameing or kGameStatus.GameOver_ShowTime;

    /// <summary>Turns the camera by degrees, and with it a hunter who is able to aim.</summary>
    public static void Turn(iCameraTrail? camera, CCharUser? user, float yaw, float pitch)
    {
        if (camera is null)
            return;

        if (yaw != 0)
            camera.Yaw(yaw);
        if (pitch != 0)
            camera.Pitch(pitch);
        if (user is null || !user.IsCanAim())
            return;

        if (yaw != 0)
            user.SetYaw(camera.GetYaw());
        AimAtCrosshair(camera, user);
    }

    protected static void AimAtCrosshair(iCameraTrail camera, CCharUser user)
    {
        var ray = camera.ScreenPointToRay(iGameApp.GetInstance().m_GameState.ScreenCenter, 0);
        user.LookAt(ray.Origin + ray.Direction * AimDistance);
    }
}

namespace Zelko;

/// <summary>A control scheme: turns what the player does with a device into actions of the hunter and the camera.</summary>
public abstract class CControlBase
{
    const float AimDistance = 1000;

    // A flinch lasts up to 0.6 seconds.
    readonly PendingPress m_Pull = new(memory: 0.7f);
    protected readonly PendingPress m_Cast = new(memory: 0.6f);

    SceneNode? m_Trigger;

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

    /// <summary>
    /// Takes a widget for the trigger. To be called after the widgets are wired: then their handlers hear each press first,
    /// and only one that they could not answer stays owed.
    /// </summary>
    protected void Heed(SceneNode? trigger)
    {
        m_Trigger = trigger;
        if (m_GameUI is not { UIManager: { } hud } facade)
            return;

        if (trigger != null)
            facade.GetEventRegister(trigger).RegisterOnPress(pressed => Remember(m_Pull, pressed));
        if (hud.mSkill is { } skill)
            facade.GetEventRegister(skill.Node).RegisterOnClick(() => Remember(m_Cast, true));
    }

    protected void Remember(PendingPress press, bool pressed)
    {
        if (pressed && IsAtHand)
            press.Make();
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

    /// <summary>Whether the player's hands are at the weapon and no menu's: in play, and in the short waits before and after it.</summary>
    protected bool IsAtHand => m_GameUI is not { IsMenuOpen: true }
        && (IsInPlay(m_GameScene) || m_GameScene?.GameStatus is kGameStatus.GameBegin or kGameStatus.GameOver_Process);

    /// <summary>
    /// Brings the hunter in line with the player's hands, whatever has parted them: a blow, a charge, a fall, another weapon, a pause.
    /// To be called in every frame of play.
    /// </summary>
    protected void FollowHands(CCharUser user)
    {
        // A dialog may lie over the fight, and the clock stands while the game waits for the player.
        bool isFree = Clock.Delta > 0 && !Dialog.IsOpen && IsAtHand;
        FaceView(user);
        if (m_Trigger is { } trigger)
            HoldTrigger(user, isFree && (Picker.IsHeld(trigger) || m_Pull.IsOwed(user.m_fShotTime)));
        if (isFree && m_Cast.IsOwed(user.m_fCastTime))
            m_GameUI?.Event_UseSkill();
    }

    void FaceView(CCharUser user)
    {
        if (m_Camera is not { } camera || !user.IsCanAim() || user.GetYaw() == camera.GetYaw())
            return;

        user.SetYaw(camera.GetYaw());
        AimAtCrosshair(camera, user);
    }

    static void HoldTrigger(CCharUser user, bool pulled)
    {
        if (pulled == user.IsFire())
            return;

        // An empty weapon clicks once for a press; pulled again in every frame it would rattle.
        if (!pulled || (user.IsCanAttack() && user.GetWeapon() is { } weapon && !weapon.IsBulletEmpty()))
            user.SetFire(pulled);
    }

    /// <summary>Turns the camera by degrees, and with it a hunter who is able to aim.</summary>
    public static void Turn(iCameraTrail? camera, CCharUser? user, float yaw, float pitch)
    {
        if (camera == null)
            return;

        if (yaw != 0)
            camera.Yaw(yaw);
        if (pitch != 0)
            camera.Pitch(pitch);
        if (user == null || !user.IsCanAim())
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

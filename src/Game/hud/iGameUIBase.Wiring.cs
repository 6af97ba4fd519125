namespace Zelko;

// Connects the widgets to the handlers, once, when the control scheme is made.
public partial class iGameUIBase
{
    /// <summary>Wires the HUD for fingers: two wheels, and swipes on the free screen turn the view.</summary>
    public void RegisterEvent()
    {
        if (m_UIManager is not { } hud)
            return;

        if (hud.mScreenTouch is { } screen)
            GetEventRegister(screen).RegisterOnDrag(Event_SlipScreenFast);
        if (hud.mWheelMove is { } moveWheel)
        {
            GetEventRegister(moveWheel.Node).RegisterOnPress(Event_Move);
            GetEventRegister(moveWheel.Node).RegisterOnDrag(Event_Move);
        }
        if (hud.mWheelShoot is { } fireWheel)
        {
            GetEventRegister(fireWheel.Node).RegisterOnPress(Event_Shoot);
            GetEventRegister(fireWheel.Node).RegisterOnDrag(Event_SlipScreen);
        }
        RegisterButtons(hud);
    }

    /// <summary>Wires the HUD for the mouse: a press anywhere on the free screen fires.</summary>
    public void RegisterEvent_Windows()
    {
        if (m_UIManager is not { } hud)
            return;

        if (hud.mScreenTouch is { } screen)
            GetEventRegister(screen).RegisterOnPress(Event_Shoot);
        RegisterButtons(hud);
    }

    public kwUIEventRegister GetEventRegister(SceneNode widget) => widget.GetOrAdd<kwUIEventRegister>();

    void RegisterButtons(kwUIManager hud)
    {
        if (hud.mScreenTouch is { } screen)
            RegisterContinue(GetEventRegister(screen));
        RegisterClicks(
            (hud.mTutorialsPanel?.mMask, Event_ClickTutorial),
            (hud.mPause, Event_Pause),
            (hud.mSkip, Event_Skip),
            (hud.mWeapon?.Node, Event_SwitchWeapon),
            (hud.mWeapon?.mPurchase, Event_PurchaseBullet),
            (hud.mFastWeapon, Event_SwitchWeapon),
            (hud.mSkill?.Node, Event_UseSkill),
            (hud.mPanelRevive?.mReviveButton, Event_Revive),
            (hud.mNextHunt, Event_ClickNextHunt),
            (hud.mTryAgain, Event_ClickNextHunt),
            (hud.mPanelMaterial?.mTakeAllButton, Event_ClickTakeAllMaterial),
            (hud.mPanelMaterial?.mBackButton, Event_ClickCloseMaterialPanel),
            (hud.mGamePauseDialog?.mMusicSwitch.Node, Event_Pause_MusicSwitch),
            (hud.mGamePauseDialog?.mSoundSwitch.Node, Event_Pause_SoundSwitch),
            (hud.mGamePauseDialog?.mbtnClose, Event_Pause_Close),
            (hud.mGamePauseDialog?.mbtnContinue, Event_Pause_GoToMap),
            (hud.mGamePauseDialog?.mbtnVillage, Event_Pause_GoToVillage),
            (hud.mStashFullDialog?.mbtnClose, Event_StashFullDialogClose),
            (hud.mStashFullDialog?.mbtnIncrease, Event_StashFullDialogPurchase),
            (hud.mPanelMissionSuccessMutiply?.m_Continue, Event_ClickWinMutiplyContinue),
            (GetPanelMissionSuccessMutiply_PlayerRewards(0)?.m_Admire.Node, Event_ClickAdmire0),
            (GetPanelMissionSuccessMutiply_PlayerRewards(1)?.m_Admire.Node, Event_ClickAdmire1),
            (GetPanelMissionSuccessMutiply_PlayerRewards(2)?.m_Admire.Node, Event_ClickAdmire2),
            (GetPanelMissionSuccessMutiply_PlayerRewards(0)?.m_Befriend.Node, () => Befriend(0)),
            (GetPanelMissionSuccessMutiply_PlayerRewards(1)?.m_Befriend.Node, () => Befriend(1)),
            (GetPanelMissionSuccessMutiply_PlayerRewards(2)?.m_Befriend.Node, () => Befriend(2)),
            (hud.mPanelReviveMutiply?.m_Revive.Node, Event_Mutiply_Revive),
            (hud.mPanelReviveMutiply?.m_Back.Node, Event_Mutiply_Leave));
        hud.mPanelMaterial?.RegisterOnClickCell(Event_ClickMaterial);
        hud.mPanelMaterial?.RegisterOnPressCell(Event_PressMaterial);
    }

    /// <summary>A press that began in the fight, or on a panel that is gone, must not click a result away when it ends.</summary>
    void RegisterContinue(kwUIEventRegister screen)
    {
        HashSet<int> fingersOnResult = [];
        screen.RegisterOnPress(pressed =>
        {
            if (!pressed)
                return;

            var touch = Picker.Touch;
            fingersOnResult.Remove(touch.Finger);
            if (touch.Phase == TouchPhase.Began && m_GameScene is { GameStatus: kGameStatus.GameOver } scene && !scene.SkipWait())
                fingersOnResult.Add(touch.Finger);
        });
        screen.RegisterOnClick(() =>
        {
            if (!fingersOnResult.Contains(Picker.Touch.Finger))
                return;

            // A whole hand that comes down goes on by one step.
            fingersOnResult.Clear();
            Event_Continue();
        });
    }

    void RegisterClicks(params ReadOnlySpan<(SceneNode? Button, kwUIEventRegister.OnClickFunc Handler)> wires)
    {
        foreach (var (button, handler) in wires)
            if (button != null)
                GetEventRegister(button).RegisterOnClick(handler);
    }
}

namespace Zelko;

/// <summary>Holds the widgets of the battle HUD; a scene may leave any of them out.</summary>
public class kwUIManager : Component
{
    /// <summary>The root: its children are the anchors and the pooled widgets in use.</summary>
    public SceneNode mParent;
    public SceneNode? mAchorCenter;
    public kwUIPortrait? mHeadPortrait;
    public SceneNode[] mTeamMatePortraitNode = [];
    public SceneNode? mPause;
    public SceneNode? mSkip;
    public iGameUIWeapon? mWeapon;
    public SceneNode? mFastWeapon;
    public kwUISkillButton? mSkill;
    public kwUIWheelButton? mWheelMove;
    public kwUIWheelButton? mWheelShoot;
    public kwUIScreenMask? mScreenMask;
    public kwUIMovieMask? mMovieMask;
    public SceneNode? mScreenTouch;
    public iUIAchievementTip? mAchievementTip;
    public iGameTaskUIPlane? mTaskPlane;
    public kwUIScreenMask? mScreenBloodMask;
    public kwUIPanelMissionSuccess? mPanelMissionComplete;

    /// <summary>The ways from a lone hunter's result to the map.</summary>
    public SceneNode? mNextHunt, mTryAgain;

    public kwUIPanelMissionSuccessMutiply? mPanelMissionSuccessMutiply;
    public DefeatNotice? mTourDefeat;
    public kwUIPanelMissionFailed? mPanelMissionFailed;
    public kwUIPanelMissionFailedMutiply? mPanelMissionFailedMutiply;
    public kwUIPanelRevive? mPanelRevive;
    public kwUIPanelReviveMutiply? mPanelReviveMutiply;
    public kwUIPanelMissionSuccessLevelUp? mPanelLevelUp;
    public kwUIPanelMaterial? mPanelMaterial;
    public kwUIGamePauseDialog? mGamePauseDialog;
    public kwUIMessageBox? mMessageBox;
    public kwUIStashFullDialog? mStashFullDialog;
    public kwUITutorialsPanel? mTutorialsPanel;
    public kwUIBlackWarning? mBlackWarning;
}

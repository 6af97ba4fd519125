namespace Zelko;

// The user's death and revival.
public partial class iGameSceneBase
{
    const float DeathCameraTime = 2;
    const float ReviveOfferTime = 5;

    /// <summary>A press that comes so soon after the offer was meant for what went before, and answers nothing.</summary>
    const float ReviveReadingTime = 1;

    public const int ReviveBuff = 10;
    const float ReviveBuffTime = 4;
    const float ReviveProbeHeight = 100;
    const float ReviveProbeLength = 120;
    const float ReviveLift = 0.1f;

    public bool m_bWaitingRevive;
    float m_fWaitingReviveTime;
    float m_fWaitingReviveTimeCount;
    bool m_bUserDeath;
    float m_fUserDeathTime;
    float m_fUserDeathTimeCount;

    public bool isWaitingRevive { get => m_bWaitingRevive; set => m_bWaitingRevive = value; }

    public bool IsReviveOfferRead => m_fWaitingReviveTimeCount >= ReviveReadingTime;

    /// <summary>The user lies dead, but has not yet declined to be revived.</summary>
    bool IsUserFateOpen => m_bUserDeath || m_bWaitingRevive;

    public void StartUserDeathCamera()
    {
        m_bUserDeath = true;
        m_fUserDeathTime = DeathCameraTime;
        m_fUserDeathTimeCount = 0;
        CircleUser(FallenShot, speed: 2);
        m_GameUI?.ShowAimCross(false);
    }

    void DeclineRevive()
    {
        if (IsReviveOfferRead)
            m_fWaitingReviveTimeCount = m_fWaitingReviveTime;
    }

    void StepDeathCamera(float deltaTime)
    {
        if (!m_bUserDeath || (m_fUserDeathTimeCount += deltaTime) < m_fUserDeathTime)
            return;

        // Whether the hunt is lost is for the master to say: a team mate who lies there, too, may be about to get up.
        if (m_bMutiplyGame && IsPlayerAllDead())
            return;

        m_bUserDeath = false;
        Log.Info($"the hunter lies dead, status and tutorial {m_Status} {m_bTutorialStage}");
        if (!m_bTutorialStage && (m_bMutiplyGame || CanReviveHelp))
            StartRevive(ReviveOfferTime);

        if (m_bMutiplyGame)
            ObserveLivingTeamMate();
    }

    /// <summary>Opens the revive offer: alone for some seconds with the battle frozen, in co-op without an end.</summary>
    public void StartRevive(float fTime)
    {
        Log.Info($"StartRevive {fTime}");
        m_bWaitingRevive = true;
        m_fWaitingReviveTime = m_bMutiplyGame ? 0 : fTime;
        m_fWaitingReviveTimeCount = 0;
        m_GameUI?.ShowBlackWarning(false);
        if (m_bMutiplyGame)
        {
            m_GameUI?.ShowReviveMutiply(true, SellsRevive);
            HideControls();
            return;
        }

        Sound.StopBGM();
        Sound.StopAmbienceBGM();
        m_GameUI?.ShowRevive(true, fTime);
        SetPause(true);
        AndroidReturnPlugin.instance.SetCurFunc(DeclineRevive);
    }

    void HideControls()
    {
        ShowWheels(false);
        Widgets?.mWeapon?.Show(false);
        Widgets?.mSkill?.Node.SetActiveWithChildren(false);
        Widgets?.mFastWeapon?.SetActiveWithChildren(false);
        m_GameUI?.ShowAimCross(false);
    }

    void ShowWheels(bool show)
    {
        Widgets?.mWheelMove?.Node.SetActiveWithChildren(show);
        Widgets?.mWheelShoot?.Node.SetActiveWithChildren(show);
    }

    void StepReviveOffer(float deltaTime)
    {
        if (m_bWaitingRevive && (m_fWaitingReviveTimeCount += deltaTime) >= m_fWaitingReviveTime && m_fWaitingReviveTime > 0)
            FinishRevive(false);
    }

    /// <summary>Closes the revive offer; when it was taken, a dead user pays and gets up.</summary>
    public void FinishRevive(bool bSuccess)
    {
        m_bWaitingRevive = false;
        if (m_bMutiplyGame)
        {
            m_GameUI?.ShowReviveMutiply(false, false);
        }
        else
        {
            SetPause(false);
            m_GameUI?.ShowRevive(false, 0);
            AndroidReturnPlugin.instance.ClearFunc(DeclineRevive);
        }

        if (!bSuccess)
            return;

        // A late yes to the question whether to leave would throw away what is paid for now.
        m_GameUI?.HideMessageBox();
        if (!m_bMutiplyGame)
            PlayLevelMusic();

        m_GameUI?.ShowGameUI();
        StopOBCamera();
        if (m_User is { isDead: true } user)
            SellRevive(user);
    }

    // The balance was looked at before, and by now the team mates may have seen the user rise.
    void SellRevive(CCharUser user)
    {
        var price = new VUIPriceInfo(RevivePrice, UnitType.Crystal);
        Till.Charge(price, new Spending(kConsumeType.Revive, kEnumConsume.revive), () => ReviveUser(user), upload: false);
        CUISound.GetInstance().Play(Till.SoundOf(price.unit_type));
        Collector.SendRevive();
        if (m_curGameLevelInfo != null)
            App.Analytics_CharRevive(m_curGameLevelInfo.nID);
    }

    void ReviveUser(CCharUser user)
    {
        Raise(user);
        user.ResetSkillCD();
        Ground.Find(user.Pos, ReviveProbeHeight, ReviveProbeLength, out var ground);
        user.Pos = user.Pos with { Y = (m_bIsSkyScene ? m_fNavPlane : ground.Y) + ReviveLift };
    }

    /// <summary>Lets a fallen hunter get up with full life, and untouchable for a moment.</summary>
    public static void Raise(CCharPlayer hunter)
    {
        hunter.Revive(hunter.MaxHP);
        hunter.AddBuff(ReviveBuff, ReviveBuffTime);
    }

    /// <summary>Lets the battle go on after a lone hunter has paid for a revive.</summary>
    public virtual void ReviveGame()
    {
        m_bMissionSuccess = false;
        Clock.Scale = 1;

        // Tasks that were completed while the user lay dead could never be completed a second time.
        if (!m_TaskManager.IsWon)
            m_TaskManager.ResetState();

        // A mission that had failed did not hear of the last beast's death.
        if (IsCleared)
            m_TaskManager.OnKillAllMonsters();

        SetMobsActive(true);
        ShowWheels(true);
    }

    /// <summary>Tells whether no hunter lives and none is about to be revived.</summary>
    public bool IsPlayerAllDead()
    {
        foreach (var player in m_PlayerMap.Values)
            if (!player.isDead)
                return false;

        return !Net.IsRevivePending;
    }

    void ResetInterruptions()
    {
        m_bUserDeath = false;
        m_LastStatus = kGameStatus.None;
        Clock.Scale = 1;
        FinishRevive(false);
        StopOBCamera();
    }
}

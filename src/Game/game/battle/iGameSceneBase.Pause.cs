namespace Zelko;

// The pause, a restart and leaving.
public partial class iGameSceneBase
{
    public bool m_bPause;
    kGameSceneEnum m_LeaveGameScene;

    /// <summary>Whether the actors are frozen: in the pause, under the tutorial panel and during a lone hunter's revive offer.</summary>
    public bool isPause => m_bPause;

    /// <summary>Freezes or frees all actors, while the status machine runs on; a battle in a room cannot be frozen.</summary>
    public void SetPause(bool bPause)
    {
        if (bPause == m_bPause || (bPause && m_bMutiplyGame))
            return;

        m_bPause = bPause;
        AndroidReturnPlugin.instance.SetIngamePause(bPause);
        SetMobsActive(!bPause);
        foreach (var player in m_PlayerMap.Values)
            player.SetActive(!bPause);
    }

    /// <summary>Opens or closes the pause dialog. The revive offer is a pause of its own, which this neither covers nor ends.</summary>
    public void SetGamePause(bool bPause)
    {
        if (bPause && m_Status == kGameStatus.Gameing && !m_bWaitingRevive && !m_bMutiplyGame)
        {
            InterruptStatus(kGameStatus.Pause);
            HaltUser();
            Sound.StopBGM();
        }
        else if (!bPause && m_Status == kGameStatus.Pause)
        {
            ResumeStatus();
            Sound.PlayBGM("");
        }
        else
            return;

        SetPause(bPause);
        m_GameUI?.ShowPauseUI(bPause);
    }

    /// <summary>Plays the level again from its start; the user stays where they are.</summary>
    public void RestartGame()
    {
        bool wasDead = m_User is { isDead: true };

        // A running cut-scene would otherwise end in the middle of the new run.
        CCameraRoam.GetInstance().Stop();
        m_GameUI?.HideMessageBox();
        m_GameState.Reset();
        Reset();
        StartGame();
        if (m_User is not { } user)
            return;

        if (wasDead)
            user.Revive(user.MaxHP);

        if (wasDead && m_bIsSkyScene)
            user.Pos = user.Pos with { Y = m_fNavPlane };

        user.ResetSkillCD();
    }

    /// <summary>Lets the hunter have another go at a lost hunt, as fresh as at the first.</summary>
    void TryAgain()
    {
        if (m_User is { } user)
            PlaceAtBirth(user);

        foreach (var weapon in m_GameState.m_arrWeapon)
            weapon?.FullBullet();

        RestartGame();
    }

    /// <summary>Saves, and leaves the battle after a delay; None as the scene means the village.</summary>
    public virtual void LeaveGame(float fDelayTime, kGameSceneEnum leavegamescene)
    {
        ChangeStatus(kGameStatus.GameLeave, fDelayTime);
        m_LeaveGameScene = leavegamescene;
        m_DataCenter.Loot = [];
        ReleaseLevel();
        App.SaveData();
    }

    // Also done by the teardown, as a lost connection ends a battle without leaving it.
    static void ReleaseLevel()
    {
        CCameraRoam.GetInstance().UnLoad();
        AndroidReturnPlugin.instance.SetIngame(false);
        AndroidReturnPlugin.instance.SetIngameMutiply(false);
    }

    protected virtual void UpdateStatus_GameLeave(float deltaTime)
    {
        if (!IsStatusOver(deltaTime))
            return;

        ChangeStatus(kGameStatus.None);
        if (m_bMutiplyGame)
        {
            // Without waiting for the server to confirm it, as one that hangs would keep the player in the dark.
            Net.LeaveRoom();
            App.EnterScene(kGameSceneEnum.MutipyHome);
        }
        else
            App.EnterScene(m_LeaveGameScene == kGameSceneEnum.None ? kGameSceneEnum.Home : m_LeaveGameScene);
    }
}

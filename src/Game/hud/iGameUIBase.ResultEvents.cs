namespace Zelko;

// Handlers that lead from one result panel to the next: victory, level-up, loot, then home or to the map.
public partial class iGameUIBase
{
    const float AdmirePopTime = 0.5f;
    const float AdmirePopScale = 2;

    /// <summary>Where the results lead; None is the village.</summary>
    kGameSceneEnum m_AfterResults;

    /// <summary>The results lead to the map, which offers the next hunt. The click is meant for that, so it waits for no count.</summary>
    public void Event_ClickNextHunt()
    {
        m_AfterResults = kGameSceneEnum.Map;
        m_UIManager?.mPanelMissionComplete?.StopContextHop();
        Event_Continue();
    }

    /// <summary>The key's way on: to the next hunt where the panel offers it, or else as a click on the free screen.</summary>
    public void Event_GoOn()
    {
        if (m_UIManager is { mNextHunt.ActiveInTree: true } or { mTryAgain.ActiveInTree: true })
            Event_ClickNextHunt();
        else
            Event_Continue();
    }

    /// <summary>A click on the free screen; it first finishes whatever the panel is still counting or revealing.</summary>
    public void Event_Continue()
    {
        if (m_GameScene is not { GameStatus: kGameStatus.GameOver } scene)
            return;
        if (scene.GameOverUIStatus is kGameOverUIStatus.None or kGameOverUIStatus.Win_Mutiply or kGameOverUIStatus.Material)
            return;

        PlaySound("UI_Button");
        switch (scene.GameOverUIStatus)
        {
            case kGameOverUIStatus.Win: ContinueFromVictory(scene); break;
            case kGameOverUIStatus.LvlUp: ContinueFromLevelUp(scene); break;
            default: scene.LeaveGame(0, m_AfterResults); break;
        }
    }

    void ContinueFromVictory(iGameSceneBase scene)
    {
        if (m_UIManager?.mPanelMissionComplete is { } panel && panel.IsContextHop())
        {
            panel.StopContextHop();
            return;
        }

        scene.HideGameOverUI_Win();
        ShowGainsOrLeave(scene);
    }

    void ContinueFromLevelUp(iGameSceneBase scene)
    {
        if (m_UIManager?.mPanelLevelUp is { } panel && panel.IsAnim())
        {
            panel.Stop();
            return;
        }

        scene.HideGameOverUI_LvlUp();
        ShowLootOrLeave(scene);
    }

    public void Event_ClickWinMutiplyContinue()
    {
        PlaySound("UI_Button");
        if (m_GameScene is not { } scene)
            return;

        scene.HideGameOverUI_Win_Mutiply();
        ShowGainsOrLeave(scene);
    }

    void ShowGainsOrLeave(iGameSceneBase scene)
    {
        if (User is not { } user)
            scene.LeaveGame(0, m_AfterResults);
        else if (user.Level > m_GameState.nLastLevel)
            ShowLevelGain(scene, user);
        else
            ShowLootOrLeave(scene);
    }

    void ShowLevelGain(iGameSceneBase scene, CCharUser user)
    {
        m_GameState.nNowLevel = user.Level;
        var characters = m_GameData.m_CharacterCenter;
        if (characters.Get(user.ID, m_GameState.nLastLevel) is { } before && characters.Get(user.ID, user.Level) is { } now)
        {
            m_GameState.nLastHP = (int)before.fLifeBase;
            m_GameState.nNowHP = (int)now.fLifeBase;
        }
        scene.ShowGameOverUI_LvlUp();
    }

    void ShowLootOrLeave(iGameSceneBase scene)
    {
        if (m_GameState.HasAnyMaterial())
            scene.ShowGameOverUI_Material();
        else
            scene.LeaveGame(0, m_AfterResults);
    }

    public void Event_ClickAdmire0() => Admire(0);

    public void Event_ClickAdmire1() => Admire(1);

    public void Event_ClickAdmire2() => Admire(2);

    void Admire(int rowIndex)
    {
        PlaySound("UI_Admire");
        if (CGameNetManager.GetInstance().GetNetUserInfoByResultIndex(rowIndex) is not { } member)
            return;

        var row = GetPanelMissionSuccessMutiply_PlayerRewards(rowIndex);
        row?.m_AdmireCount.Value += 1;
        CGameNetSender.GetInstance().SendMsg_BATTLE_RESULT_ADMIRE(member.m_nId);
        if (row?.m_Admire is not { } button)
            return;

        button.Enable = false;
        Tween.Scale(button.Node, AdmirePopTime, Vector3.One, new Vector3(AdmirePopScale), Ease.BounceIn);
    }

    /// <summary>The other's game answers by making a friend of this player, too.</summary>
    public void Befriend(int rowIndex)
    {
        if (CGameNetManager.GetInstance().GetNetUserInfoByResultIndex(rowIndex) is not { } member)
            return;

        PlaySound("UI_Button");
        SaveData?.AddFriend(member.m_sDeivceId);
        iGameApp.GetInstance().SaveData();
        CGameNetSender.GetInstance().SendMsg_SOCIAL_ADDFRIEND(OwnProfile.DeviceId, member.m_nId);
        GetPanelMissionSuccessMutiply_PlayerRewards(rowIndex)?.m_Befriend.Enable = false;
    }
}

namespace Zelko;

// Opening and closing the dialogs and the result panels.
public partial class iGameUIBase
{
    const float DialogDimZ = -9;
    const int DialogDimDepth = -1;

    /// <summary>A dialog or revive offer waits for the mouse although the battle's status may still be that of play.</summary>
    public bool IsMenuOpen => m_UIManager
        is { mMessageBox.m_bShow: true } or { mStashFullDialog.m_bShow: true }
        or { mPanelRevive.m_bShow: true } or { mPanelReviveMutiply.m_bShow: true };

    public void ShowPauseUI(bool show)
    {
        if (m_UIManager?.mGamePauseDialog is not { } dialog || IsTutorialStage)
            return;

        // One dialog holds one dimming request, however often it is asked to open or close.
        if (show != dialog.m_bShow)
            DimBehindDialog(show);
        dialog.Show(show);
        if (!show || SaveData is not { } save)
            return;

        dialog.mMusicSwitch.Switch(save.MusicSwitch);
        dialog.mSoundSwitch.Switch(save.SoundSwitch);
        dialog.mTaskDesc.Text = m_GameScene?.CurGameLevelInfo?.sLevelDesc ?? "";
    }

    void DimBehindDialog(bool show) => m_UIManager?.mScreenMask?.ShowMask(show, DialogDimZ, DialogDimDepth, kwUIScreenMask.DimAlpha);

    public void ShowMessageBox(string text, kMessageBoxType type, Action? onOK)
    {
        m_UIManager?.mMessageBox?.SetMask(m_UIManager.mScreenMask);
        m_UIManager?.mMessageBox?.Message(text, type, onOK);
    }

    public void HideMessageBox()
    {
        m_UIManager?.mMessageBox?.SetMask(m_UIManager.mScreenMask);
        m_UIManager?.mMessageBox?.Hide();
    }

    public void ShowRevive(bool show, float seconds = 0)
    {
        if (m_UIManager?.mPanelRevive is not { } panel)
            return;

        panel.Show(show);
        if (!show)
            return;

        panel.ShowStatistcs(true);
        panel.SetLostGold(m_GameState.m_nGainGoldInGame);
        panel.SetLostCrystal(m_GameState.m_nGainCrystalInGame);
        panel.SetLostFinds(m_GameState.Loot.Sum(static find => find.nItemCount));
        panel.SetReviveTime(seconds);
        panel.mReviveButton.Get<kwUIButton>()?.Enable = m_GameScene is { SellsRevive: true };
    }

    public void ShowReviveMutiply(bool show, bool canPay = true)
    {
        if (m_UIManager?.mPanelReviveMutiply is not { } panel)
            return;

        panel.Show(show);
        if (show && !canPay)
            panel.m_Revive.Enable = false;
    }

    public void PauseReviveTime(bool pause) => m_UIManager?.mPanelRevive?.PauseReviveTime(pause);

    public void ResetReviveTime() => m_UIManager?.mPanelRevive?.ResetReviveTime();

    public void ShowSuccess(bool show, Action<bool>? onAdvertEnd = null)
    {
        m_UIManager?.mPanelMissionComplete?.Show(show, onAdvertEnd);
        if (show && IsLastHunt)
            m_UIManager?.mPanelMissionComplete?.SetTitle($"ALL {m_GameData.m_GameLevelCenter.GetLevelCount()} HUNTS WON");

        // The tour goes on in the village, and after the last hunt there is no other.
        if (IsTutorialStage || IsLastHunt)
            m_UIManager?.mNextHunt?.SetActiveWithChildren(false);
    }

    public void ShowSuccessMutiply(bool show) => m_UIManager?.mPanelMissionSuccessMutiply?.Show(show);

    /// <summary>Tells why a hunt was lost on whichever of the panels for it will be shown.</summary>
    public void TellDefeat(Defeat defeat)
    {
        m_UIManager?.mTourDefeat?.Tell(defeat);
        m_UIManager?.mPanelMissionFailed?.Tell(defeat);
        m_UIManager?.mPanelMissionFailedMutiply?.Tell(defeat);
    }

    public void ShowTourDefeat(bool show) => m_UIManager?.mTourDefeat?.Show(show);

    public void ShowFailed(bool show) => m_UIManager?.mPanelMissionFailed?.Show(show);

    public void ShowFailedMutiply(bool show) => m_UIManager?.mPanelMissionFailedMutiply?.Show(show);

    public kwUIPlayerRewards? GetPanelMissionSuccessMutiply_PlayerRewards(int index) =>
        m_UIManager?.mPanelMissionSuccessMutiply?.GetPlayerRewards(index);

    public void ShowSuccessMutiply_PlayerRewards(bool show, int index) => GetPanelMissionSuccessMutiply_PlayerRewards(index)?.Show(show);

    public void ShowLevelUp(bool show)
    {
        if (m_UIManager?.mPanelLevelUp is not { } panel)
            return;

        panel.Show(show);
        if (!show)
            return;

        panel.SetLevelContext(m_GameState.nLastLevel, m_GameState.nNowLevel);
        panel.SetHPContext(m_GameState.nLastHP, m_GameState.nNowHP);
        panel.Go();
    }

    public void ShowMaterial(bool show)
    {
        if (m_UIManager?.mPanelMaterial is not { } panel)
            return;

        panel.Show(show);
        if (!show)
            return;

        for (int index = 0; index < iMacroDefine.GainMaterialFromGameMax; index++)
            FillMaterialCell(panel, index);
        if (SaveData is { } save)
        {
            panel.SetStashCur(save.StashCount, animate: false);
            panel.SetStashMax(save.StashCountMax, animate: false);
        }
        if (IsTutorialStage)
            panel.mBackButton.SetActiveWithChildren(false);
    }

    void FillMaterialCell(kwUIPanelMaterial panel, int index)
    {
        if (m_GameState.GetGainMaterial(index) is not { nItemID: not NoItem } material)
            return;

        panel.ShowItem(index, true);
        panel.SetCount(index, material.nItemCount);
        if (m_GameData.m_ItemCenter.Get(material.nItemID, 1) is not { } item)
            return;

        if (IconAtlas.Find(IconAtlas.Material, item.sIcon) is { } atlas)
            panel.SetIcon(index, atlas);
        panel.SetIconBG(index, "kuangdj_" + item.nRare);
    }

    public void ShowStashFullDialog(bool show, int price, int capacity, int nextCapacity, bool inCrystals = true)
    {
        if (m_UIManager?.mStashFullDialog is not { } dialog)
            return;

        dialog.Show(show);
        DimBehindDialog(show);
        if (!show)
            return;

        dialog.SetPrice(price, inCrystals);
        dialog.SetContent($"Add Stash Size to {nextCapacity}([11FF00]+{nextCapacity - capacity}[-])");
        AndroidReturnPlugin.instance.SetCurFunc(Event_StashFullDialogClose);
    }
}

/*
 * Shows how a run ended, with its experience, gold and crystals, and pays the advert's extra gold.
 * Showing a panel records it in m_GameOverUIStatus, and hiding one sets that back to None. The
 * bars run from the last to the current level and experience in m_GameState, while the sums come
 * from m_nPaidGold and m_nPaidCrystal, so these must be set before the win panel opens.
 * ResetResult clears it all for another run.
 */
namespace Zelko;

// The result panels; the HUD's buttons lead from one to the next.
public partial class iGameSceneBase
{
    /// <summary>A watched advert pays the gold of the run this many times in all.</summary>
    const int AdvertGoldFactor = 3;

    /// <summary>A place on an experience bar.</summary>
    readonly record struct ExpMark(int Level, float Rate)
    {
        /// <summary>
        /// Level 1 with an empty bar, for a user whose character has no row.
        /// </summary>
        public static readonly ExpMark Unknown = new(1, 0);
    }

    kGameOverUIStatus m_GameOverUIStatus;

    public kGameOverUIStatus GameOverUIStatus => m_GameOverUIStatus;

    /// <summary>
    /// Null without a HUD; the panels are then simply not filled.
    /// </summary>
    kwUIManager? Widgets => m_GameUI?.m_UIManager;

    public void ShowGameOverUI_Win()
    {
        m_GameOverUIStatus = kGameOverUIStatus.Win;
        m_GameUI?.ShowSuccess(true, PayAdvertReward);
        if (Widgets?.mPanelMissionComplete is not { } panel)
            return;

        var (from, to) = UserExpBar();
        panel.SetCharExp(from.Level, from.Rate, to.Level, to.Rate);
        panel.SetGainGold(m_nPaidGold);
        panel.SetGainCrystal(m_nPaidCrystal);
    }

    /// <summary>
    /// The gold has been paid once already, so only the rest is added: for 100 gold the advert adds
    /// 200, and the panel shows 300.
    /// </summary>
    void PayAdvertReward(bool wasWatched)
    {
        if (!wasWatched)
            return;

        m_DataCenter.AddGold(m_nPaidGold * (AdvertGoldFactor - 1));
        App.SaveData();
        Widgets?.mPanelMissionComplete?.SetGainGold(m_nPaidGold * AdvertGoldFactor);
    }

    public void ShowGameOverUI_Fail()
    {
        m_GameOverUIStatus = kGameOverUIStatus.Fail;
        m_GameUI?.ShowFailed(true);
        var (from, to) = UserExpBar();
        Widgets?.mPanelMissionFailed?.SetCharExp(from.Level, from.Rate, to.Level, to.Rate);
    }

    (ExpMark From, ExpMark To) UserExpBar()
    {
        // Without a user the ID is -1; where no row answers to it, both marks are Unknown.
        int character = m_User?.ID ?? -1;
        return (CharacterMark(character, m_GameState.m_nLstLevel, m_GameState.m_nLstExp),
            CharacterMark(character, m_GameState.m_nCurLevel, m_GameState.m_nCurExp));
    }

    ExpMark CharacterMark(int characterID, int level, int exp) =>
        m_GameData.GetCharacterInfo(characterID) is { } row ? new(level, row.FillOfExpBar(exp, level)) : ExpMark.Unknown;

    public void ShowGameOverUI_LvlUp()
    {
        m_GameOverUIStatus = kGameOverUIStatus.LvlUp;
        m_GameUI?.ShowLevelUp(true);
    }

    public void ShowGameOverUI_Material()
    {
        m_GameOverUIStatus = kGameOverUIStatus.Material;
        m_GameUI?.ShowMaterial(true);
    }

    public void HideGameOverUI_Win()
    {
        m_GameOverUIStatus = kGameOverUIStatus.None;
        m_GameUI?.ShowSuccess(false, null);
    }

    public void HideGameOverUI_Win_Mutiply()
    {
        m_GameOverUIStatus = kGameOverUIStatus.None;
        m_GameUI?.ShowSuccessMutiply(false);
    }

    public void HideGameOverUI_LvlUp()
    {
        m_GameOverUIStatus = kGameOverUIStatus.None;
        m_GameUI?.ShowLevelUp(false);
    }

    public void HideGameOverUI_Material()
    {
        m_GameOverUIStatus = kGameOverUIStatus.None;
        m_GameUI?.ShowMaterial(false);
    }

    void ResetResult()
    {
        m_DataCenter.Loot = [];
        // Sets the status back to None after a defeat too, as the failure panel has no hiding
        // method that would do it.
        HideGameOverUI_Win();
        m_GameUI?.ShowFailed(false);
        m_GameUI?.ShowTourDefeat(false);
        m_GameUI?.ShowSkipUI(false);
        m_fCombatRatingData_DamageTotal = 0;
        m_fCombatRatingData_DamageMy = 0;
        m_nHunterExpTaken = 0;
        // With the sums at zero, an advert that reports back late adds nothing.
        m_nPaidGold = m_nPaidCrystal = 0;
    }
}

using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

// What a run brings or costs, and its booking.
public partial class iGameSceneBase
{
    /// <summary>The best player gets a fifth more gold and crystals.</summary>
    const int MVPBonusDivisor = 5;

    int m_nPaidGold;
    int m_nPaidCrystal;

    /// <summary>What the leaving penalty really took; it is given back when the battle still comes to its end.</summary>
    int m_nHunterExpTaken;

    int EarnedGold => m_GameState.m_nGainGoldInGame + m_GameState.m_nLevelRewardGold;

    CHunterInfo? OwnHunterRow => m_GameData.m_HunterCenter.Get(m_DataCenter.HunterLvl - 1);

    /// <summary>Books a decided battle that the window's end or a lost connection cuts short, and takes the loot that fits.</summary>
    public void KeepWinnings()
    {
        if (m_Status is kGameStatus.GameOver_Process or kGameStatus.GameOver_ShowTime)
            GameOver(m_bMissionSuccess);

        // Whoever has gone on from the loot panel has chosen what to leave behind.
        if (m_DataCenter.Loot.Count > 0)
            m_GameUI?.StashWhatFits();
    }

    void SettleVictory(CCharUser user, iDataCenter save, GameLevelInfo level)
    {
        if (m_bMutiplyGame)
            SettleCoopVictory(user);
        else
            PassLevel(save, level);

        m_GameState.isCheckUnLock = true;
        Achievements.AddAchievement(kAchievementType.WinGameCount);
        m_GameState.AddRewards(level.ltRewardMaterial.Select(material => new CMaterialInfo(material.nID, material.GetDropCount())));
        save.Loot = m_GameState.Loot;

        Sound.PlayBGM("BGM_Victory");
        App.Analytics_WinStage(level.nID);
    }

    void PassLevel(iDataCenter save, GameLevelInfo level)
    {
        m_GameState.m_nLevelRewardGold = level.nRewardGold;
        m_GameState.m_nLevelRewardExp = level.nRewardExp;
        if (level.nID == save.LatestLevel)
            save.UnlockNewLevelPrepare();

        if (save.IsLevelPassed(level.nID))
            return;

        save.SetPassedLevel(level.nID);
        if (m_GameData.m_GameLevelCenter.GetProccess(level.nID) is >= 0 and var progress)
            save.SceneProccess = progress;

        Achievements.AddAchievement(kAchievementType.SceneCompleted, (int)save.SceneProccess);
        Collector.SendPassLevel(level.nID);
    }

    void SettleCoopVictory(CCharUser user)
    {
        if (user.isDead || m_curHunterLevelInfo is not { } difficulty)
            return;

        m_GameState.m_nLevelRewardGold = user.Property.Raise(difficulty.m_nGold, kProEnum.Char_IncreaseGold);
        m_GameState.m_nLevelRewardExp = user.Property.Raise(difficulty.m_nExp, kProEnum.Char_IncreaseExp);
        m_GameState.m_nLevelHunterExp = Math.Min(difficulty.m_nHunterExpWin, OwnHunterRow?.m_nHunterExpWin ?? int.MaxValue);
    }

    void SettleDefeat(GameLevelInfo level)
    {
        if (m_bMutiplyGame)
            m_GameState.m_nLevelHunterExp = -(CalcHunterExpLoss() ?? 0);

        Sound.PlayBGM("BGM_Fail");
        App.Analytics_LoseStage(level.nID);
    }

    int? CalcHunterExpLoss() => m_curHunterLevelInfo is { } difficulty
        ? Math.Min(difficulty.m_nHunterExpLose, OwnHunterRow?.m_nHunterExpLose ?? int.MaxValue)
        : null;

    /// <summary>Takes hunter experience for leaving a running co-op battle, once a battle.</summary>
    public void LeaveMutiplyPunish()
    {
        // A master may never begin the hunt, or never end it.
        if (!m_bMutiplyGame || m_Status != kGameStatus.Gameing || !Net.IsGaming || IsTimeUp)
            return;

        if (m_GameState.m_nLevelHunterExpBackgroundPunish != 0)
            return;

        int penalty = CalcHunterExpLoss() ?? 1;
        m_GameState.m_nLevelHunterExpBackgroundPunish = penalty;
        m_nHunterExpTaken = Math.Min(penalty, m_DataCenter.HunterExpTotal);
        AddHunterExp(m_DataCenter, -penalty);
        App.SaveData();
    }

    /// <summary>Gives back the penalty of a player who has not left after all.</summary>
    public void RefundMutiplyPunish()
    {
        AddHunterExp(m_DataCenter, m_nHunterExpTaken);
        m_nHunterExpTaken = 0;
    }

    void BookRewards(CCharUser user, iDataCenter save)
    {
        var state = m_GameState;
        Achievements.AddAchievement(kAchievementType.GainGoldInStage, EarnedGold);

        // The result shows these sums: what comes later is neither paid nor shown.
        (m_nPaidGold, m_nPaidCrystal) = (EarnedGold, state.m_nGainCrystalInGame);
        save.AddGold(m_nPaidGold);
        save.AddCrystal(m_nPaidCrystal);
        Log.Info($"level {state.GameLevel} pays {m_nPaidGold} gold and {m_nPaidCrystal} crystals: now {save.Gold} and {save.Crystal}");

        (state.m_nLstExp, state.m_nLstLevel) = (user.EXP, user.Level);
        user.AddExp(state.m_nLevelRewardExp);
        (state.m_nCurExp, state.m_nCurLevel) = (user.EXP, user.Level);

        (state.m_nLstHunterExp, state.m_nLstHunterLevel) = (save.HunterExp, save.HunterLvl);
        RefundMutiplyPunish();
        AddHunterExp(save, state.m_nLevelHunterExp);
        (state.m_nCurHunterExp, state.m_nCurHunterLevel) = (save.HunterExp, save.HunterLvl);

        if (m_bMutiplyGame)
            ReportCoopResult(user, save);
    }

    void AddHunterExp(iDataCenter save, int amount)
    {
        save.AddHunterExp(amount);
        int level = 1;
        int exp = save.HunterExpTotal;
        m_GameData.m_HunterCenter.CalcHunterLvl(ref level, ref exp);
        if (level != save.HunterLvl)
            Collector.SendHunterLevel(level);

        save.HunterLvl = level;
        save.HunterExp = exp;
    }

    void RewardMVP(Member best)
    {
        m_GameState.m_nMVPGold = best.m_nGainGoldInGame / MVPBonusDivisor;
        m_GameState.m_nMVPCrystal = best.m_nGainCrystalInGame / MVPBonusDivisor;
        if (!Net.IsMe(best.m_nId))
            return;

        m_DataCenter.MVPCount++;
        m_DataCenter.AddGold(m_GameState.m_nMVPGold);
        m_DataCenter.AddCrystal(m_GameState.m_nMVPCrystal);
        App.SaveData();
    }

    /// <summary>Tells whether so much more experience would raise the user's level.</summary>
    public bool IsLevelUp(int nExp) => m_User?.CurCharInfoLevel is { } row && m_User.EXP + nExp >= row.nExp;
}

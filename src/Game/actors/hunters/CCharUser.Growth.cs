using Zelko.kwAchievementSystem;

namespace Zelko;

// The local hunter comes from the save data, and its experience goes back there.
public partial class CCharUser
{
    /// <summary>
    /// A hunter learns so many times faster until level with the player's best one. Otherwise nobody could afford to change hunters.
    /// </summary>
    const int CatchUpFactor = 20;

    public override void InitChar(int nCharID, int nLevel, int nExp, int nAvatarHead = -1, int nAvatarUpper = -1, int nAvatarLower = -1,
        int nAvatarHeadup = -1, int nAvatarNeck = -1, int nAvatarWrist = -1, int nAvatarBadge = -1, int nAvatarStone = -1)
    {
        TakeLoadout(SaveData, nCharID);
        base.InitChar(nCharID, nLevel, nExp,
            nAvatarHead, nAvatarUpper, nAvatarLower, nAvatarHeadup, nAvatarNeck, nAvatarWrist, nAvatarBadge, nAvatarStone);
        if (m_curCharacterInfoLevel is not { } row)
            return;

        m_fSkillCD = m_fSkillCDcount = row.fSkillCD;
        SaveData.GetSkill(m_nSkill, ref m_nSkillLevel);
        Hud?.SetProtraitName(SaveData.NickName != "" ? SaveData.NickName : row.sName, m_nUID);
        if (m_GameData.GetSkillInfo(m_nSkill, m_nSkillLevel) is { } skill)
        {
            Hud?.SetSkillIcon(skill.sIcon);
            Hud?.SetSkillMutiplyFlag(skill.m_bMutiply);
        }
    }

    void TakeLoadout(iDataCenter save, int nCharID)
    {
        int level = 0;
        for (int slot = 0; slot < iMacroDefine.CarryPassiveSkillMax; slot++)
        {
            int skill = save.GetSelectPassiveSkill(nCharID, slot);
            if (skill > 0 && save.GetPassiveSkill(skill, ref level))
                CarryPassiveSkill(slot, skill, level);
        }

        if (save.GetEquipStone(save.CurEquipStone, ref level))
            (m_nEquipStone, m_nEquipStoneLevel) = (save.CurEquipStone, level);
    }

    /// <summary>Gains experience and the levels it pays for. A loss never costs a level, and is not saved.</summary>
    public override void AddExp(int nExp)
    {
        if (nExp == 0 || m_curCharacterInfo == null || m_curCharacterInfo.IsMaxLevel(m_nLevel))
            return;

        if (nExp < 0)
        {
            m_nExp = Math.Max(0, m_nExp + nExp);
            ShowExp(0);
            return;
        }

        m_nExp = int.CreateSaturating((long)m_nExp + nExp + Math.Min(ExpBehindTheBest(), (CatchUpFactor - 1L) * nExp));
        int level = m_nLevel;
        LevelUp(ref m_nExp, ref level);
        int gained = level - m_nLevel;
        SaveData.SetCharacter(m_nID, level, m_nExp);
        if (gained > 0)
            ReachLevel(level);
        ShowExp(gained);
    }

    /// <summary>The experience that this hunter lacks to stand where the player's best one does; 0 for the best.</summary>
    long ExpBehindTheBest()
    {
        if (SaveData.BestCharacter is not { } best || m_curCharacterInfo is not { } hunter)
            return 0;

        // The best one may have gathered more toward the next level than this hunter needs for it.
        int begun = Math.Min(best.nExp, hunter.Get(best.nLevel)?.nExp ?? 0);
        return Math.Max(hunter.ExpBetween(m_nLevel, best.nLevel) + begun - m_nExp, 0);
    }

    public void LevelUp(ref int nExp, ref int nLevel) => m_curCharacterInfo?.LevelUp(ref nExp, ref nLevel);

    void ReachLevel(int level)
    {
        EnterLevel(level, m_nExp);
        ResetSkillCD();
        Hud?.SetProtraitLevel(level.ToString(), m_nUID);
        m_GameState.isCheckUnLock = true;
        if (Net.IsInRoom())
            Sender.SendMsg_PLAYER_LEVELUP(level);
        CMirexCollectManager.GetInstance().SendCharLevel(m_nID, level);

        if (level == SaveData.HighestCharLevel)
            CAchievementManager.GetInstance().AddAchievement(kAchievementType.Character_Level, level);
        SaveData.Save();
    }

    void ShowExp(int levelsGained) => Hud?.SetProtraitExp(levelsGained, m_curCharacterInfo?.FillOfExpBar(m_nExp, m_nLevel) ?? 0, m_nUID);
}

namespace Zelko;

// Firing, switching weapons and casting the active skill.
public partial class CCharUser
{
    /// <summary>The carried slot in hand.</summary>
    public int m_nCurWeaponIndex;

    public float m_fSkillCD;

    /// <summary>The seconds since the last cast.</summary>
    public float m_fSkillCDcount;

    /// <summary>When the hunter last began to cast, on the real clock.</summary>
    public float m_fCastTime = float.MinValue;

    public int CurWeaponIndex { get => m_nCurWeaponIndex; set => m_nCurWeaponIndex = value; }
    public float CurSkillCD => m_fSkillCD;

    public bool IsFire() => m_curWeapon?.IsFire() ?? false;

    public bool IsSkillCD() => m_fSkillCDcount < m_fSkillCD;

    public void SetFire(bool bFire)
    {
        if (m_curWeapon is not { } weapon)
            return;

        if (bFire)
            weapon.Fire(this);
        else
            weapon.Stop(this);

        if (m_curWeaponLvlInfo is { nAttackMode: kWeaponMode.Shoot })
            FollowCamera?.ShootMode(bFire);
        if (Net.IsInRoom() && !(bFire && weapon.IsBulletEmpty()))
            Sender.SendMsg_PLAYER_SHOOT(bFire);
    }

    /// <summary>Takes the weapon of a carried slot in hand; nothing for an empty slot.</summary>
    public void SwitchWeapon(int nIndex)
    {
        if (m_GameState.GetWeapon(nIndex) is not { } weapon || m_GameData.GetWeaponInfo(weapon.ID, weapon.Level) is not { } row)
            return;

        m_nCurWeaponIndex = nIndex;
        SetFire(false);
        m_fTriggerTime = Clock.Real;
        UnEquipWeapon();
        m_GameState.SwitchWeapon(nIndex);
        EquipWeapon(weapon.ID, weapon.Level, weapon);
        ShowWeapon(row);
        if (Net.IsInRoom())
            Sender.SendMsg_PLAYER_SWITCHWEAPON(weapon.ID, weapon.Level);
    }

    void ShowWeapon(CWeaponInfoLevel row)
    {
        bool melee = row.nType == kWeaponType.Melee;
        FollowCamera?.SetViewMelee(melee);
        if (Hud is not { } hud)
            return;

        hud.InitAimCross(row.nType, row.fPrecise);
        hud.SetWeaponIcon(row.sIcon);
        hud.ShowShootUI(true);

        // The warning tells the player to take a melee weapon to the armour, so it goes once one is in hand.
        if (m_GameScene is { m_nBlackMonsterCount: > 0 })
            hud.ShowBlackWarning(!melee);
    }

    public override void UseSkill(int nSkill, int nSkillLevel)
    {
        base.UseSkill(nSkill, nSkillLevel);
        m_fCastTime = Clock.Real;

        float seconds = (m_curCharacterInfoLevel?.fSkillCD ?? 0) - (m_Property.GetSkillPro(nSkill)?.fCDDown ?? 0);
        float share = 1 - m_Property.GetValue(kProEnum.Skill_CD_Faster_Rate) / 100;
        m_fSkillCD = seconds * share - m_Property.GetValue(kProEnum.Skill_CD_Faster);
        m_fSkillCDcount = 0;
        Hud?.SetSkillCD(m_fSkillCD);
        if (!Net.IsInRoom())
            return;

        // A charge goes where the hunter looks, and the last report of that may be from before a turn.
        SendAim(ShootDir);
        Sender.SendMsg_PLAYER_USESKILL(nSkill, nSkillLevel);
    }

    public void ResetSkillCD()
    {
        m_fSkillCDcount = m_fSkillCD;
        Hud?.FinishSkillCD();
    }

    void StepSkillCD(float deltaTime)
    {
        bool paused = m_GameScene is { isPause: true };
        Hud?.GetSkillCDButton()?.m_bPause = paused;
        if (!paused && IsSkillCD())
            m_fSkillCDcount = Math.Min(m_fSkillCDcount + deltaTime, m_fSkillCD);
    }
}

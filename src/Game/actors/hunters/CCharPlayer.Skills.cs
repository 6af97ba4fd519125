namespace Zelko;

// The active skill, the carried passive skills, and the recovery that passive skills grant.
public partial class CCharPlayer
{
    public int m_nSkill = -1;
    public int m_nSkillLevel = 1;

    /// <summary>The cast in progress.</summary>
    public CUseSkill? m_UseSkill;

    public readonly int[] m_arrCarryPassiveSkill = new int[iMacroDefine.CarryPassiveSkillMax];
    public readonly int[] m_arrCarryPassiveSkillLevel = new int[iMacroDefine.CarryPassiveSkillMax];

    public float m_fRecoverLifeTime = 20;
    public float m_fRecoverBulletTime = 20;
    float m_fRecoverLifeTimeCount;
    float m_fRecoverBulletTimeCount;

    public int SkillID { get => m_nSkill; set => m_nSkill = value; }
    public int SkillLevel { get => m_nSkillLevel; set => m_nSkillLevel = value; }

    public bool GetCarryPassiveSkill(int nIndex, ref int nID, ref int nLevel)
    {
        if (nIndex is < 0 or >= iMacroDefine.CarryPassiveSkillMax)
            return false;

        (nID, nLevel) = (m_arrCarryPassiveSkill[nIndex], m_arrCarryPassiveSkillLevel[nIndex]);
        return true;
    }

    public void CarryPassiveSkill(int nIndex, int nPassiveSkillID, int nPassiveSkillLevel)
    {
        if (nIndex is >= 0 and < iMacroDefine.CarryPassiveSkillMax)
            (m_arrCarryPassiveSkill[nIndex], m_arrCarryPassiveSkillLevel[nIndex]) = (nPassiveSkillID, nPassiveSkillLevel);
    }

    /// <summary>Starts a cast. Hunters know only the instant cast and the charge.</summary>
    public virtual void UseSkill(int nSkill, int nSkillLevel)
    {
        Log.Info($"{m_nUID} useskill {nSkill} {nSkillLevel}");
        if (m_GameData.GetSkillInfo(nSkill, nSkillLevel) is not { } row)
            return;

        if (row.nSkillMode is kSkillCastMode.Once or kSkillCastMode.Bump)
        {
            // A cast that is cut short must still take its buff away.
            EndSkill();
            m_UseSkill = CUseSkill.Create(row.nSkillMode);
        }

        m_UseSkill?.Initialize(row, row.nTargetLimit == kSkillTargetLimit.Self ? this : null);
        m_UseSkill?.OnEnter(this);
    }

    void StepSkill(float deltaTime)
    {
        if (m_UseSkill != null && m_UseSkill.OnUpdate(this, deltaTime) != kUseSkillStatus.Executing)
            EndSkill();
    }

    void EndSkill()
    {
        m_UseSkill?.OnExit(this);
        m_UseSkill = null;
    }

    void StepRecovery(float deltaTime)
    {
        float life = m_Property.GetValue(kProEnum.Char_RecoverLife);
        if (life > 0 && Metronome.Tick(ref m_fRecoverLifeTimeCount, m_fRecoverLifeTime, deltaTime))
            RecoverLife(life * m_fHPMax / 100);

        // The carried weapons are the local player's, so a replica's skill must not refill them.
        float bullets = m_Property.GetValue(kProEnum.Char_RecoverBullet);
        if (bullets > 0 && IsUser() && Metronome.Tick(ref m_fRecoverBulletTimeCount, m_fRecoverBulletTime, deltaTime))
            for (int slot = 0; slot < iMacroDefine.CarryWeaponMax; slot++)
                RecoverBullets(m_GameState.GetWeapon(slot), bullets);
    }

    void RecoverLife(float amount)
    {
        AddHP(amount);
        m_GameScene?.AddHealText(amount, GetBone(kBonePart.HeadUp).Position, false);
    }

    void RecoverBullets(CWeaponBase? weapon, float percent)
    {
        if (weapon is not { CurWeaponLvlInfo.nType: not kWeaponType.Melee })
            return;

        int bullets = (int)(percent * weapon.BulletNumMax / 100);
        weapon.SetBullet(weapon.BulletNum + bullets);
        if (weapon != m_curWeapon)
            return;

        weapon.RefreshBulletUI(this, true);
        m_GameScene?.AddBulletText(bullets, GetBone(kBonePart.HeadUp).Position);
    }
}

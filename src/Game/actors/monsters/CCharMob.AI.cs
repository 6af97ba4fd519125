namespace Zelko;

// The monster's AI row and skills, and the state that its behaviour tree keeps on it.
public partial class CCharMob
{
    const float ComingRoundTime = 3;

    public int m_nCurAIID = -1;
    public readonly List<SkillComboUserInfo> m_ltSkillList = [];
    public readonly List<SkillComboUserInfo> m_ltSkillListAI = [];
    public readonly List<int> m_ltSkillPassiveAI = [];
    public readonly Dictionary<int, int> m_dictUseSkill = [];
    public CSkillComboInfo? m_pSkillComboInfo;
    public int m_nCurComboIndex;

    public Vector3 m_v3BirthPos;
    public bool m_bHasPurposePoint;
    public Vector3 m_v3PurposePoint;

    /// <summary>The corners still to walk, the next one first.</summary>
    public readonly List<Vector3> m_ltPath = [];

    /// <summary>The last frame in which it followed its path or flew to its hover point.</summary>
    public int m_nLastMoveFrame = -1;

    public int m_nDstHoverIndex = -1;
    public Vector3 m_v3DstHoverPoint;
    public float m_fHoverTime;
    public readonly List<Vector3> m_ltPathHover = [];

    /// <summary>True once the appearance show is over; false while one is due.</summary>
    public bool m_bShowTime = true;

    /// <summary>The action that the room master asks a replica to play.</summary>
    public kAnimEnum m_NetAnim;

    public bool m_bFreeze;
    public float m_fFreezeTime;

    /// <summary>A boss's armoured phase is armed.</summary>
    public bool m_bReadyToBlack;

    public float m_fReadyToBlackLife;
    public iBuilding? m_TargetBuilding;

    float m_fComesRoundUntil;

    /// <summary>Cover has stopped what it threw, and for a while it walks on toward its target instead of throwing again.</summary>
    public bool IsComingRound => Clock.Time < m_fComesRoundUntil;

    public virtual bool IsMobCanThink() => !m_bDead;

    /// <summary>Enters the base AI of an AI manager row.</summary>
    public virtual void InitAI(int nAIManagerID)
    {
        if (m_GameData.GetAIManagerInfo(nAIManagerID) is { } manager)
            SetAI(manager.nAI);
    }

    /// <summary>Switches to an AI row: its skills, its behaviour tree, and the clips of the ground or the sky.</summary>
    public void SetAI(int nAIID)
    {
        if (m_GameData.GetAIInfo(nAIID) is not { } ai)
            return;

        int previous = m_nCurAIID;
        m_nCurAIID = nAIID;
        FillSkillList(m_ltSkillListAI, ai.ltSkill);
        m_ltSkillPassiveAI.Clear();
        m_ltSkillPassiveAI.AddRange(ai.ltSkillPassive);
        m_Property.UpdateSkill(this);
        SetBehavior(IsRoomMaster ? ai.nBehavior : ai.nBehavior + iBehaviorCenter.Replica);
        OnEnterAI(previous, nAIID);

        // The master's monster may first walk up to its prey, so a copy waits to be told.
        m_bShowTime |= !IsRoomMaster;

        bool flies = ai.nBehavior == kBehaviorEnum.Sky;
        if (flies)
            InitAnimData_Sky();
        else
            InitAnimData_Ground();
        if (m_GameScene is not { IsSkyScene: true })
            ShowGroundQuad(!flies);
    }

    public virtual void OnEnterAI(int nLastAI, int nAI) { }

    /// <summary>Lets a species that both walks and flies swap its clip table.</summary>
    public virtual void InitAnimData_Ground() { }

    public virtual void InitAnimData_Sky() { }

    public void ComeRound() => m_fComesRoundUntil = Clock.Time + ComingRoundTime;

    void FillSkillList(List<SkillComboUserInfo> skills, List<SkillComboRateInfo> choices)
    {
        skills.Clear();
        foreach (var choice in choices)
            if (m_GameData.GetSkillComboInfo(choice.m_nID) is { } combo)
                skills.Add(new SkillComboUserInfo(choice.m_nID, choice.m_fRate, combo.fCoolDown));
    }

    void StepAI(float deltaTime)
    {
        m_Behavior?.Update(this, deltaTime);
        foreach (var skill in m_ltSkillList)
            skill.Update(deltaTime);
        foreach (var skill in m_ltSkillListAI)
            skill.Update(deltaTime);
    }

    public override bool GetSkillPassiveList(List<int> ltSkillPassive)
    {
        base.GetSkillPassiveList(ltSkillPassive);
        ltSkillPassive.AddRange(m_ltSkillPassiveAI);
        return true;
    }

    public int GetSkillNum() => m_ltSkillList.Count;
    public SkillComboUserInfo? GetSkill(int nIndex) => m_ltSkillList.ElementAtOrDefault(nIndex);
    public List<SkillComboUserInfo> GetSkillEnumerator() => m_ltSkillList;

    public int GetAISkillNum() => m_ltSkillListAI.Count;
    public SkillComboUserInfo? GetAISkill(int nIndex) => m_ltSkillListAI.ElementAtOrDefault(nIndex);
    public List<SkillComboUserInfo> GetAISkillEnumerator() => m_ltSkillListAI;

    public void AddUseSkillRecord(int nComboID) => m_dictUseSkill[nComboID] = GetUserSkillCount(nComboID) + 1;

    /// <summary>How often this monster has used a skill combo.</summary>
    public int GetUserSkillCount(int nComboID) => m_dictUseSkill.GetValueOrDefault(nComboID);

    public void SetFreeze(bool bFreeze, float fTime = 0)
    {
        m_bFreeze = bFreeze;
        m_fFreezeTime = fTime;
        ResetAI();
    }

    /// <summary>Plans a replica's way to the point that the room master announced.</summary>
    public void MoveTo(Vector3 v3Dst)
    {
        if (Footing.FindPath(this, v3Dst, m_ltPath))
            return;

        m_ltPath.Clear();
        m_ltPath.Add(v3Dst);
    }
}

using static Zelko.kProEnum;

namespace Zelko;

/// <summary>The attributes of a hunter, with the modifiers that strengthen single skills.</summary>
public sealed class CProPlayer() : CProBase(HunterKinds)
{
    const float BaseSpeed = 6;
    const float BaseCritical = 5;
    const float BaseCriticalDmg = 100;

    static readonly kProEnum[] HunterKinds =
    [
        MoveSpeedAcc, EquipStoneHpUp, HPMaxUp, AntiStun,
        .. Kinds(All_Dmg, All_Capacity),
        .. Kinds(Melee_Dmg, Melee_Protect),
        .. Kinds(Range_Dmg, Range_Protect),
        .. Kinds(Crossbow_Dmg, Crossbow_Protect),
        .. Kinds(AutoRifle_Dmg, AutoRifle_Protect),
        .. Kinds(ShotGun_Dmg, ShotGun_Protect),
        .. Kinds(HoldGun_Dmg, HoldGun_Protect),
        .. Kinds(Rocket_Dmg, Rocket_AOE_Range),
        .. Kinds(Skill_CD_Faster, Skill_CD_Faster_Rate),
        .. Kinds(Char_MoveSpeedUp, Char_RecoverBullet),
    ];

    readonly Dictionary<int, CSkillPro> m_dictSkillPro = [];

    // The entries of the passive skills and of the avatar items: both feed the modifiers, so a rebuild of either needs the other.
    readonly List<CFuncInfo> m_ltSkillFuncInfo = [];
    readonly List<CFuncInfo> m_ltFuncInfo = [];

    /// <summary>Scratch space for the entries of one boosted buff.</summary>
    readonly CFuncInfo m_FuncInfo = new(
        new int[iMacroDefine.BuffFuncMax], new int[iMacroDefine.BuffFuncMax], new int[iMacroDefine.BuffFuncMax]);

    static IEnumerable<kProEnum> Kinds(kProEnum first, kProEnum last) =>
        Enumerable.Range((int)first, last - first + 1).Select(kind => (kProEnum)kind);

    public override void Initialize(int nID, int nLevel, bool bnetwork = false)
    {
        if (m_GameData.GetCharacterInfo(nID, nLevel) is not { } row)
            return;

        SetValueBase(HPMax, row.fLifeBase);
        SetValueBase(MoveSpeed, BaseSpeed);
        SetValueBase(MoveSpeedAcc, BaseSpeed);
        SetValueBase(Critical, BaseCritical);
        SetValueBase(CriticalDmg, BaseCriticalDmg);
    }

    public override void UpdateSkill(CCharBase actor)
    {
        if (actor is not CCharPlayer hunter)
            return;

        m_ltSkillFuncInfo.Clear();
        foreach (int id in CollectPassiveSkills(hunter))
            CollectSkill(id, 1);
        for (int slot = 0; slot < iMacroDefine.CarryPassiveSkillMax; slot++)
            CollectSkill(hunter.m_arrCarryPassiveSkill[slot], hunter.m_arrCarryPassiveSkillLevel[slot]);
        Rebuild(kProSource.Skill, m_ltSkillFuncInfo);
    }

    void CollectSkill(int id, int level)
    {
        if (PassiveEntries(id, level) is { } entries)
            m_ltSkillFuncInfo.Add(entries);
    }

    public override void UpdateEquip(CCharBase actor)
    {
        if (actor is not CCharPlayer hunter)
            return;

        m_ltFuncInfo.Clear();
        foreach (int id in hunter.WornAvatars)
            CollectAvatar(hunter, id);
        Rebuild(kProSource.Equip, m_ltFuncInfo);
    }

    /// <summary>An item counts at the level that the save holds; a character's default clothes are not in it and give nothing.</summary>
    void CollectAvatar(CCharPlayer hunter, int id)
    {
        int level = 0;
        if (id <= 0 || !m_GameData.GetDataCenter().GetAvatar(id, ref level))
            return;

        Log.Info($"hunter {hunter.UID} wears avatar {id} {level}");
        var type = id == hunter.AvatarStone ? CFuncInfo.kType.EquipStone : CFuncInfo.kType.None;
        if (m_GameData.m_AvatarCenter.Get(id, level) is { } row)
            m_ltFuncInfo.Add(new CFuncInfo(row.arrFunc, row.arrValueX, row.arrValueY) { m_nType = type });
    }

    void Rebuild(kProSource source, List<CFuncInfo> rows)
    {
        ClearSource(source);
        foreach (var entries in rows)
            ApplyEntries(source, entries);

        m_dictSkillPro.Clear();
        AddModifiers(m_ltSkillFuncInfo);
        AddModifiers(m_ltFuncInfo);
    }

    void AddModifiers(List<CFuncInfo> rows)
    {
        foreach (var entries in rows)
            for (int i = 0; i < entries.Count; i++)
                if (entries[i] is (kSkillFunc.SkillPro, var x, var y))
                    CaculateProSkill(x, y);
    }

    /// <summary>Applies a skill modifier entry: X packs the kind of modifier and the skill id, Y is the amount.</summary>
    public void CaculateProSkill(int nValueX, int nValueY)
    {
        int skill = MyUtils.Low32(nValueX);
        if (!m_dictSkillPro.TryGetValue(skill, out var modifier))
            m_dictSkillPro[skill] = modifier = new CSkillPro(skill);
        modifier.Add(MyUtils.High32(nValueX), nValueY);
    }

    public override CSkillPro? GetSkillPro(int nSkillID) => m_dictSkillPro.GetValueOrDefault(nSkillID);

    protected override CFuncInfo BuffEntries(CBuffInfo row, int nFromSkill)
    {
        if (nFromSkill <= 0 || GetSkillPro(nFromSkill) == null)
            return base.BuffEntries(row, nFromSkill);

        Array.Clear(m_FuncInfo.m_ltFunc);
        CaculateBuffFuncBySkillPro(nFromSkill, row, m_FuncInfo.m_ltFunc, m_FuncInfo.m_ltValueX, m_FuncInfo.m_ltValueY);
        return m_FuncInfo;
    }

    /// <summary>Fills the arrays with the entries of a buff, its attribute values raised by the modifier of that skill.</summary>
    public void CaculateBuffFuncBySkillPro(int nSkillID, CBuffInfo? buff, int[] arrFunc, int[] arrValueX, int[] arrValueY)
    {
        if (buff == null || GetSkillPro(nSkillID) is not { } modifier)
            return;

        var entries = new CFuncInfo(buff.arrFunc, buff.arrValueX, buff.arrValueY);
        for (int i = 0; i < Math.Min(entries.Count, arrFunc.Length); i++)
        {
            var (func, x, y) = entries[i];
            if (func == kSkillFunc.Property)
                y = MyUtils.Make32(MyUtils.High32(y), MyUtils.Low32(y) + (int)modifier.fBuffUp);
            (arrFunc[i], arrValueX[i], arrValueY[i]) = (func, x, y);
        }
    }

    public override void CaculateSkillFuncBySkillPro(CSkillInfoLevel? skill, List<int> ltFunc, List<int> ltValueX, List<int> ltValueY)
    {
        if (skill == null || GetSkillPro(skill.nID) is not { } modifier)
            return;

        var entries = new CFuncInfo(skill.arrFunc, skill.arrValueX, skill.arrValueY);
        int longestBuff = 0;
        for (int i = 0; i < entries.Count; i++)
        {
            var (func, x, y) = entries[i];
            (x, y) = modifier.Raise(func, x, y);
            Append(func, x, y);
            if (func == kSkillFunc.AddBuff)
                longestBuff = Math.Max(longestBuff, y);
        }

        // The extra buffs borrow their time from the skill's own, so a skill without a timed buff gets none.
        if (longestBuff >= 1)
            foreach (int buff in modifier.ltBuffUpID)
                Append(kSkillFunc.AddBuff, buff, longestBuff);

        void Append(int func, int x, int y)
        {
            ltFunc.Add(func);
            ltValueX.Add(x);
            ltValueY.Add(y);
        }
    }
}

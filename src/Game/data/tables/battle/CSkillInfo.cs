namespace Zelko;

/// <summary>One skill of a hunter or a monster, with its levels and its terms of unlock.</summary>
public class CSkillInfo
{
    public int nID;
    public readonly Dictionary<int, CSkillInfoLevel> m_dictSkillInfoLevel = [];

    /// <summary>The level that the hunter who brings the skill must reach.</summary>
    public int nUnlockLevel;
    public bool isCrystalUnlock;
    public int nUnlockPrice;

    public void Add(int nLevel, CSkillInfoLevel info) => m_dictSkillInfoLevel.TryAdd(nLevel, info);

    public CSkillInfoLevel? Get(int nLevel) => m_dictSkillInfoLevel.GetValueOrDefault(nLevel);
}

/// <summary>A skill at one level: whom it reaches, what it does, how it is cast and what the level costs.</summary>
public class CSkillInfoLevel
{
    public int nID;
    public int nLevel;

    /// <summary>A <see cref="kSkillType"/>.</summary>
    public int nType;

    /// <summary>A <see cref="kSkillRangeType"/>.</summary>
    public int nRangeType;
    public List<float> ltRangeValue = [];
    public int nTargetLimit = kSkillTargetLimit.Enemy;
    public string sName = "";
    public string sDesc = "";
    public string sIcon = "";
    public int nTargetMax;
    public readonly int[] arrFunc = new int[iMacroDefine.SkillFuncMax];
    public readonly int[] arrValueX = new int[iMacroDefine.SkillFuncMax];
    public readonly int[] arrValueY = new int[iMacroDefine.SkillFuncMax];
    public int nAnim = 2;
    public float fAnimSpeed = 1;
    public int nAnimLoop = 1;

    /// <summary>The buff held while the cast animation plays; 0 or less for none.</summary>
    public int nAnimBuffID = -1;

    /// <summary>A <see cref="kSkillCastMode"/>.</summary>
    public int nSkillMode;
    public List<float> ltSkillModeValue = [];
    public string sUseAudio = "";
    public bool isCrystalPurchase;
    public int nPurchasePrice;
    public string sLevelUpDesc = "";

    /// <summary>The rank of the levels that this step is made for; 0 for what is not bought with gold.</summary>
    public int nRank;

    /// <summary>Whether team mates get the effect too, lessened in amount and duration by the two percentages below.</summary>
    public bool m_bMutiply;
    public float m_fMutiplyEff;
    public float m_fMutiplyEffTime;

    /// <summary>Whether it is a blow, of which a monster's outline warns. One that blows itself up strikes without a function.</summary>
    public bool DoesHarm => nSkillMode == kSkillCastMode.Boom || arrFunc.Contains(kSkillFunc.DmgByAtk);

    public bool GetSkillRangeValue(int nIndex, ref float fValue) => ltRangeValue.TryRead(nIndex, ref fValue);

    public bool GetSkillRangeValue(int nIndex, ref int nValue) => ltRangeValue.TryRead(nIndex, ref nValue);

    /// <summary>A range value, or 0 when the row has none at that index.</summary>
    public float RangeValue(int index) => ltRangeValue.ElementAtOrDefault(index);

    public bool GetSkillModeValue(int nIndex, ref float fValue) => ltSkillModeValue.TryRead(nIndex, ref fValue);

    public bool GetSkillModeValue(int nIndex, ref int nValue) => ltSkillModeValue.TryRead(nIndex, ref nValue);
}

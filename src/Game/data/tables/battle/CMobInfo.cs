namespace Zelko;

/// <summary>One monster with its levels.</summary>
public class CMobInfo
{
    public int nID;
    public readonly Dictionary<int, CMobInfoLevel> m_dictMobInfoLevel = [];

    public void Add(int nLevel, CMobInfoLevel info) => m_dictMobInfoLevel.TryAdd(nLevel, info);

    public CMobInfoLevel? Get(int nLevel) => m_dictMobInfoLevel.GetValueOrDefault(nLevel);
}

/// <summary>A monster at one level: its look, strength, skills and loot.</summary>
public class CMobInfoLevel
{
    public int nLevel;

    /// <summary>A <see cref="kMobRareType"/>.</summary>
    public int nRareType;

    /// <summary>A <see cref="kMobType"/>.</summary>
    public int nType;
    public int nModel;
    public string sName = "";
    public string sDesc = "";
    public string sIcon = "";
    public float fLife;
    public float fMoveSpeed;
    public float fMeleeRange = 5;
    public float fDamage;
    public float fHardiness;
    public readonly List<SkillComboRateInfo> ltSkill = [];
    public List<int> ltSkillPassive = [];
    public int nAIManagerID;
    public float fMoveSpeedRate = 1;
    public float fRushSpeedRate = 1;

    /// <summary>Whether it turns on the spot before it walks toward a target at its side.</summary>
    public bool isWaitRot;

    /// <summary>The chance in percent that it drops its gold.</summary>
    public int nGoldRate;
    public int nGold;
    public int nExp;
    public int nDropGroup;
    public readonly int[] arrDropCount = [-1, -1, -1];
    public readonly int[] arrDropCountRate = [0, 0, 0];
    public readonly List<CHardinessInfo> ltHardinessInfo = [];

    /// <summary>Draws how many items it drops; 0 or less means none.</summary>
    public int GetDropItemCount() => arrDropCountRate.DrawIndex(static weight => weight) is >= 0 and var drawn ? arrDropCount[drawn] : -1;
}

/// <summary>A body part of a boss that staggers it when its own gauge runs out.</summary>
public class CHardinessInfo
{
    public int nPartID;
    public float fHardiness;
    public int nAnimEnum;

    /// <summary>The percentage of a hit's damage that counts against the gauge.</summary>
    public float fDmgRate;
}

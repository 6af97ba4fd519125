namespace Zelko;

/// <summary>One playable level: its scene, point sets, waves, mission, rewards and presentation.</summary>
public class GameLevelInfo
{
    public int nID;

    /// <summary>The hunter's level, and the rank of gear, that the level is made for.</summary>
    public int nRank;
    public string sSceneName = "";

    /// <summary>A <see cref="kLevelMood"/>.</summary>
    public int nMood;
    public bool bIsSkyScene;
    public string sLevelName = "";
    public string sLevelDesc = "";
    public string sIcon = "";
    public float fNavPlane;
    public int nBirthPos;
    public List<int> ltGameWave = [];
    public int nDefaultSPGround;
    public int nDefaultSPSky;
    public readonly List<StartPointTrigger> ltSPTrigger = [];
    public int nDefaultHoverPoint;
    public readonly List<StartPointTrigger> ltHPTrigger = [];
    public readonly List<MonsterNumLimitInfo> ltMonsterNumLimit = [];
    public int nTPBeginCfg;
    public int nTPEndCfg;
    public int nTaskID;
    public int nRewardExp;
    public int nRewardGold;
    public List<CRewardMaterial> ltRewardMaterial = [];
    public string sCutScene = "";
    public string sCutSceneContent = "";
    public string sCutSceneAmbience = "";
    public string sBGM = "";
    public string sBGMAmbience = "";

    /// <summary>A <see cref="kRecommandType"/>.</summary>
    public int m_nRecommandType;
    public int m_nRecommandID;
    public int m_nRecommandLevel;
    public bool m_bRecommandLimit;
    public int m_nProccess;
    public bool m_bLimitMelee;
}

/// <summary>One area of the map with its levels in play order.</summary>
public class GameLevelGroupInfo
{
    public int nID;
    public string sName = "";
    public int nIcon;
    public List<int> ltLevelList = [];

    public int GetLevelCount() => ltLevelList.Count;

    public int GetLevelIndex(int nLevelID) => ltLevelList.IndexOf(nLevelID);
}

/// <summary>A cap on the monsters of one kind that live at once, before <see cref="MyUtils.MobNumExpand"/>.</summary>
public class MonsterNumLimitInfo
{
    /// <summary>What the cap's value is compared with.</summary>
    public static class LimitType
    {
        public const int Behavior = 0;
        public const int All = 1;
        public const int MobID = 2;
        public const int MobType = 3;
    }

    public int nLimitType;
    public int nLimitValue;
    public int nMax;
}

/// <summary>A level event with its parameters.</summary>
public class TriggerInfo
{
    public int nEventType;
    public List<int> ltEventParam = [];
    public bool bEventLoop;
}

/// <summary>A point set that goes with a level event.</summary>
public class StartPointTrigger
{
    public TriggerInfo m_Trigger = new();
    public int m_nStartPointCfg;
}

/// <summary>A material that a win may grant.</summary>
public class CRewardMaterial
{
    public int nID;
    public int nMinCount = -1;
    public int nMaxCount = 1;

    /// <summary>Draws how many are granted; 0 or less means none.</summary>
    public int GetDropCount() => Chance.Int(nMinCount, nMaxCount);
}

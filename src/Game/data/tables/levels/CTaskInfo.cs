namespace Zelko;

/// <summary>A mission goal with up to three ways to fail it.</summary>
public class CTaskInfo
{
    const int FailConditions = 3;

    public int nID;

    /// <summary>A <see cref="kTaskType"/>.</summary>
    public int nType;

    /// <summary>Each a <see cref="kTaskFail"/>.</summary>
    public readonly int[] arrFail = new int[FailConditions];
    public readonly int[] arrFailValue = new int[FailConditions];
    public string sName = "";
    public string sDesc = "";

    public bool GetFailValue(int nIndex, ref float fValue) => arrFailValue.TryRead(nIndex, ref fValue);
}

/// <summary>Carry eggs home.</summary>
public class CTaskInfoCollect : CTaskInfo
{
    /// <summary>How many of one item are wanted.</summary>
    public class CCollectInfo(int nItemID, int nMaxCount)
    {
        public int nItemID = nItemID;
        public int nMaxCount = nMaxCount;
    }

    public List<CCollectInfo> ltCollectInfo = [];

    /// <summary>The life of each egg.</summary>
    public float fLife = 100;
}

/// <summary>Hunt named monsters.</summary>
public class CTaskInfoHunter : CTaskInfo
{
    /// <summary>How many of one monster are wanted.</summary>
    public class CHunterInfo(int nMobID, int nMaxCount)
    {
        public int nMobID = nMobID;
        public int nMaxCount = nMaxCount;
    }

    public List<CHunterInfo> ltHunterInfo = [];
}

/// <summary>Defend a fence against a number of waves.</summary>
public class CTaskInfoDefence : CTaskInfo
{
    public int nWaveCount;

    /// <summary>The life of the fence.</summary>
    public float fLife;
}

/// <summary>Stay alive until the time is up.</summary>
public class CTaskInfoSurvival : CTaskInfo;

/// <summary>Kill every monster.</summary>
public class CTaskInfoButcher : CTaskInfo;

/// <summary>Fight endless waves.</summary>
public class CTaskInfoInfinite : CTaskInfo;

/// <summary>Escort a monster; no mission type makes this goal yet.</summary>
public class CTaskInfoProtect : CTaskInfo
{
    public int nProtectedMobID;
    public Vector3 v3StartPoint;
    public Vector3 v3FinishPoint;
}

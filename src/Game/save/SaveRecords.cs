namespace Zelko;

/// <summary>A hunter in the save; the level -1 means unlocked but not bought.</summary>
public class CCharSaveInfo(int nID)
{
    public int nID = nID;
    public int nLevel;
    public int nExp;
}

/// <summary>A level that the player has passed.</summary>
public class CLevelSaveInfo
{
    public int nID;

    /// <summary>Whether its cut-scene is skipped.</summary>
    public bool isIgnoreCG;
}

/// <summary>The progress of one achievement.</summary>
public class CAchievementData
{
    const int MaxSteps = 3;

    public int nID;

    /// <summary>A <see cref="kAchievementState"/>.</summary>
    public int nState;
    public int nCurValue;
    public readonly bool[] arrIsGotReward = new bool[MaxSteps];

    public void Reset()
    {
        nCurValue = 0;
        Array.Clear(arrIsGotReward);
    }

    public void SetGotReward(int nIndex, bool bGot)
    {
        if (nIndex is >= 0 and < MaxSteps)
            arrIsGotReward[nIndex] = bGot;
    }

    public bool IsGotReward(int nIndex) => nIndex is >= 0 and < MaxSteps && arrIsGotReward[nIndex];
}

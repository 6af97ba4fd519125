namespace Zelko;

// The way through the campaign.
public partial class iDataCenter
{
    readonly List<CLevelSaveInfo> m_ltLevelSaveInfo = [];
    readonly List<int> m_ltLevelList = [.. Enumerable.Range(FirstLevel, ListedLevels)];
    int m_nLatestLevel;
    int m_nLastLevel;
    bool m_bUnLockLevel;
    float m_fSceneProccess;

    /// <summary>The newest unlocked level.</summary>
    public ref int LatestLevel => ref m_nLatestLevel;

    /// <summary>The level played last.</summary>
    public ref int LastLevel => ref m_nLastLevel;

    /// <summary>Whether a win has earned the next level and the map has yet to unlock it.</summary>
    public bool isUnLockLevel => m_bUnLockLevel;

    /// <summary>The percentage of the campaign that is done.</summary>
    public ref float SceneProccess => ref m_fSceneProccess;

    public List<CLevelSaveInfo> GetLevelSaveInfoData() => m_ltLevelSaveInfo;

    public List<int> GetLevelList() => m_ltLevelList;

    public bool IsLevelPassed(int nLevelID) => PassedLevel(nLevelID) != null;

    public void SetPassedLevel(int nLevelID)
    {
        if (!IsLevelPassed(nLevelID))
            m_ltLevelSaveInfo.Add(new CLevelSaveInfo { nID = nLevelID, isIgnoreCG = true });
    }

    public void ClearPassedLevel() => m_ltLevelSaveInfo.Clear();

    /// <summary>Only a passed level remembers this, so a cut-scene plays until its level is won.</summary>
    public void SetLevelIgnoreCG(int nLevelID, bool bIgnore) => PassedLevel(nLevelID)?.isIgnoreCG = bIgnore;

    public bool IsLevelIgnoreCG(int nLevelID) => PassedLevel(nLevelID)?.isIgnoreCG ?? false;

    public void UnlockNewLevelPrepare() => m_bUnLockLevel = true;

    public void UnlockNewLevelConfirm(int nLevelID)
    {
        m_bUnLockLevel = false;
        m_nLatestLevel = nLevelID;
    }

    CLevelSaveInfo? PassedLevel(int id) => m_ltLevelSaveInfo.Find(level => level.nID == id);

    void ClearProgress()
    {
        m_ltLevelSaveInfo.Clear();
        m_nLatestLevel = FirstLevel;
        m_bUnLockLevel = false;
        m_fSceneProccess = 0;
    }
}

namespace Zelko;

// Materials and the room for them.
public partial class iDataCenter
{
    const int NoMaterial = -1;

    readonly Dictionary<int, int> m_dictMaterials = [];
    int m_nStashLevel;

    public ref int StashLevel => ref m_nStashLevel;

    /// <summary>How many materials are held, of all kinds.</summary>
    public int StashCount => (int)Math.Clamp(m_dictMaterials.Values.Sum(count => (long)count), 0, int.MaxValue);

    public int StashCountMax => m_GameData?.GetStashCapacity(m_nStashLevel)?.nCapacity ?? 0;

    public Dictionary<int, int> GetMaterialData() => m_dictMaterials;

    /// <summary>How many of a material are held; -1 for one that was never held.</summary>
    public int GetMaterialNum(int nID) => m_dictMaterials.GetValueOrDefault(nID, -1);

    public void SetMaterialNum(int nID, int nCount)
    {
        if (nID != NoMaterial)
            m_dictMaterials[nID] = nCount;
    }

    /// <summary>Adds to a material, whether or not the stash has room.</summary>
    public void AddMaterialNum(int nID, int nCount) => SetMaterialNum(nID, m_dictMaterials.GetValueOrDefault(nID) + nCount);

    public void DelMaterial(int nID) => m_dictMaterials.Remove(nID);

    /// <summary>How many of some new materials fit; below 1 when the stash is full.</summary>
    public int CheckStashVolume(int nCount) => Math.Min(nCount, StashCountMax - StashCount);

    void ClearStash()
    {
        m_dictMaterials.Clear();
        m_nStashLevel = 1;
    }
}

namespace Zelko;

// Materials and the room for them.
public partial class iDataCenter
{
    const int NoMaterial = -1;

    readonly Dictionary<int, int> m_dictMaterials = [];
    int m_nStashLevel;

    public ref int StashLevel => ref m_nStashLevel;

    /// <summary>
    /// What a won hunt has brought, until the player has taken it or left it behind. The file already has as much of it in the stash as
    /// fits, so that no end of the program costs it.
    /// </summary>
    public IReadOnlyList<CMaterialInfo> Loot { get; set; } = [];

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

    Dictionary<int, int> StashWithLoot()
    {
        Dictionary<int, int> stash = new(m_dictMaterials);
        int room = StashCountMax - StashCount;
        foreach (var material in Loot)
        {
            int count = Math.Min(material.nItemCount, room);
            if (count <= 0)
                continue;

            stash[material.nItemID] = stash.GetValueOrDefault(material.nItemID) + count;
            room -= count;
        }
        return stash;
    }

    void ClearStash()
    {
        m_dictMaterials.Clear();
        m_nStashLevel = 1;
    }
}

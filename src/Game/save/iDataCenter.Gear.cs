namespace Zelko;

// What the player owns and wears. A thing without an entry is locked; a lookup of one leaves the caller's level as it is.
public partial class iDataCenter
{
    readonly Dictionary<int, CCharSaveInfo> m_dictCharSaveInfo = [];
    readonly Dictionary<int, int> m_dictWeapon = [];
    readonly Dictionary<int, int> m_dictEquipStone = [];
    readonly Dictionary<int, int> m_dictSkill = [];
    readonly Dictionary<int, int> m_dictPassiveSkill = [];
    readonly Dictionary<int, int> m_dictAvatar = [];
    readonly Dictionary<int, int[]> m_dictSelectPassiveSkill = [];
    readonly List<int> m_ltFreeWeapon = [];
    int[] m_arrSelectWeapon = [];
    int m_nCurCharID;
    int m_nCurEquipStone;
    int m_nAvatarHead;
    int m_nAvatarUpper;
    int m_nAvatarLower;
    int m_nAvatarHeadup;
    int m_nAvatarNeck;
    int m_nAvatarWrist;
    int m_nAvatarBadge;
    int m_nAvatarStone;

    public ref int CurCharID => ref m_nCurCharID;
    public ref int CurEquipStone => ref m_nCurEquipStone;
    public ref int AvatarHead => ref m_nAvatarHead;
    public ref int AvatarUpper => ref m_nAvatarUpper;
    public ref int AvatarLower => ref m_nAvatarLower;
    public ref int AvatarHeadup => ref m_nAvatarHeadup;
    public ref int AvatarNeck => ref m_nAvatarNeck;
    public ref int AvatarWrist => ref m_nAvatarWrist;
    public ref int AvatarBadge => ref m_nAvatarBadge;
    public ref int AvatarStone => ref m_nAvatarStone;

    /// <summary>The hunter who has come furthest; null before there is any.</summary>
    public CCharSaveInfo? BestCharacter => m_dictCharSaveInfo.Values.MaxBy(hunter => (hunter.nLevel, hunter.nExp));

    public int HighestCharLevel => BestCharacter?.nLevel ?? 0;

    public CCharSaveInfo? GetCharacter(int nID) => m_dictCharSaveInfo.GetValueOrDefault(nID);

    public void SetCharacter(int nID, int nLevel, int nExp)
    {
        var hunter = m_dictCharSaveInfo.GetOrAdd(nID, static id => new CCharSaveInfo(id));
        hunter.nLevel = nLevel;
        hunter.nExp = nExp;
    }

    public void UnlockCharacter(int nID) => m_dictCharSaveInfo.TryAdd(nID, new CCharSaveInfo(nID) { nLevel = NotBought });

    public Dictionary<int, int> GetWeaponData() => m_dictWeapon;

    public bool GetWeaponLevel(int nID, ref int nLevel) => m_dictWeapon.TryRead(nID, ref nLevel);

    public void SetWeaponLevel(int nID, int nLevel) => m_dictWeapon[nID] = nLevel;

    public void UnlockWeapon(int nID) => m_dictWeapon.TryAdd(nID, NotBought);

    /// <summary>How many weapons are owned.</summary>
    public int GetWeaponCount() => m_dictWeapon.Values.Count(level => level > 0);

    public int GetSelectWeapon(int nIndex) => ReadSlot(m_arrSelectWeapon, nIndex);

    public void SetSelectWeapon(int nIndex, int nID) => WriteSlot(m_arrSelectWeapon, nIndex, nID);

    public bool HasSelectWeapon(int nID) => Holds(m_arrSelectWeapon, nID);

    /// <summary>Marks a weapon that the forge gives away.</summary>
    public void AddFreeWeapon(int nID) => AddNew(m_ltFreeWeapon, nID);

    public void DelFreeWeapon(int nID) => m_ltFreeWeapon.Remove(nID);

    public bool IsFreeWeaponID(int nID) => m_ltFreeWeapon.Contains(nID);

    public Dictionary<int, int> GetPassiveSkillData() => m_dictPassiveSkill;

    public bool GetPassiveSkill(int nID, ref int nLevel) => m_dictPassiveSkill.TryRead(nID, ref nLevel);

    public void SetPassiveSkill(int nID, int nLevel) => m_dictPassiveSkill[nID] = nLevel;

    public void UnlockPassiveSkill(int nID) => m_dictPassiveSkill.TryAdd(nID, NotBought);

    /// <summary>How many passive skills are owned.</summary>
    public int GetPassiveSkillCount() => m_dictPassiveSkill.Values.Count(level => level > 0);

    public int GetSelectPassiveSkill(int nCharID, int nIndex) => ReadSlot(m_dictSelectPassiveSkill.GetValueOrDefault(nCharID, []), nIndex);

    public void SetSelectPassiveSkill(int nCharID, int nIndex, int nID) => WriteSlot(PassiveSlotsOf(nCharID), nIndex, nID);

    public bool HasSelectPassiveSkill(int nCharID, int nID) => Holds(m_dictSelectPassiveSkill.GetValueOrDefault(nCharID, []), nID);

    /// <summary>The level of a hunter's own skill, which everybody has at level 1.</summary>
    public bool GetSkill(int nID, ref int nLevel)
    {
        nLevel = m_dictSkill.GetValueOrDefault(nID, 1);
        return true;
    }

    public void SetSkill(int nID, int nLevel) => m_dictSkill[nID] = nLevel;

    public Dictionary<int, int> GetEquipStoneData() => m_dictEquipStone;

    public bool GetEquipStone(int nID, ref int nLevel) => m_dictEquipStone.TryRead(nID, ref nLevel);

    public void SetEquipStone(int nID, int nLevel) => m_dictEquipStone[nID] = nLevel;

    public void UnlockEquipStone(int nID) => m_dictEquipStone.TryAdd(nID, NotBought);

    public Dictionary<int, int> GetAvatarData() => m_dictAvatar;

    public bool GetAvatar(int nID, ref int nLevel) => m_dictAvatar.TryRead(nID, ref nLevel);

    public void SetAvatar(int nID, int nLevel) => m_dictAvatar[nID] = nLevel;

    int[] PassiveSlotsOf(int hunter) => m_dictSelectPassiveSkill.GetOrAdd(hunter, _ => [EmptySlot, EmptySlot, EmptySlot]);

    static int ReadSlot(int[] slots, int index) => index >= 0 && index < slots.Length ? slots[index] : EmptySlot;

    static void WriteSlot(int[] slots, int index, int id)
    {
        if (index >= 0 && index < slots.Length)
            slots[index] = id;
    }

    static bool Holds(int[] slots, int id) => id != EmptySlot && slots.Contains(id);

    static void AddNew<T>(List<T> list, T entry)
    {
        if (!list.Contains(entry))
            list.Add(entry);
    }

    void ClearGear()
    {
        m_dictCharSaveInfo.Clear();
        m_dictWeapon.Clear();
        m_dictEquipStone.Clear();
        m_dictSkill.Clear();
        m_dictPassiveSkill.Clear();
        m_dictAvatar.Clear();
        m_dictSelectPassiveSkill.Clear();
        m_ltFreeWeapon.Clear();
        m_arrSelectWeapon = FirstWeaponSlots;
        m_nCurCharID = FirstHunter;
        m_nCurEquipStone = 0;
        m_nAvatarHead = m_nAvatarUpper = m_nAvatarLower = EmptySlot;
        m_nAvatarHeadup = m_nAvatarNeck = m_nAvatarWrist = m_nAvatarBadge = m_nAvatarStone = EmptySlot;
    }
}

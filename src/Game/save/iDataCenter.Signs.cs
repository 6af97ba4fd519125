namespace Zelko;

// The "new" markers of the menus, each a kSignState, and the prompts that announce unlocks.
public partial class iDataCenter
{
    /// <summary>An unlock that the village has yet to announce.</summary>
    public class CUnlockSign(int nType = kUnLockType.None, int nID = 0)
    {
        public int m_nType = nType;
        public int m_nID = nID;
    }

    readonly List<CUnlockSign> m_ltUnlockSign = [];
    readonly Dictionary<int, int> m_dictWeaponSign = [];
    readonly Dictionary<int, int> m_dictAvatarSign = [];
    readonly Dictionary<int, int> m_dictEquipStoneSign = [];
    readonly Dictionary<int, int> m_dictSkillSign = [];
    readonly Dictionary<int, int> m_dictCharacterSign = [];

    /// <summary>Each kind of marker with its element in the save file.</summary>
    (string Element, Dictionary<int, int> Signs)[] SignKinds =>
    [
        ("weaponsign", m_dictWeaponSign),
        ("avatarsign", m_dictAvatarSign),
        ("equipstonesign", m_dictEquipStoneSign),
        ("skillsign", m_dictSkillSign),
        ("charactersign", m_dictCharacterSign),
    ];

    public void AddUnlockSign(int nType, int nID) => m_ltUnlockSign.Add(new CUnlockSign(nType, nID));

    public List<CUnlockSign> GetUnlockSignList() => m_ltUnlockSign;

    public Dictionary<int, int> GetWeaponSignData() => m_dictWeaponSign;
    public bool GetWeaponSign(int nID, ref int nState) => m_dictWeaponSign.TryRead(nID, ref nState);
    public void SetWeaponSign(int nID, int nState) => m_dictWeaponSign[nID] = nState;

    public Dictionary<int, int> GetAvatarSignData() => m_dictAvatarSign;
    public bool GetAvatarSign(int nID, ref int nState) => m_dictAvatarSign.TryRead(nID, ref nState);
    public void SetAvatarSign(int nID, int nState) => m_dictAvatarSign[nID] = nState;

    public Dictionary<int, int> GetEquipStoneSignData() => m_dictEquipStoneSign;
    public bool GetEquipStoneSign(int nID, ref int nState) => m_dictEquipStoneSign.TryRead(nID, ref nState);
    public void SetEquipStoneSign(int nID, int nState) => m_dictEquipStoneSign[nID] = nState;

    public Dictionary<int, int> GetSkillSignData() => m_dictSkillSign;
    public bool GetSkillSign(int nID, ref int nState) => m_dictSkillSign.TryRead(nID, ref nState);
    public void SetSkillSign(int nID, int nState) => m_dictSkillSign[nID] = nState;

    public Dictionary<int, int> GetCharacterSignData() => m_dictCharacterSign;
    public bool GetCharacterSign(int nID, ref int nState) => m_dictCharacterSign.TryRead(nID, ref nState);
    public void SetCharacterSign(int nID, int nState) => m_dictCharacterSign[nID] = nState;

    void ClearSigns()
    {
        m_ltUnlockSign.Clear();
        foreach (var (_, signs) in SignKinds)
            signs.Clear();
    }
}

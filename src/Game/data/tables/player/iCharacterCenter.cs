namespace Zelko;

/// <summary>One playable hunter with its levels and its terms of unlock and purchase.</summary>
public class CCharacterInfo
{
    public int nID;
    public readonly Dictionary<int, CCharacterInfoLevel> dictCharacterInfoLevel = [];
    public int nMaxLevel;

    /// <summary>The id of the game level whose passing unlocks the hunter.</summary>
    public int nUnLockLevel;
    public bool isCrystalUnLock;
    public int nUnLockPrice;
    public bool isCrystalPurchase;
    public int nPurchasePrice;
    public List<int> ltCharacterPassiveSkill = [];

    public void Add(int nLevel, CCharacterInfoLevel info)
    {
        if (dictCharacterInfoLevel.TryAdd(nLevel, info))
            nMaxLevel = Math.Max(nMaxLevel, nLevel);
    }

    public CCharacterInfoLevel? Get(int nLevel) => dictCharacterInfoLevel.GetValueOrDefault(nLevel);

    public bool IsMaxLevel(int nLevel) => nLevel >= nMaxLevel;

    /// <summary>Spends experience on levels for as long as it suffices. What is left at the highest level stays.</summary>
    public void LevelUp(ref int nExp, ref int nLevel)
    {
        while (!IsMaxLevel(nLevel) && Get(nLevel) is { } row && nExp >= row.nExp)
        {
            nExp -= row.nExp;
            nLevel++;
        }
    }

    /// <summary>The experience that leads from one level to a higher one. A host may ask for so much that an int would run over.</summary>
    public long ExpBetween(int level, int higher) =>
        dictCharacterInfoLevel.Where(row => row.Key >= level && row.Key < higher).Sum(row => (long)row.Value.nExp);

    /// <summary>The share of a level's experience that has been gained, from 0 to 1.</summary>
    public float GetExpRate(int nExp, int nLevel) => Get(nLevel) is { } info ? MyUtils.Share(nExp, info.nExp) : 0;

    /// <summary>How full the experience bar is, from 0 to 1; at the highest level, where nothing more is gained, it stays full.</summary>
    public float FillOfExpBar(int exp, int level) => IsMaxLevel(level) ? 1 : GetExpRate(exp, level);
}

/// <summary>A hunter at one level.</summary>
public class CCharacterInfoLevel
{
    public bool isMale;
    public string sName = "";
    public string sDesc = "";
    public string sIcon = "";
    public int nModel;
    public float fLifeBase;
    public int nSkill;
    public float fSkillCD;
    public List<int> ltSkillPassive = [];

    /// <summary>The experience that leads from this level to the next.</summary>
    public int nExp;
    public int nAvatarHead;
    public int nAvatarUpper;
    public int nAvatarLower;
}

/// <summary>The table of playable hunters.</summary>
public class iCharacterCenter : iBaseCenter
{
    readonly OrderedDictionary<int, CCharacterInfo> m_dictCharacterInfo = [];

    public OrderedDictionary<int, CCharacterInfo> GetData() => m_dictCharacterInfo;

    public CCharacterInfo? Get(int nID) => m_dictCharacterInfo.GetValueOrDefault(nID);

    public CCharacterInfoLevel? Get(int nID, int nLevel) => Get(nID)?.Get(nLevel);

    /// <summary>The first hunter who has a passive skill from level 1 on, or else the first who can learn it.</summary>
    public CCharacterInfo? GetInfoBySkillID(int nSkillID) =>
        m_dictCharacterInfo.Values.FirstOrDefault(hunter => hunter.Get(1)?.ltSkillPassive.Contains(nSkillID) == true)
        ?? m_dictCharacterInfo.Values.FirstOrDefault(hunter => hunter.ltCharacterPassiveSkill.Contains(nSkillID));

    public override void Read(XmlRow table)
    {
        m_dictCharacterInfo.Clear();
        foreach (var (id, row) in table.Keyed("character"))
        {
            if (row.Int("lvl") is not { } level)
                continue;

            var hunter = m_dictCharacterInfo.GetOrAdd(id, _ => new CCharacterInfo { nID = id });
            var info = hunter.Get(level) ?? new CCharacterInfoLevel();
            hunter.Add(level, info);
            ReadTerms(row, hunter);
            ReadLevel(row, id, info);
        }
    }

    static void ReadTerms(XmlRow row, CCharacterInfo hunter)
    {
        row.Read("unlocklevel", ref hunter.nUnLockLevel);
        row.Read("iscrystalunlock", ref hunter.isCrystalUnLock);
        row.Read("unlockprice", ref hunter.nUnLockPrice);
        row.Read("iscrystalpurchase", ref hunter.isCrystalPurchase);
        row.Read("purchaseprice", ref hunter.nPurchasePrice);
        row.Read("characterpassiveskill", ref hunter.ltCharacterPassiveSkill);
    }

    static void ReadLevel(XmlRow row, int id, CCharacterInfoLevel info)
    {
        row.Read("male", ref info.isMale);
        info.sName = row.Text("name") ?? $"Character {id}";
        info.sDesc = row.Text("desc") ?? $"This is desc of Character {id}";
        row.Read("icon", ref info.sIcon);
        row.Read("model", ref info.nModel);
        row.Read("life", ref info.fLifeBase);
        row.Read("skill", ref info.nSkill);
        row.Read("skillcd", ref info.fSkillCD);
        row.Read("skillpassive", ref info.ltSkillPassive);
        row.Read("exp", ref info.nExp);
        row.Read("avatarhead", ref info.nAvatarHead);
        row.Read("avatarupper", ref info.nAvatarUpper);
        row.Read("avatarlower", ref info.nAvatarLower);
    }
}

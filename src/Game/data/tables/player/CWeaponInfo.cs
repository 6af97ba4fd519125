namespace Zelko;

/// <summary>One weapon with its levels and what unlocks it.</summary>
public class CWeaponInfo
{
    const int GiftWeaponID = 27;

    public int nID;
    public readonly OrderedDictionary<int, CWeaponInfoLevel> m_dictWeaponLvlInfo = [];
    public int m_nUnlockStageID;
    public int m_nUnlockHunterLvl;

    public void Add(int nLevel, CWeaponInfoLevel info) => m_dictWeaponLvlInfo.TryAdd(nLevel, info);

    public CWeaponInfoLevel? Get(int nLevel) => m_dictWeaponLvlInfo.GetValueOrDefault(nLevel);

    public int GetLvlCount() => m_dictWeaponLvlInfo.Count;

    public bool IsGift() => nID == GiftWeaponID;
}

/// <summary>A weapon at one level: how it fires, what it does, and what the level costs.</summary>
public class CWeaponInfoLevel : UpgradeRow
{
    /// <summary>Flame and ice streams keep their interval among the mode's values.</summary>
    const int StreamIntervalIndex = 2;

    public int nLevel;
    public int nType;
    public int nElementType;
    public int nActionType;
    public int nModel;
    public int nFire = -1;
    public int nBullet = -1;
    public int nHit = -1;
    public string sAudioFire = "";
    public int nAttackMode;
    public List<float> ltAttackModeValue = [];
    public string sName = "";
    public string sIcon = "";

    /// <summary>Seconds between two shots.</summary>
    public float fShootSpeed;
    public float fMSDownRateShoot;
    public float fMSDownRateEquip;
    public float fPrecise = 1;
    public int nCapacity;
    public float fDamage;
    public float fCritical;
    public float fCriticalDmg;
    public float fElementUp;
    public List<int> ltElementUpMonster = [];
    public float fElementDown;
    public List<int> ltElementDownMonster = [];

    public bool GetAtkModeValue(int nIndex, ref float fValue) => ltAttackModeValue.TryRead(nIndex, ref fValue);

    public bool GetAtkModeValue(int nIndex, ref int nValue) => ltAttackModeValue.TryRead(nIndex, ref nValue);

    /// <summary>The percentage by which the weapon's element changes its damage against a monster.</summary>
    public float GetElementValue(int nMobID)
    {
        if (ltElementUpMonster.Contains(nMobID))
            return fElementUp;

        return ltElementDownMonster.Contains(nMobID) ? fElementDown : 0;
    }

    public float CalcDPS()
    {
        float interval = nAttackMode == kWeaponMode.Holdy ? ltAttackModeValue.ElementAtOrDefault(StreamIntervalIndex) : fShootSpeed;
        return interval == 0 ? fDamage : fDamage / interval;
    }
}

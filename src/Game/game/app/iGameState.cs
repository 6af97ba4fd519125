namespace Zelko;

/// <summary>The kind of scene that the game is in.</summary>
public enum kGameSceneEnum
{
    None,
    Map,
    Game,
    MutipyHome,
    Home,
    OutOfGame,
}

/// <summary>What the running game remembers between scenes and within a battle, but does not save.</summary>
public class iGameState
{
    const int DefaultLevel = 1002;
    const int PopWindowKinds = 4;
    const int NoMaterial = -1;

    /// <summary>For <see cref="m_nLinkLevel"/>: the newest hunt, whichever that is by then.</summary>
    public const int NewestLevel = 0;

    /// <summary>How a co-op player enters the battle.</summary>
    public class CPlayerInitInfo
    {
        public int nUID;
        public int nCharID;
        public int nCharLevel;
        public Vector3 v3Pos;
    }

    /// <summary>One damage number.</summary>
    public class CDamageInfo(bool bCritical, float fDamage)
    {
        public bool bCritical = bCritical;
        public float fDamage = fDamage;
    }

    // Screen and scene
    public int m_HD;
    public Vector2 m_v2ScreenCenter;
    public kGameSceneEnum m_curScene;
    public string m_sLoadScene = "";
    public bool isCheckUnLock = true;
    public bool m_bBlackMarketOpen;

    /// <summary>The items that the black market offered when the player was last there.</summary>
    public HashSet<int> m_setSeenOffers = [];

    // Return links: the sending scene fills the "lst" field, the target moves it to "cur" on entry and goes back there.
    public VUISceneType m_lstScene4SearchMaterial, m_curScene4SearchMaterial;
    public VUISceneType m_lstScene4IAP, m_curScene4IAP;
    public VUISceneType m_lstScene4Recommand, m_curScene4Recommand;
    public VUISceneType m_lstScene4Equip, m_curScene4Equip;

    // What a menu shows selected or opens on arrival
    public int m_nMaterialIDFromEquip = -1;
    public int m_nMaterialIDFromEquipTemp = -1;
    public int m_nLinkCharacter = -1;
    public int m_nLinkWeapon = -1;
    public int m_nLinkSkillRole = -1;
    public int m_nLinkSkill = -1;
    public int m_nLinkLevel = -1;
    public int m_nLinkMainLevel;
    public int m_nLinkOffer;
    public int m_nGotoEquip_PopupType = -1;

    /// <summary>The piece of gear that was bought last, which the camp then offers to equip.</summary>
    public int m_nLastBought = -1;

    public bool m_bNeedAutoSaleUI;
    public readonly bool[] m_arrMainScenePopWindow = new bool[PopWindowKinds];

    // The battle to play and what is carried into it
    public int m_nCurGameLevel;
    public int m_nCurHunterLevelID;
    public int m_nCurBattleLevel;
    public bool m_bNetGame;
    public int m_nCurWeaponIndex;
    public readonly CWeaponBase?[] m_arrWeapon = new CWeaponBase?[iMacroDefine.CarryWeaponMax];
    public readonly int[] m_arrCarryPassiveSkill = new int[iMacroDefine.CarryPassiveSkillMax];
    public readonly int[] m_arrCarryPassiveSkillLevel = new int[iMacroDefine.CarryPassiveSkillMax];
    public readonly Dictionary<int, CPlayerInitInfo> m_dictPlayerInitInfo = [];

    // Gains of the running battle
    public float m_fGameTime;
    public int m_nLastKillBoss;
    public int m_nGainGoldInGame;
    public int m_nGainCrystalInGame;
    public readonly CMaterialInfo[] m_arrGainMaterialInGame =
        new CMaterialInfo[iMacroDefine.GainMaterialFromGameMax + iMacroDefine.GainMaterialFromTaskMax];

    // Numbers for the result panels
    public int nLastLevel, nNowLevel;
    public int nLastHP, nNowHP;
    public int m_nLevelRewardGold, m_nLevelRewardExp;
    public int m_nLevelHunterExp, m_nLevelHunterExpBackgroundPunish;
    public int m_nLstLevel, m_nCurLevel, m_nLstExp, m_nCurExp;
    public int m_nLstHunterLevel, m_nCurHunterLevel, m_nLstHunterExp, m_nCurHunterExp;
    public int m_nMVPGold, m_nMVPCrystal;

    // The session
    public iGameCGAdvert.CServerAdvertInfo? m_ServerAdvertInfo;
    public int m_nDaysFromLastLogin;
    public DayOfWeek m_DayOfWeek;
    public string m_sUserName = "";

    /// <summary>The materials that the player may take home from a won battle.</summary>
    public IReadOnlyList<CMaterialInfo> Loot => m_arrGainMaterialInGame[..iMacroDefine.GainMaterialFromGameMax];

    public IEnumerable<int> LootKinds => Loot.Select(static slot => slot.nItemID).Where(static id => id != NoMaterial);

    public int GameLevel { get => m_nCurGameLevel; set => m_nCurGameLevel = value; }
    public int BattleLevel { get => m_nCurBattleLevel; set => m_nCurBattleLevel = value; }
    public kGameSceneEnum CurScene { get => m_curScene; set => m_curScene = value; }
    public bool isNetGame { get => m_bNetGame; set => m_bNetGame = value; }
    public string UserName { get => m_sUserName; set => m_sUserName = value; }
    public int GainGoldInGame { get => m_nGainGoldInGame; set => m_nGainGoldInGame = value; }
    public int GainCrystalInGame { get => m_nGainCrystalInGame; set => m_nGainCrystalInGame = value; }
    public int LastKillBoss { get => m_nLastKillBoss; set => m_nLastKillBoss = value; }
    public Vector2 ScreenCenter => new(Screen.Width / 2, Screen.Height / 2);

    public Vector3 GetScreenCenterV3() => new(ScreenCenter, 0);

    public void Initialize()
    {
        m_HD = Utils.IsRetina() ? 2 : 1;
        m_v2ScreenCenter = ScreenCenter;
        m_nCurGameLevel = DefaultLevel;
        m_sUserName = $"Hunter_{Chance.Int(0, 100)}";
        Clear();
    }

    /// <summary>Forgets the last battle before a new one is built.</summary>
    public void Clear()
    {
        Reset();
        m_nMVPGold = 0;
        m_nMVPCrystal = 0;
        Array.Clear(m_arrWeapon);
    }

    /// <summary>Forgets the gains of a battle that is restarted.</summary>
    public void Reset()
    {
        m_fGameTime = 0;
        m_nGainGoldInGame = 0;
        m_nGainCrystalInGame = 0;
        m_nLevelRewardGold = 0;
        m_nLevelRewardExp = 0;
        m_nLevelHunterExp = 0;
        m_nLevelHunterExpBackgroundPunish = 0;
        for (int slot = 0; slot < m_arrGainMaterialInGame.Length; slot++)
            m_arrGainMaterialInGame[slot] = new CMaterialInfo(NoMaterial, 0);
    }

    public float GetGameTime() => m_fGameTime;

    public void AddGameTime(float deltaTime) => m_fGameTime += deltaTime;

    public void AddGold(int nGold) => m_nGainGoldInGame += nGold;

    public void AddCrystal(int nCrystal) => m_nGainCrystalInGame += nCrystal;

    /// <summary>Adds to the battle's or the tasks' material slots; a kind that finds them all taken is dropped.</summary>
    public void AddMaterial(int nID, int nCount, bool isInGame)
    {
        var slots = m_arrGainMaterialInGame.AsSpan();
        foreach (var slot in isInGame ? slots[..iMacroDefine.GainMaterialFromGameMax] : slots[iMacroDefine.GainMaterialFromGameMax..])
        {
            if (slot.nItemID != NoMaterial && slot.nItemID != nID)
                continue;

            slot.nItemID = nID;
            slot.nItemCount += nCount;
            return;
        }

        Log.Warning($"{nCount} of the material {nID} are lost: the hunt has brought more kinds than the loot has room for");
    }

    /// <summary>
    /// Adds the level's own rewards. They come before what was picked up on the way, of which some kinds may find no room any more.
    /// </summary>
    public void AddRewards(IEnumerable<CMaterialInfo> rewards)
    {
        CMaterialInfo[] pickedUp = [.. Loot];
        for (int slot = 0; slot < pickedUp.Length; slot++)
            m_arrGainMaterialInGame[slot] = new CMaterialInfo(NoMaterial, 0);

        foreach (var material in rewards.Concat(pickedUp).Where(material => material.nItemCount > 0))
            AddMaterial(material.nItemID, material.nItemCount, isInGame: true);
    }

    public CMaterialInfo? GetGainMaterial(int nIndex) => Holds(m_arrGainMaterialInGame, nIndex) ? m_arrGainMaterialInGame[nIndex] : null;

    /// <summary>The number of material slots, filled or not.</summary>
    public int GetGainMaterialCount() => m_arrGainMaterialInGame.Length;

    public bool HasAnyMaterial() => m_arrGainMaterialInGame.Any(slot => slot.nItemID > 0);

    public void CarryWeapon(int nIndex, CWeaponBase? weapon)
    {
        if (Holds(m_arrWeapon, nIndex))
            m_arrWeapon[nIndex] = weapon;
    }

    public CWeaponBase? GetWeapon(int nIndex) => Holds(m_arrWeapon, nIndex) ? m_arrWeapon[nIndex] : null;

    public CWeaponBase? GetCurrWeapon() => GetWeapon(m_nCurWeaponIndex);

    public void SwitchWeapon(int nIndex)
    {
        if (Holds(m_arrWeapon, nIndex))
            m_nCurWeaponIndex = nIndex;
    }

    public void CarryPassiveSkill(int nIndex, int nSkillID, int nSkillLevel)
    {
        if (!Holds(m_arrCarryPassiveSkill, nIndex))
            return;

        m_arrCarryPassiveSkill[nIndex] = nSkillID;
        m_arrCarryPassiveSkillLevel[nIndex] = nSkillLevel;
    }

    public bool GetCarryPassiveSkill(int nIndex, out int nSkillID, out int nSkillLevel)
    {
        bool isSlot = Holds(m_arrCarryPassiveSkill, nIndex);
        nSkillID = isSlot ? m_arrCarryPassiveSkill[nIndex] : 0;
        nSkillLevel = isSlot ? m_arrCarryPassiveSkillLevel[nIndex] : 0;
        return isSlot;
    }

    static bool Holds(Array slots, int index) => index >= 0 && index < slots.Length;

    /// <summary>Takes the first pending pop-up of the village: 0 review, 1 login bonus, 2 sale, 3 unlocked items.</summary>
    public bool GetNextWindow(out int nIndex)
    {
        nIndex = Array.IndexOf(m_arrMainScenePopWindow, true);
        if (nIndex < 0)
            return false;

        m_arrMainScenePopWindow[nIndex] = false;
        return true;
    }

    public void SetNetPlayerInitInfo(CPlayerInitInfo info) => m_dictPlayerInitInfo[info.nUID] = info;

    public CPlayerInitInfo? GetNetPlayerInitInfo(int nUID) => m_dictPlayerInitInfo.GetValueOrDefault(nUID);

    public void ClearNetPlayerInitPos() => m_dictPlayerInitInfo.Clear();
}

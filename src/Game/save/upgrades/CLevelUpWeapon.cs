namespace Zelko;

/// <summary>Checks and buys the next level of a weapon.</summary>
public class CLevelUpWeapon(iGameData gameData) : LevelUp(gameData.m_DataCenter)
{
    readonly iWeaponCenter m_WeaponCenter = gameData.m_WeaponCenter;

    public CLevelUpWeapon() : this(iGameApp.GetInstance().m_GameData) { }

    public int m_nWeaponID => m_nID;
    public int m_nWeaponLevel => m_nLevel;
    public int m_nWeaponLevelNext => m_nLevelNext;

    protected override Dictionary<int, int> OwnedLevels => m_DataCenter.GetWeaponData();

    protected override bool IsDefined(int id) => m_WeaponCenter.Get(id) != null;

    protected override UpgradeRow? RowOf(int id, int level) => m_WeaponCenter.Get(id, level);
}

namespace Zelko;

/// <summary>Checks and buys the next level of an avatar part.</summary>
public class CLevelUpAvatar(iGameData gameData) : LevelUp(gameData.m_DataCenter)
{
    readonly iAvatarCenter m_AvatarCenter = gameData.m_AvatarCenter;

    public CLevelUpAvatar() : this(iGameApp.GetInstance().m_GameData) { }

    public int m_nAvatarID => m_nID;
    public int m_nAvatarLevel => m_nLevel;
    public int m_nAvatarLevelNext => m_nLevelNext;

    protected override Dictionary<int, int> OwnedLevels => m_DataCenter.GetAvatarData();

    protected override bool IsDefined(int id) => m_AvatarCenter.Get(id) != null;

    protected override UpgradeRow? RowOf(int id, int level) => m_AvatarCenter.Get(id, level);
}

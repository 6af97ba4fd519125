namespace Zelko;

/// <summary>The board of the ranking that is on show.</summary>
public enum RankingType { NONE, All_All, All_Mine, Friends_All, Friends_Mine }

/// <summary>The hunter whom a player brings; a row of a ranking carries only the rating.</summary>
public sealed class VUICoopRoleInfo : VUICharacterAttribute
{
    public int role_id;
    public int role_level;

    /// <summary>The combat power.</summary>
    public int role_rating;
    public List<int>? weapon_list;

    public VUICoopRoleInfo(int nRoleID = 0, int nRoleLevel = 0, int nRoleRating = 0, List<int>? ltWeapon = null) =>
        Init(nRoleID, nRoleLevel, nRoleRating, ltWeapon, -1, default(Outfit).On(null));

    public void Init(int nRoleID, int nRoleLevel, int nRoleRating, List<int>? ltWeapon, int nAvatarModel, Outfit outfit)
    {
        (role_id, role_level, role_rating, weapon_list) = (nRoleID, nRoleLevel, nRoleRating, ltWeapon);
        SetLook(nAvatarModel, outfit);
    }
}

/// <summary>The names of all titles.</summary>
public sealed class VUICoopTitleListInfo
{
    public OrderedDictionary<int, string>? title_list;

    public void AddTitle(int id, string name) => (title_list ??= [])[id] = name;
}

/// <summary>The player's friends by their ids.</summary>
public sealed class VUICoopFriendsInfo
{
    public readonly OrderedDictionary<string, VUICoopPlayerInfo> m_dictFriends = [];

    public void Add(string id, VUICoopPlayerInfo row) => m_dictFriends.TryAdd(id, row);
}

/// <summary>Rows of a ranking with the player's own; or the news of a single row.</summary>
public sealed class VUICoopRankingInfo
{
    public OrderedDictionary<string, VUICoopPlayerInfo>? ranking_list;
    public VUICoopPlayerInfo? my_ranking_list;

    // The news of a single row, whose index counts from 0
    public RankingType rank_type;
    public int index;
    public int hunter_lv;
    public int combatscore;
    public int likes;
    public string name = "";

    public void AddRanking(VUICoopPlayerInfo row) => (ranking_list ??= [])[row.id] = row;

    public void SetMyself(VUICoopPlayerInfo row) => my_ranking_list = row;
}

/// <summary>A player's new photo.</summary>
public sealed record VUIUpdatePlayerTextureInfo(string id, Texture? player_texture);

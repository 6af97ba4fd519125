using static Zelko.kGameNetEnum;
using Member = Zelko.CGameNetManager.CNetUserInfo;

namespace Zelko;

// What the players of a room tell each other before the battle, and apart from it.

/// <summary>A newcomer shows itself to the room.</summary>
public sealed record nmsg_lobby_player_to_other(Member m_NetUserInfoBase) : nmsg_struct(LOBBY_PLAYER_TO_OTHER)
{
    public static nmsg_lobby_player_to_other UnPack(BodyReader body) => new(ProfileKeys.Read(body, ""));

    protected override void Write(BodyWriter body) => ProfileKeys.Write(body, "", m_NetUserInfoBase);
}

/// <summary>The master shows a newcomer who is there, by room id.</summary>
public sealed record nmsg_lobby_other_to_player(Dictionary<int, Member> m_dictData) : nmsg_struct(LOBBY_OTHER_TO_PLAYER)
{
    public const int MostMembers = 16;

    public static nmsg_lobby_other_to_player UnPack(BodyReader body) => new(body
        .List("count", MostMembers, index => KeyValuePair.Create(body.Int($"id{index}"), ProfileKeys.Read(body, $"{index}")))
        .DistinctBy(entry => entry.Key)
        .ToDictionary());

    protected override void Write(BodyWriter body)
    {
        body.Put("count", m_dictData.Count);
        foreach (var (index, (id, profile)) in m_dictData.Index())
            ProfileKeys.Write(body.Put($"id{index}", id), $"{index}", profile);
    }
}

/// <summary>The master sends the room into a level.</summary>
public sealed record nmsg_game_enter(int m_nGameLevelID, int m_nHunterLevelID, List<nmsg_game_enter.player_pos> ltPlayerPos)
    : nmsg_struct(GAME_ENTER)
{
    /// <summary>A member's id in the room, the id of its hunter in the battle, and where that starts.</summary>
    public sealed record player_pos(int m_nId, int m_nUID, string m_sName, Vector3 m_v3Pos, Vector3 m_v3Dir);

    public static nmsg_game_enter UnPack(BodyReader body) => new(
        body.Int("gamelevel"),
        body.Int("hunterlevel"),
        body.List("playercount", nmsg_lobby_other_to_player.MostMembers, index => new player_pos(
            body.Int($"playerid{index}"), body.UID($"playeruid{index}"), body.Text($"playername{index}"),
            body.Vector($"playerpos{index}"), body.Vector($"playerdir{index}"))));

    protected override void Write(BodyWriter body)
    {
        body.Put("gamelevel", m_nGameLevelID).Put("hunterlevel", m_nHunterLevelID).Put("playercount", ltPlayerPos.Count);
        foreach (var (index, start) in ltPlayerPos.Index())
            body.Put($"playerid{index}", start.m_nId).Put($"playeruid{index}", start.m_nUID).Put($"playername{index}", start.m_sName)
                .Put($"playerpos{index}", start.m_v3Pos).Put($"playerdir{index}", start.m_v3Dir);
    }
}

/// <summary>The sender offers its friendship, under its device id.</summary>
public sealed record nmsg_social_addfriend(string m_sId) : nmsg_struct(SOCIAL_ADDFRIEND)
{
    public static nmsg_social_addfriend UnPack(BodyReader body) => new(body.Text("id"));

    protected override void Write(BodyWriter body) => body.Put("id", m_sId);
}

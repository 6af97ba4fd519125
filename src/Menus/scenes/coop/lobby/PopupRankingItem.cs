/*
 * Draws one row and keeps the record behind it, so that ChangeRanking can switch between the two
 * places without new data. A whole record enters through the SetInfo that takes one; the SetInfo
 * with single values changes labels only and leaves the record and the place alone.
 */
namespace Zelko;

/// <summary>One player's row of a ranking.</summary>
public class PopupRankingItem : Component
{
    const int LastCountedPlace = 999;

    public static readonly string[] MedalFrames = ["first", "second", "third"];

    public VUIMeshSprite img_ranking;
    public VUILabel label_ranking;
    public VUILabel label_name;
    public VUILabel label_hunter_lv;
    public VUILabel label_rating;
    public VUILabel label_likes;
    public VUIMeshSpriteSliced img_bg;

    VUICoopPlayerInfo? coop_player_info;

    public VUICoopPlayerInfo? GetPlayerInfo() => coop_player_info;

    /// <param name="all">Whether the place is that among all players, or among the friends.</param>
    public void SetInfo(VUICoopPlayerInfo news, bool all)
    {
        var player = coop_player_info = coop_player_info.With(news);
        ChangeRanking(all);
        SetInfo(player.name, player.hunter_level, player.role_info?.role_rating ?? 0, player.likes);
    }

    public void SetInfo(string name, int hunterLevel, int combatScore, int likes)
    {
        label_name.Text = name;
        label_hunter_lv.Text = $"{hunterLevel}";
        label_rating.Text = combatScore < 1 ? CoopFaces.Unknown : $"{combatScore}";
        label_likes.Text = $"{likes}";
    }

    public void ChangeRanking(bool all)
    {
        // A missing record counts as place 0. Place 2 reads index 1, shows "second" and blanks the
        // number; place 0 reads index -1, finds no medal and shows CoopFaces.Unknown; 999 is
        // written out, and 1000 becomes "999+".
        int place = (all ? coop_player_info?.all_ranking : coop_player_info?.friends_ranking) ?? 0;
        string? medal = MedalFrames.ElementAtOrDefault(place - 1);
        img_ranking.texture = medal ?? "";
        label_ranking.Text = medal != null ? "" : place switch
        {
            < 1 => CoopFaces.Unknown,
            > LastCountedPlace => $"{LastCountedPlace}+",
            _ => $"{place}",
        };
    }
}

/*
 * Holds what is known of a player, pairing each value with a flag that tells whether it was
 * supplied. The setters write both together; the long constructor goes through them all, while the
 * empty one leaves a blank card to be filled in part. Merge then lays such a partial card over a
 * fuller one, passing each flagged value through Take to the receiver's own setter.
 */
namespace Zelko;

/// <summary>A player's card, whole or in part: a field counts only when its flag is set, which its setter does.</summary>
public sealed class VUICoopPlayerInfo
{
    public string id = "";

    /// <summary>The player's photo.</summary>
    public Texture? GC_texture;
    public string name = "";
    public int title_id;
    public List<int>? title_id_list;
    /// <summary>
    /// With its flag unset, 0 means unknown; with the flag set, it means that the player really has
    /// no likes.
    /// </summary>
    public int likes;
    public int hunter_level;
    public int hunter_exp;

    /// <summary>The experience that fills the bar of the hunter level.</summary>
    public int hunter_update_exp;

    /// <summary>The share of the campaign that is done, from 0 to 1.</summary>
    public float progress;

    /// <summary>The player's signature.</summary>
    public string status = "";
    public int all_ranking;
    public int friends_ranking;
    public VUICoopRoleInfo? role_info;

    /// <summary>
    /// Nothing here sets a flag back to false, so a card only gains known fields. A new field needs
    /// its flag, its setter, a place in the constructor and a line in Merge, or updates to it are
    /// lost.
    /// </summary>
    public bool change_id;
    public bool change_GC_texture;
    public bool change_name;
    public bool change_title_id;
    public bool change_title_id_list;
    public bool change_likes;
    public bool change_hunter_level;
    public bool change_hunter_exp;
    public bool change_hunter_update_exp;
    public bool change_progress;
    public bool change_status;
    public bool change_all_ranking;
    public bool change_friends_ranking;
    public bool change_role_info;

    public VUICoopPlayerInfo()
    {
    }

    /// <summary>A whole card.</summary>
    public VUICoopPlayerInfo(
        string id, Texture? GC_texture, string name, int title_id, List<int>? title_id_list, int likes,
        int hunter_level, int hunter_exp, int hunter_update_exp, float progress, string status,
        int all_ranking, int friends_ranking, VUICoopRoleInfo? role_info)
    {
        // Going through the setters raises all the flags, even for a null photo, title list or
        // role. Merging a whole card therefore also wipes those parts where it has none.
        SetID(id);
        SetTexture(GC_texture);
        SetName(name);
        SetTitleID(title_id);
        SetTitleIDList(title_id_list);
        SetLikes(likes);
        SetHunterLV(hunter_level);
        SetHunterExp(hunter_exp);
        SetHunterUpdateExp(hunter_update_exp);
        SetProgress(progress);
        SetStatus(status);
        SetAllRanking(all_ranking);
        SetFriendsRanking(friends_ranking);
        SetRoleInfo(role_info);
    }

    /// <summary>
    /// The flag rises even when the value stays the same. Assigning a field directly leaves its
    /// flag as it was, and Merge would then pass over an unflagged value. AddRanking files a row
    /// under the id it has at that moment, so a later change of id does not move the row.
    /// </summary>
    public void SetID(string value) => (id, change_id) = (value, true);
    public void SetTexture(Texture? value) => (GC_texture, change_GC_texture) = (value, true);
    public void SetName(string value) => (name, change_name) = (value, true);
    public void SetTitleID(int value) => (title_id, change_title_id) = (value, true);
    public void SetTitleIDList(List<int>? value) => (title_id_list, change_title_id_list) = (value, true);
    public void SetLikes(int value) => (likes, change_likes) = (value, true);
    public void SetHunterLV(int value) => (hunter_level, change_hunter_level) = (value, true);
    public void SetHunterExp(int value) => (hunter_exp, change_hunter_exp) = (value, true);
    public void SetHunterUpdateExp(int value) => (hunter_update_exp, change_hunter_update_exp) = (value, true);
    public void SetProgress(float value) => (progress, change_progress) = (value, true);
    public void SetStatus(string value) => (status, change_status) = (value, true);
    public void SetAllRanking(int value) => (all_ranking, change_all_ranking) = (value, true);
    public void SetFriendsRanking(int value) => (friends_ranking, change_friends_ranking) = (value, true);
    public void SetRoleInfo(VUICoopRoleInfo? value) => (role_info, change_role_info) = (value, true);

    /// <summary>Takes over the fields that a later record of the same player carries.</summary>
    public void Merge(VUICoopPlayerInfo news)
    {
        // If this card has 5 likes and a name, and the news had only SetLikes(6) called, the likes
        // become 6 and the name stays. The receiver's flags rise too, so the merged card can
        // itself be merged into another.
        Take(news.change_id, news.id, SetID);
        Take(news.change_GC_texture, news.GC_texture, SetTexture);
        Take(news.change_name, news.name, SetName);
        Take(news.change_title_id, news.title_id, SetTitleID);
        Take(news.change_title_id_list, news.title_id_list, SetTitleIDList);
        Take(news.change_likes, news.likes, SetLikes);
        Take(news.change_hunter_level, news.hunter_level, SetHunterLV);
        Take(news.change_hunter_exp, news.hunter_exp, SetHunterExp);
        Take(news.change_hunter_update_exp, news.hunter_update_exp, SetHunterUpdateExp);
        Take(news.change_progress, news.progress, SetProgress);
        Take(news.change_status, news.status, SetStatus);
        Take(news.change_all_ranking, news.all_ranking, SetAllRanking);
        Take(news.change_friends_ranking, news.friends_ranking, SetFriendsRanking);
        // The role, like the title list, is taken by reference, so both cards share one object
        // afterwards.
        Take(news.change_role_info, news.role_info, SetRoleInfo);
    }

    /// <summary>
    /// The setter is bound to the receiving card, which is how its flag is raised along with the
    /// value. A flagged null is passed on like any other value; that is how a part can be cleared.
    /// </summary>
    static void Take<T>(bool changed, T value, Action<T> set)
    {
        if (changed)
            set(value);
    }
}

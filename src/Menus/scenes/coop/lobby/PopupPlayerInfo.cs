/*
 * Keeps the player's merged record and the names of the titles, draws both on the lobby, and
 * passes the scene's calls on to the friends, ranking and card popups. Records enter through
 * SetInfo, which combines the news with what is held and redraws the labels. The title names have
 * to be set before that, because a title is looked up at the moment it is drawn. A change of title
 * or status is written to the record as well as to the labels, so the next drawing agrees with it.
 */
namespace Zelko;

/// <summary>The player's own standing in the lobby. It keeps their record and the titles' names for the popups that it owns.</summary>
public class PopupPlayerInfo : Component
{
    public VUIMeshSprite img_player;
    public VUILabel label_name;
    public VUILabel label_HunterLV;
    public VUILabel label_HunterLV_Exp;
    public VUIMeshSpriteSliced img_HunterLV_Exp;
    public VUILabel label_title;
    public VUILabel label_rating;
    public VUILabel label_likes;
    public Role_Control role_control;
    public PopupFriends popup_friends;
    public PopupInfoCard popup_info_card;
    public PopupRanking popup_ranking;

    /// <summary>
    /// Null until the first SetInfo with a record; until then GetPlayerID gives an empty string.
    /// </summary>
    VUICoopPlayerInfo? coop_player_info;

    /// <summary>The names of all titles by their ids.</summary>
    public OrderedDictionary<int, string> title_list { get; private set; } = [];

    public VUICoopPlayerInfo? GetPlayerInfo() => coop_player_info;

    public string GetPlayerID() => coop_player_info?.id ?? "";

    /// <summary>
    /// An answer without a list keeps the names held so far. Labels drawn already are not drawn
    /// again here.
    /// </summary>
    public void SetTitleList(VUICoopTitleListInfo? titles) => title_list = titles?.title_list ?? title_list;

    public void SetInfo(VUICoopPlayerInfo? news)
    {
        if (news == null)
            return;

        // The labels are drawn from the combined record that With returns, not from the news
        // alone.
        var player = coop_player_info = coop_player_info.With(news);
        img_player.ShowPortrait(player);
        label_name.Text = player.NameText();
        label_HunterLV.Text = player.LevelText();
        img_HunterLV_Exp.ShowExp(label_HunterLV_Exp, player);
        label_title.Text = TitleText(player.title_id);
        label_rating.Text = player.RatingText();
        label_likes.Text = $"{player.likes}";
        role_control.ShowHunter(player.role_info);
    }

    /// <summary>
    /// While the card is open the drag turns the hunter on the card, otherwise the one in the
    /// lobby.
    /// </summary>
    public void SetRoleRotation(float wparam, float lparam) =>
        (popup_info_card.IsShown ? popup_info_card.m_RoleControl : role_control).SetRotation(wparam, lparam);

    public void ShowFriendsList(bool open) => Show(popup_friends, open);

    public bool GetFriendsAniStop() => !popup_friends.IsOpening;

    public void SetFriendsList(IEnumerable<VUICoopPlayerInfo> friends) => popup_friends.SetInfo(friends, title_list);

    /// <summary>"Emtpy" is "empty".</summary>
    public void SetFriendsEmtpyStr(string text) => popup_friends.SetEmptyStr(text);

    public void ShowRankingList(bool open) => Show(popup_ranking, open);

    public bool GetRankingAniStop() => !popup_ranking.IsOpening;

    public void ChangeRanking(bool all) => popup_ranking.ChangeRanking(all);

    public void SetRankingList(RankingType kind, IEnumerable<VUICoopPlayerInfo> players) => popup_ranking.SetInfo(kind, players);

    public void SetRankingList(RankingType kind, VUICoopPlayerInfo own) => popup_ranking.SetInfo(kind, own);

    /// <summary>
    /// Unlike SetRankingList, this reaches the list of its kind even while the other tab is shown.
    /// </summary>
    public void AddRankingList(RankingType kind, IEnumerable<VUICoopPlayerInfo> players) => popup_ranking.AddInfo(kind, players);

    public void SetRankInfo(RankingType kind, int index, string name, int hunterLevel, int combatScore, int likes) =>
        popup_ranking.SetInfo(kind, index, name, hunterLevel, combatScore, likes);

    /// <summary>
    /// The card counts as the player's own when the ids match, which brings out its buttons for
    /// title and status.
    /// </summary>
    public void ShowInfoCard(VUICoopPlayerInfo player) => popup_info_card.Show(player, player.id == GetPlayerID(), title_list);

    public void SetInfoCard(VUICoopPlayerInfo news, bool canBefriend)
    {
        // A card opened from a ranking row holds that row's record and not this one, so news
        // marked with change_id must be merged here too.
        if (news.change_id && news.id == GetPlayerID())
            coop_player_info?.Merge(news);
        popup_info_card.SetInfo(news, canBefriend);
    }

    public void ShowTitleList() => popup_info_card.ShowTitleList(coop_player_info?.title_id_list ?? [], coop_player_info?.title_id ?? 0);

    public void UpdateTitle(int titleID)
    {
        // Record, lobby label and card label change together, without waiting for an answer.
        coop_player_info?.SetTitleID(titleID);
        label_title.Text = TitleText(titleID);
        popup_info_card.UpdateTitle(titleID);
    }

    public void UpdateStatus(string status)
    {
        coop_player_info?.SetStatus(status);
        popup_info_card.GetStatusLabel().Text = status;
    }

    static void Show(MenuPopup popup, bool open)
    {
        if (open)
            popup.Show();
        else
            popup.Hide();
    }

    string TitleText(int titleID) => title_list.GetValueOrDefault(titleID, CoopFaces.Unknown);
}

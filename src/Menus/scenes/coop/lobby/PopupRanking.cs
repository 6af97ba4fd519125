namespace Zelko;

/// <summary>The best hunters on two tabs, all players and the friends, with the player's own row below the list.</summary>
public class PopupRanking : MenuPopup
{
    public enum RankingState { All, Friends }

    public PopupRankingItem template_ranking_item;
    public VUIScrollList scrolllist_items_all;
    public VUIScrollList scrolllist_items_friends;
    public PopupRankingItem my_ranking;
    public VUIButtonSelect btn_all;
    public VUIButtonSelect btn_friend;

    /// <summary>Stands in the place of a list that has no rows yet.</summary>
    public VUILabel label_friends_empty;

    RankingState ranking_state = RankingState.Friends;

    VUIScrollList ShownList => ranking_state == RankingState.All ? scrolllist_items_all : scrolllist_items_friends;

    public void ChangeRanking(bool all)
    {
        ranking_state = all ? RankingState.All : RankingState.Friends;
        btn_all.SetSelected(all);
        btn_friend.SetSelected(!all);
        scrolllist_items_all.Node.Active = all;
        scrolllist_items_friends.Node.Active = !all;
        my_ranking.ChangeRanking(all);
        TellIfEmpty();
    }

    /// <summary>Replaces the rows of a list; an answer for the tab that is not shown has come too late.</summary>
    public void SetInfo(RankingType kind, IEnumerable<VUICoopPlayerInfo> players)
    {
        if (ListOf(kind) != ShownList)
            return;

        ShownList.Clear(deleteObj: true);
        AddInfo(kind, players);
        ShownList.ScrollListTo(0);
    }

    /// <summary>Fills the player's own row.</summary>
    public void SetInfo(RankingType kind, VUICoopPlayerInfo own)
    {
        if (ListOf(kind) == ShownList)
            my_ranking.SetInfo(own, ranking_state == RankingState.All);
    }

    /// <summary>Appends a page. A player who is listed already keeps their row.</summary>
    public void AddInfo(RankingType kind, IEnumerable<VUICoopPlayerInfo> players)
    {
        var list = ListOf(kind);
        foreach (var player in players)
        {
            var row = RowsOf(list).FirstOrDefault(listed => listed.GetPlayerInfo()?.id == player.id) ?? AddRow(list);
            row.SetInfo(player, list == scrolllist_items_all);
        }
        TellIfEmpty();
    }

    /// <summary>Brings one row up to date, by its place from 0.</summary>
    public void SetInfo(RankingType kind, int index, string name, int hunterLevel, int combatScore, int likes) =>
        RowsOf(ListOf(kind)).ElementAtOrDefault(index)?.SetInfo(name, hunterLevel, combatScore, likes);

    VUIScrollList ListOf(RankingType kind) =>
        kind is RankingType.All_All or RankingType.All_Mine ? scrolllist_items_all : scrolllist_items_friends;

    static IEnumerable<PopupRankingItem> RowsOf(VUIScrollList list) =>
        list.GetChildList().Select(holder => holder.Node.Get<PopupRankingItem>()!);

    PopupRankingItem AddRow(VUIScrollList list)
    {
        var row = template_ranking_item.Copy(parent: list.Node);
        row.img_bg.Node.Active = list.GetChildList().Count % 2 == 0;
        list.AddWhenMove(row.Node.Get<VUIControl>()!);
        return row;
    }

    void TellIfEmpty() => label_friends_empty.Node.Active = ShownList.GetChildList().Count == 0;
}

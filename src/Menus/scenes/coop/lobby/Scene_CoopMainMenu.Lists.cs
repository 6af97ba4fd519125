/*
 * Opens and closes the friends and the rankings, asks for their lists and hands the answers to the
 * popups. Lists are not drawn on arrival: OnSocialAnswer puts them in backup_info, and
 * CheckBackupInfo, run on each frame, delivers them once neither popup is opening. Updates of a
 * single row and answers for a card go straight through. Pulling a list past its end asks for
 * more.
 */
using Event = Zelko.VUIEvent.SceneCoopMainMenuEventType;

namespace Zelko;

// The friends and the rankings.
public partial class Scene_CoopMainMenu
{
    /// <summary>The lists that came while their popup was springing open; rows that are made then would take its passing size.</summary>
    readonly OrderedDictionary<Event, VUIGameInfo> backup_info = [];

    /// <summary>The list under the finger has been pulled past its end.</summary>
    bool change_drag;

    /// <summary>
    /// Reached from OnAnswer, only for answers that carry info and that no earlier case there has
    /// taken.
    /// </summary>
    void OnSocialAnswer(BackEvent_SceneCoopMainMenu answer, VUIGameInfo info)
    {
        switch (answer.name)
        {
            case Event.VUIEvent_Friends:
                popup_player_info.SetFriendsEmtpyStr(answer.control_success ? "You don't have any friends yet." : "Loading...");
                // Stored by event name, so a second answer of the same kind that comes before
                // delivery replaces the first and keeps its place in the order.
                backup_info[answer.name] = info;
                break;
            case Event.VUIEvent_AllRanking or Event.VUIEvent_AddAllRanking or Event.VUIEvent_FriendsRanking:
                backup_info[answer.name] = info;
                break;
            case Event.VUIEvent_UpdateInfoInRank when info.coop_ranking_info is { } row:
                popup_player_info.SetRankInfo(row.rank_type, row.index, row.name, row.hunter_lv, row.combatscore, row.likes);
                break;
            case Event.VUIEvent_InfoCard when info.coop_player_info is { } player:
                popup_player_info.SetInfoCard(player, canBefriend: answer.control_success);
                break;
        }
    }

    void CheckBackupInfo()
    {
        // Both popups must have finished opening, whichever of them the waiting list is for.
        if (backup_info.Count == 0 || !popup_player_info.GetFriendsAniStop() || !popup_player_info.GetRankingAniStop())
            return;

        foreach (var (type, info) in backup_info)
            Deliver(type, info);
        // Cleared after the loop, because changing the dictionary while it is enumerated would
        // throw.
        backup_info.Clear();
    }

    void Deliver(Event type, VUIGameInfo info)
    {
        if (info.coop_friends_info is { } friends)
            popup_player_info.SetFriendsList(friends.m_dictFriends.Values);
        if (info.coop_ranking_info is not { } ranking)
            return;

        // A missing list counts as no rows: a replacing answer then empties the tab on show, while
        // an appended page adds nothing.
        var rows = ranking.ranking_list?.Values ?? Enumerable.Empty<VUICoopPlayerInfo>();
        bool isAll = type != Event.VUIEvent_FriendsRanking;
        // Only VUIEvent_AddAllRanking appends a page; the other ranking answers replace the rows
        // and scroll back to the top.
        if (type == Event.VUIEvent_AddAllRanking)
            popup_player_info.AddRankingList(RankingType.All_All, rows);
        else
            popup_player_info.SetRankingList(isAll ? RankingType.All_All : RankingType.Friends_All, rows);
        if (ranking.my_ranking_list is { } own)
            popup_player_info.SetRankingList(isAll ? RankingType.All_Mine : RankingType.Friends_Mine, own);
    }

    public void VUIEvent_ClickBtnFriends(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_player_info.ShowFriendsList(true);
        PushClose(VUIEvent_ClosePopupFriends);
        Send(Event.VUIEvent_Friends);
    }

    public void VUIEvent_ClosePopupFriends(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_player_info.ShowFriendsList(false);
        DropClose(VUIEvent_ClosePopupFriends);
    }

    public void VUIEvent_ClickBtnRanking(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_player_info.ShowRankingList(true);
        PushClose(VUIEvent_ClosePopupRanking);
        // Each opening starts on the tab of all players and asks for that list afresh.
        ChangeRanking(all: true);
    }

    public void VUIEvent_ClickAllRanking(VUIControl? control, int eventType) => ChooseTab(eventType, all: true);

    public void VUIEvent_ClickFriendsRanking(VUIControl? control, int eventType) => ChooseTab(eventType, all: false);

    void ChooseTab(int eventType, bool all)
    {
        // The tabs answer to being selected and not to a click, so Clicked is not used here.
        if (eventType != VUIButtonSelect.CommandSelect)
            return;

        PlaySound(ButtonSound);
        ChangeRanking(all);
    }

    void ChangeRanking(bool all)
    {
        // The tab switches at once and keeps its old rows until the answer comes. A list that is
        // delivered after the player has moved to the other tab is dropped by PopupRanking.
        popup_player_info.ChangeRanking(all);
        Send(all ? Event.VUIEvent_AllRanking : Event.VUIEvent_FriendsRanking);
    }

    public void VUIEvent_ClosePopupRanking(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_player_info.ShowRankingList(false);
        DropClose(VUIEvent_ClosePopupRanking);
        Send(Event.VUIEvent_CloseRanking);
    }

    public void VUIEvent_AllRankingDrag(VUIControl? control, int eventType) => Pull(control, eventType, Event.VUIEvent_AddAllRanking);

    public void VUIEvent_FriendsRankingDrag(VUIControl? control, int eventType) =>
        Pull(control, eventType, Event.VUIEvent_AddFriendsRanking);

    public void VUIEvent_FriendsListDrag(VUIControl? control, int eventType) => Pull(control, eventType, Event.VUIEvent_AddFriends);

    /// <summary>A list that is pulled past its end and let go asks for more.</summary>
    void Pull(VUIControl? control, int eventType, Event request)
    {
        if (control is not VUIScrollList list)
            return;

        // Tested before the flag is set anew, since letting go also clears it. Moves at 0.9, 1.2
        // and 0.95 followed by letting go send one request; moves that stay at 1 or below send
        // none.
        if (eventType == VUIScrollList.CommandUp && change_drag)
            Send(request);
        // Once past the end, the flag holds through further moves even if the list slides back.
        // Any event other than a move clears it, so one pull never carries over into the next.
        change_drag = eventType == VUIScrollList.CommandMove && (change_drag || list.scrollPos > 1);
    }
}

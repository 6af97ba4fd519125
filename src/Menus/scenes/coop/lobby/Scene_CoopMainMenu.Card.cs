/*
 * Opens name cards from the lobby, the friends and the rankings, and sends off what the player
 * changes on their own. OpenCard shows what is known at once and asks for the rest by the player's
 * id; the answer arrives later through OnSocialAnswer and is merged into the card. A new title or
 * status is shown first and then sent.
 */
using Event = Zelko.VUIEvent.SceneCoopMainMenuEventType;

namespace Zelko;

// Name cards, and what the player can change on them.
public partial class Scene_CoopMainMenu
{
    const int LongestStatus = 40;

    /// <summary>A status begins with a letter, a digit or a common sign.</summary>
    const string StatusPattern = @"^[\w?,.!@#$%^&*()]";

    PopupInfoCard Card => popup_player_info.popup_info_card;

    public void VUIEvent_ClickBtnInfoCard(VUIControl? control, int eventType) => OpenCard(eventType, popup_player_info.GetPlayerInfo());

    /// <summary>
    /// The clicked control sits inside a row, so the record is taken from the row above it. Without
    /// such a row the result is null and OpenCard does nothing.
    /// </summary>
    public void VUIEvent_FriendsCardInfo(VUIControl? control, int eventType) =>
        OpenCard(eventType, control?.GetControlInParent<PopupFriendsItem>()?.GetPlayerInfo());

    public void VUIEvent_RankingInfoCard(VUIControl? control, int eventType) =>
        OpenCard(eventType, control?.GetControlInParent<PopupRankingItem>()?.GetPlayerInfo());

    void OpenCard(int eventType, VUICoopPlayerInfo? player)
    {
        if (player == null || !Clicked(eventType))
            return;

        popup_player_info.ShowInfoCard(player);
        PushClose(VUIEvent_CloseInfoCard);
        Send(Event.VUIEvent_InfoCard, player.id);
    }

    public void VUIEvent_CloseInfoCard(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, Card, VUIEvent_CloseInfoCard, ButtonSound);

    public void VUIEvent_ClickBefriend(VUIControl? control, int eventType) =>
        OnClick(eventType, () => Send(Event.VUIEvent_Befriend, Card.GetPlayerID()));

    public void VUIEvent_ClickTitleList(VUIControl? control, int eventType)
    {
        if (!Clicked(eventType))
            return;

        popup_player_info.ShowTitleList();
        PushClose(VUIEvent_HideTitleList);
    }

    /// <summary>Keeps the title that the player has.</summary>
    public void VUIEvent_HideTitleList(VUIControl? control, int eventType) =>
        CloseOnClick(eventType, Card.popup_title_list, VUIEvent_HideTitleList, ButtonSound);

    /// <summary>Takes the title that is chosen.</summary>
    public void VUIEvent_CloseTitleList(VUIControl? control, int eventType)
    {
        // Names VUIEvent_HideTitleList and not itself, since that is the handler
        // VUIEvent_ClickTitleList pushed. An id of 0 means nothing is chosen, so the list closes
        // and the title stays.
        if (!CloseOnClick(eventType, Card.popup_title_list, VUIEvent_HideTitleList, ButtonSound)
            || Card.popup_title_list.GetTitleID() is not (> 0 and var title))
            return;

        popup_player_info.UpdateTitle(title);
        Send(Event.VUIEvent_TitleChange, title);
    }

    public void VUIEvent_ClickStatus(VUIControl? control, int eventType)
    {
        // Only the player's own card opens the keyboard, which starts with the status shown there.
        if (Clicked(eventType) && Card.GetPlayerID() == popup_player_info.GetPlayerID())
            OpenKeyBoard(Card.GetStatusLabel().Text);
    }

    /// <summary>
    /// The prompt spells out the limit of 40, so it must change together with LongestStatus.
    /// </summary>
    void OpenKeyBoard(string text) => IphoneInputPlugin.GetInstance()
        .Open("Enter your status(max 40 letters or numbers)", text, LongestStatus, OnKeyBoardDone, StatusPattern);

    void OnKeyBoardDone(string text)
    {
        popup_player_info.UpdateStatus(text);
        Send(Event.VUIEvent_StatusChange, text);
    }
}

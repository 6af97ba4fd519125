using System.Globalization;

namespace Zelko;

/// <summary>A player's name card. It opens with what is known already, and is filled in as the answers come.</summary>
public class PopupInfoCard : MenuPopup
{
    /// <summary>The full width of the campaign's bar, in points.</summary>
    public const float ProgressWidth = 446;

    public VUIMeshSprite img_player;
    public VUILabel label_name;
    public VUILabel label_title;
    public VUILabel label_likes;
    public VUILabel label_rating;
    public VUILabel label_hunter_lv;
    public VUILabel label_hunter_exp;
    public VUIMeshSpriteSliced img_hunter_exp;
    public VUILabel label_progress;
    public VUIMeshSpriteSliced img_progress;
    public VUILabel label_status;
    public VUIButtonClick btn_title_change;
    public VUIButtonClick btn_status;
    public VUIButtonClick btn_befriend;
    public Role_Control m_RoleControl;
    public PopupTitleList popup_title_list;

    VUICoopPlayerInfo? coop_player_info;
    OrderedDictionary<int, string> title_list = [];

    public string GetPlayerID() => coop_player_info?.id ?? "";

    public VUILabel GetStatusLabel() => label_status;

    public void ShowTitleList(List<int> earned, int current) => popup_title_list.Show(title_list, earned, current);

    public void UpdateTitle(int titleID) => label_title.Text = title_list.GetValueOrDefault(titleID, CoopFaces.Unknown);

    public void Show(VUICoopPlayerInfo player, bool myself, OrderedDictionary<int, string> titles)
    {
        Show();
        (coop_player_info, title_list) = (player, titles);
        btn_title_change.SetShown(myself);
        btn_status.SetShown(myself);
        btn_befriend.SetShown(false);
        Draw(player);
    }

    public override void Hide()
    {
        base.Hide();
        popup_title_list.Hide();
        SetInfoNull();
    }

    /// <summary>Lets go of the player. The labels stay as they are, since the card is drawn anew whenever it opens.</summary>
    void SetInfoNull()
    {
        coop_player_info = null;
        m_RoleControl.SetRandomWeapon(false, null);
        m_RoleControl.Show(false);
    }

    /// <summary>The answer for a card that has been closed since, or exchanged for another player's, is passed over.</summary>
    public void SetInfo(VUICoopPlayerInfo news, bool canBefriend)
    {
        if (coop_player_info is not { } player || news.id != player.id)
            return;

        player.Merge(news);
        btn_befriend.SetShown(canBefriend);
        Draw(player);
    }

    void Draw(VUICoopPlayerInfo player)
    {
        img_player.ShowPortrait(player);
        label_name.Text = player.NameText();
        UpdateTitle(player.title_id);
        label_hunter_lv.Text = player.LevelText();
        img_hunter_exp.ShowExp(label_hunter_exp, player);
        label_rating.Text = player.RatingText();
        label_likes.Text = $"{player.likes}";
        label_status.Text = player.status;

        // Cut off and not rounded, so that 100% means all.
        label_progress.Text = string.Create(CultureInfo.InvariantCulture, $"{(int)(player.progress * 1000) / 10f}%");
        img_progress.Fill(ProgressWidth, player.progress);
        m_RoleControl.ShowHunter(player.role_info);
    }
}

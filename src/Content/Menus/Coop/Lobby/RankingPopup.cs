namespace Zelko.Content;

/// <summary>The rankings: two tabs over a table, and the player's own row under it.</summary>
static class RankingPopup
{
    // The middles of the columns, and the left edge of the names.
    const float Place = -164, Name = -138, Rank = 20, Rating = 76, Likes = 124, Card = 168;

    const float ListLine = -8;

    static readonly Vector2 RowSize = new(376, 25), ListSize = new(376, 128), TabSize = new(104, 21);

    public static PopupRanking Build(VUIControl screen, Scene_CoopMainMenu scene)
    {
        var popup = screen.Popup("Ranking", 404, 244, y: -14).Titled("RANKING");
        var body = popup.Body.Group("Table", 0, -4);
        var tabs = Controls.Row(0, 89, TabSize.X + 6,
            body.Tab(TabSize).Captioned("ALL HUNTERS").Calls(scene, nameof(scene.VUIEvent_ClickAllRanking)),
            body.Tab(TabSize).Captioned("FRIENDS").Calls(scene, nameof(scene.VUIEvent_ClickFriendsRanking)));
        Captions(body.Group("Captions", 0, 66));
        body.Slab("well", 0, ListLine, ListSize.X + 6, ListSize.Y + 6);
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_ClosePopupRanking));
        return popup.Becomes(new PopupRanking
        {
            btn_all = tabs[0],
            btn_friend = tabs[1],
            scrolllist_items_all = body.Rows("All", ListSize, ListLine).Calls(scene, nameof(scene.VUIEvent_AllRankingDrag)),
            scrolllist_items_friends =
                body.Rows("Friends", ListSize, ListLine).Calls(scene, nameof(scene.VUIEvent_FriendsRankingDrag)),
            label_friends_empty = body.Label("Waiting for the server...", 0, ListLine, 12, Tones.Mute),
            my_ranking = Row(body.Group("Own", 0, -94), scene, Tones.Gold),
            template_ranking_item = Controls.Template("Row", new VUIControlImpl { size = RowSize }, row => Row(row, scene, Tones.Text)),
        });
    }

    static void Captions(VUIControl line)
    {
        line.Text("HUNTER", Name, 0, 7.6f, Tones.Mute, Pivot.Left);
        foreach (var (caption, x) in new[] { ("PLACE", Place), ("HUNTER LV", Rank), ("RATING", Rating), ("ADMIRED", Likes) })
            line.Text(caption, x, 0, 7.6f, Tones.Mute);
    }

    static PopupRankingItem Row(VUIControl row, Scene_CoopMainMenu scene, Vector4 color)
    {
        var item = new PopupRankingItem
        {
            img_bg = row.Sliced("tab", 0, 0, RowSize.X, RowSize.Y - 1),
            img_ranking = row.Sprite("", Place),
            label_ranking = row.Label("", Place, 0, 12, color).Fitted(34),
            label_name = row.Label("", Name, 0, 12, color, Pivot.Left).Fitted(130).Verbatim(),
            label_hunter_lv = row.Label("", Rank, 0, 12, color).Fitted(40),
            label_rating = row.Label("", Rating, 0, 12, color).Fitted(52),
            label_likes = row.Label("", Likes, 0, 12, color).Fitted(40),
        };
        row.Key(Purpose.Crystal, "sign.search", 19, Card).Calls(scene, nameof(scene.VUIEvent_RankingInfoCard));
        return row.Add(item);
    }
}

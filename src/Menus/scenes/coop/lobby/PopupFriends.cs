namespace Zelko;

/// <summary>The player's friends, two to a row.</summary>
public class PopupFriends : MenuPopup
{
    /// <summary>From the middle of one tile to that of its neighbour.</summary>
    public const float TilePitch = 190;

    const int TilesPerRow = 2;

    public VUIScrollList scrollist_items;
    public VUIControl template_group;
    public PopupFriendsItem template_item;
    public VUILabel label_friends_empty;

    public void SetEmptyStr(string text) => label_friends_empty.Text = text;

    public void SetInfo(IEnumerable<VUICoopPlayerInfo> friends, OrderedDictionary<int, string> titles)
    {
        scrollist_items.Clear(deleteObj: true);
        foreach (var pair in friends.Chunk(TilesPerRow))
        {
            var row = template_group.Copy(parent: scrollist_items.Node);
            foreach (var (column, friend) in pair.Index())
            {
                var tile = template_item.Copy(parent: row.Node);
                tile.Node.LocalPosition = Vector3.UnitX * (column - 0.5f) * TilePitch;
                tile.SetInfo(friend, titles);
            }
            scrollist_items.Add(row);
        }
        label_friends_empty.Node.Active = scrollist_items.GetChildList().Count == 0;
    }
}

public class PopupFriendsItem : Component
{
    public VUIMeshSprite img_role;
    public VUILabel label_name;
    public VUILabel label_title;

    VUICoopPlayerInfo? coop_player_info;

    public VUICoopPlayerInfo? GetPlayerInfo() => coop_player_info;

    public void SetInfo(VUICoopPlayerInfo friend, OrderedDictionary<int, string> titles)
    {
        coop_player_info = friend;
        img_role.ShowPortrait(friend);
        label_name.Text = friend.name;
        label_title.Text = titles.GetValueOrDefault(friend.title_id, "");
    }
}

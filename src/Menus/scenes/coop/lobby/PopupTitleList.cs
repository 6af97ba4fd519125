namespace Zelko;

/// <summary>The titles that the player has earned, of which the one in the middle is chosen.</summary>
public class PopupTitleList : MenuPopup
{
    public VUIScrollListEx scroll_list;
    public VUIGrid grid_items;
    public PopupTitleListItem template_item;

    /// <summary>No title is earned while the lobby is open, so the rows are made once.</summary>
    public void Show(OrderedDictionary<int, string> titles, List<int> earned, int current)
    {
        if (scroll_list.items_list.Count == 0)
            Build(titles, earned);
        if (scroll_list.items_list.Find(item => item.Get<PopupTitleListItem>()?.title_id == current) is { } row)
            scroll_list.SetNowItem(row);
        Show();
    }

    /// <summary>0 when there is none to choose.</summary>
    public int GetTitleID() => scroll_list.GetNowItem()?.Get<PopupTitleListItem>()?.title_id ?? 0;

    void Build(OrderedDictionary<int, string> titles, List<int> earned)
    {
        foreach (int id in earned.Where(titles.ContainsKey))
        {
            var item = template_item.Copy(parent: grid_items.Node);
            item.SetInfo(id, titles[id]);
            item.Node.SetLayerWithChildren(VUI.ClippedLayer);
            scroll_list.Add(item.Node);
        }
        grid_items.Reposition();
    }
}

public class PopupTitleListItem : Component
{
    public VUILabel label_title;

    public int title_id { get; private set; }

    public void SetInfo(int id, string name) => (title_id, label_title.Text) = (id, name);
}

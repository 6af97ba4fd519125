namespace Zelko;

/// <summary>Lists the other games that have an address to go to.</summary>
public class PopupPopularize : MenuPopup
{
    /// <summary>Lays out the entries, which are its children.</summary>
    public VUIGrid grid;

    public void SetTitles(List<PopularizeType> titles)
    {
        foreach (var entry in grid.Node.GetAllBelow<PopupPopularizeItem>(inactiveToo: true))
            entry.Node.Active = titles.Contains(entry.GetPopularizeType());
        grid.Reposition();
    }

    public void Show(bool show)
    {
        if (show)
            Show();
        else
            Hide();
    }
}

/// <summary>One game of the list; its button is its child.</summary>
public class PopupPopularizeItem : Component
{
    public PopularizeType popuplarize_type;

    public PopularizeType GetPopularizeType() => popuplarize_type;
}

namespace Zelko;

/// <summary>The black market's carousel of offers.</summary>
public class ScrollList_BlackMarket : Component
{
    public VUIGrid grid_scrolllist;
    public BlackMarketItem template_item;
    public VUIScrollListCircle scrolllist;

    BlackMarketItem? item_choose;

    protected override void OnFrame() => item_choose = ShopTile.Follow(item_choose, scrolllist);

    public void SetItems(List<VUIBlackMarketItem> offers)
    {
        foreach (var offer in offers)
        {
            var tile = template_item.Copy(parent: grid_scrolllist.Node);
            tile.SetInfo(offer);
            scrolllist.Add(tile.Node);
        }

        scrolllist.ResetGrid();
        scrolllist.SetItemList();
    }
}

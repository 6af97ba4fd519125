namespace Zelko;

/// <summary>An offer's tile.</summary>
public class BlackMarketItem : ShopTile
{
    VUIBlackMarketItem m_BlackMarketItem;

    public void SetInfo(VUIBlackMarketItem offer)
    {
        m_BlackMarketItem = offer;
        img_bg.ShowPicture(offer.PicturePath(offer.m_nItemID));
        DoUnChoose();
    }

    public VUIBlackMarketItem GetInfo() => m_BlackMarketItem;
}

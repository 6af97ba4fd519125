namespace Zelko;

/// <summary>Tells what an item's next level brings, and what it costs in materials and money.</summary>
public class PopupWeaponUpdate : PricedPopup
{
    /// <summary>A recipe takes so many materials at most.</summary>
    public const int MaterialSlots = 4;

    public VUILabel label_title;
    public VUILabel label_now;
    public VUILabel label_introduce;
    public LevelStarsEx level_stars;
    public VUIMeshSprite img_item;
    public GoodsNeedItem[] m_arrGoodsNeedItem;

    public void ShowWeaponUpdate() => Show();

    public void HideWeaponUpdate() => Hide();

    public void SetInfo(VUIWeaponAttributeInfo? item)
    {
        if (item?.GetNext() is not { } next)
        {
            Log.Warning(item == null ? "no m_attribute_info!" : $"error!you reach max level! item {item.m_nID}");
            return;
        }

        Clear();
        label_title.Text = item.m_sName;
        label_now.Text = item.Get(item.m_nLevel)?.m_sLevelupDesc ?? "Not made yet";
        label_introduce.Text = next.m_sLevelupDesc;
        level_stars.ShowAfter(label_title, item.m_nLevel);
        img_item.ShowPicture(item.PicturePath(item.m_nID));
        ShowPrice(next.m_Price, item.m_bUnlock ? item.m_fDiscount : 1);
        foreach (var (slot, need) in m_arrGoodsNeedItem.Zip(next.m_ltGoodsNeed))
            slot.ShowGoodsNeedItem(need.m_nID, VUIMappingInfo.Instance().GetMaterialCount(need.m_nID), need.m_nNeedCount);
        MenuParts.CenterRow(m_arrGoodsNeedItem, next.m_ltGoodsNeed.Count);
    }

    public void Clear()
    {
        Array.ForEach(m_arrGoodsNeedItem, slot => slot.HideGoodsNeedItem());
        HidePrice();
    }

    /// <summary>Flashes over the count of a material that has just been bought.</summary>
    public void CelebrateGoods(int materialID) =>
        Array.Find(m_arrGoodsNeedItem, slot => slot.img_goods.GetGoodsID() == materialID)?.PlayGoodsEffect();
}

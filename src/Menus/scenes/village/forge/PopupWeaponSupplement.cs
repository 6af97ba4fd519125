/*
 * Fills the dialog that sells missing materials and gold for crystals in one go. The popup looks
 * up each material, picks the note and the place of the price, and leaves the drawing of tiles and
 * price row to PopupWeaponSupplementGoods. It only displays the offer: PopupWeapon keeps the
 * record, and the purchase is booked from there.
 */
namespace Zelko;

/// <summary>Offers all that an item's next level lacks, at once, for crystals.</summary>
public class PopupWeaponSupplement : MenuPopup
{
    public PopupSkillUpdateBuy btn_buy;
    public PopupWeaponSupplementGoods supplement_goods;

    /// <summary>Says what the crystals pay for besides the materials on show.</summary>
    public VUILabel label_note;

    public void SetSupplementInfo(VUISupplementInfo supplement)
    {
        // Tiles and price of the offer before are wiped first, because a shorter offer does not
        // overwrite all of them and a price of zero draws no row.
        supplement_goods.ClearInfo();
        // The index counts all goods, so a material that the mapping does not know leaves its tile
        // blank instead of moving the others up.
        foreach (var (index, goods) in supplement.goods_list.Index())
            if (VUIMappingInfo.Instance().GetMaterial(goods.m_nMaterialID) is { } material)
                supplement_goods.SetGoodsInfo(index, goods.m_nMaterialID, goods.m_nMaterialCount, material.m_nQuality);
        supplement_goods.Center(supplement.goods_list.Count);

        // The first note that fits wins: gold in the offer comes before the hint about common
        // materials, even when both apply.
        label_note.Text = Note(supplement);
        int price = supplement.m_nTotalCrystalCost;
        // With goods on show the price stands below the tiles. If only gold is lacking there are
        // no tiles, and the price takes their place in the middle.
        if (price != 0 && supplement.goods_list.Count > 0)
            supplement_goods.SetPriceInfo(price, UnitType.Crystal);
        else if (price != 0)
            supplement_goods.SetOnlyPriceInfo(price, UnitType.Crystal);
        btn_buy.SetBtnText(price, UnitType.Crystal);
    }

    /// <summary>Crystals are rare, so nobody should spend them on what the dialog before this one sells for gold.</summary>
    static string Note(VUISupplementInfo supplement) => supplement switch
    {
        { m_nGold: > 0 } => $"The crystals also buy the {supplement.m_nGold} gold that you lack.",
        _ when supplement.goods_list.Exists(goods => CostsGold(goods.m_nMaterialID)) => "Common materials cost only gold on the anvil.",
        _ => "Hunt for it, or buy it all with crystals.",
    };

    /// <summary>
    /// An unknown material counts as not sold for gold.
    /// </summary>
    static bool CostsGold(int materialID) =>
        VUIMappingInfo.Instance().GetMaterial(materialID) is { m_PurchasePrice.unit_type: UnitType.Gold };
}

/// <summary>The tiles of the missing materials, with a row for their price.</summary>
public class PopupWeaponSupplementGoods : Component
{
    const float RowBelowTiles = -44;

    public VUIMeshSprite[] m_arrGoodsIcon;
    public VUIMeshSprite[] m_arrGoodsBG;
    public VUILabel[] m_arrGoodsNum;

    /// <summary>Each holds the three parts of one tile.</summary>
    public VUIControl[] m_arrTile;

    public VUIMeshSprite img_price_unit;
    public VUILabel label_price_value;

    public void ClearInfo()
    {
        // Icon, background and number are reached with the tile's index, so these arrays need at
        // least as many entries as there are tiles.
        for (int i = 0; i < m_arrTile.Length; i++)
        {
            m_arrGoodsIcon[i].ClearPicture();
            m_arrGoodsBG[i].texture = m_arrGoodsNum[i].Text = "";
        }
        img_price_unit.texture = label_price_value.Text = "";
    }

    public void SetGoodsInfo(int index, int materialID, int count, GoodsQualityType quality)
    {
        // Goods beyond the last tile are not drawn: with four tiles, index 4 is dropped. Their
        // cost is still part of the total.
        if (index < 0 || index >= m_arrTile.Length)
            return;

        m_arrGoodsIcon[index].ShowMaterial(materialID);
        // A quality outside the enum gets the Quality01 background.
        m_arrGoodsBG[index].ShowQuality(Enum.IsDefined(quality) ? quality : GoodsQualityType.Quality01);
        m_arrGoodsNum[index].Text = $"{count}";
    }

    public void Center(int tiles) => MenuParts.CenterRow(m_arrTile, tiles);

    public void SetPriceInfo(int price, UnitType unit) => ShowPrice(price, unit, RowBelowTiles);

    public void SetOnlyPriceInfo(int price, UnitType unit) => ShowPrice(price, unit, 0);

    void ShowPrice(int price, UnitType unit, float y)
    {
        img_price_unit.ShowUnit(unit);
        label_price_value.Text = $"{price}";
        // Both parts go to x 0 at the wanted height before CenterPair arranges them, so an earlier
        // price leaves no offset. The text is already set by then.
        img_price_unit.Node.MoveTo(0, y);
        label_price_value.Node.MoveTo(0, y);
        MenuParts.CenterPair(label_price_value, img_price_unit);
    }
}

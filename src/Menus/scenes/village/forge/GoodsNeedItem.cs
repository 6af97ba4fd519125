namespace Zelko;

/// <summary>One material of a recipe: how many are held and needed, and a button that buys those that are missing.</summary>
public class GoodsNeedItem : Component
{
    /// <summary>The place in the recipe's list.</summary>
    public int m_nIndex = -1;

    public VUILabel label_name;
    public VUILabel label_goods_need;
    public GoodsNeedItemBuy btn_buy;
    public GoodsNeedItemImg img_goods;
    public SceneNode go_goods_effect;

    public bool IsShort => btn_buy.Node.Active;

    protected override void OnWake() => btn_buy.m_nIndex = m_nIndex;

    public void ShowGoodsNeedItem(int materialID, int have, int need)
    {
        if (VUIMappingInfo.Instance().GetMaterial(materialID) is not { } material)
            return;

        Node.Active = true;
        label_name.Text = material.m_sName;
        label_goods_need.Text = VUITool.StringFormat(have < need ? "{color:FF0000FF}{0}{color}/{1}" : "{color}{0}{color}/{1}", have, need);
        if (have < need)
            btn_buy.SetInfo(material.m_PurchasePrice.Times(need - have));
        else
            btn_buy.HideInfo();
        img_goods.SetInfo(materialID, material.m_nQuality, material.m_sName);
    }

    public void HideGoodsNeedItem() => Node.Active = false;

    public void SetDefaultParam() => label_goods_need.Text = "";

    public void PlayGoodsEffect() => label_goods_need.Node.Flash(go_goods_effect, new(-8, 0, -0.1f));

    public GoodsNeedItemBuy GetGoodsNeedItemBuy() => btn_buy;
}

/// <summary>The face of the button that buys what is missing of one material.</summary>
public class GoodsNeedItemBuy : PopupPriceBtn
{
    public int m_nIndex = -1;

    public void SetInfo(VUIPriceInfo price)
    {
        Node.Active = true;
        SetInfo(price.price, price.unit_type);
    }

    public void HideInfo() => Node.Active = false;
}

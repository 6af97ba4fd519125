namespace Zelko;

/// <summary>What the stash shows. It books each sale and purchase on its own copy of the record, and need not ask again.</summary>
public class Popup_Stash : Component
{
    public PageFrame_Stash page_frame;
    public VUILabel label_capacity;
    public FilledSprite img_capacity;
    public VUIButtonClick btn_add;
    public Popup_Capacity_Stash go_capacity_add;

    /// <summary>What is told of the chosen material, and what stands there while none is chosen.</summary>
    public SceneNode go_chosen, go_nothing;

    public GoodsNeedItemImg img_chosen;
    public VUILabel label_name;
    public VUILabel label_held;
    public VUILabel label_price;
    public VUIMeshSprite img_price;
    public Btn_Search_Sell btn_search;
    public Btn_Search_Sell btn_sell;
    public Sell_Stash go_sell;

    VUIStashInfo stash_info = new();
    Btn_Select_Stash? goods_control;

    public VUIGoodsInfo? ChosenGoods => goods_control?.GetGoodsInfo();

    protected override void OnStart() => ShowChosen();

    /// <param name="invokeObject">The node of the scene's controller, which the materials' buttons call.</param>
    public void SetInfo(VUIStashInfo info, SceneNode invokeObject)
    {
        stash_info = info;
        ShowCapacity();
        page_frame.AddPage(info.goods_info_list, invokeObject);
    }

    void ShowCapacity()
    {
        SetCapacityInfo(stash_info.GetNowCapacity(), stash_info.GetStashLevelInfo()?.max_capacity ?? 0);
        btn_add.SetShown(!stash_info.IsStashLevelMax());
    }

    public void SetCapacityInfo(int used, int maximum)
    {
        label_capacity.Text = VUITool.ColorString($"{used}", maximum < used ? Colors.Red : Colors.White) + $"/{maximum}";
        img_capacity.Fill = Maths.Rate(0, maximum, used);
    }

    public void SetGoodsControl(Btn_Select_Stash? control)
    {
        if (control == goods_control)
            return;

        goods_control = control;
        ShowChosen();
    }

    public Btn_Select_Stash? GetGoodsControl() => goods_control;

    /// <summary>A material that the player lacks cannot be sold, but is named and can be searched for.</summary>
    void ShowChosen()
    {
        var goods = ChosenGoods;
        (go_chosen.Active, go_nothing.Active) = (goods != null, goods == null);
        btn_search.SetEnabled(goods != null);
        btn_sell.SetEnabled(goods is { count: > 0 });
        if (goods == null)
            return;

        img_chosen.SetInfo(goods.id, goods.quality, goods.name);
        label_held.Text = goods.count > 0 ? $"You have {goods.count}" : "You have none";
        SetPriceText(goods.name, goods.price_info ?? new());
    }

    public void SetPriceText(string name, VUIPriceInfo price)
    {
        label_name.Text = name;
        label_price.Text = $"{price.price}";
        img_price.ShowUnit(price.unit_type);
    }

    /// <summary>False when there is nothing to sell.</summary>
    public bool ShowSell()
    {
        if (ChosenGoods is not { count: > 0, price_info: { } price } goods)
            return false;

        go_sell.label_title.Text = goods.name.ToUpperInvariant();
        go_sell.SetParam(goods.count, price);
        go_sell.Show();
        return true;
    }

    /// <summary>Books the sale that was offered, and answers what it has brought in.</summary>
    public VUIPriceInfo UpdateSellGoods()
    {
        if (ChosenGoods is { } goods)
            goods_control?.SetSellInfo(goods.count - go_sell.GetCountNow());
        ShowChosen();
        ShowCapacity();
        return go_sell.GetTotalPrice();
    }

    /// <summary>False when the stash cannot grow.</summary>
    public bool ShowCapacityAdd()
    {
        if (stash_info.IsStashLevelMax() || stash_info.GetStashLevelInfo() is not { } step)
            return false;

        go_capacity_add.SetInfo(step.price_info, step.introduce);
        go_capacity_add.Show();
        return true;
    }

    /// <summary>Books the next size, and answers what it has cost.</summary>
    public VUIPriceInfo AddCapacity()
    {
        var price = stash_info.GetStashLevelInfo()?.price_info ?? new();
        stash_info.level++;
        ShowCapacity();
        return price;
    }
}

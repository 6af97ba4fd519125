namespace Zelko;

/// <summary>The button that unlocks or buys the chosen hunter.</summary>
public class PopupRoleBtnBuy : ActionButton
{
    public enum PopupRoleBuyState { State_Unlock, State_Buy, State_Disable }

    PopupRoleBuyState btn_state;

    public PopupRoleBuyState GetState() => btn_state;

    public void SetStateUnlock() => SetState(PopupRoleBuyState.State_Unlock, "UNLOCK");

    public void SetStateBuy() => SetState(PopupRoleBuyState.State_Buy, "BUY");

    public void SetStateDisable() => SetState(PopupRoleBuyState.State_Disable, "");

    void SetState(PopupRoleBuyState state, string caption)
    {
        btn_state = state;
        Offer(caption);
    }
}

/// <summary>The icons of a hunter's own skills; skills beyond the icons are not shown.</summary>
public class RoleActiveSkill : Component
{
    public List<BtnItem_Item> btn_active_skill_list = [];

    public void SetInfo(List<VUIPopupInfo> skills)
    {
        foreach (var (index, icon) in btn_active_skill_list.Index())
        {
            icon.Node.Active = index < skills.Count;
            icon.SetInfo(skills.ElementAtOrDefault(index), animate: false, custom: true);
        }
    }
}

public class PopupRoleUnlock : UnlockDialog
{
    public void SetInfo(ScrollList_RoleItem tile)
    {
        if (tile.GetRoleInfo().unlock_price is { } price)
            Ask("WOULD YOU LIKE TO UNLOCK THIS CHARACTER EARLY?", price);
    }
}

/// <summary>Offers a hunter for a price, or for nothing to those who have a promoted application.</summary>
public class PopupRoleBuy : OfferDialog
{
    public VUIButtonClick btn_claim;

    public void SetInfo(ScrollList_RoleItem tile)
    {
        var role = tile.GetRoleInfo();
        Describe(role.name, role.introduce);
        btn_claim.SetShown(role.is_active_buy);
        btn_claim.Disable(!role.can_active_buy);
        if (role is { is_active_buy: false, do_buy_price: { } price })
        {
            ShowPrice(price, role.discount);
            return;
        }

        HidePrice();
        img_sale_sign.Node.Active = label_sale_sign.Node.Active = true;
        label_sale_sign.Text = "FREE";
    }
}

namespace Zelko;

/// <summary>The face of a dialog's buy button.</summary>
public class PopupSkillUpdateBuy : PopupPriceBtn
{
    public void SetBtnText(int price, UnitType unit) => SetInfo(price, unit);
}

/// <summary>The face of the button that buys room in the stash.</summary>
public class PopupAddBtnBuy : PopupSkillUpdateBuy;

/// <summary>The face of the forge's buy button, which can show a word as well.</summary>
public class PopupWeaponUpdateBuy : PopupSkillUpdateBuy
{
    public void SetBtnText(string text) => SetInfo(text);
}

/// <summary>The face of a buy button during a sale: the reduced price beside the full one, which is struck through.</summary>
public class PopupWeaponUpdateSaleBuy : Component, IPriced
{
    public ImgPrice price;
    public ImgPrice old_price;

    /// <summary>One unit long; it is stretched over the full price.</summary>
    public SceneNode stroke;

    public bool CostsCrystals { get; private set; }

    public void SetBtnText(int oldPrice, UnitType oldUnit, int newPrice, UnitType newUnit)
    {
        CostsCrystals = newUnit == UnitType.Crystal;
        price.SetInfo(newPrice, newUnit);
        old_price.SetInfo(oldPrice, oldUnit);
        stroke.MoveTo(old_price.label_value.Node.LocalPosition.X, 0);
        stroke.LocalScale = stroke.LocalScale with { X = old_price.label_value.TextWidth() + 3 };
    }
}

/*
 * Fills one copied row entry from an offer: name, picture, old and discounted price, badge and
 * link. A discount of 0 reads "Free" on a badge texture of its own, and other discounts take their
 * words from PricedPopup.
 */
namespace Zelko;

/// <summary>One offer of the sale: its picture, its two prices, and the link to its shop.</summary>
public class Popup_Sale_Item : Component
{
    const string img_off_texture01 = "sale_onsalebiaoqian", img_off_texture02 = "sale_onsalebiaoqian2";

    public VUIMeshSprite img_item;
    public VUILabel label_old_price;
    public VUIMeshSprite img_old_price_unit;
    public VUILabel label_current_price;
    public VUIMeshSprite img_current_price_unit;
    public VUILabel label_off;
    public VUIFrameSprite img_off;
    public VUIButtonClick btn_link;
    public VUILabel label_name;

    /// <summary>
    /// Null until DoCreate has run; GetSaleInfo hands out this same offer.
    /// </summary>
    VUISingleSaleInfo? single_sale_info;

    public VUISingleSaleInfo? GetSaleInfo() => single_sale_info;

    public void DoCreate(VUISingleSaleInfo offer, SceneNode invokeObject)
    {
        single_sale_info = offer;
        label_name.Text = offer.name;
        ShowPicture(offer);

        var price = offer.old_price_info;
        label_old_price.Text = $"{price.price}";
        label_current_price.Text = $"{price.Discounted(offer.discount).price}";
        // Both prices show the old price's unit, so a discount changes the amount alone.
        img_old_price_unit.ShowUnit(price.unit_type);
        img_current_price_unit.ShowUnit(price.unit_type);
        (label_off.Text, img_off.texture) =
            offer.discount == 0 ? ("Free", img_off_texture02) : (PricedPopup.SaleText(offer.discount), img_off_texture01);
        btn_link.Bind(invokeObject, nameof(Scene_MainMenu), nameof(Scene_MainMenu.VUIEvent_ClickSaleLink));
    }

    void ShowPicture(VUISingleSaleInfo offer)
    {
        var mapping = VUIMappingInfo.Instance();
        // The order matters: roles and skills go by id even if they carry an icon, while for a
        // weapon the icon comes before the texture mapped from its id. An offer that fits no case
        // leaves img_item as the template had it.
        switch (offer)
        {
            case { sale_type: OnSaleType.Role }: img_item.ShowFrame(mapping.GetRoleTexture(offer.id)); break;
            case { sale_type: OnSaleType.Skill }: img_item.ShowPicture(MenuPictures.Skills + mapping.GetSkillTexture(offer.id)); break;
            case { icon: not "" }: img_item.ShowPicture(MenuPictures.Weapons + offer.icon); break;
            case { sale_type: OnSaleType.Weapon }: img_item.ShowPicture(MenuPictures.Weapons + mapping.GetWeaponTexture(offer.id)); break;
        }
    }
}

/*
 * Opens and closes the purchase dialogs and carries granted purchases over to what is shown.
 * Scene_Forge calls the booking methods only for answers that report success, so nothing here asks
 * whether a purchase is allowed. Money goes through the scene's Pay and the top bar, materials
 * through the shared mapping, and the level into the chosen catalogue record. An upgrade ends by
 * opening an announcement; the stars, the swelling figure and the way to the camp follow when the
 * scene closes it.
 */
namespace Zelko;

// The dialogs of a purchase, and booking what the data server has granted on the balances, counts and levels that are shown.
public partial class PopupWeapon
{
    /// <summary>
    /// The offer in the open supplement dialog, or null when there is none. Both the click that
    /// accepts it and the booking of the answer read it, so it must outlive the request.
    /// </summary>
    VUISupplementInfo? m_SupplementInfo;

    public void OpenWeaponUpdate()
    {
        popup_weapon_update.ShowWeaponUpdate();
        popup_weapon_update.SetInfo(m_curWeaponAttributeInfo);
    }

    public void CloseWeaponUpdate() => popup_weapon_update.HideWeaponUpdate();

    public void OpenWeaponSupplement(VUISupplementInfo supplement)
    {
        m_SupplementInfo = supplement;
        popup_weapon_supplement.SetSupplementInfo(supplement);
        popup_weapon_supplement.Show();
    }

    public void CloseWeaponSupplement()
    {
        m_SupplementInfo = null;
        popup_weapon_supplement.Hide();
    }

    public VUISupplementInfo? GetSupplementInfo() => m_SupplementInfo;

    public void OnGoodsBuy(int materialID, int count)
    {
        // For an unknown material nothing is paid and nothing is added.
        if (Mapping.GetMaterial(materialID) is not { m_PurchasePrice: var each })
            return;

        // Pays for the whole batch: at a price of 50, three pieces cost 150 and raise the count by
        // 3.
        scene_forge.Pay(each.Times(count));
        AddMaterial(materialID, count);
        // Refilled after the count has risen, because the dialog reads the counts from the
        // mapping. The flash comes after that, as it looks for the slot that shows this material.
        popup_weapon_update.SetInfo(m_curWeaponAttributeInfo);
        popup_weapon_update.CelebrateGoods(materialID);
    }

    public void OnSupplementSuccess()
    {
        if (m_SupplementInfo is not { } supplement)
            return;

        // The gold is credited rather than spent, as the upgrade still takes its full price later.
        // With 300 gold and 200 in the offer, the bar shows 500.
        top_bar.SetGoldValue(top_bar.GetGoldValue() + supplement.m_nGold);
        scene_forge.Pay(new(supplement.m_nTotalCrystalCost, UnitType.Crystal));
        supplement.goods_list.ForEach(goods => AddMaterial(goods.m_nMaterialID, goods.m_nMaterialCount));
    }

    public void OnUpgradeWeapon(int itemID, int newLevel)
    {
        // The answer is booked only if its item is still the chosen one and has a record for the
        // new level; otherwise nothing changes.
        if (m_curWeaponAttributeInfo is not { } item || item.m_nID != itemID || item.Get(newLevel) is not { } level)
            return;

        // Price and materials are those of the level just reached, not of the one left behind.
        // Materials are booked as negative counts, so holding 5 and needing 3 leaves 2.
        scene_forge.Pay(level.m_Price.Discounted(item.m_fDiscount));
        level.m_ltGoodsNeed.ForEach(need => AddMaterial(need.m_nID, -need.m_nNeedCount));
        // Raised before SetInfo, which picks the stars, the figures and the button by this level.
        item.m_nLevel = newLevel;
        unlock_blink.OpenBlinkWeapon(newLevel == 1 ? "Purchase complete!" : "Upgrade complete!", custom: true, item.PicturePath(itemID));
        SetInfo(item);
    }

    static void AddMaterial(int id, int count) => Mapping.SetMaterialCount(id, Mapping.GetMaterialCount(id) + count);

    public void CloseBlink() => unlock_blink.CloseBlink();

    public void StarsBlink()
    {
        level_stars.ShowAfter(label_title, m_curWeaponAttributeInfo?.m_nLevel ?? 0, blink: true);
        scene_forge.PlaySound(MenuScene.LevelUpSound);
    }

    /// <summary>Lets the figure swell that the purchase has raised.</summary>
    public void OpenValueAnimation()
    {
        if (m_curWeaponAttributeInfo is not { } item || item.Get() is not { } level)
            return;

        if (item.IsWeapon())
        {
            label_info_weapon.SetDamage(level.m_nDamage);
            label_info_weapon.OpenDamageAnimation();
        }
        else
        {
            label_info_weapon.SetDef(level.m_nDefence);
            label_info_weapon.OpenDefAnimation();
        }
    }

    /// <summary>What has just been crafted is of no use before it is packed.</summary>
    public void ShowGoEquipAfterBuy()
    {
        scene_forge.PlaySound(MenuScene.ButtonSound);
        // Level 1 is reached by crafting, so upgrades to higher levels do not bring up the way to
        // the camp.
        if (m_curWeaponAttributeInfo is { m_nLevel: 1 })
            scene_forge.ShowGoEquip();
    }
}

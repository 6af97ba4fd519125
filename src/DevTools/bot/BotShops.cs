/*
 * Turns the state of an open house and the bot's plan into one short pointer deed, such as a click
 * or a turn of the wheel. Nothing is remembered between calls: BotVillage runs the deed to its end
 * and asks again, and the screen then decides the next step. The plan's goals stay fixed but are
 * compared with the live save, so a purchase or sale moves the work on.
 */
using static Zelko.MenuPointer;
using Deed = System.Collections.Generic.IEnumerable<Zelko.Engine.Wait>;

namespace Zelko;

/// <summary>The next thing to do with the pointer in each of the village's houses, or null when the errand there is done.</summary>
public static class BotShops
{
    public static Deed? InForge(Scene_Forge forge, BotPlan plan)
    {
        var bench = forge.popup_weapon;
        if (plan.Craft is not { } id || bench.CategoryOf(id) is not { } category || bench.ShownList is not { } carousel)
            return null;

        if (bench.popup_weapon_update.IsShown)
            return bench.m_curWeaponAttributeInfo?.m_nID == id
                ? ClickFirst(nameof(Scene_Forge.VUIEvent_WeaponGoodsBuy), nameof(Scene_Forge.VUIEvent_WeaponUpdate))
                : ClickFirst(nameof(Scene_Forge.VUIEvent_CloseWeaponUpdate));

        var ids = carousel.Tiles.Select(tile => tile.GetWeaponAttributeInfo().m_nID).ToList();
        if (!ids.Contains(id))
            return Click(bench.weapon_kind_item.Get(bench.weapon_kind_item.GetIndex(category))!);

        // With the wanted tile at 5 and the current one at 2, the difference is 3 and the wheel
        // turns by -1. Later calls repeat this until it is 0, when Turn gives null and the popup
        // is opened.
        return Turn(carousel.scroll_list_ex, ids.IndexOf(id) - carousel.scroll_list_ex.GetNowIndex())
            ?? ClickFirst(nameof(Scene_Forge.VUIEvent_OpenWeaponUpdate));
    }

    public static Deed? InSkillShop(Scene_Skill shop, BotPlan plan)
    {
        if (plan.Skill is not { } id || shop.popup_skill.scroll_skill.GetScrollListChoose() is not { } row)
            return null;

        var ids = row.Node.GetAllBelow<ScrollList_SkillItem>().ConvertAll(tile => tile.GetSkillID());
        // Opening the popup comes last, so it is clicked only when neither buying nor updating can
        // be.
        return Turn(row, ids.IndexOf(id) - ids.IndexOf(shop.popup_skill.GetSkillID())) ?? ClickFirst(
            nameof(Scene_Skill.VUIEvent_SkillBuy), nameof(Scene_Skill.VUIEvent_SkillUpdate), nameof(Scene_Skill.VUIEvent_OpenSkillUpdate));
    }

    public static Deed? InCamp(Scene_Equip camp, BotPlan plan)
    {
        var (gear, skills, wanted) = (camp.m_PopupShow_Equip, camp.m_PopupShow_PassiveSkill, plan.Wanted);
        // Wearables are paired with every slot; a pair counts only if the popup has a cell with
        // that ID for the slot's type.
        var frame = camp.popup_equip_frame;
        (BtnItem_Item Slot, Popup_Show Popup, int ID)[] wishes =
        [
            .. frame.items_weapon.m_arrItem.Select(slot => (slot, gear, wanted.GetSelectWeapon(slot.index))),
            .. camp.m_arrButtonSkill.Select(slot => (slot, skills, wanted.GetSelectPassiveSkill(wanted.CurCharID, slot.index))),
            .. frame.Slots.SelectMany(slot => BotPlan.Wearables(wanted).Select(id => (slot, gear, id))),
        ];

        // While a popup is open, only wishes for its own slot count; with none open, all slots do.
        var open = new[] { gear, skills }.FirstOrDefault(popup => popup.IsShown)?.m_ButtonItem;
        foreach (var (slot, popup, id) in wishes.Where(wish => wish.Slot.GetNowEquipID() != wish.ID && (open ?? wish.Slot) == wish.Slot))
            if (popup.select_group?.Cells(slot.nPopupType).Find(cell => cell.GetInfo().texture_id == id) is { } cell)
                return popup.IsShown ? Pick(popup, cell)
                    : Click(slot.Node.ActiveInTree ? slot.btn_control : frame.TabButtonOf(slot.nPopupType));
        return null;
    }

    /// <summary>
    /// The cell is selected first, and a later call, finding it selected, presses equip.
    /// </summary>
    static Deed Pick(Popup_Show popup, BtnSelect_Item cell) =>
        popup.m_SelectItem == cell ? Click(popup.btn_equip!) : Reach(cell.Button, popup.select_group!.Get(popup.m_nPopupType)!);

    public static Deed? InStash(Scene_Stash scene, BotPlan plan)
    {
        var stash = scene.popup_stash;
        if (plan.Sale is not { } id)
            return null;

        // With 10 in the stack and a surplus of 3, plus is clicked until the count reads 3, then
        // sell.
        if (stash.go_sell.IsShown)
            return ClickFirst(
                stash.go_sell.GetCountNow() >= plan.Surplus(id) ? nameof(Scene_Stash.VUIEvent_Sell)
                : stash.ChosenGoods?.count == plan.Surplus(id) ? nameof(Scene_Stash.VUIEvent_SellAll)
                : nameof(Scene_Stash.VUIEvent_SellPlus));
        if (stash.ChosenGoods?.id == id)
            return ClickFirst(nameof(Scene_Stash.VUIEvent_OpenSell));

        var pages = stash.page_frame;
        var heap = pages.Node.GetAllBelow<Btn_Select_Stash>().Find(button => button.GetGoodsInfo()?.id == id);
        // A heap that cannot be clicked is sought by turning the page toward the side on which it
        // lies.
        return heap == null ? null
            : CanClick(heap.Node.Get<VUIButton>()!) ? Click(heap)
            : Click(heap.Node.Position.X > pages.Node.Position.X ? pages.btn_next : pages.btn_previous);
    }

    /// <summary>Clicks a button of a list, or wheels the list toward it.</summary>
    public static Deed Reach(VUIButton button, VUIScrollList list)
    {
        var way = button.Node.Position - list.Node.Position;
        // A button further right gives a negative value, one higher up a positive one; only the
        // sign is used, one notch a call.
        float back = list.arrangement == VUIScrollList.Arrangement.Vertical ? way.Y : -way.X;
        return CanClick(button) ? Click(button) : Wheel(PixelOf(list.Node), MathF.Sign(back));
    }

    static Deed? Turn(Component row, int tiles) => tiles == 0 ? null : Wheel(PixelOf(row.Node), -Math.Sign(tiles));
}

/*
 * Builds the tavern screen, where hunters are looked at, unlocked and bought. LayOut has Table
 * make the PopupRole, then hangs the plinth, the dialogs, the skill card and the announcement on
 * it. Some parts are borrowed: the skill slot comes from CampScene, the card from LoadoutPopup and
 * the dialogs from ShopParts. Clicks go to Scene_Tavern through the names of its event methods.
 */
namespace Zelko.Content;

/// <summary>The tavern: the chosen hunter on the plinth at the left, and on the right the carousel over a few words on him.</summary>
static class TavernScene
{
    const float Middle = 84;
    const float TileSize = 60;

    [Scene(nameof(Scene_Tavern))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Tavern);
        var scene = new Scene_Tavern();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "TAVERN", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));
        var view = scene.popup_role = Table(screen.Group("Table", Middle), scene);
        view.role_control = Plinth.Build(screen, scene, -150, nameof(scene.VUIEvent_MoveScreen));

        view.popup_unlock = ShopParts.Unlock(
            screen, new PopupRoleUnlock(), scene, nameof(scene.VUIEvent_RoleUnlock), nameof(scene.VUIEvent_CloseRoleUnlock));
        // The buy dialog has a helper of its own because it needs a second button beside what
        // ShopParts.Offer builds.
        view.popup_buy = BuyDialog(screen, scene);
        view.popup_active_skill = LoadoutPopup.SkillCard(screen, scene, nameof(scene.VUIEvent_CloseActiveSkill));
        view.unlock_blink = Announcement.Build(screen, scene);
        Messages.AddShortfalls(screen, scene);
        Messages.AddGoEquip(screen, scene, "Your new hunter is waiting at the camp.\nGo there now?");
    }

    static PopupRole Table(VUIControl table, Scene_Tavern scene)
    {
        // The panel's own y is -46, so its texts and the slot are placed from there, while the
        // title, carousel and main button are placed from the table.
        var panel = table.Group("Panel", 0, -46);
        panel.Slab("panel", 0, 0, 272, 100);
        panel.Slab("card", 28, 8, 196, 64);
        var skill = CampScene.ActiveSkillSlot(panel, scene, nameof(scene.VUIEvent_ClickActiveSkill), "SKILL");
        // The shared slot comes without a place for this panel. The card starts at -70 and the
        // panel at -136, and x = -101 puts the slot into the strip between them.
        skill.Node.MoveTo(-101, 13);
        // RoleActiveSkill takes a list of slots; here it holds just the one.
        return table.Add(new PopupRole
        {
            scene_tavern = scene,
            label_title = table.Label("", 0, 100, 18).Fitted(230),
            scroll_list_role = Carousel(table),
            role_active_skill = panel.Add(new RoleActiveSkill { btn_active_skill_list = [skill] }),
            label_introduce = panel.Reading("", 28, 8, 10.2f).Wrapped(180, 56),
            label_introduce_unlock = panel.Label("", 0, -35, 10.2f, Tones.Gold).Fitted(240),
            btn_buy = ShopParts.MainButton(table, new PopupRoleBtnBuy(), scene, nameof(scene.VUIEvent_BtnBuy), -122),
        });
    }

    static ScrollList_Role Carousel(VUIControl table)
    {
        // The pitch of 64 equals the width of a tile's frame, TileSize + 4, so at full size
        // neighbouring frames would meet without a gap.
        var circle = table.Place(new VUIScrollListCircle { size = new(300, 80), circle_r = 130, size_scale = 0.45f }, "Carousel", 0, 46);
        return circle.Add(new ScrollList_Role
        {
            scroll_list_ex = circle,
            grid = circle.Tiles(pitch: 64),
            item_template = Controls.Template("Tile", new VUIControl(), Tile),
        });
    }

    /// <summary>
    /// Both frames have the same place and size, 64 by 66, so choosing a hunter changes the look of
    /// the tile and not its outline.
    /// </summary>
    static ScrollList_RoleItem Tile(VUIControl tile) => tile.Badged(
        new ScrollList_RoleItem
        {
            img_frame = tile.Sliced("tab", 0, 0, TileSize + 4, TileSize + 6),
            img_frame_choose = tile.Sliced("tab.on", 0, 0, TileSize + 4, TileSize + 6),
            img_bg = tile.Portrait(0, -2, TileSize - 12),
        },
        TileSize);

    /// <summary>
    /// CLAIM is placed on the price button at its origin, so it covers the price and is a child of
    /// it: hiding the price button hides CLAIM too. It calls VUIEvent_GetActiveRole, where the
    /// price button calls VUIEvent_RoleBuy.
    /// </summary>
    static PopupRoleBuy BuyDialog(VUIControl screen, Scene_Tavern scene)
    {
        var (dialog, price) = ShopParts.Offer(
            screen, new PopupRoleBuy(), scene, nameof(scene.VUIEvent_RoleBuy), nameof(scene.VUIEvent_CloseRoleBuy));
        dialog.btn_claim = price.Button(Purpose.Gain, "CLAIM", ButtonSize.Medium).Calls(scene, nameof(scene.VUIEvent_GetActiveRole));
        return dialog;
    }
}

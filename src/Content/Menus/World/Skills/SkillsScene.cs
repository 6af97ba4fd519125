/*
 * Builds the skill shop and the tutorial that leads through a first purchase. LayOut fills
 * scene.popup_skill through Panel, then hangs the unlock, buy and update dialogs on that view.
 * Panel makes templates for the tabs and the skill row, not the tabs and skills themselves.
 * Tutorial comes last because it points at controls from three earlier steps: the panel's main
 * button, the price button of the buy dialog and the button that leads to the camp.
 */
using static Zelko.NewHelpState;

namespace Zelko.Content;

/// <summary>The skill shop: a tab for each hunter on a panel with the row of that hunter's skills, and the chosen one in words.</summary>
static class SkillsScene
{
    const float Width = 424;
    /// <summary>
    /// Leaves 12 at either side of the panel: 424 - 24 = 400. The well, the card and the texts are
    /// measured from it.
    /// </summary>
    const float Inner = Width - 24;
    const float TileSize = 54;
    /// <summary>
    /// This count does not make any tabs; it serves to centre their row. For six tabs the group
    /// starts two and a half pitches left of the middle, so a different number of hunters needs a
    /// change here.
    /// </summary>
    const int Hunters = 6;

    [Scene(nameof(Scene_Skill))]
    static void LayOut()
    {
        VillageView.Behind(VillagePlace.Skills, calm: true);
        var scene = new Scene_Skill();
        var screen = MenuScreen.Begin(scene);
        scene.top_bar = TopBar.Build(screen, scene, "SKILLS", nameof(scene.VUIEvent_Back), nameof(scene.VUIEvent_Gold));
        var view = scene.popup_skill = Panel(screen.Group("Panel", 0, -36), scene);

        // Offer returns the dialog and its price button. The buy dialog's button is kept for the
        // tutorial, and the update dialog's is dropped.
        view.popup_skill_unlock = ShopParts.Unlock(
            screen, new PopupSkillUnlock(), scene, nameof(scene.VUIEvent_SkillUnlock), nameof(scene.VUIEvent_CloseSkillUnlock));
        (view.popup_skill_buy, var price) = ShopParts.Offer(
            screen, new PopupSkillBuy(), scene, nameof(scene.VUIEvent_SkillBuy), nameof(scene.VUIEvent_CloseSkillBuy));
        (view.popup_skill_update, _) = ShopParts.Offer(
            screen, new PopupSkillUpdate(), scene, nameof(scene.VUIEvent_SkillUpdate), nameof(scene.VUIEvent_CloseSkillUpdate));
        // The note is written onto the popup that Offer has just built, so this line must stay
        // after that call.
        view.popup_skill_update.go_popup!.Note("AT THE NEXT LEVEL", 0, 37, 7.8f, Tones.BrownMute);
        view.unlock_blink = Announcement.Build(screen, scene);
        Messages.AddShortfalls(screen, scene);
        var toCamp = Messages.AddGoEquip(screen, scene, "A skill works only when it is equipped.\nEquip it at the camp now?");
        Tutorial(screen, scene, price, toCamp);
    }

    static PopupSkill Panel(VUIControl panel, Scene_Skill scene)
    {
        // The lines stack without touching: the well around 50 spans 13 to 87, the names sit at
        // -3, and the card around -40 spans -63 to -17.
        const float RowLine = 50, NameLine = -3, CardLine = -40;
        panel.Slab("panel", 0, 0, Width, 216);
        panel.Slab("well", 0, RowLine, Inner, 74);
        panel.Slab("card", 0, CardLine, Inner, 46);
        return panel.Add(new PopupSkill
        {
            scene_skill = scene,
            roles = panel.Place(new VUIButtonSelectGroup(), "Hunters", -PopupSkill.TabPitch * (Hunters - 1) / 2, 114).Node,
            btn_role_template = Controls.Template("Hunter", new VUIButtonSelect(), tab => Tab(tab, scene)),
            scroll_skill = panel.Group("Rows", 0, RowLine, -1).Add(new ScrollSkill { scroll_list_ex_template = Row() }),
            label_skill_name = panel.Label("", 4 - Inner / 2, NameLine, 16, pivot: Pivot.Left).Fitted(220),
            level_stars = panel.Stars(0, NameLine, 12),
            label_skill_introduce_unlock = panel.Label("", Inner / 2 - 4, NameLine, 11, Tones.Gold, Pivot.Right).Fitted(140),
            label_skill_introduce = panel.Reading("", 0, CardLine, 11).Wrapped(Inner - 24, 38),
            btn_click = ShopParts.MainButton(panel, new Btn_BuySkill(), scene, nameof(scene.VUIEvent_OpenSkillUpdate), -84),
        });
    }

    static VUIButtonSelect Tab(VUIButtonSelect tab, Scene_Skill scene)
    {
        // One portrait serves as both the normal and the pressed image, so a chosen tab differs by
        // its dress, "tab.on" in place of "tab", and not by the hunter's picture.
        var portrait = tab.Dressed(new("tab", "tab.on", "tab"), new(45, 40)).Face().Portrait(0, -1, 30);
        tab.Add(new PopupSkillBtnRole { img_normal = portrait, img_press = portrait });
        return tab.Calls(scene, nameof(scene.VUIEvent_BtnRole));
    }

    /// <summary>
    /// The row is a template that holds another one for its tiles. The tile template has to exist
    /// before ScrollList_Skill is filled, and so is made first inside the row's builder.
    /// </summary>
    static VUIScrollListEx Row() => Controls.Template(
        "Row", new VUIScrollListEx { size = new(Inner - 4, 72), size_scale = 0.76f, sensivity = 180 }, row =>
        {
            var tile = Controls.Template("Tile", new VUIControl(), Tile);
            row.Add(new ScrollList_Skill { scroll_list_ex = row, grid = row.Tiles(pitch: 56), item_template = tile });
            return row;
        });

    /// <summary>
    /// Pictures are scaled from 48 to the tile's size, here 54 / 48 = 1.125. The chosen frame is 60
    /// wide and so reaches 3 past the tile on each side.
    /// </summary>
    static ScrollList_SkillItem Tile(VUIControl tile) => tile.Badged(
        new ScrollList_SkillItem
        {
            img_frame_choose = tile.Sliced("chosen", 0, 0, TileSize + 6, TileSize + 6),
            img_bg = tile.Sprite("", scale: TileSize / 48),
            img_duoren = tile.Sprite("icon_bg_info", TileSize / 2 - 6, 8 - TileSize / 2),
        },
        TileSize);

    static void Tutorial(VUIControl screen, Scene_Skill scene, VUIControl price, VUIButton toCamp)
    {
        // The first two steps ring price buttons of one size and share this frame; the third rings
        // a medium button and needs its own.
        var button = TutorialStep.Around(PriceButtons.Size);
        TutorialOverlay.Build(screen, scene,
            new(Help12_ClickOpenSkillBuy, scene.popup_skill.btn_click.btn_click.Node, button,
                "The master teaches what no smith can make. You are ready for your first skill.") { SpeaksFromTop = true },
            new(Help13_ClickSkillBuy, price.Node, button, "It costs gold, and is worth every coin."),
            new(Help14_ClickJumpToCamp, toCamp.Node, TutorialStep.Around(ButtonSize.Medium),
                "Well learnt! Skills are equipped at the camp, too.")
                { PointsUp = true });
    }
}

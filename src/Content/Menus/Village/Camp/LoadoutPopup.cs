namespace Zelko.Content;

/// <summary>The popup of a camp's slot: a list on the left, and on the right what is selected in it.</summary>
static class LoadoutPopup
{
    const float ListMiddle = -125;
    const float DetailMiddle = 79;
    const float DetailWidth = 228;

    static readonly Vector2 ListSize = new(156, 192);
    static readonly Vector2 CellSize = new(148, 38);

    public static Popup_Show Build(VUIControl screen, Scene_Equip scene, string title, PopupType[] kinds, string equip, string close)
    {
        var popup = screen.Popup(title, 428, 232, y: -18).Titled(title);
        var body = popup.Body;
        popup.Cross().Calls(scene, close);
        body.Slab("well", ListMiddle, -6, ListSize.X + 4, ListSize.Y + 6);
        var lists = body.Group("Lists", ListMiddle, -6);

        var byKind = kinds.ToDictionary(kind => kind, _ => lists.Rows("List", ListSize));
        var detail = body.Group("Detail", DetailMiddle);
        detail.Glow(0, 44, new(150, 70));
        var button = detail.Blank(Purpose.Main, ButtonSize.Large, 0, -91).SaysYes().Calls(scene, equip);
        var caption = button.Caption();
        return popup.Becomes(new Popup_Show
        {
            select_group = lists.Add(new PopupEquipFrameScrollManager { m_dictScrollList = byKind }),
            rect_show = lists.Add(new VUIRect { size = ListSize }),
            template_items = Controls.Template("Cell", new VUIButtonSelect(), Cell),
            label_title = detail.Label("", 0, 86, 14).Fitted(160),
            level_stars = detail.Stars(0, 86, 11),
            img_item = detail.Picture(0, 42, 120, kinds[0] == PopupType.Roles ? 46 : 58),
            equip_introduce = FigurePanel.Fill(detail.Group("Figures", 0, -33), new PopupEquipFrameIntroduce(), DetailWidth),
            btn_equip = button.Add(new Popup_BtnEquip { label_normal = caption, label_press = caption }),
        });
    }

    static BtnSelect_Item Cell(VUIButtonSelect cell)
    {
        var face = cell.Dressed(new("tab", "tab.on", "tab"), CellSize).Face();
        cell.size.Y += 2;
        return cell.Add(new BtnSelect_Item
        {
            img_item = face.Picture(-44, 0, 54, 30),
            label_name = face.Label("", -13, 0, 10, pivot: Pivot.Left).Wrapped(82, 30),
            label_place = face.Label("", -13, -12, 7.4f, pivot: Pivot.Left).Fitted(82),
            img_new = face.Badge(12 - CellSize.X / 2, CellSize.Y / 2 - 6),
        });
    }

    /// <summary>Tells of a hunter's own skill, in the camp and in the tavern.</summary>
    public static Popup_Show SkillCard(VUIControl screen, MenuScene scene, string close)
    {
        var popup = screen.Popup("Skill", 310, 116, y: 0);
        popup.Cross().Calls(scene, close);
        popup.Body.Slab("card", 34, -6, 216, 76);
        return popup.Becomes(new Popup_Show
        {
            label_title = popup.Title(190),
            img_item = popup.Body.Picture(-112, -6, 56, 56),
            label_introduce = popup.Body.Reading("", 34, -6, 10.2f).Wrapped(198, 66),
        });
    }
}

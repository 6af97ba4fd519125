namespace Zelko.Content;

/// <summary>The camp's panel of gear: three tabs, and under each a card for every slot.</summary>
static class GearPanel
{
    public const float Width = 256;

    const float Height = 238;
    const float CardWidth = Width - 22;

    /// <summary>The room that the cards of one tab share.</summary>
    const float CardsHeight = 216;

    public static PopupEquipFrame Build(VUIControl panel, Scene_Equip scene)
    {
        panel.Slab("panel", 0, 0, Width, Height);
        var bar = panel.Place(new VUIButtonSelectGroup(), "Tabs", 0, Height / 2 + 2);
        VUIButtonSelect Tab(string caption, string handler) => bar.Tab(new(77, 22)).Captioned(caption).Calls(scene, handler);

        var tabs = Controls.Row(0, 0, 81,
            Tab("WEAPONS", nameof(scene.VUIEvent_ChangeWeaponItems)),
            Tab("ARMOUR", nameof(scene.VUIEvent_ChangeArmorItems)),
            Tab("TRINKETS", nameof(scene.VUIEvent_ChangeAccessoryItems)));
        return panel.Add(new PopupEquipFrame
        {
            btn_select_weapon = tabs[0],
            btn_select_armor = tabs[1],
            btn_select_accessory = tabs[2],
            items_weapon = Cards(panel, scene, pictureWidth: 96,
                (PopupType.Weapons01, "BLADE"), (PopupType.Weapons02, "FIRST GUN"), (PopupType.Weapons02, "SECOND GUN")),
            items_armor = Cards(panel, scene, pictureWidth: 42,
                (PopupType.Armor_Head, "HEAD"), (PopupType.Armor_Body, "BODY"),
                (PopupType.Armor_Bracelet, "WRISTS"), (PopupType.Armor_Leg, "LEGS")),
            items_accessory = Cards(panel, scene, pictureWidth: 42,
                (PopupType.Accessory_Halo, "HALO"), (PopupType.Accessory_Necklace, "NECKLACE"),
                (PopupType.Accessory_Badge, "BADGE"), (PopupType.Accessory_Stoneskin, "STONE")),
        });
    }

    static PopupEquipItems Cards(VUIControl panel, Scene_Equip scene, float pictureWidth, params (PopupType Kind, string Name)[] slots)
    {
        var group = panel.Group("Cards");
        float pitch = CardsHeight / slots.Length;
        var picture = new Vector2(pictureWidth, pitch - 15);
        var cards = Controls.Column(0, -4, pitch, slots.Select((slot, index) => Card(group, scene, slot.Kind, slot.Name, index, picture)));
        return group.Add(new PopupEquipItems { m_arrItem = cards });
    }

    static BtnItem_Item Card(VUIControl group, Scene_Equip scene, PopupType kind, string name, int index, Vector2 cell)
    {
        var slot = group.Group(name);
        var size = new Vector2(CardWidth, cell.Y + 10);
        var button = slot.Slabs(new VUIButtonClick(), new("card", "card", "card", Travel: 1), size)
            .Calls(scene, nameof(scene.VUIEvent_PopupWeapon)).Animated(Motions.Pop);
        var face = button.Face();
        float middle = (cell.X - CardWidth) / 2 + 5;
        float start = middle + cell.X / 2 + 9;
        float room = CardWidth / 2 - 26 - start;
        face.Slab("cell", middle, 0, cell.X, cell.Y);
        face.Glow(middle, 0, cell);
        face.Note(name, start, 13, 7.4f, Tones.BrownMute, Pivot.Left);
        face.Slab(ButtonLook.Square(Purpose.Plain).Normal, CardWidth / 2 - 15, 1, 18, 17);
        face.Icon("sign.next", CardWidth / 2 - 15, 1, 11);

        var picture = face.Picture(middle, 0, cell.X - 4, cell.Y - 3);
        var vacancy = Vacancy(face, middle, cell - new Vector2(8));
        vacancy.Note("Empty", start - middle, 0, 12, Tones.BrownMute, Pivot.Left);
        return slot.Add(new BtnItem_Item
        {
            index = index,
            popup_type = kind,
            place = kind == PopupType.Weapons02 ? name : null,
            btn_control = button,
            img_normal = picture,
            img_pressed = picture,
            img_weapon_bg = vacancy.Node,
            label_value = face.Reading("", start, 0, 12, pivot: Pivot.Left).Fitted(room),
            label_detail = face.Reading("", start, -13, 8.2f, pivot: Pivot.Left).Fitted(room),
            img_new = face.Badge(10 - CardWidth / 2, size.Y / 2 - 5),
        });
    }

    /// <summary>What an empty slot shows.</summary>
    public static VUIControl Vacancy(VUIControl parent, float x, Vector2 size)
    {
        var vacancy = parent.Group("Vacancy", x);
        vacancy.Slab("cell.empty", 0, 0, size.X, size.Y);
        vacancy.Icon("sign.plus", 0, 0, 15);
        return vacancy;
    }
}

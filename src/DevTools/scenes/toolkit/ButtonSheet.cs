/*
 * Fills one gallery sheet with buttons, blocks and drag areas, each in a room that Exhibit makes
 * from a column and a row. Build connects controls to handlers of Scene_Toolkit through Calls, and
 * stores the popup and the three marker nodes in the scene's fields. The helpers each fill one
 * room, except Lit, which mixes two looks, and Popup, which works on the sheet itself.
 */
namespace Zelko;

/// <summary>The gallery's buttons, blocks and drag areas.</summary>
static class ButtonSheet
{
    static readonly Vector2 Area = new(90, 50);
    static readonly ButtonLook SwitchLook = Lit(ButtonLook.Long(Purpose.Plain), ButtonLook.Long(Purpose.Gain));
    static readonly ButtonLook KeyLook = Lit(ButtonLook.Square(Purpose.Plain), ButtonLook.Square(Purpose.Crystal));

    public static VUIControl Build(VUIControl sheet, Scene_Toolkit scene)
    {
        var clicks = sheet.Exhibit("Click, disabled", 0, 0);
        clicks.Button(Purpose.Main, "SHRINK", ButtonSize.Small, 0, 13).Add(new EffectButtonScale());
        clicks.Button(Purpose.Main, "NEVER", ButtonSize.Small, 0, -13).m_bDisable = true;
        sheet.Exhibit("Push", 1, 0).Slabs(new VUIButtonPush(), SwitchLook, ButtonSize.Small).Captioned("SWITCH");
        Choices(sheet.Exhibit("Select", 2, 0));
        Union(sheet.Exhibit("Union", 3, 0));

        Flashing(sheet.Exhibit("Flashing", 0, 1));
        Joystick(sheet.Exhibit("Joystick", 1, 1));
        sheet.Exhibit("Wheel", 2, 1).Place(new VUIButtonWheel { size = new(50) }, "Wheel").Icon("sign.gear", 0, 0, 46);
        // Handlers are passed by name, and nameof ties that name to the method, so a rename that
        // misses one of these lines does not compile.
        sheet.Exhibit("Block", 3, 1).Button(Purpose.Plain, "POPUP", ButtonSize.Small).Calls(scene, nameof(scene.VUIEvent_OpenPopup));
        // The popup is made from the sheet and not in the Block room, since at 240 by 130 it is
        // larger than a cell.
        scene.popup_block = Popup(sheet, scene);

        var drag = new VUIMove { size = Area, minX = 2, minY = 2, wheelStep = new(6, 0) };
        scene.go_dragged = Marker(sheet.Exhibit("Move", 0, 2), drag.Calls(scene, nameof(scene.VUIEvent_Drag)), "sign.target");
        Marker(sheet.Exhibit("Move and tap", 1, 2), new VUIMoveEx { size = Area, minX = 2, minY = 2 }, "sign.map");
        var rotate = new VUIRotate { size = Area, minRotate = 0.05f };
        scene.go_turned = Marker(sheet.Exhibit("Rotate", 2, 2), rotate.Calls(scene, nameof(scene.VUIEvent_Rotate)), "sign.up");
        var zoom = new VUIZoom { size = Area };
        scene.go_zoomed = Marker(sheet.Exhibit("Zoom by wheel", 3, 2), zoom.Calls(scene, nameof(scene.VUIEvent_Zoom)), "sign.search");
        return sheet;
    }

    /// <summary>
    /// Takes the second look's Pressed into a copy of the first, so the look passed in is not
    /// changed. Travel is set to 0 in the copy.
    /// </summary>
    static ButtonLook Lit(ButtonLook look, ButtonLook lit) => look with { Pressed = lit.Pressed, Travel = 0 };

    static void Choices(VUIControl room)
    {
        var group = room.Place(new VUIButtonSelectGroup(), "Group");
        Controls.Row(0, 0, 32, "ABC".Select(name => group.Tab(new(29, 24)).Captioned($"{name}")));
    }

    static void Union(VUIControl room)
    {
        var union = room.Place(new VUIUnionButton(), "Union");
        // This query is lazy and places a button for each character when it is run. The array
        // below is therefore taken from Row's answer; going through keys a second time would place
        // three more buttons.
        var keys = "123".Select(name => union.Slabs(new VUIButton(), KeyLook, new(28, 26)).Captioned($"{name}"));
        union.buttons = [.. Controls.Row(0, 0, 30, keys)];
    }

    static void Flashing(VUIControl room)
    {
        string[] frames = ["shenjixingxing1", "shenjixingxing2"];
        var button = room.Place(new VUIFlashButtonClick { size = new(40), m_FlashTextures = frames, m_fFlashTime = 0.3f }, "Flashing");
        button.m_NormalObj = button.Sprite(frames[0], scale: 1.5f).Node;
        // Both states start on the same frame; the pressed one is smaller, 1.2 against 1.5, and
        // starts hidden.
        button.m_PressObj = button.Sprite(frames[0], scale: 1.2f).Hidden().Node;
    }

    static void Joystick(VUIControl room)
    {
        var stick = room.Place(new VUIButtonJoystick { size = new(56), m_MinDistance = 2, m_MaxDistance = 16 }, "Joystick");
        stick.Icon("wheel", 0, 0, 56);
        // At a distance of 16 the edge of the 24 wide knob just meets the rim of the 56 wide
        // wheel: 16 + 12 = 28.
        stick.m_JoyStickObj = stick.Icon("wheel.knob", 0, 0, 24).Node;
    }

    static MenuPopup Popup(VUIControl sheet, Scene_Toolkit scene)
    {
        var popup = sheet.Popup("Popup", 240, 130).Titled("BLOCKS");
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_ClosePopup));
        popup.Body.Text("Escape closes this popup.", 0, 30, 10);
        popup.Body.Button(Purpose.Plain, "COVERED", ButtonSize.Medium, -54, -20);
        var open = popup.Body.Button(Purpose.Gain, "IN A HOLE", ButtonSize.Medium, 54, -20);
        // The cover spans -110 to 110 and so lies across both buttons. Its hole is a rectangle
        // added to the open button with that button's size, so it follows the button if it is
        // moved.
        popup.Body.Place(new VUIBlockEx { size = new(220, 40), rect_list = [open.Add(new VUIRect { size = open.size })] }, "Cover", 0, -20);
        return popup.Becomes(new MenuPopup());
    }

    /// <summary>Places an area, and answers the node of the sign on it.</summary>
    static SceneNode Marker(VUIControl room, VUIControlImpl area, string sign)
    {
        // The sign sits in a group below the area, so a handler can move, turn or scale the
        // answered node while the area that takes the input stays put.
        var marker = room.Place(area, "Area").Group("Marker");
        marker.Icon(sign, 0, 0, 28);
        return marker.Node;
    }
}

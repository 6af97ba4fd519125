namespace Zelko.Content;

/// <summary>The two switches, the credits, and the links that have an address.</summary>
static class OptionsPopup
{
    const float Column = 56;

    public static Popup_Option Build(VUIControl screen, Scene_MainMenu scene)
    {
        var popup = screen.Popup("Options", 244, 140).Titled("OPTIONS");
        var body = popup.Body;
        popup.Cross().Calls(scene, nameof(scene.VUIEvent_CloseOption));
        body.Button(Purpose.Plain, "CREDITS", ButtonSize.Medium, -Column, -36).Calls(scene, nameof(scene.VUIEvent_OpenCredits));
        body.Button(Purpose.Plain, "PLAYER ID", ButtonSize.Medium, Column, -36).Calls(scene, nameof(scene.VUIEvent_ShowUDID));

        // They hang on the lower edge, where they leave no gap when they are not shown.
        scene.btn_forum = body.Button(Purpose.Crystal, "FORUM", ButtonSize.Small, -Column, popup.Bottom)
            .Calls(scene, nameof(scene.VUIEvent_BtnForum)).Hidden();
        scene.btn_support = body.Button(Purpose.Crystal, "SUPPORT", ButtonSize.Small, Column, popup.Bottom)
            .Calls(scene, nameof(scene.VUIEvent_OpenSupport)).Hidden();
        return popup.Becomes(new Popup_Option
        {
            btn_music = Switch(body.Group("Music", -Column, 18), "MUSIC", "sign.music").Calls(scene, nameof(scene.VUIEvent_BtnMusic)),
            btn_sfx = Switch(body.Group("Sound", Column, 18), "SOUND", "sign.sound").Calls(scene, nameof(scene.VUIEvent_BtnSFX)),
        });
    }

    static VUIButtonPush Switch(VUIControl holder, string caption, string sign)
    {
        holder.Slab("well", 0, 0, 104, 58);
        holder.Text(caption, 0, 18, 9.5f, Tones.Mute);
        var button = holder.Slabs(new VUIButtonPush(), ButtonLook.Switch, new(88, 25), 0, -7);
        button.Face().Icon(sign, -17, 0, 17);
        button.m_NormalLabelObj = button.Face().Text("ON", -4, 0, 12.5f, pivot: Pivot.Left).Node;
        button.m_PressLabelObj = button.Face().Text("OFF", -4, 0, 12.5f, Tones.Mute, Pivot.Left).Hidden().Node;
        return button;
    }
}

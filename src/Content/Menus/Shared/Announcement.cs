namespace Zelko.Content;

/// <summary>The whole screen for something new or newly bought; a click anywhere closes it.</summary>
static class Announcement
{
    const float PictureLine = 18;

    public static UnlockBlink Build(VUIControl screen, MenuScene scene)
    {
        var veil = screen.Veil("Announcement", Band.Announcement, dimming: 0.9f);
        var burst = veil.Sprite("burst", 0, PictureLine);
        var body = veil.Group("Body").Animated(Motions.Pop);
        body.Slab("title.big", 0, -70, 340, 31);
        veil.Text("CLICK TO GO ON", 0, -98, 10, Tones.Mute);
        veil.Hotspot("Close", MenuScreen.Size).Calls(scene, nameof(scene.VUIEvent_HideUnlockBlink));
        return veil.Add(new UnlockBlink
        {
            go_popup = body.Node,
            go_blink = burst.Node,
            img_texture = body.Picture(0, PictureLine, 170, 90),
            label_text = body.Label("", 0, -69.4f, 18).Fitted(290),
            label_content = body.Label("", 0, PictureLine, 28, Tones.Gold).Fitted(400),
        });
    }
}

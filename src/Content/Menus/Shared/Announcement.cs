/*
 * Lays out an announcement over a dark veil that covers the screen. Only the body springs open,
 * carrying picture, headline and things, while the burst and the prompt hang on the veil and so
 * keep out of that motion. Build hands the parts to UnlockBlink, with a stock of hidden things
 * from Things.
 */
namespace Zelko.Content;

/// <summary>The whole screen for something new or newly bought; a click anywhere closes it.</summary>
static class Announcement
{
    /// <summary>
    /// Shared by the burst, the picture, the large text and the things, so they move together.
    /// </summary>
    const float PictureLine = 18;
    const int MostThings = 8;

    /// <summary>
    /// A name may be 100 units wide, which leaves 4 between neighbours at this pitch.
    /// </summary>
    static readonly Vector2 ThingPitch = new(104, 62);

    public static UnlockBlink Build(VUIControl screen, MenuScene scene)
    {
        var veil = screen.Veil("Announcement", Band.Announcement, dimming: 0.9f);
        var burst = veil.Sprite("burst", 0, PictureLine);
        var body = veil.Group("Body").Animated(Motions.Pop);
        var (headline, prompt) = (body.Group("Headline"), veil.Group("Prompt"));
        prompt.Text(Deeds.ToGoOn, 0, -98, 10, Tones.Mute);
        prompt.Node.KeyHint(CControlWindows.GoOnKey, 0, -112);
        // Laid out after the other parts at its depth, so it is asked first for a touch anywhere
        // on the screen.
        veil.Hotspot("Close", MenuScreen.Size).Calls(scene, nameof(scene.VUIEvent_HideUnlockBlink)).Add(new AnswerKey());
        return veil.Add(new UnlockBlink
        {
            go_popup = body.Node,
            go_blink = burst.Node,
            img_texture = body.Picture(0, PictureLine, 170, 90),
            img_plate = headline.Sliced("title.big", 0, -70, 340, UnlockBlink.PlateHeight),
            label_text = headline.Label("", 0, -69.4f, 18).InCapitals().Fitted(290),
            go_headline = headline.Node,
            go_prompt = prompt.Node,
            label_content = body.Label("", 0, PictureLine, 28, Tones.Gold).Fitted(400),
            m_arrThing = Things(body.Group("Things", 0, PictureLine)),
            thing_pitch = ThingPitch,
        });
    }

    static UnlockedThing[] Things(VUIControl group) => [.. Enumerable.Range(0, MostThings).Select(_ =>
    {
        // All of them start switched off at the group's origin, one upon another.
        var thing = group.Group("Thing").Hidden();
        return thing.Add(new UnlockedThing
        {
            img_picture = thing.Picture(0, 4, ThingPitch.X - 12, ThingPitch.Y - 18),
            label_name = thing.Label("", 0, -25, 9.5f).Fitted(ThingPitch.X - 4),
            label_title = thing.Label("", 0, 0, 14, Tones.Gold).Fitted(ThingPitch.X - 4),
        });
    })];
}

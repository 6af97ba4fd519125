/*
 * Fills one gallery sheet with sprites, labels, sliders and animations, one helper to a room or to
 * a part of one. Build stores the sector and the polygon in the scene's fields, and connects the
 * plain slider to VUIEvent_Slide. Both sliders get their track and starting value from Bar, and
 * the looping animations get their common timing from Swinging.
 */
using static Zelko.VUIAnimation;

namespace Zelko;

/// <summary>The gallery's sprites, labels, sliders and animations.</summary>
static class PictureSheet
{
    const string Picture = "kuangbao";
    const string Star = "shenjixingxing1";
    /// <summary>
    /// Used for both sliders and for the first angle of the dial, so that they agree before
    /// anything is dragged.
    /// </summary>
    const float SliderValue = 0.7f;

    public static VUIControl Build(VUIControl sheet, Scene_Toolkit scene)
    {
        Looks(sheet.Exhibit("Mirrored, tinted, grey", 0, 0));
        Cuts(sheet.Exhibit("Window and hole", 1, 0));
        Slices(sheet.Exhibit("Nine slices", 2, 0));
        Rendered(sheet.Exhibit("Circle, rendered", 3, 0));

        Texts(sheet.Exhibit("Labels", 0, 1, columns: 2));
        Curves(sheet.Exhibit("Curves", 2, 1));
        Animations(sheet.Exhibit("Animations", 3, 1));

        var sliders = sheet.Exhibit("Sliders", 0, 2, columns: 2);
        Slider(sliders.Group("Plain", 0, 13)).Calls(scene, nameof(scene.VUIEvent_Slide));
        ScrollBar(sliders.Group("Scale thumb", 0, -13));
        // The dial starts with the part the slider leaves over: 360 * (1 - 0.7) is 108 degrees.
        scene.img_dial = sheet.Exhibit("Sector", 2, 2)
            .Add(new VUIMeshSector { m_texture = Picture, m_beginAngle = 90, m_rotateAngle = 360 * (1 - SliderValue) });
        scene.img_chart = Chart(sheet.Exhibit("Polygon", 3, 2));
        return sheet;
    }

    static void Looks(VUIControl room)
    {
        var sprites = Controls.Row(0, 0, 33, Enumerable.Range(0, 3).Select(_ => room.Sprite("chongfeng", scale: 0.7f)));
        sprites[0].flipX = true;
        sprites[1].color = Tones.Good;
        sprites[2].GrayStyle = true;
    }

    static void Cuts(VUIControl room)
    {
        var binder = room.Place(new VUIClipBinder(), "Binder", -25);
        // The window is a child of the binder and not of the drifting group, so it stands still
        // while the picture and the label move behind it.
        binder.clipRect = binder.Add(new VUIRect { size = new(40, 44) });
        var drifting = binder.Group("Drifting").Playing(Motions.Nod(0, 18));
        drifting.Sprite(Picture);
        drifting.Label("CUT", 0, -12, 12);

        var holed = room.Sprite(Picture, 25);
        // The hole is a child of the sprite itself, and the sprite is given its node, not the
        // rectangle.
        holed.m_hideClipObj = holed.Add(new VUIRect { size = new(16) }).Node;
    }

    static void Slices(VUIControl room)
    {
        room.Sliced("card", -18, 0, 58, 50);
        // Without its centre only the border slices of the picture are drawn.
        room.Sliced(ButtonLook.Long(Purpose.Crystal).Normal, 31, 0, 30, 50).FillCenter = false;
    }

    static void Rendered(VUIControl room)
    {
        const int Points = 100;
        room.Group("Circle", -25).Add(new VUIMeshCircle { m_texture = Picture, m_radius = 20, m_sectors = 7 });

        var target = new RenderTexture(Points, Points);
        // Draws into the texture instead of the screen. The mask 1 holds layer 0 alone.
        var lens = new Camera { Target = target, Layers = 1, Clear = Clearing.Color, Background = Colors.Clear, Depth = -1 };
        // The lens and the cube get no parent here, so what is done to the sheet's node does not
        // reach them.
        new SceneNode("Lens") { Position = new(0, 0, -2) }.Add(lens);
        var cube = new SceneNode("Cube") { EulerAngles = new(35, 40, 0) }.Add(new MeshRenderer { Mesh = Primitives.Cube() });
        cube.Material.Color = Tones.Amber;
        cube.Add(new VUIRotateAnim { m_fEndValue = 360, m_fTimeLength = 6, m_bLoop = true });
        // The rectangle covers the whole texture; it uses Points as the texture does, so the two
        // change together.
        room.Group("Rendered", 25)
            .Add(new VUIMeshSpriteRTT { useCustomize = true, customizeTexture = target, customizeRect = new(0, 0, Points, Points) });
    }

    static void Texts(VUIControl room)
    {
        string words = $"A label wraps between words, and {VUITool.ColorString("a run of them", Tones.Gold)} takes a colour of its own.";
        room.Label(words, -104, 26, 10, pivot: Pivot.TopLeft).Wrapped(110, 54);
        // The string holds a backslash and an n as two characters, not a line break; what becomes
        // of them is up to the label.
        room.Label("RIGHT\\nALIGNED", 104, 28, 14, Tones.Sky, Pivot.TopRight);
        room.Label("1,234,567,890,123", 104, -20, 20, Tones.Good, Pivot.Right).Fitted(84);
    }

    static void Curves(VUIControl room)
    {
        // One dot for each curve. The loop casts the dot's index back to Method, which holds only
        // while the enum's values run from 0 without gaps.
        var dots = Controls.Row(0, -20, 14, Enum.GetValues<Method>().Select(_ => room.Sprite("dot.on")));
        foreach (var (index, dot) in dots.Index())
        {
            // The damped curve swings about its end, and so gets half the way.
            float bottom = dot.Node.Position.Y, way = (Method)index == Method.Damped ? 20 : 40;
            // The start is the height that Row gave the dot, so the dots must be in their row
            // before the animations are made. A dot ends 40 above it, or 20 on the damped curve.
            dot.Add(Swinging(new VUITransYAnim { m_method = (Method)index, m_fBeginValue = bottom, m_fEndValue = bottom + way }));
        }
    }

    static void Animations(VUIControl room)
    {
        var stars = Controls.Row(0, 12, 26, Enumerable.Range(0, 4).Select(_ => room.Sprite(Star)));
        stars[0].Add(Swinging(new VUIScaleAnim { m_fBeginValue = 0.5f, m_fEndValue = 1.2f }));
        stars[1].Add(Swinging(new VUIRotateAnim { m_fEndValue = 180 }));
        stars[2].Add(Swinging(new VUIImageAlphaAnim()));
        // This player does not go through Swinging, and so sets its own loop.
        stars[3].Add(new VUIActiveAnimationPlayer { anim = Motions.Swell, loop = true });

        var text = room.Label("FADING", -22, -16, 11);
        text.Add(Swinging(new VUITextAlphaAnim { m_fEndValue = 0.2f }));
        // Both animations on this label have the same length, so the fade and the shift keep step.
        // The end is counted from where the label was placed, 44 to the right.
        text.Add(Swinging(new VUITransXAnim { m_fEndValue = text.Node.Position.X + 44 }));
    }

    /// <summary>
    /// Overwrites the loop, the ping-pong and the length of 1.5, whatever the caller set. It
    /// answers the same object in its own type, so a call can stand inside Add.
    /// </summary>
    static T Swinging<T>(T animation) where T : VUIAnimation
    {
        (animation.m_bLoop, animation.m_bPingPong, animation.m_fTimeLength) = (true, true, 1.5f);
        return animation;
    }

    static VUISlider Slider(VUIControl place)
    {
        var slider = Bar(place, new VUISlider());
        // The thumb can only be set once Bar has placed the slider, because the knob is made as
        // its child.
        slider.thumb = slider.Icon("wheel.knob", 0, 0, 18).Node;
        return slider;
    }

    static void ScrollBar(VUIControl place)
    {
        var slider = Bar(place, new VUISliderEx());
        var knob = slider.Group("Thumb");
        var (left, middle, right) = (Block(knob, 4, Tones.Ember), Block(knob, 20, Tones.Amber), Block(knob, 4, Tones.Ember));
        // Each block is passed twice, as a rectangle for its size and below as a node for the
        // thumb. Left, middle and right must be in the same order in both.
        var thumb = knob.Add(
            new VUIScaleThumb { tNSlider = slider, factor = 0.2f, space = 1, lSize = left, mSize = middle, rSize = right });
        (slider.thumb, thumb.lThumb, thumb.mThumb, thumb.rThumb) = (knob.Node, left.Node, middle.Node, right.Node);
    }

    static VUIRect Block(VUIControl knob, float width, Vector4 color)
    {
        var part = knob.Group("Part");
        part.Slab("white", 0, 0, width, 14).Color = color;
        // The slab draws the block and the rectangle carries its size, so both need the same width
        // and height.
        return part.Add(new VUIRect { size = new(width, 14) });
    }

    static T Bar<T>(VUIControl place, T slider) where T : VUISliderBase
    {
        const float Length = 190;
        place.Place(slider, "Slider");
        (slider.size, slider.rawValue) = (new(Length, 18), SliderValue);
        slider.Slab("white", 0, 0, Length, 6).Color = Tones.Steel;
        // The frame is one unit large.
        slider.foreground = slider.Sprite("fade").Tinted(Tones.Sky).Node;
        // Because of the one unit frame the scale is the size itself: 190 by 6, the same as the
        // track.
        slider.foreground.LocalScale = new(Length, 6, 1);
        return slider;
    }

    static VUIPolygon Chart(VUIControl room)
    {
        // Spreads the corners evenly over the circle, one for each colour: with six colours they
        // would stand at 0, 60, 120 degrees and so on. The 360f keeps the division from being cut
        // to whole degrees.
        var corners = Tones.Rarities.Select((color, index) => new VUIPolygon.VertexData(index * 360f / Tones.Rarities.Length, 28, color));
        return room.Place(new VUIPolygon { around = true, vertices = [.. corners] }, "Chart");
    }
}

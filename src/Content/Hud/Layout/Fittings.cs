namespace Zelko.Content;

/// <summary>The larger parts that several screens share: bars, faces and purses.</summary>
static class Fittings
{
    public static FilledSprite Fill(this SceneNode parent, Filling fill, float x, float y, float width, float height) => parent.Put(
        new FilledSprite { Atlas = InterfaceArt.Frames, Frame = fill.Frame(height) }, "fill", x, y, width, height);

    /// <summary>A bar that leaves a pale trail behind its changes. It is added to the holder, or to a node of its own.</summary>
    public static kwUILifeBar TrailBar(
        this SceneNode parent, Filling fill, float x, float y, float width, float height, SceneNode? holder = null)
    {
        var bar = parent.Group("bar", x, y);
        bar.Track(0, 0, width, height);
        var layers = new kwUILifeBar
        {
            LifeBarShallow = bar.Fill(Filling.Ghost, 0, 0, width, height),
            LifeBarDeep = bar.Fill(fill, 0, 0, width, height),
        };
        // A tint can only darken, so a bar that the game colours gets its light from a pane of glass.
        if (fill == Filling.Tinted)
            bar.Slab("white", -0.8f, height * 0.32f, width - 1.6f, height * 0.36f).Color = Tones.Ivory.Faded(0.15f);
        return (holder ?? bar).Add(layers);
    }

    /// <summary>A bar of experience with its caption and level above its left end.</summary>
    public static kwUIResultExpBar LevelBar(
        this SceneNode parent, string caption, Filling fill, float x, float y, float width, float height)
    {
        float size = MathF.Max(7, height * 1.15f);
        float above = height / 2 + size * 0.75f;
        var bar = parent.Group("experience", x, y);
        bar.Track(0, 0, width, height);
        bar.Text(caption, -width / 2, above, size, Tones.Mute, Pivot.Left);
        return bar.Add(new kwUIResultExpBar
        {
            m_ExpBar = bar.Fill(fill, 0, 0, width, height),
            m_Label = bar.Text("1", -width / 2 + Pieces.WidthOf(caption + " ", size), above, size, pivot: Pivot.Left),
        });
    }

    /// <summary>The cross on the upper right corner of a window of this size.</summary>
    public static SceneNode CloseButton(this SceneNode parent, float width, float height)
    {
        parent.CloseHint(width, height);
        return parent.SignButton(Purpose.Warning, "sign.close", 21, width / 2 - 5, height / 2 - 3);
    }

    /// <summary>The place of a hunter's portrait, which brings its frame along.</summary>
    public static Sprite Face(this SceneNode parent, float x, float y, float size) =>
        parent.Slot(x, y, size, size, InterfaceArt.Portraits);

    /// <summary>A number on an amber hexagon.</summary>
    public static Label LevelBadge(this SceneNode parent, float x, float y, float width)
    {
        parent.Icon("level", x, y, width);
        return parent.Text("1", x, y, width / 2).Fitted(width * 0.7f);
    }

    /// <summary>A card for the gold and one for the crystals, side by side.</summary>
    public static (Label Gold, Label Crystals) Purses(this SceneNode parent, float y) =>
        (parent.Purse(Emblems.Coin, "GOLD", -64, y), parent.Purse(Emblems.Crystal, "CRYSTALS", 64, y));

    /// <summary>A card for an amount of one thing.</summary>
    public static Label Purse(this SceneNode parent, string icon, string caption, float x, float y, float width = 120)
    {
        const float Indent = 38;
        float left = x - width / 2;
        parent.Slab("card", x, y, width, 34);
        parent.Icon(icon, left + 18, y, 27);
        parent.Note(caption, left + Indent, y + 8.5f, 7.5f, Tones.BrownMute, Pivot.Left);
        return parent.Note("0", left + Indent, y - 4, 18, pivot: Pivot.Left).Fitted(width - Indent - 6);
    }

    /// <summary>Says that a click anywhere leads on, with a fang that nods.</summary>
    public static void GoOnPrompt(this SceneNode parent, string deed, float y)
    {
        parent.Text(Deeds.To(deed), 0, y, 10);
        var fang = parent.Group("prompt", 0, y - 13);
        fang.Icon("fang", 0, 0, 6.3f);
        fang.Playing(new Clip("nod", 1, new ClipTrack("fang", ClipTrack.Keys(12, time => Vector3.UnitY * 1.5f * Shaping.Wave(time))))
        {
            Wrap = WrapMode.Loop,
        });
    }
}

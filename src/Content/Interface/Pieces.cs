namespace Zelko.Content;

/// <summary>The smallest parts of a screen. Each is added below a parent, in units with y up; later ones draw on top.</summary>
static class Pieces
{
    // Below this size the extra bold letters would close up.
    const float LargeLetters = 10.5f;

    // Beyond every screen's edges.
    const float Everywhere = 4000;

    /// <summary>The top of a template or of a scene's widgets.</summary>
    public static SceneNode Root(string name, int layer = Widget.HudLayer) => new(name) { Layer = layer };

    /// <summary>Sets a root apart along z and gives it the camera that draws it; a camera of higher depth draws later.</summary>
    public static SceneNode WithCamera(this SceneNode root, float distance, float depth)
    {
        root.Position = Vector3.UnitZ * distance;
        return root.Add(new WidgetCamera { Depth = depth }).Node;
    }

    /// <summary>An empty node; a smaller z puts it in front.</summary>
    public static SceneNode Group(this SceneNode parent, string name, float x = 0, float y = 0, float z = 0) =>
        new(name, parent) { Layer = parent.Layer, LocalPosition = new(x, y, z) };

    /// <summary>A node held at a side of the screen, from (-1, -1) at the lower left to (1, 1) at the upper right.</summary>
    public static SceneNode Anchored(this SceneNode root, string side, float x, float y) =>
        root.Group("_Anchor" + side).Add(new Anchor { Side = new(x, y) }).Node;

    public static T Put<T>(this SceneNode parent, T widget, string name, float x, float y, float width, float height) where T : Widget
    {
        var node = parent.Group(name, x, y);
        node.LocalScale = new(width, height, 1);
        return node.Add(widget);
    }

    /// <summary>A frame stretched to a size; one with borders keeps its corners.</summary>
    public static SlicedSprite Slab(this SceneNode parent, string frame, float x, float y, float width, float height) =>
        parent.Put(new SlicedSprite { Atlas = InterfaceArt.Frames, Frame = frame }, frame, x, y, width, height);

    /// <summary>A frame in its own proportions, so many units wide.</summary>
    public static Sprite Icon(this SceneNode parent, string frame, float x, float y, float width)
    {
        var shape = InterfaceArt.Frames?.Find(frame)?.NaturalSize ?? Vector2.One;
        return parent.Put(new Sprite { Atlas = InterfaceArt.Frames, Frame = frame }, frame, x, y, width, width * shape.Y / shape.X);
    }

    /// <summary>The place for a picture that the game chooses; it stays empty until then.</summary>
    public static Sprite Slot(this SceneNode parent, float x, float y, float width, float height, Atlas? atlas = null) =>
        parent.Put(new Sprite { Atlas = atlas, Frame = "icon" }, "icon", x, y, width, height);

    /// <summary>Light letters with a rim of ink, for dark ground and for the world.</summary>
    public static Label Text(
        this SceneNode parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center) =>
        parent.Put(new Label { Font = FontFor(size), Text = text, Color = color ?? Tones.Text, Pivot = pivot }, "text", x, y, size, size);

    /// <summary>Brown letters without a rim, for bone.</summary>
    public static Label Note(
        this SceneNode parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center) =>
        parent.Text(text, x, y, size, color ?? Tones.Brown, pivot).With(label => label.RimColor = Colors.Clear);

    /// <summary>Darkens everything behind it, without taking any touch.</summary>
    public static Sprite Dimming(this SceneNode parent, float alpha) =>
        parent.Put(new PlainSprite { Color = Tones.Dim.Faded(alpha) }, "shade", 0, 0, Everywhere, Everywhere);

    public static HitBox Touchable(this SceneNode node, float width = Everywhere, float height = Everywhere) =>
        node.Add(new HitBox { Size = new(width, height) });

    /// <summary>Breaks the text into lines of at most this width.</summary>
    public static Label Wrapped(this Label label, float width) => label.With(_ => label.MaxWidth = width / label.Node.LocalScale.X);

    /// <summary>Makes a text smaller when it would be wider than this.</summary>
    public static Label Fitted(this Label label, float width) => label.Wrapped(width).With(_ => label.Shrinks = true);

    /// <summary>For captions of buttons and titles on plates.</summary>
    public static Label InCapitals(this Label label) => label.With(_ => label.Capitals = true);

    /// <summary>For what players write, which is never read as marks.</summary>
    public static Label Verbatim(this Label label) => label.With(_ => label.Marked = false);

    /// <summary>Gives a widget's node the name by which the game finds it.</summary>
    public static T Named<T>(this T widget, string name) where T : Widget => widget.With(_ => widget.Node.Name = name);

    public static T With<T>(this T widget, Action<T> change) where T : Widget
    {
        change(widget);
        return widget;
    }

    public static float WidthOf(string text, float size) => (FontFor(size)?.PrintedWidth(text) ?? 0) * size;

    public static string FontPathFor(float size) => size < LargeLetters ? InterfaceArt.SmallFontPath : InterfaceArt.LargeFontPath;

    static Font? FontFor(float size) => Font.Load(FontPathFor(size));
}

namespace Zelko.Content;

/// <summary>The toolkit's labels, for texts that code writes. Sizes are the heights of a line in units.</summary>
static class Labels
{
    const string FontFolder = "VUI/Font/";
    const float LineSpacing = 0.2f;

    /// <summary>Light letters with a rim of ink, for dark ground.</summary>
    public static VUILabel Label(
        this VUIControl parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center)
    {
        var font = Resources.Template(FontFolder + Pieces.FontPathFor(size))!.Get<VUIFont>()!;
        return parent.Node.Group("label", x, y).Add(new VUILabel
        {
            fontHD = font,
            scale = size * AtlasFrame.PointsPerUnit / font.size,
            text = text,
            color = color ?? Tones.Text,
            colorBK = Tones.Ink,
            pivot = (VUILabel.VUIPivot)pivot,
            alignment = (VUIFont.Alignment)((int)pivot % 3),
        });
    }

    /// <summary>Brown letters without a rim, for bone.</summary>
    public static VUILabel Reading(
        this VUIControl parent, string text, float x, float y, float size, Vector4? color = null, Pivot pivot = Pivot.Center)
    {
        var label = parent.Label(text, x, y, size, color ?? Tones.Brown, pivot);
        label.colorBK = Colors.Clear;
        return label;
    }

    /// <summary>Makes a text smaller when it would be wider than this.</summary>
    public static VUILabel Fitted(this VUILabel label, float width)
    {
        label.fit.X = width;
        return label;
    }

    /// <summary>Breaks a text into lines of this width, and makes it smaller when they would be higher than this.</summary>
    public static VUILabel Wrapped(this VUILabel label, float width, float height)
    {
        label.maxLineWidth = (int)width;
        label.fit.Y = height;
        return label;
    }

    /// <summary>For captions of buttons and titles on plates.</summary>
    public static VUILabel InCapitals(this VUILabel label)
    {
        label.capitals = true;
        return label;
    }

    /// <summary>For what players write, which is never read as marks.</summary>
    public static VUILabel Verbatim(this VUILabel label)
    {
        label.SupportEncoding = false;
        return label;
    }

    [Template(FontFolder)]
    static SceneNode? FontTemplate(string path) => Font.Load(path) is { } font
        ? new SceneNode("Font").Add(new VUIFont { fontTxt = path, mSpacingY = (int)(font.LineHeight * LineSpacing) }).Node
        : null;
}

namespace Zelko;

/// <summary>Prints, measures and wraps text in one bitmap font. The pen starts at the origin, and the text hangs below it.</summary>
/// <remarks>It answers on a template as well, which is where labels usually find it.</remarks>
public partial class VUIFont : Component
{
    public enum Alignment { Left, Center, Right }

    /// <summary>The resource path of the description.</summary>
    public string fontTxt;

    /// <summary>Pixels added after every glyph.</summary>
    public int mSpacingX;

    /// <summary>Pixels added between two lines.</summary>
    public int mSpacingY;

    public bool m_reload;

    /// <summary>The part of the page that the font takes up, in texture coordinates.</summary>
    public Rect mUVRect = new(0, 0, 1, 1);

    readonly List<Vector4> mColors = [];
    VUIBMFont? mFont;
    VUIBMFont? mRim;
    AtlasPage? mPage;

    public VUIBMFont bmFont => mFont ?? LoadBMFont();
    public int texWidth => Math.Max(bmFont.texWidth, 1);
    public int texHeight => Math.Max(bmFont.texHeight, 1);
    public int size => bmFont.charSize;
    public AtlasPage? Page => bmFont.isValid ? mPage : null;
    public Material? material => Page?.Material;
    public Texture? texture => material?.MainTexture;
    public int horizontalSpacing { get => mSpacingX; set => mSpacingX = value; }
    public int verticalSpacing { get => mSpacingY; set => mSpacingY = value; }

    int LineStep => size + mSpacingY;

    protected override void OnFrame()
    {
        if (m_reload)
            LoadBMFont();
        m_reload = false;
    }

    public VUIBMFont LoadBMFont()
    {
        var font = Font.Load(fontTxt);
        mPage = font?.Page;
        mRim = font?.Rim is { } rim ? new VUIBMFont().Take(rim) : null;
        return mFont = font == null ? new() : new VUIBMFont().Take(font);
    }

    /// <summary>Adds the letters of a text to a geometry, at so many units a pixel.</summary>
    /// <param name="lineWidth">The width in units within which lines are aligned; below 1, that of the widest.</param>
    public void Print(string text, Vector4 color, VUIGeometry into, float scale, bool encoding, Alignment alignment, int lineWidth) =>
        Print(bmFont, text, color, into, scale, encoding, alignment, lineWidth);

    /// <summary>Adds the outlines of the same letters, which belong behind them and take no colour from the marks.</summary>
    public void PrintOutline(string text, Vector4 color, VUIGeometry into, float scale, bool encoding, Alignment alignment, int lineWidth)
    {
        if (bmFont.isValid && mRim != null)
            Print(mRim, encoding ? VUITool.StripSymbols(text, true) : text, color, into, scale, false, alignment, lineWidth);
    }

    void Print(
        VUIBMFont shapes, string text, Vector4 color, VUIGeometry into, float scale, bool encoding, Alignment alignment, int lineWidth)
    {
        float width = lineWidth >= 1 ? lineWidth : Measure(text, encoding).X * scale;
        mColors.Clear();
        mColors.Add(color);
        int top = 0;
        foreach (var line in text.AsSpan().Split('\n'))
        {
            int first = into.Vertices.Count;
            int pen = Walk(text, line, encoding, (shapes, into, top, scale));
            Align(into.Vertices, first, alignment, pen * scale, width);
            top += LineStep;
        }
    }

    /// <summary>Moves the pen along one line and answers where it ends; with a target it prints as it goes.</summary>
    int Walk(string text, Range line, bool encoding, (VUIBMFont Shapes, VUIGeometry Into, int Top, float Scale)? target)
    {
        var (start, length) = line.GetOffsetAndLength(text.Length);
        int pen = 0;
        char previous = '\0';
        for (int i = start; i < start + length; i++)
        {
            if (encoding && text[i] == '{' && VUITool.ParseSymbol(text, i, target == null ? null : mColors) is > 0 and var tag)
                i += tag - 1;
            else if (text[i] < ' ')
                previous = '\0';
            else if (bmFont.GetGlyph(text[i]) is { } glyph)
            {
                pen += glyph.GetKerning(previous);
                if (target is var (shapes, into, top, scale) && shapes.GetGlyph(text[i]) is { } shape)
                    AddGlyph(shape, into, new(pen, top), scale);
                pen += glyph.advance + mSpacingX;
                previous = text[i];
            }
        }
        return pen;
    }

    void AddGlyph(VUIBMGlyph glyph, VUIGeometry into, Vector2 pen, float scale)
    {
        var extent = new Vector2(glyph.width, -glyph.height);
        var topLeft = new Vector2(pen.X + glyph.offsetX, -pen.Y - glyph.offsetY);
        var uvStep = mUVRect.Size / new Vector2(texWidth, texHeight);
        var uv = new Vector2(mUVRect.X, mUVRect.Max.Y) + new Vector2(glyph.x, -glyph.y) * uvStep;
        into.AddQuad(topLeft * scale, (topLeft + extent) * scale, uv, uv + extent * uvStep, mColors[^1]);
    }

    /// <summary>Moves the corners from an offset on, which are one line's, within a width. A line that is wider stays.</summary>
    public static void Align(List<Vector3> verts, int indexOffset, Alignment alignment, float x, float lineWidth)
    {
        var shift = Vector3.UnitX * MathF.Max(lineWidth - x, 0) * (int)alignment / 2;
        for (int i = indexOffset; i < verts.Count; i++)
            verts[i] += shift;
    }

    /// <summary>The widest line and the height of all lines, in pixels.</summary>
    public Vector2 Measure(string text, bool encoding)
    {
        if (text == "" || !bmFont.isValid)
            return Vector2.Zero;

        var extent = new Vector2(0, -mSpacingY);
        foreach (var line in text.AsSpan().Split('\n'))
            extent = new(MathF.Max(extent.X, Walk(text, line, encoding, null)), extent.Y + LineStep);
        return extent;
    }

    /// <summary>The size in pixels, every line with its spacing, divided by the scale.</summary>
    public Vector2 CalculatePrintedSize(string text, float scale, bool encoding)
    {
        var extent = Measure(encoding ? VUITool.StripSymbols(text, false) : text, encoding);
        return extent == Vector2.Zero ? extent : (extent + Vector2.UnitY * mSpacingY) / scale;
    }
}

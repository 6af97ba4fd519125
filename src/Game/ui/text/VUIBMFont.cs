using System.Text;

namespace Zelko;

/// <summary>The engine's bitmap font as a table of glyphs by character code, for printing without a search.</summary>
public class VUIBMFont
{
    public static class Reader
    {
        /// <summary>Fills a font from the bytes of a description; the name is for the log.</summary>
        public static void Load(VUIBMFont font, string name, byte[]? bytes)
        {
            font.Clear();
            if (bytes != null)
                font.Take(new Font(name, Encoding.UTF8.GetString(bytes)));
        }
    }

    static readonly int[] TableSizes = [256, 65_536, 262_144];

    VUIBMGlyph?[]? mGlyphs;

    public int charSize { get; set; }
    public int baseOffset { get; set; }
    public int texWidth { get; set; }
    public int texHeight { get; set; }
    public string TextureName { get; set; } = "";

    /// <summary>The slots of the table, not the glyphs in it.</summary>
    public int glyphCount => mGlyphs?.Length ?? 0;

    public bool isValid => glyphCount > 0;

    /// <summary>The slots that a table needs to hold a code; 0 when none can.</summary>
    public static int GetArraySize(int index) => TableSizes.FirstOrDefault(size => index < size);

    public void Clear() => mGlyphs = null;

    public VUIBMFont Take(Font font)
    {
        (charSize, baseOffset, TextureName) = (font.LineHeight, font.BaseLine, Path.GetFileName(font.Page.Path));
        (texWidth, texHeight) = font.PageSize;
        foreach (var (code, (points, offset, advance)) in font.Glyphs)
            if (GetGlyph(code, createIfMissing: true) is { } glyph)
            {
                (glyph.x, glyph.y, glyph.width, glyph.height) = ((int)points.X, (int)points.Y, (int)points.Width, (int)points.Height);
                (glyph.offsetX, glyph.offsetY, glyph.advance) = ((int)offset.X, (int)offset.Y, (int)advance);
            }
        foreach (var ((first, second), amount) in font.Kernings)
            GetGlyph(second, createIfMissing: true)?.SetKerning(first, amount);
        return this;
    }

    public VUIBMGlyph? GetGlyph(int index, bool createIfMissing = false)
    {
        if (!createIfMissing)
            return index >= 0 && index < glyphCount ? mGlyphs![index] : null;
        if (index < 0 || GetArraySize(index) == 0)
            return null;

        if (index >= glyphCount)
            Array.Resize(ref mGlyphs, GetArraySize(index));
        return mGlyphs![index] ??= new();
    }
}

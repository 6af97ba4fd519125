namespace Zelko;

/// <summary>One character of a bitmap font, in the font's pixels with y downward.</summary>
public class VUIBMGlyph
{
    public record struct Kerning(int previousChar, int amount);

    public int x;
    public int y;
    public int width;
    public int height;
    public int offsetX;
    public int offsetY;
    public int advance;
    public List<Kerning>? kerning;

    public int GetKerning(int previousChar) => IndexOf(previousChar) is >= 0 and var pair ? kerning![pair].amount : 0;

    public void SetKerning(int previousChar, int amount)
    {
        kerning ??= [];
        if (IndexOf(previousChar) is >= 0 and var pair)
            kerning[pair] = new(previousChar, amount);
        else
            kerning.Add(new(previousChar, amount));
    }

    int IndexOf(int previousChar)
    {
        for (int i = 0; i < kerning?.Count; i++)
            if (kerning[i].previousChar == previousChar)
                return i;
        return -1;
    }

    /// <summary>Cuts the glyph's rectangle to another, and keeps what is left where it was printed.</summary>
    public void Trim(int xMin, int yMin, int xMax, int yMax)
    {
        (int right, int bottom) = (Math.Min(x + width, xMax), Math.Min(y + height, yMax));
        (int left, int top) = (Math.Max(x, xMin), Math.Max(y, yMin));
        (offsetX, offsetY) = (offsetX + left - x, offsetY + top - y);
        (x, y, width, height) = (left, top, right - left, bottom - top);
    }
}

using SkiaSharp;

namespace Zelko.Bake;

/// <summary>How a typeface is cut into a bitmap font. All but the pixels are shares of the letter height.</summary>
/// <param name="Rim">The outline's width.</param>
/// <param name="Foot">How much further the outline reaches below, like the foot of a slab.</param>
/// <param name="Spacing">Added to every advance, so that outlines do not close the gaps.</param>
sealed record FontCut(string Weight, int Pixels, float Rim, float Foot, float Spacing)
{
    /// <summary>Every font has the letters of Western Europe, for players' words and a server's messages can stand anywhere.</summary>
    public static readonly string Characters = Range(' ', '~') + Range('¡', 'ÿ') + "ŒœŠšŽžŸ€•‘’“”–—…";

    // Extra bold with an outline closes its counters at small sizes; bold stays legible.
    public static readonly FontCut Small = new("Bold", 48, 0.082f, 0.02f, 0.028f);
    public static readonly FontCut Large = new("ExtraBold", 112, 0.075f, 0.045f, 0.022f);

    public SKTypeface OpenTypeface() => SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, $"OpenSans_Condensed-{Weight}.ttf"));

    static string Range(char first, char last) => string.Concat(Enumerable.Range(first, last - first + 1).Select(code => (char)code));
}

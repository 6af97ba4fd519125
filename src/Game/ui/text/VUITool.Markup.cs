using System.Text;

namespace Zelko;

// The marks in a label's text: "{color:RRGGBBAA}" begins a coloured run, "{color}" ends it, and a backslash with an n breaks the line.
public static partial class VUITool
{
    public const string colorBeginFlag = "{color:";
    public const string colorEndFlag = "{color}";

    const int ColorDigits = 8;
    const int BeginTagLength = 16;

    public static Vector4 ParseColor(string text, int offset)
    {
        int value = 0;
        foreach (char digit in text.AsSpan(offset, ColorDigits))
            value = value << 4 | VUIMath.HexToDecimal(digit);
        return VUIMath.IntToColor(value);
    }

    public static string EncodeColor(Vector4 color) => $"{VUIMath.ColorToInt(color):X8}";

    public static string ColorToStringBeginFlag(Vector4 color) => colorBeginFlag + EncodeColor(color) + "}";

    public static string ColorString(string text, Vector4 color) => ColorToStringBeginFlag(color) + text + colorEndFlag;

    /// <summary>The length of the tag at a place, 0 when there is none. A run takes its alpha from the colour below it.</summary>
    public static int ParseSymbol(string text, int index, List<Vector4>? colors)
    {
        var rest = text.AsSpan(index);
        if (rest.StartsWith(colorEndFlag))
        {
            if (colors is { Count: > 1 })
                colors.RemoveAt(colors.Count - 1);
            return colorEndFlag.Length;
        }
        if (rest.Length < BeginTagLength || !rest.StartsWith(colorBeginFlag) || rest[BeginTagLength - 1] != '}')
            return 0;

        colors?.Add(ParseColor(text, index + colorBeginFlag.Length) with { W = colors[^1].W });
        return BeginTagLength;
    }

    /// <summary>Makes the line breaks real, and takes the tags out if asked.</summary>
    public static string StripSymbols(string text, bool romveColor)
    {
        text = text.Replace("\\n", "\n");
        if (!romveColor || !text.Contains('{'))
            return text;

        var plain = new StringBuilder();
        for (int i = 0; i < text.Length;)
            if (ParseSymbol(text, i, null) is > 0 and var tag)
                i += tag;
            else
                plain.Append(text[i++]);
        return plain.ToString();
    }

    /// <summary>Puts the arguments in for "{0}", "{1}" and so on; other braces stay, as those of colours must.</summary>
    public static string StringFormat(string format, params object?[] args)
    {
        for (int i = 0; i < args.Length; i++)
            format = format.Replace($"{{{i}}}", $"{args[i]}");
        return format;
    }
}

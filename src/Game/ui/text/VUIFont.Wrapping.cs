using System.Text;

namespace Zelko;

// Breaking a text into lines.
public partial class VUIFont
{
    /// <summary>Breaks lines between words, or inside a word that no line holds; a single line is cut off instead.</summary>
    /// <param name="maxWidth">In pixels; below 1 nothing is broken.</param>
    public string WrapText(string text, float maxWidth, bool multiline, bool encoding)
    {
        if (encoding)
            text = VUITool.StripSymbols(text, false);
        int width = (int)MathF.Round(maxWidth);
        if (width < 1)
            return text;

        var wrapped = new StringBuilder();
        for (int start = 0; start < text.Length;)
        {
            var (end, next) = FindBreak(text, start, width, multiline, encoding);
            wrapped.Append(text, start, end - start);
            if (!multiline || end == text.Length)
                break;

            if (text[end] == '\n')
                wrapped.Append('\n');
            else
                EndLine(wrapped);
            start = next;
        }
        return wrapped.ToString();
    }

    /// <summary>Where the line that begins at a place ends, and where the next one begins.</summary>
    (int End, int Next) FindBreak(string text, int start, int room, bool betweenWords, bool encoding)
    {
        int afterWord = start;
        char previous = '\0';
        for (int i = start; i < text.Length; i++)
        {
            char letter = text[i];
            if (letter == '\n')
                return (i, i + 1);
            if (encoding && letter == '{' && VUITool.ParseSymbol(text, i, null) is > 0 and var tag)
            {
                i += tag - 1;
                continue;
            }
            if (bmFont.GetGlyph(letter) is not { } glyph)
                continue;

            room -= mSpacingX + glyph.advance + glyph.GetKerning(previous);
            if (room < 0 && letter == ' ')
                return (i, i + 1);
            // A line takes one letter at least, or no text would ever end.
            if (room < 0 && previous != '\0')
                return betweenWords && afterWord > start ? (afterWord, afterWord) : (i, i);

            if (letter == ' ' && previous is not (' ' or '\0'))
                afterWord = i + 1;
            previous = letter;
        }
        return (text.Length, text.Length);
    }

    /// <summary>A space at the end of a line gives way to the break.</summary>
    public static void EndLine(StringBuilder builder)
    {
        if (builder.Length > 1 && builder[^1] == ' ')
            builder.Length--;
        builder.Append('\n');
    }
}

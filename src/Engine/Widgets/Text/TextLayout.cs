/*
 * Arrange measures a text in one pass and keeps the result in Letters, LineWidths and Width until
 * the next call replaces it. At each position TakeMark may consume a colour mark; otherwise Put
 * handles one character and moves the pen. Wrapping comes afterwards: once a word crosses the
 * limit, MoveWordDown shifts its letters already placed to the next line.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>A text broken into lines, with the pen position and the marked colour of each letter. Lengths are in line heights.</summary>
sealed class TextLayout
{
    const string EndMark = "[-]";
    const int ColorMarkLength = 8;

    /// <param name="Mark">The colour that a mark gives it; null for the label's own.</param>
    public record struct Letter(char Character, float X, int Line, Vector3? Mark);

    readonly List<Letter> letters = [];
    readonly List<float> lineWidths = [];
    readonly Stack<Vector3> marks = [];
    float pen;
    int wordStart;
    float widthBeforeWord;

    /// <summary>
    /// The span looks straight into the list, so it must not be held across a call to Arrange.
    /// </summary>
    public ReadOnlySpan<Letter> Letters => CollectionsMarshal.AsSpan(letters);

    public ReadOnlySpan<float> LineWidths => CollectionsMarshal.AsSpan(lineWidths);

    public float Width { get; private set; }

    /// <summary>"[RRGGBB]" starts a colour and "[-]" goes back to the one before; other brackets are printed.</summary>
    public void Arrange(Font font, ReadOnlySpan<char> text, float wrapWidth = float.PositiveInfinity, bool marked = true)
    {
        letters.Clear();
        lineWidths.Clear();
        marks.Clear();
        Width = 0;
        StartLine();

        char previous = default;
        while (!text.IsEmpty)
        {
            int markLength = marked ? TakeMark(text) : 0;
            if (markLength == 0)
            {
                Put(font, previous, text[0], wrapWidth);
                // A mark leaves this unchanged, so kerning still applies across a colour change.
                previous = text[0];
            }
            text = text[Math.Max(markLength, 1)..];
        }
        EndLine(pen);
    }

    int TakeMark(ReadOnlySpan<char> text)
    {
        if (text.StartsWith(EndMark))
        {
            marks.TryPop(out _);
            return EndMark.Length;
        }
        if (text is not ['[', _, _, _, _, _, _, ']', ..] || !uint.TryParse(text[1..7], NumberStyles.AllowHexSpecifier, null, out uint hex))
            return 0;

        marks.Push(Colors.Rgb(hex));
        return ColorMarkLength;
    }

    void Put(Font font, char previous, char character, float wrapWidth)
    {
        if (character == '\n')
        {
            EndLine(pen);
            StartLine();
            return;
        }

        float advance = font[character].Advance / font.LineHeight;
        if (character == ' ')
        {
            // The width is taken before the space's advance, so a line wrapped here ends without
            // it.
            wordStart = letters.Count;
            widthBeforeWord = pen;
            pen += advance;
            return;
        }

        pen += (float)font.Kerning(previous, character) / font.LineHeight;
        // Only finished lines have a width, so their count is the index of the current line.
        letters.Add(new(character, pen, lineWidths.Count, marks.TryPeek(out var mark) ? mark : null));
        pen += advance;
        // Zero means there is no break to use, so a word that starts its line runs past the limit.
        if (pen > wrapWidth && widthBeforeWord > 0)
            MoveWordDown();
    }

    void MoveWordDown()
    {
        // With a limit of 4.5, advances of 1 and no kerning, "ab cd" has c at 3 and d at 4; they
        // move to 0 and 1, the closed line is 2 wide, and the pen goes from 5 to 2.
        float indent = letters[wordStart].X;
        foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[wordStart..])
        {
            letter.X -= indent;
            letter.Line++;
        }
        EndLine(widthBeforeWord);
        pen -= indent;
        widthBeforeWord = 0;
    }

    void StartLine()
    {
        pen = 0;
        widthBeforeWord = 0;
    }

    void EndLine(float width)
    {
        lineWidths.Add(width);
        Width = MathF.Max(Width, width);
    }
}

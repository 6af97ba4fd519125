using System.Runtime.CompilerServices;

namespace Zelko.Engine;

/// <summary>An interpolated text of numbers on its way into a label.</summary>
/// <remarks>The runtime's own handler boxes every number until the compiler has optimised it; this one never does.</remarks>
[InterpolatedStringHandler]
public ref struct LabelText(int literalLength, int formattedCount)
{
    const int LongestNumber = 32;

    DefaultInterpolatedStringHandler text = new(literalLength, formattedCount);

    internal ReadOnlySpan<char> Characters => text.Text;

    public void AppendLiteral(string literal) => text.AppendLiteral(literal);

    public void AppendFormatted(string words) => text.AppendLiteral(words);

    public void AppendFormatted(int number)
    {
        Span<char> digits = stackalloc char[LongestNumber];
        number.TryFormat(digits, out int length);
        text.AppendFormatted(digits[..length]);
    }

    public void AppendFormatted(float number, string? format = null)
    {
        Span<char> digits = stackalloc char[LongestNumber];
        number.TryFormat(digits, out int length, format);
        text.AppendFormatted(digits[..length]);
    }

    /// <summary>Gives the borrowed buffer back.</summary>
    internal void Clear() => text.Clear();
}

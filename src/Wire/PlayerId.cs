namespace Zelko;

/// <summary>The ids by which servers and friends know a player. Lists join them by commas.</summary>
public static class PlayerId
{
    const int Longest = 64;

    public static bool IsFit(string text) =>
        text.Length is > 0 and <= Longest && text.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '_' or '.' or '-');
}

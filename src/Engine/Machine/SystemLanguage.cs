using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Zelko.Engine;

/// <summary>The language of the player's system. The program runs with the invariant culture, so .NET cannot tell it.</summary>
public static unsafe class SystemLanguage
{
    // By how a locale begins; the first that fits counts.
    static readonly (string Locale, string Name)[] Names =
    [
        ("zh-TW", "ChineseTraditional"), ("zh-HK", "ChineseTraditional"), ("zh-Hant", "ChineseTraditional"), ("zh", "ChineseSimplified"),
        ("de", "German"), ("es", "Spanish"), ("fr", "French"), ("it", "Italian"),
        ("ja", "Japanese"), ("ko", "Korean"), ("pt", "Portuguese"), ("ru", "Russian"),
    ];

    sealed class State
    {
        public string? Locale;
    }

    /// <summary>The language and mostly the country, such as "zh-TW"; empty where the system has chosen none.</summary>
    public static string Locale
    {
        get => Single<State>.Instance.Locale ??= Read();
        set => Single<State>.Instance.Locale = value;
    }

    /// <summary>The language's English name; "English" also stands in for those that are not listed.</summary>
    public static string Name =>
        Array.Find(Names, each => Locale.StartsWith(each.Locale, StringComparison.Ordinal)).Name ?? "English";

    public static bool IsChinese => Name.StartsWith("Chinese", StringComparison.Ordinal);

    static string Read()
    {
        using var preferred = SDL_GetPreferredLocales();
        return preferred is { Count: > 0 } && preferred[0] is var first
            ? $"{Marshal.PtrToStringUTF8((nint)first.language)}-{Marshal.PtrToStringUTF8((nint)first.country)}"
            : "";
    }
}

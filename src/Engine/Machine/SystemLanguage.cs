using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>The language of the player's system. The program runs with the invariant culture, so .NET cannot tell it.</summary>
public static class SystemLanguage
{
    const int LongestLocale = 85;

    static readonly string[] LocaleVariables = ["LC_ALL", "LC_MESSAGES", "LANG"];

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

    /// <summary>As the system writes it, such as "de_DE.UTF-8" or "zh-TW".</summary>
    public static string Locale
    {
        get => Single<State>.Instance.Locale ??= OperatingSystem.IsWindows() ? WindowsLocale() : UnixLocale();
        set => Single<State>.Instance.Locale = value;
    }

    /// <summary>The language's English name; "English" also stands in for those that are not listed.</summary>
    public static string Name =>
        Array.Find(Names, each => Locale.Replace('_', '-').StartsWith(each.Locale, StringComparison.Ordinal)).Name ?? "English";

    public static bool IsChinese => Name.StartsWith("Chinese", StringComparison.Ordinal);

    static string UnixLocale() =>
        LocaleVariables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(locale => !string.IsNullOrEmpty(locale)) ?? "";

    static string WindowsLocale()
    {
        char[] letters = new char[LongestLocale];
        int lengthWithEnd = GetUserDefaultLocaleName(letters, letters.Length);
        return new(letters, 0, Math.Max(lengthWithEnd - 1, 0));
    }

    [DllImport("kernel32.dll", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int room);
}

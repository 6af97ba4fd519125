using System.Text.RegularExpressions;

namespace Zelko;

/// <summary>Lets the player type a text, and undoes each change that breaks its rule. The screen that opens it steps it.</summary>
public sealed class IphoneInputPlugin
{
    const int MostLineBreaks = 2;

    Action<string>? m_OnDone;
    TextEntry? m_KeyBoard;
    int m_nLimitLength;
    Regex m_Regex = new("");

    /// <summary>The last text that was accepted.</summary>
    public string sValue { get; set; } = "";

    public static IphoneInputPlugin GetInstance() => Single<IphoneInputPlugin>.Instance;

    /// <summary>A limit of 0 or less is none. The pattern may match anywhere, so anchor it.</summary>
    public void Open(string title, string text, int limitLength, Action<string>? onDone, string pattern = "", bool secure = false)
    {
        Log.Info("open keyboard");
        (m_OnDone, m_nLimitLength, m_Regex) = (onDone, limitLength, new Regex(pattern));
        sValue = m_Regex.IsMatch(text) ? text : "";
        m_KeyBoard = TextEntry.Open(sValue, title, secure);
    }

    public void Update(float deltaTime)
    {
        if (m_KeyBoard is not { } keyboard)
            return;

        // What was typed in the very frame of Enter counts too.
        Review(keyboard);
        if (keyboard.Active)
            return;

        Log.Info("keyboard input done or hide!");
        m_KeyBoard = null;
        m_OnDone?.Invoke(sValue);
    }

    void Review(TextEntry keyboard)
    {
        string typed = keyboard.Text;
        if (typed == sValue)
            return;

        if (typed == "" || IsFit(typed))
            sValue = typed;
        else if (typed.StartsWith(sValue, StringComparison.Ordinal))
            TakeKeys(typed[sValue.Length..]);
        keyboard.Text = sValue;
    }

    // A frame may bring several keys, and one that breaks the rule must not take the others with it.
    void TakeKeys(string keys)
    {
        foreach (char key in keys)
            if (IsFit(sValue + key))
                sValue += key;
    }

    bool IsFit(string text)
    {
        if (m_nLimitLength > 0 && text.Length > m_nLimitLength)
            Log.Info("keyboard input so long!");
        else if (text.Count('\n') <= MostLineBreaks && m_Regex.IsMatch(text))
            return true;
        else
            Log.Info($"keyboard input illegal! {(m_KeyBoard?.Secret == true ? "" : text)} {m_Regex}");
        return false;
    }
}

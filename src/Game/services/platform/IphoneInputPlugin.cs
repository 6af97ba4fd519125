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
        m_KeyBoard = TextEntry.Open(text, title, secure);
        (m_OnDone, m_nLimitLength, m_Regex) = (onDone, limitLength, new Regex(pattern));
        sValue = m_Regex.IsMatch(text) ? text : "";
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
        if (m_nLimitLength > 0 && keyboard.Text.Length > m_nLimitLength)
        {
            Log.Info("keyboard input so long!");
            keyboard.Text = keyboard.Text[..m_nLimitLength];
        }

        string typed = keyboard.Text;
        if (typed == sValue)
            return;

        if (typed == "" || (typed.Count('\n') <= MostLineBreaks && m_Regex.IsMatch(typed)))
            sValue = typed;
        else
            Log.Info($"keyboard input illegal! {(keyboard.Secret ? "" : typed)} {m_Regex}");
        keyboard.Text = sValue;
    }
}

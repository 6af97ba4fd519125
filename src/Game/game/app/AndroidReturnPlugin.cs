namespace Zelko;

/// <summary>Decides what one press of the back key does: it closes whatever is open on top, or pauses and resumes the battle.</summary>
public class AndroidReturnPlugin
{
    const int ClickEvent = 3;
    const string LogPrefix = "***********************************return ";

    /// <summary>A back-key callback without arguments.</summary>
    public delegate void OnEvent();

    /// <summary>A back-key callback in the shape of a menu control's event handler.</summary>
    public delegate void OnVUIEvent(VUIControl? control, int eventType, float wparam, float lparam, object? data);

    public OnEvent? m_FuncQuit;
    public List<OnEvent> m_ltFuncCur = [];
    public OnEvent? m_FuncBack;
    public OnVUIEvent? m_FuncSkipTutorial;

    /// <summary>Set while the offer to skip the tutorial is open, so that the next press closes the offer.</summary>
    public bool m_bSkipTutorial;

    public OnEvent? m_FuncIngamePause;
    public OnEvent? m_FuncIngameContinue;

    /// <summary>A shared battle cannot be paused, but it can be left.</summary>
    public OnEvent? m_FuncIngameLeave;

    public bool m_bIngame;
    public bool m_bIngameMutiply;
    public bool m_bIngamePause;
    public List<OnVUIEvent> m_ltFuncVUICur = [];

    public static AndroidReturnPlugin instance => Single<AndroidReturnPlugin>.Instance;

    public void SetQuitFunc(OnEvent? func) => m_FuncQuit = func;

    public void SetBackFunc(OnEvent? func) => m_FuncBack = func;

    public void SetSkipTutorialFunc(OnVUIEvent? func) => m_FuncSkipTutorial = func;

    public void SetIngamePause(OnEvent? func) => m_FuncIngamePause = func;

    public void SetIngameContinue(OnEvent? func) => m_FuncIngameContinue = func;

    /// <summary>Puts a dialog's close action on top; it stays until the dialog removes it.</summary>
    public void SetCurFunc(OnEvent func)
    {
        Push(m_ltFuncCur, func);
        m_ltFuncVUICur.Clear();
    }

    /// <summary>Puts a menu pop-up's close handler on top; it stays until the pop-up removes it.</summary>
    public void SetCurFunc(OnVUIEvent func)
    {
        Push(m_ltFuncVUICur, func);
        m_ltFuncCur.Clear();
    }

    static void Push<T>(List<T> stack, T func)
    {
        if (!stack.Contains(func))
            stack.Add(func);

        Log.Info($"{LogPrefix}set {func}");
    }

    public void ClearFunc(OnEvent func) => Remove(m_ltFuncCur, func);

    public void ClearFunc(OnVUIEvent func) => Remove(m_ltFuncVUICur, func);

    static void Remove<T>(List<T> stack, T func)
    {
        stack.Remove(func);
        Log.Info($"{LogPrefix}clear {func}");
    }

    /// <summary>Empties both stacks; the other callbacks and the flags stay.</summary>
    public void Clear()
    {
        m_ltFuncCur.Clear();
        m_ltFuncVUICur.Clear();
        Log.Info($"{LogPrefix}clear ");
    }

    public void SetIngame(bool bIngame)
    {
        m_bIngame = bIngame;
        Log.Info($"{LogPrefix}setingame {bIngame}");
    }

    public void SetIngameMutiply(bool bMutiply)
    {
        m_bIngameMutiply = bMutiply;
        Log.Info($"{LogPrefix}setingamemutiply {bMutiply}");
    }

    public void SetIngamePause(bool bPause)
    {
        m_bIngamePause = bPause;
        Log.Info($"{LogPrefix}setingamepause {bPause}");
    }

    /// <summary>Handles one press of the back key by calling at most one callback.</summary>
    public void ClickAndroidReturn()
    {
        if (m_FuncSkipTutorial != null && !m_bSkipTutorial)
        {
            Click(m_FuncSkipTutorial);
            Log.Info($"{LogPrefix}skip tutorial ");
        }
        else if (m_ltFuncCur.Count > 0)
            m_ltFuncCur[^1]();
        else if (m_ltFuncVUICur.Count > 0)
            Click(m_ltFuncVUICur[^1]);
        else if (!m_bIngame)
            LeaveMenu();
        else if (m_bIngameMutiply)
            m_FuncIngameLeave?.Invoke();
        else
            (m_bIngamePause ? m_FuncIngameContinue : m_FuncIngamePause)?.Invoke();
    }

    static void Click(OnVUIEvent handler) => handler(null, ClickEvent, -1, -1, null);

    void LeaveMenu()
    {
        if (m_FuncBack != null)
        {
            m_FuncBack();
            Log.Info($"{LogPrefix}back ");
        }
        else if (m_FuncQuit != null)
        {
            m_FuncQuit();
            Log.Info($"{LogPrefix}quit ");
        }
    }
}

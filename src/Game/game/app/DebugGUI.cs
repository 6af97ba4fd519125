namespace Zelko;

/// <summary>Shows the latest debug lines at the bottom of the screen, newest lowest, in developer mode.</summary>
public sealed class DebugGUI : Component
{
    const int BottomMargin = 2;

    public int m_nMaxCount = 30;
    public int m_nLineHeight = 20;

    /// <summary>Lifts the older lines a little off the newest.</summary>
    public int m_nLineInterval = 5;

    /// <summary>The lines, newest first.</summary>
    public readonly List<string> m_DebugList = [];

    protected override void OnWake() => Node.KeepAcrossScenes();

    protected override void OnGui()
    {
        if (!Developer.Mode)
            return;

        Gui.Color = Colors.Green;
        for (int i = 0; i < m_DebugList.Count; i++)
        {
            int top = Screen.Height - m_nLineHeight * (i + 1) - (i == 0 ? BottomMargin : m_nLineInterval);
            Gui.Label(new Rect(0, top, Screen.Width, m_nLineHeight), m_DebugList[i]);
        }
        Gui.Color = Colors.White;
    }

    public void Debug(string str)
    {
        m_DebugList.Insert(0, str);
        if (m_DebugList.Count > m_nMaxCount)
            m_DebugList.RemoveAt(m_DebugList.Count - 1);
    }

    public void Clear() => m_DebugList.Clear();
}

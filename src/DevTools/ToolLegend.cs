namespace Zelko;

/// <summary>Stands in a developer's scene: it lists the keys, and shows the log on the screen.</summary>
public sealed class ToolLegend : Component
{
    const float Width = 470;
    const float Margin = 16;
    const int LogLines = 8;

    /// <summary>The simulated adverts load behind every scene, and would bury what the tool has to say.</summary>
    static readonly string[] AdvertChatter = ["[AdSdk", "MirexAds::"];

    public string Title = "";
    public string[] Lines = [];

    DebugGUI? screenLog;

    protected override void OnStart()
    {
        screenLog = iGameApp.GetInstance().m_Debug;
        screenLog.m_nMaxCount = LogLines;
        Log.Written += Echo;
    }

    protected override void OnGui()
    {
        string[] shown = Developer.Mode ? Lines : ["This tool works only with --developer."];
        var area = new Rect(Screen.Width - Width - Margin, Margin, Width, GuiCursor.WindowHeight(shown.Length));
        var lines = GuiCursor.Window(area, Title);
        foreach (string line in shown)
            Gui.Label(lines.Next(), line);
    }

    protected override void OnDestroy() => Log.Written -= Echo;

    void Echo(LogLevel level, string text)
    {
        if (!Array.Exists(AdvertChatter, text.StartsWith))
            screenLog?.Debug(string.Concat(text.Where(letter => char.IsBetween(letter, ' ', '~'))));
    }
}

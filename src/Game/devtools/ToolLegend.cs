/*
 * Draws a titled window of lines at the top right, and passes log messages to the app's debug
 * overlay until destroyed.
 */
namespace Zelko;

/// <summary>Stands in a developer's scene: it lists the keys, and shows the log on the screen.</summary>
public sealed class ToolLegend : Component
{
    const float Width = 470;
    const float Margin = 16;

    public string Title = "";
    public string[] Lines = [];

    DebugGUI? screenLog;

    protected override void OnStart()
    {
        screenLog = iGameApp.GetInstance().m_Debug;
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

    /// <summary>
    /// The event holds a reference to this component, which would otherwise go on echoing after its
    /// end.
    /// </summary>
    protected override void OnDestroy() => Log.Written -= Echo;

    /// <summary>
    /// The overlay gives each entry one row, so line breaks become spaces.
    /// </summary>
    void Echo(LogLevel level, string text) => screenLog?.Debug(text.ReplaceLineEndings(" "));
}

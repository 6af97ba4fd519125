namespace Zelko;

/// <summary>Shows the time of a frame and the frames per second in the top left corner of the screen.</summary>
public sealed class FrameCounter : Component
{
    const float LineWidth = 300;
    const float LineHeight = 20;

    /// <summary>The game seconds over which each reading is averaged.</summary>
    public float updateInterval = 0.5f;

    float m_accum;
    int m_frames;
    float m_timeLeft;
    string[] m_lines = [];

    /// <summary>The last reading.</summary>
    public string Text => string.Join('\n', m_lines);

    protected override void OnWake() => m_timeLeft = updateInterval;

    protected override void OnFrame()
    {
        // While time stands still there is no rate to measure, and the last reading stays.
        if (Clock.Delta <= 0)
            return;

        m_timeLeft -= Clock.Delta;
        m_accum += Clock.Scale / Clock.Delta;
        m_frames++;
        if (m_timeLeft > 0)
            return;

        float rate = m_accum / m_frames;
        m_lines = [$"timePerFrame: {1000 / rate:f2}ms", $"framePerSecond: {rate:f2}"];
        (m_accum, m_frames, m_timeLeft) = (0, 0, updateInterval);
    }

    protected override void OnGui()
    {
        Gui.Color = Colors.White;
        for (int i = 0; i < m_lines.Length; i++)
            Gui.Label(new Rect(0, i * LineHeight, LineWidth, LineHeight), m_lines[i]);
    }
}

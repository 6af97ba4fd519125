namespace Zelko;

/// <summary>The row that shows the time left.</summary>
public class iGameTaskUITimeLimit : iGameTaskUIBase
{
    Label? m_LeftTime;
    (int Seconds, bool IsOver)? m_Shown;

    protected override void OnWake() => m_LeftTime = Node.Find("txtTime")?.Get<Label>();

    public void SetTime(float seconds)
    {
        seconds = MathF.Max(0, seconds);
        var reading = ((int)seconds, seconds == 0);
        if (reading == m_Shown)
            return;

        m_Shown = reading;
        m_LeftTime?.Text = MyUtils.TimeToString(seconds, false);
    }
}

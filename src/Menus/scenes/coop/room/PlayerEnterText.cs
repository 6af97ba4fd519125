namespace Zelko;

/// <summary>A speech bubble that hides itself after a while.</summary>
public class PlayerEnterText : Component
{
    public VUILabel label_text;
    public float time_show = 2;

    float time_show_now;
    bool event_text_over;

    protected override void OnFrame() => UpdateShow();

    void UpdateShow()
    {
        time_show_now += Clock.Delta;
        if (time_show_now <= time_show)
            return;

        Show(false);
        event_text_over = true;
    }

    public void SetInfo(string text) => label_text.Text = text;

    public void Show(bool open)
    {
        Node.Active = open;
        time_show_now = 0;
    }

    /// <summary>True once after the bubble has hidden itself.</summary>
    public bool Event_TextShowOver()
    {
        bool isOver = event_text_over;
        event_text_over = false;
        return isOver;
    }
}

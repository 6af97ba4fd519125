namespace Zelko;

/// <summary>A countdown over the room: 3, 2, 1.</summary>
public class PopupReciprocal : MenuPopup
{
    /// <summary>The first second shows nothing.</summary>
    const int Seconds = 4;

    public VUILabel label_reciprocal;

    Metronome time_now;
    int text_count;
    bool reciprocal_over;

    protected override void OnFrame()
    {
        if (!IsShown || !time_now.Tick(Clock.Delta))
            return;

        label_reciprocal.Text = $"{--text_count}";
        go_popup?.Replay();
        reciprocal_over = text_count < 1;
        if (reciprocal_over)
            Hide();
    }

    public void StartReciprocal(bool open)
    {
        (time_now, text_count, label_reciprocal.Text) = (new(1), Seconds, "");
        if (open)
            Show();
        else
            Hide();
    }

    /// <summary>True once after the count has run out.</summary>
    public bool GetReciprocalOver()
    {
        bool isOver = reciprocal_over;
        reciprocal_over = false;
        return isOver;
    }
}

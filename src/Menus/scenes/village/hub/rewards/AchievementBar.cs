namespace Zelko;

/// <summary>How far a goal has been reached, as a bar and in words.</summary>
public class AchievementBar : Component
{
    public VUISlider slider;
    public VUILabel label_text;

    public void Show(int percent, string text)
    {
        Node.Active = true;
        slider.sliderValue = percent / 100f;
        label_text.Text = text;
    }

    public void Hide() => Node.Active = false;
}

namespace Zelko;

/// <summary>The name and the story of the chosen level.</summary>
public class PopupLevel_Frame01 : Component
{
    public VUILabel label_name;
    public VUILabel label_introduce;

    /// <summary>Says why there is nothing to read.</summary>
    public SceneNode go_locked;

    public void SetInfo(string text, string name = "")
    {
        label_name.Text = name.ToUpperInvariant();
        label_introduce.Text = text;
        go_locked.Active = text == "" && name == "";
    }
}

namespace Zelko;

/// <summary>The tutorial's text box, which types its pages out letter by letter.</summary>
public class PopupNewHelpStateContent : Component
{
    public enum ContentShowState { ShowScroll, ShowEnd }

    /// <summary>The two characters that a label reads as a line break.</summary>
    const string LineBreak = "\\n";

    /// <summary>Asks for the click that leads on.</summary>
    public SceneNode img_arrow;

    public VUIMeshSpriteSliced img_bg;
    public VUILabel label_text;
    public List<string> text_list = [];
    public float scroll_speed = 0.01f;

    int text_index;
    float scroll_time;
    ContentShowState content_show_state = ContentShowState.ShowEnd;
    int show_length = 1;
    string show_text = "";

    protected override void OnFrame() => UpdateTextScroll(Clock.Delta);

    public void AddText(string text) => text_list.Add(text);

    public void BeginTextScroll()
    {
        content_show_state = ContentShowState.ShowScroll;
        show_length = 0;
        if (text_index < text_list.Count)
            show_text = text_list[text_index];
    }

    public void NextTextScroll()
    {
        if (++text_index < text_list.Count)
            BeginTextScroll();
    }

    public void UpdateTextScrollEnd()
    {
        content_show_state = ContentShowState.ShowEnd;
        show_length = 0;
        label_text.Text = show_text;
    }

    public void UpdateTextScroll(float delta)
    {
        if (content_show_state != ContentShowState.ShowScroll)
            return;

        scroll_time += delta;
        if (scroll_time <= scroll_speed)
            return;

        scroll_time = 0;
        if (show_length > 0 && show_text.AsSpan(show_length - 1).StartsWith(LineBreak))
            show_length++;
        label_text.Text = show_text[..show_length];
        if (++show_length > show_text.Length)
            content_show_state = ContentShowState.ShowEnd;
    }

    public bool IsTextOver() => text_index + 1 >= text_list.Count && content_show_state == ContentShowState.ShowEnd;

    public ContentShowState GetContentShowState() => content_show_state;
}

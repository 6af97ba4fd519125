namespace Zelko;

/// <summary>One step of the tutorial: its words, and the hole, the marks and the button over its target.</summary>
public class PopupNewHelpState : Component
{
    /// <summary>What the guide says at a step, page by page.</summary>
    public class NewHelpContentList
    {
        public List<string> content_list = [];

        public void AddItem(string text) => content_list.Add(text);
    }

    public NewHelpState help_state_now = NewHelpState.Help_Over;
    public VUIRect rect_show;
    public PopupNewHelpStateContent? label_content;
    public SceneNode btn_control;
    public SceneNode img_arrow;
    public SceneNode img_circle;

    /// <summary>Without one, the step's parts stay where they were laid out.</summary>
    public SceneNode? target_go;

    /// <summary>The text box is given the pages of this view's own step.</summary>
    public Dictionary<NewHelpState, NewHelpContentList> new_help_content_list = [];

    protected override void OnWake()
    {
        foreach (string page in new_help_content_list.GetValueOrDefault(help_state_now)?.content_list ?? [])
            label_content?.AddText(page);
    }

    public void Show(float x)
    {
        Node.SetActiveWithChildren(true);
        Node.Get<VUIControl>()?.ResetChild();
        if (x != 0)
            PlaceAt(new(x, rect_show.Node.Position.Y));
        FollowTarget();
        label_content?.BeginTextScroll();
    }

    public void Hide() => Node.SetActiveWithChildren(false);

    /// <summary>Brings the step's parts over the target; false when they were there already.</summary>
    public bool FollowTarget()
    {
        if (target_go is not { Alive: true } || target_go.Position.AsVector2() == rect_show.Node.Position.AsVector2())
            return false;

        PlaceAt(target_go.Position.AsVector2());
        return true;
    }

    void PlaceAt(Vector2 point)
    {
        foreach (var part in (ReadOnlySpan<SceneNode>)[rect_show.Node, btn_control, img_arrow, img_circle])
            part.Position = new(point, part.Position.Z);
        rect_show.UpdateRect();
    }

    public bool IsTextOver() => label_content?.IsTextOver() ?? true;

    public bool IsTextScrollEnd() => label_content?.GetContentShowState() != PopupNewHelpStateContent.ContentShowState.ShowScroll;

    public void ShowTextScroll()
    {
        if (IsTextScrollEnd())
            label_content?.NextTextScroll();
        else
            label_content?.UpdateTextScrollEnd();
    }

    /// <summary>Points at the target, and with that the text box no longer asks for a click.</summary>
    public void ShowArrow(bool show)
    {
        img_arrow.SetActiveWithChildren(show);
        label_content?.img_arrow.SetActiveWithChildren(!show);
    }

    public void ShowCircle(bool show) => img_circle.SetActiveWithChildren(show);

    public SceneNode GetRectShow() => rect_show.Node;

    public NewHelpState GetNewHelpState() => help_state_now;
}

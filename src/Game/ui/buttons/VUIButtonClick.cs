namespace Zelko;

/// <summary>The ordinary button: it is down while the finger is on it, and clicks when the finger lifts there.</summary>
public class VUIButtonClick : VUIButton
{
    public const int CommandDown = 1;
    public const int CommandUp = 2;
    public const int CommandClick = 3;
    public const string DownMethod = "OnDown";
    public const string UpMethod = "OnUp";
    public const string ClickMethod = "OnClick";

    public override bool HandleInput(VUIInput input)
    {
        if (!Follows(input))
            return false;

        bool inside = PtInControl(input.position);
        switch (input.inputType)
        {
            case VUIInputType.Began:
            case VUIInputType.Moved when inside != m_bPressed:
                Press(inside);
                Post(inside ? CommandDown : CommandUp);
                break;
            case VUIInputType.Ended:
                Release(input.fingerId);
                // A button that shrinks under the finger has its whole size again only now.
                if (inside || PtInControl(input.position))
                    Post(CommandClick);
                break;
        }
        return true;
    }

    /// <summary>Does what a finger's click does.</summary>
    public void Click() => Post(CommandClick);

    protected override void OnLetGo()
    {
        Press(false);
        Post(CommandUp);
    }

    public override void PostEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        Announce(control, eventType, DownMethod, UpMethod, ClickMethod);
        base.PostEvent(control, eventType, wparam, lparam, data);
    }
}

namespace Zelko;

/// <summary>Several buttons that one finger slides across; its events tell their places in the list.</summary>
public class VUIUnionButton : VUIControl
{
    public const int CommandDown = 1;
    public const int CommandUp = 2;
    public const int CommandChangeArea = 3;
    public const string DownMethod = "OnDown";
    public const string UpMethod = "OnUp";
    public const string ChangeAreaMethod = "OnChangeArea";

    static readonly string[] Methods = [DownMethod, UpMethod, ChangeAreaMethod];

    public List<VUIButton> buttons = [];

    int m_CurrentButtonID = -1;
    int m_FingerId = NoFinger;

    public bool m_IsPressed => m_FingerId != NoFinger;

    public override bool HandleInput(VUIInput input)
    {
        switch (input.inputType)
        {
            case VUIInputType.Began:
                return Touch(input);
            case VUIInputType.Moved when input.fingerId == m_FingerId:
                Slide(input.position);
                return true;
            case VUIInputType.Ended when input.fingerId == m_FingerId:
                Release(input.fingerId);
                return true;
            default:
                return false;
        }
    }

    bool Touch(VUIInput input)
    {
        int[] hit = ButtonsAt(input.position);
        foreach (int button in hit)
        {
            m_FingerId = input.fingerId;
            PressDown(button);
        }
        return hit.Length > 0;
    }

    void Slide(Vector2 point)
    {
        foreach (int button in ButtonsAt(point).Where(button => button != m_CurrentButtonID))
        {
            buttons[m_CurrentButtonID].Press(false);
            Post(CommandChangeArea, m_CurrentButtonID, button);
            PressDown(button);
        }
    }

    int[] ButtonsAt(Vector2 point) => [.. Enumerable.Range(0, buttons.Count).Where(button => buttons[button].PtInControl(point))];

    void PressDown(int button)
    {
        m_CurrentButtonID = button;
        buttons[button].Press(true);
        Post(CommandDown, button);
    }

    public override void Release(int finger)
    {
        if (finger != m_FingerId)
            return;

        m_FingerId = NoFinger;
        buttons[m_CurrentButtonID].Press(false);
        Post(CommandUp, m_CurrentButtonID);
    }

    public override void PostEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        if (eventType is >= CommandDown and <= CommandChangeArea)
            PostMessage(Methods[eventType - CommandDown]);
        base.PostEvent(control, eventType, wparam, lparam, data);
    }
}

namespace Zelko;

/// <summary>A control with a normal, a pressed and a disabled look, which follows the one finger that came down on it.</summary>
public class VUIButton : VUIControlImpl
{
    public SceneNode? m_NormalObj;
    public SceneNode? m_PressObj;
    public SceneNode? m_DisableObj;
    public SceneNode? m_NormalLabelObj;
    public SceneNode? m_PressLabelObj;
    public SceneNode? m_DisableLabelObj;
    public bool m_bDisable;

    /// <summary>For a switch or a choice: it is on.</summary>
    public bool m_bPressed;

    protected int m_iFingerId = NoFinger;

    protected override void OnStart() => Show();

    public override void Reset()
    {
        base.Reset();
        m_bDisable = false;
        m_iFingerId = NoFinger;
        Press(false);
    }

    public override void Activate(bool active)
    {
        Node.SetActiveWithChildren(active);
        if (active)
            Show();
    }

    public virtual void Disable(bool value)
    {
        m_bDisable = value;
        Show();
    }

    public virtual void Show()
    {
        ShowLook(!m_bDisable && !m_bPressed, m_NormalObj, m_NormalLabelObj);
        ShowLook(!m_bDisable && m_bPressed, m_PressObj, m_PressLabelObj);
        ShowLook(m_bDisable, m_DisableObj, m_DisableLabelObj);
    }

    static void ShowLook(bool shown, SceneNode? look, SceneNode? caption)
    {
        look?.SetActiveWithChildren(shown);
        caption?.SetActiveWithChildren(shown);
    }

    public void Press(bool pressed)
    {
        m_bPressed = pressed;
        Show();
    }

    /// <summary>Whether a touch concerns this button: it comes down on it, and is followed from then on, or it is being followed.</summary>
    protected bool Follows(VUIInput input)
    {
        if (m_bDisable)
            return false;
        if (input.inputType != VUIInputType.Began)
            return input.fingerId == m_iFingerId;
        if (!PtInControl(input.position))
            return false;

        m_iFingerId = input.fingerId;
        return true;
    }

    public sealed override void Release(int finger)
    {
        if (finger != m_iFingerId)
            return;

        m_iFingerId = NoFinger;
        OnLetGo();
    }

    /// <summary>Whatever finger holds the button does so no longer.</summary>
    public void LetGo()
    {
        if (m_iFingerId != NoFinger)
            Release(m_iFingerId);
    }

    /// <summary>The finger is gone, and the button has not heard where.</summary>
    protected virtual void OnLetGo() { }

    /// <summary>Tells the components of the button's node of one of its own events, by a method's name for each code from 1.</summary>
    protected void Announce(VUIControl control, int eventType, params ReadOnlySpan<string> methods)
    {
        if (control == this && eventType >= 1 && eventType <= methods.Length)
            PostMessage(methods[eventType - 1]);
    }
}

namespace Zelko;

/// <summary>Passes the clicks, presses and drags of its widget on to callbacks, and turns a long press into a hold.</summary>
public class kwUIEventRegister : Component
{
    public delegate void OnClickFunc();

    public delegate void OnDragFunc(Vector2 delta);

    public delegate void OnPressFunc(bool pressed);

    public delegate void OnHoldFunc();

    const float NotTiming = -1;

    OnClickFunc? m_OnClickFunc;
    OnDragFunc? m_OnDragFunc;
    OnPressFunc? m_OnPressFunc;
    OnHoldFunc? m_OnHoldFunc;
    bool m_bHold;
    float m_fHoldDelay;
    float m_fHoldDelayCount = NotTiming;

    protected override void OnFrame()
    {
        if (m_fHoldDelayCount >= 0)
        {
            m_fHoldDelayCount += Clock.Delta;
            m_bHold = m_fHoldDelayCount >= m_fHoldDelay;
        }
        if (!m_bHold)
            return;

        m_fHoldDelayCount = NotTiming;
        m_OnHoldFunc?.Invoke();
    }

    public void OnClick() => m_OnClickFunc?.Invoke();

    public void OnPress(bool pressed)
    {
        m_OnPressFunc?.Invoke(pressed);
        m_bHold = false;
        m_fHoldDelayCount = pressed ? 0 : NotTiming;
    }

    public void OnDrag(Vector2 delta)
    {
        m_OnDragFunc?.Invoke(delta);
        m_bHold = false;
        m_fHoldDelayCount = 0;
    }

    public void RegisterOnClick(OnClickFunc callback) => m_OnClickFunc += callback;

    public void UnregisterOnClick(OnClickFunc callback) => m_OnClickFunc -= callback;

    public void RegisterOnDrag(OnDragFunc callback) => m_OnDragFunc += callback;

    public void UnregisterOnDrag(OnDragFunc callback) => m_OnDragFunc -= callback;

    public void RegisterOnPress(OnPressFunc callback) => m_OnPressFunc += callback;

    public void UnregisterOnPress(OnPressFunc callback) => m_OnPressFunc -= callback;

    public void RegisterOnHold(OnHoldFunc callback) => m_OnHoldFunc += callback;

    public void UnregisterOnHold(OnHoldFunc callback) => m_OnHoldFunc -= callback;

    public void SetHoldTime(float seconds) => m_fHoldDelay = seconds;

    public void Clear()
    {
        m_OnClickFunc = null;
        m_OnDragFunc = null;
        m_OnPressFunc = null;
        m_OnHoldFunc = null;
    }
}

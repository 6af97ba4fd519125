namespace Zelko.kwEvent;

/// <summary>The action of a level event; true means that the event is finished and may be dropped.</summary>
public delegate bool TriggerFunc(List<object> ltParam);

/// <summary>A level event: a condition paired with an action.</summary>
public class EventBase
{
    public int nID;
    public TriggerFunc? m_TriggerFunc;
    public List<object> m_ltParam = [];
    public EventCondition? m_Compare;

    public bool IsMatch(EventCondition? raised) => m_Compare != null && m_Compare.IsMatch(raised);

    /// <summary>Runs the action and tells whether the event is finished.</summary>
    public bool Trigger() => m_TriggerFunc != null && m_TriggerFunc(m_ltParam);
}

/// <summary>An event that is only marked when its condition is met, and fires in its manager's next step.</summary>
public class EventByFrame : EventBase
{
    public bool m_bTrigger;
}

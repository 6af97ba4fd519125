namespace Zelko.kwEvent;

/// <summary>Holds a level's events, matches what happens in the battle against them and fires those that are due.</summary>
public class CEventManager
{
    const int HighestID = 99999999;

    int m_nCount;
    readonly Dictionary<int, EventBase> m_dictEventImmediately = [];
    readonly Dictionary<int, EventByFrame> m_dictEventByFrame = [];
    readonly List<int> m_ltEventByFrameDestroy = [];
    readonly List<int> m_ltEventImmediatelyDestroy = [];

    public void AddEvent(EventByFrame levelEvent)
    {
        levelEvent.nID = GenerateID();
        m_dictEventByFrame[levelEvent.nID] = levelEvent;
    }

    public void AddEvent(EventBase levelEvent)
    {
        levelEvent.nID = GenerateID();
        m_dictEventImmediately[levelEvent.nID] = levelEvent;
    }

    public int GenerateID() => m_nCount = m_nCount % HighestID + 1;

    /// <summary>Whether an event will fire though nothing more happens in the battle.</summary>
    public bool HasEventToCome =>
        m_dictEventByFrame.Values.Any(static levelEvent => levelEvent.m_bTrigger || levelEvent.m_Compare is EventCondition_Time);

    /// <summary>Marks the by-frame events that wait for this condition; they fire in the next step.</summary>
    public void Trigger(EventCondition raised)
    {
        foreach (var levelEvent in m_dictEventByFrame.Values)
            levelEvent.m_bTrigger |= levelEvent.IsMatch(raised);
    }

    /// <summary>Fires the immediate events that wait for this condition.</summary>
    public void TriggerImmediately(EventCondition raised)
    {
        foreach (var levelEvent in m_dictEventImmediately.Values)
            if (levelEvent.IsMatch(raised) && levelEvent.Trigger())
                m_ltEventImmediatelyDestroy.Add(levelEvent.nID);

        Drop(m_dictEventImmediately, m_ltEventImmediatelyDestroy);
    }

    public void Update(float deltaTime)
    {
        foreach (var levelEvent in m_dictEventByFrame.Values)
        {
            levelEvent.m_bTrigger |= levelEvent.m_Compare != null && levelEvent.m_Compare.Update(deltaTime);
            if (levelEvent.m_bTrigger && levelEvent.Trigger())
                m_ltEventByFrameDestroy.Add(levelEvent.nID);

            levelEvent.m_bTrigger = false;
        }

        Drop(m_dictEventByFrame, m_ltEventByFrameDestroy);
    }

    static void Drop<T>(Dictionary<int, T> events, List<int> finished)
    {
        foreach (int id in finished)
            events.Remove(id);

        finished.Clear();
    }

    public void Clear()
    {
        m_dictEventImmediately.Clear();
        m_dictEventByFrame.Clear();
    }
}

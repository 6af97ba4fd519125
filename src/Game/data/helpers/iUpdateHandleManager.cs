namespace Zelko;

/// <summary>What a timer calls; true ends the timer.</summary>
public delegate bool OnEvent(List<object>? ltParam);

/// <summary>One running timer.</summary>
public class CEventInfo
{
    public float m_fInterval;
    public float m_fCount;
    public OnEvent? m_Event;
    public List<object>? m_ltEventParam = [];
}

/// <summary>Runs interval timers for code that has no frame step of its own; they end with the scene.</summary>
public class iUpdateHandleManager : Component
{
    readonly List<CEventInfo> m_ltEventInfo = [];
    readonly List<CEventInfo> m_ltEventInfoDestroy = [];

    public static iUpdateHandleManager GetInstance() =>
        Singles.OnNode<iUpdateHandleManager>("_iUpdateHandleManager", keepAcrossScenes: false);

    protected override void OnFrame()
    {
        // A timer that a callback adds waits for the next frame.
        for (int i = 0, count = m_ltEventInfo.Count; i < count; i++)
            if (Step(m_ltEventInfo[i]))
                m_ltEventInfoDestroy.Add(m_ltEventInfo[i]);

        foreach (var ended in m_ltEventInfoDestroy)
            m_ltEventInfo.Remove(ended);
        m_ltEventInfoDestroy.Clear();
    }

    public void AddEvent(OnEvent? onevent, List<object>? ltparam, float fInterval) =>
        m_ltEventInfo.Add(new CEventInfo { m_Event = onevent, m_ltEventParam = ltparam, m_fInterval = fInterval });

    /// <summary>Advances a timer and tells whether it has ended.</summary>
    static bool Step(CEventInfo timer)
    {
        timer.m_fCount += Clock.Delta;
        if (timer.m_fCount < timer.m_fInterval)
            return false;

        timer.m_fCount = 0;
        try
        {
            return timer.m_Event?.Invoke(timer.m_ltEventParam) ?? true;
        }
        catch (Exception error)
        {
            // A broken timer ends, so that it neither fails again nor holds up the others.
            Log.Error($"timer failed: {error}");
            return true;
        }
    }
}

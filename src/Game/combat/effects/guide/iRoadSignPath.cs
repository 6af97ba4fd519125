namespace Zelko;

/// <summary>A row of signs that light up one after another, again and again.</summary>
public sealed class iRoadSignPath : Component
{
    const float SignHeight = 0.5f;

    /// <summary>The template of one sign.</summary>
    public required SceneNode mPrefab;

    readonly List<iRoadSign> m_ltRoadSign = [];
    int m_nIndex;
    bool m_bActive;
    readonly float m_fTime = 0.05f;
    float m_fTimeCount;
    bool m_bDestroyWhenFinish;
    float m_fDelayTime;

    protected override void OnFrame()
    {
        if (!m_bActive || m_ltRoadSign.Count == 0)
            return;

        if (m_fDelayTime > 0)
            DestroyWhenFinish(m_fDelayTime - Clock.Delta);
        if (!Metronome.Tick(ref m_fTimeCount, m_fTime, Clock.Delta))
            return;

        m_ltRoadSign[m_nIndex].Go();
        m_nIndex = (m_nIndex + 1) % m_ltRoadSign.Count;
        if (m_nIndex == 0 && m_bDestroyWhenFinish)
            Destroy();
    }

    public void Initialize(List<Vector3> ltPath)
    {
        if (mPrefab.Get<iRoadSign>() is not { } template)
            return;

        foreach (var point in ltPath)
        {
            var sign = template.Copy(parent: Node);
            sign.Node.Position = point + Vector3.UnitY * SignHeight;
            if (m_ltRoadSign.Count > 0)
                sign.Node.Forward = sign.Node.Position - m_ltRoadSign[^1].Node.Position;
            m_ltRoadSign.Add(sign);
        }
        Go();
    }

    /// <summary>Starts the wave anew from the first sign.</summary>
    public void Go()
    {
        m_nIndex = 0;
        m_fTimeCount = 0;
        m_bActive = true;
    }

    /// <summary>Removes the signs; the path's own node stays.</summary>
    public void Destroy()
    {
        m_bActive = false;
        foreach (var sign in m_ltRoadSign)
            sign.Node.Destroy();
        m_ltRoadSign.Clear();
    }

    public void DestroyWhenFinish(float delaytime)
    {
        m_fDelayTime = delaytime;
        m_bDestroyWhenFinish |= delaytime <= 0;
    }
}

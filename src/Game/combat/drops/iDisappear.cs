namespace Zelko;

/// <summary>An effect that emits for a time, lets its last particles end, and then removes itself.</summary>
public sealed class iDisappear : Component
{
    enum kState
    {
        None = 0,
        Normal = 1,
        Disappear = 2,
    }

    public float fTime = 5;
    public float fDisappearTime = 1;
    public List<Particles> arrParticleSystem = [];

    kState m_State = kState.Normal;

    protected override void OnFrame()
    {
        if (m_State == kState.Normal && (fTime -= Clock.Delta) <= 0)
        {
            m_State = kState.Disappear;
            Effects.Emit(arrParticleSystem, false);
        }
        else if (m_State == kState.Disappear && (fDisappearTime -= Clock.Delta) <= 0)
        {
            Node.Destroy();
        }
    }
}

namespace Zelko;

/// <summary>The remains of a monster that broke apart: they fall, lie a while and are removed.</summary>
public sealed class iMobBrokenDead : Component
{
    enum kDeadProcess
    {
        None = 0,
        Wait = 1,
        Disappear = 2,
        Destroy = 3,
    }

    const string Clip = "death";
    const string Sound = "Fx_Burst_body";
    const float Gravity = 40;

    kDeadProcess m_State;
    float m_fWaitTime = 2;
    float m_fDisappearTime = 2;
    Fall m_Fall;
    VAudioController? m_AudioController;

    protected override void OnStart()
    {
        m_State = kDeadProcess.Wait;
        if (Node.Get<Animation>() is { } animation && animation.Has(Clip))
            animation.Play(Clip);
        m_Fall = new Fall(Node, Gravity);
        m_AudioController = Node.Get<VAudioController>();
        PlayAudio(Sound);
    }

    protected override void OnFrame()
    {
        if (m_State == kDeadProcess.Wait && (m_fWaitTime -= Clock.Delta) <= 0)
        {
            m_State = kDeadProcess.Disappear;
        }
        else if (m_State == kDeadProcess.Disappear && (m_fDisappearTime -= Clock.Delta) <= 0)
        {
            m_State = kDeadProcess.Destroy;
            StopAudio(Sound);
            Node.Destroy();
            return;
        }

        if (m_Fall.Step(Clock.Delta))
            m_State = kDeadProcess.Disappear;
    }

    public void PlayAudio(string name) => m_AudioController?.PlayAudio(name);

    public void StopAudio(string name) => m_AudioController?.StopAudio(name);
}

namespace Zelko;

/// <summary>A lava vent (it "sprays magma"): erupts after random pauses, with its particles, its sound and its damage zone.</summary>
public sealed class iSparyGagma : Component
{
    const string Sound = "Amb_lava";

    /// <summary>The shortest and the longest pause in seconds.</summary>
    public Vector2 m_v2RandomTime = new(2, 4);

    /// <summary>Seconds that an eruption lasts; with 0 it never ends.</summary>
    public float m_fTime;

    bool m_bActive;
    float m_fTimeCount;
    float m_fNextTime;
    List<Particles> m_arrParticleSystem = [];
    iSceneDamage? m_SceneDamage;
    VAudioController m_AudioController = null!;

    protected override void OnWake()
    {
        m_SceneDamage = Node.Get<iSceneDamage>();
        m_arrParticleSystem = Effects.Quench(Node);
        m_AudioController = Node.GetOrAdd<VAudioController>();
        Stop();
    }

    protected override void OnFrame()
    {
        m_fTimeCount += Clock.Delta;
        if (!m_bActive && m_fTimeCount >= m_fNextTime)
            Play();
        else if (m_bActive && m_fTime > 0 && m_fTimeCount >= m_fTime)
            Stop();
    }

    public void Play()
    {
        Switch(true);
        m_AudioController.PlayAudio(Sound);
    }

    public void Stop()
    {
        if (m_bActive)
            m_AudioController.StopAudio(Sound);
        Switch(false);
        m_fNextTime = Chance.Float(m_v2RandomTime.X, m_v2RandomTime.Y);
    }

    void Switch(bool erupting)
    {
        m_bActive = erupting;
        m_fTimeCount = 0;
        Effects.Emit(m_arrParticleSystem, erupting);
        m_SceneDamage?.SetActive(erupting);
    }
}

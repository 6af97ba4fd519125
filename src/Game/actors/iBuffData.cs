namespace Zelko;

/// <summary>One buff slot of an actor, with the effect and the sound that last as long as its buff.</summary>
public sealed class iBuffData
{
    const float OneShotLife = 5;
    const float ParticleFadeTime = 2;

    /// <summary>The buff in place; 0 marks an empty slot.</summary>
    public int m_nID;

    public int m_nType;
    public int m_nSlot;
    public int m_nPriority;

    /// <summary>The skill that applied the buff; 0 or -1 for none.</summary>
    public int m_nFromSkill;

    /// <summary>The row of the buff; it stays after removal, until the slot is used again.</summary>
    public CBuffInfo? m_curBuffInfo;

    public float m_fEffectTimeCount;
    public SceneNode? m_Effect;
    public string m_sAudio = "";

    /// <summary>The seconds left; a buff added with 0 or less never expires.</summary>
    public float m_fTime;

    public bool IsEmpty => m_nID == 0;

    public void Fill(CBuffInfo row, float time, int fromSkill)
    {
        m_nID = row.nID;
        m_nType = row.nType;
        m_nSlot = row.nSlot;
        m_nPriority = row.nPriority;
        m_curBuffInfo = row;
        m_fTime = time;
        m_nFromSkill = fromSkill;
        m_fEffectTimeCount = 0;
    }

    /// <summary>Counts toward the next periodic run and tells whether it is due. A period of 0 means never.</summary>
    public bool CountPeriod(float period, float deltaTime) => period != 0 && Metronome.Tick(ref m_fEffectTimeCount, period, deltaTime);

    /// <summary>Shows an effect that removes itself.</summary>
    public void EffectAdd(int nPrefab, SceneNode parent) => MakeEffect(nPrefab, parent)?.Destroy(OneShotLife);

    /// <summary>Shows the effect that lasts until <see cref="EffectClear"/>.</summary>
    public void EffectHold(int nPrefab, SceneNode parent) => m_Effect = MakeEffect(nPrefab, parent);

    static SceneNode? MakeEffect(int nPrefab, SceneNode parent) =>
        nPrefab > 0 ? Attachments.HangCopy(PrefabManager.Get(nPrefab), parent) : null;

    /// <summary>Removes the lasting effect, leaving its particles the time to fade.</summary>
    public void EffectClear()
    {
        if (m_Effect is { Alive: true })
            m_Effect.Destroy(Effects.Quench(m_Effect).Count > 0 ? ParticleFadeTime : 0);

        m_Effect = null;
    }
}

namespace Zelko;

/// <summary>Shows effects for model shows, and lets those in its slots die down when their time is up.</summary>
public class CMSEffectManager
{
    const int m_nEffectNumber = 20;
    const float DieDownTime = 5;

    /// <summary>An effect and the seconds that it has left.</summary>
    public class CMSEffectTime
    {
        public float m_fTime;
        public SceneNode? m_Effect;
    }

    public readonly CMSEffectTime?[] m_arrEffect = new CMSEffectTime?[m_nEffectNumber];

    public static CMSEffectManager GetInstance() => Single<CMSEffectManager>.Instance;

    public void Initialize() { }

    public void Destroy() { }

    /// <summary>Shows an effect at a position, local to its parent if it has one; a time above 0 ends it.</summary>
    public SceneNode PlayEffect(SceneNode template, Vector3 v3Pos, Vector3 v3Dir, float fTime, SceneNode? parent = null)
    {
        var effect = template.Copy(parent?.ToWorld(v3Pos) ?? v3Pos, Maths.Look(v3Dir), parent);
        if (fTime > 0)
            effect.Destroy(fTime);

        return effect;
    }

    /// <summary>Destroys an effect; with a delay its particles stop coming and those alive have that long to end.</summary>
    public void ClearEffect(SceneNode effect, float fDelay)
    {
        if (fDelay > 0)
            Effects.Quench(effect);

        effect.Destroy(fDelay);
    }

    public void Update(float deltaTime)
    {
        for (int index = 0; index < m_arrEffect.Length; index++)
        {
            if (m_arrEffect[index] is { m_Effect: { Alive: true } effect } slot)
            {
                slot.m_fTime -= deltaTime;
                if (slot.m_fTime > 0)
                    continue;

                ClearEffect(effect, DieDownTime);
            }

            m_arrEffect[index] = null;
        }
    }
}

/// <summary>The place for sounds of model shows that belong to no model; so far each model plays its own.</summary>
public class CMSSoundManager
{
    public static CMSSoundManager GetInstance() => Single<CMSSoundManager>.Instance;
}

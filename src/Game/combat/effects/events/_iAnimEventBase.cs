namespace Zelko;

/// <summary>Shows an effect at a bone when a clip's event asks for it; the next effect replaces the last.</summary>
public abstract class _iAnimEventBase : Component
{
    /// <summary>Where effects appear and sounds play; the component's own node when empty.</summary>
    public SceneNode? m_Node;

    /// <summary>Seconds that an effect lives; with 0, until it is replaced.</summary>
    public float m_fTime = 2;

    protected SceneNode? m_Effect;

    protected SceneNode Spot => m_Node ?? Node;

    public virtual void PlayEffect(int nPrefabID)
    {
        Effects.Remove(ref m_Effect);
        m_Effect = CreateEffect(nPrefabID);
    }

    public virtual void PlaySound(string sSoundName) => Spot.GetOrAdd<VAudioController>().PlayAudio(sSoundName);

    /// <summary>Puts a new effect, which stands unturned at the bone, into its place.</summary>
    protected virtual void TransformRefresh(SceneNode effect)
    {
    }

    protected SceneNode? CreateEffect(int templateID)
    {
        if (PrefabManager.Get(templateID)?.Copy(Spot.Position, Quaternion.Identity) is not { } effect)
            return null;

        TransformRefresh(effect);
        if (m_fTime > 0)
            effect.Destroy(m_fTime);
        return effect;
    }

    protected static void ShakeCamera(float time, float range) => iGameApp.GetInstance().m_GameScene?.ShakeCamera(time, range);
}

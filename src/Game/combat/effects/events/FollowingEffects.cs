namespace Zelko;

/// <summary>An effect that sits on the bone and moves with it.</summary>
public abstract class _iAnimEventFollowBase : _iAnimEventBase
{
    protected override void TransformRefresh(SceneNode effect) => Attachments.Hang(effect, Spot);
}

/// <summary>The trail of a charge or dive, which the casts start and stop.</summary>
public sealed class iRushEffect : _iAnimEventFollowBase
{
    /// <summary>Seconds for which a trail that was stopped gently may still show its particles.</summary>
    public float fDisappearTime = 2;

    public void iRushEffect_PlayEffect(int id) => PlayEffect(id);

    public void iRushEffect_StopEffect(bool bImmediately)
    {
        if (!bImmediately && m_Effect is { Alive: true } trail && Effects.Quench(trail).Count > 0)
        {
            trail.SetParent(null);
            trail.Destroy(fDisappearTime);
            m_Effect = null;
        }
        Effects.Remove(ref m_Effect);
    }

    protected override void TransformRefresh(SceneNode effect)
    {
        base.TransformRefresh(effect);
        effect.Forward = Node.Root.Forward;
    }
}

public sealed class iRoar : _iAnimEventFollowBase
{
    public void iRoar_PlayEffect(int id) => PlayEffect(id);

    public void iRoar_PlaySound(string name) => PlaySound(name);

    public void iRoar_PlayShakeCamera() => ShakeCamera(time: 1, range: 0.1f);
}

public sealed class iBlinkTrail : _iAnimEventFollowBase
{
    public void iBlinkTrail_PlayEffect(int id) => PlayEffect(id);
}

namespace Zelko;

/// <summary>Plays the clips of a model by action kind. Every operation on a clip that the model lacks does nothing.</summary>
public sealed class CAnimPlay
{
    public const float UsualFade = 0.3f;

    /// <summary>As a start time: the clip goes on from where it is.</summary>
    public const float KeepTime = -1;

    public const string UpperBodyPath = "Bip01/UpBodyRotate/Bip01 Spine";

    const int WholeBodyLayer = 0;
    const int UpperBodyLayer = 1;

    SceneNode? m_Model;
    Animation? m_Animation;
    CAnimData? m_AnimData;
    ClipState? m_curFadeOutAnim;
    float m_fFadeOutAnimSpeed;

    public void Initialize(SceneNode? model, CAnimData? animData)
    {
        m_Model = model;
        m_Animation = model?.Get<Animation>();
        m_AnimData = animData;
        m_curFadeOutAnim = null;
    }

    public void Destroy() => Initialize(null, null);

    /// <summary>Lowers the weight of the clip that is fading out.</summary>
    public void Update(float deltaTime)
    {
        if (m_curFadeOutAnim is not { } fading)
            return;

        fading.Weight = Math.Max(0, fading.Weight - m_fFadeOutAnimSpeed * deltaTime);
        if (fading.Weight <= 0)
            EndFadeOut();
    }

    public bool IsAnimValid(string name) => Find(name) != null;

    public void Sample() => m_Animation?.Sample();

    public float GetAnimLen(kAnimEnum type) => Find(type)?.Length ?? 0;

    /// <summary>Not so for a clip that is still seen while it gives way to another.</summary>
    public bool IsAnimPlaying(kAnimEnum type) => Find(type) is { Enabled: true, IsFadingOut: false };

    public float GetAnimSpeed(kAnimEnum type) => Find(type)?.Speed ?? -1;

    public void SetAnimSpeed(kAnimEnum type, float speed) => Find(type)?.Speed = speed;

    public bool GetAnimEnable(string name) => Find(name)?.Enabled ?? false;

    public void SetAnimEnable(string name, bool enable) => Find(name)?.Enabled = enable;

    public void SetAnimLayer(kAnimEnum type, int layer)
    {
        Log.Info($"SetAnimLayer {type} {layer}");
        Find(type)?.Layer = layer;
    }

    public void Stop(kAnimEnum type)
    {
        if (Find(type) is { } clip)
            m_Animation!.Stop(clip.Name);
    }

    public void PlayAnim(kAnimEnum type, WrapMode mode, float speed, float time)
    {
        if (Prepare(type, mode, speed, time, WholeBodyLayer) is { } clip)
            m_Animation!.Play(clip.Name);
    }

    public void CrossFade(kAnimEnum type, WrapMode mode, float fadetime, float speed, float time)
    {
        if (Prepare(type, mode, speed, time, WholeBodyLayer) is { } clip)
            m_Animation!.CrossFade(clip.Name, fadetime);
    }

    /// <summary>Fades into a clip that goes on in place of another one, from where that is. False when that one does not play.</summary>
    public bool Continue(kAnimEnum old, kAnimEnum type, float fadetime)
    {
        if (Find(old) is not { Enabled: true } before || Find(type) is not { } clip)
            return false;

        (clip.Wrap, clip.Speed, clip.Layer, clip.Fraction) = (before.Wrap, before.Speed, before.Layer, before.Fraction);
        return m_Animation!.CrossFade(clip.Name, fadetime);
    }

    public void PlayAnimMix(kAnimEnum type, WrapMode mode, float speed)
    {
        StopFadeOut(type);
        PlayAnimMix(type, mode, m_Model?.Find(UpperBodyPath), speed);
    }

    /// <summary>Plays a clip from its start on the bone and all below it, over the whole-body clips.</summary>
    public void PlayAnimMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float speed)
    {
        if (PrepareMix(type, mode, bone, speed) is { } clip)
            m_Animation!.Play(clip.Name);
    }

    public void CrossFadeMix(kAnimEnum type, WrapMode mode, float fadetime, float speed) =>
        CrossFadeMix(type, mode, m_Model?.Find(UpperBodyPath), fadetime, speed);

    public void CrossFadeMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float fadetime, float speed)
    {
        if (PrepareMix(type, mode, bone, speed) is { } clip)
            m_Animation!.CrossFade(clip.Name, fadetime);
    }

    /// <summary>Fades a clip out from its present weight. Only one fades at a time: an earlier one is cut short.</summary>
    public void FadeOutAnim(kAnimEnum type, float time)
    {
        if (Find(type) is not { } clip)
            return;

        if (m_curFadeOutAnim != clip)
            EndFadeOut();
        m_curFadeOutAnim = clip;
        m_fFadeOutAnimSpeed = time > 0 ? 1 / time : float.MaxValue;
    }

    public void StopFadeOut(kAnimEnum type)
    {
        if (Find(type) == m_curFadeOutAnim)
            EndFadeOut();
    }

    void EndFadeOut()
    {
        m_curFadeOutAnim?.Enabled = false;
        m_curFadeOutAnim = null;
    }

    ClipState? PrepareMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float speed)
    {
        if (bone == null)
            return null;

        var clip = Prepare(type, mode, speed, 0, UpperBodyLayer);
        clip?.AddMixingBone(bone);
        return clip;
    }

    ClipState? Prepare(kAnimEnum type, WrapMode mode, float speed, float time, int layer)
    {
        if (Find(type) is not { } clip)
            return null;

        clip.Wrap = mode;
        clip.Speed = speed;
        clip.Layer = layer;
        if (time >= 0)
            clip.Time = time;
        return clip;
    }

    /// <summary>Null for a clip that the model lacks.</summary>
    public ClipState? Find(kAnimEnum type) => m_AnimData == null ? null : Find(m_AnimData.GetName(type));

    ClipState? Find(string name) => m_Animation is { Alive: true } && m_Animation.Has(name) ? m_Animation[name] : null;
}

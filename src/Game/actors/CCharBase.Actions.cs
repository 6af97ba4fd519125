namespace Zelko;

// What the actor shows and sounds, asked for by kind. The playing operations return how long the clip takes at that speed.
public partial class CCharBase
{
    public readonly CAnimData m_AnimData = new();
    public readonly CAnimPlay m_AnimManager = new();
    public readonly Dictionary<kAudioEnum, string> m_AudioData = [];
    public VAudioController? m_AudioController;

    /// <summary>The clips that were playing when the actor was frozen: legs and upper body may each have one.</summary>
    readonly List<string> m_ActiveAnim = [];

    /// <summary>Fills the clip table.</summary>
    public virtual void InitAnimData() { }

    /// <summary>Fills the sound table.</summary>
    public virtual void InitAudioData() { }

    /// <summary>Fades to a whole-body clip; a negative <paramref name="time"/> keeps the clip where it is.</summary>
    public virtual float CrossAnim(kAnimEnum type, WrapMode mode, float fadetime, float speed, float time)
    {
        m_AnimManager.CrossFade(type, mode, fadetime, speed, time);
        return PlayTime(type, speed);
    }

    public virtual float PlayAnim(kAnimEnum type, WrapMode mode, float speed, float time)
    {
        m_AnimManager.PlayAnim(type, mode, speed, time);
        return PlayTime(type, speed);
    }

    /// <summary>Plays a clip on the upper body, over the whole-body clip.</summary>
    public virtual float PlayAnimMix(kAnimEnum type, WrapMode mode, float speed)
    {
        m_AnimManager.PlayAnimMix(type, mode, speed);
        return PlayTime(type, speed);
    }

    public virtual float PlayAnimMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float speed)
    {
        m_AnimManager.PlayAnimMix(type, mode, bone, speed);
        return PlayTime(type, speed);
    }

    public virtual float CrossAnimMix(kAnimEnum type, WrapMode mode, float fadetime, float speed)
    {
        m_AnimManager.CrossFadeMix(type, mode, fadetime, speed);
        return PlayTime(type, speed);
    }

    public virtual float CrossAnimMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float fadetime, float speed)
    {
        m_AnimManager.CrossFadeMix(type, mode, bone, fadetime, speed);
        return PlayTime(type, speed);
    }

    float PlayTime(kAnimEnum type, float speed) => speed == 0 ? 0 : m_AnimManager.GetAnimLen(type) / speed;

    public virtual void StopAction(kAnimEnum type)
    {
        if (IsActionPlaying(type))
            m_AnimManager.Stop(type);
    }

    public virtual bool IsActionPlaying(kAnimEnum type) => m_AnimManager.IsAnimPlaying(type);

    public virtual float GetActionLen(kAnimEnum type) => m_AnimManager.GetAnimLen(type);

    public virtual void SetActionSpeed(kAnimEnum type, float speed) => m_AnimManager.SetAnimSpeed(type, speed);

    public virtual void SetActionLayer(kAnimEnum type, int nLayer) => m_AnimManager.SetAnimLayer(type, nLayer);

    /// <summary>Loops a whole-body action from its start, after a short fade.</summary>
    protected void LoopAction(kAnimEnum type) => CrossAnim(type, WrapMode.Loop, CAnimPlay.UsualFade, 1, 0);

    /// <summary>Freezes the actor in its pose, or lets it go on. The dead are never frozen, so that they finish falling.</summary>
    public void SetActive(bool bActive)
    {
        if (bActive)
            Thaw();
        else if (!m_bDead)
            Freeze();
    }

    void Thaw()
    {
        m_bActive = true;
        foreach (string clip in m_ActiveAnim)
            m_AnimManager.SetAnimEnable(clip, true);
        m_ActiveAnim.Clear();
    }

    void Freeze()
    {
        m_bActive = false;
        foreach (var info in m_AnimData.GetData().Values)
        {
            if (!m_AnimManager.GetAnimEnable(info.m_sAnimName))
                continue;

            m_ActiveAnim.Add(info.m_sAnimName);
            m_AnimManager.SetAnimEnable(info.m_sAnimName, false);
        }
    }

    public void PlayAudio(string? sPrefabName) => m_AudioController?.PlayAudio(sPrefabName);

    public void StopAudio(string? sPrefabName) => m_AudioController?.StopAudio(sPrefabName);

    public void PlayAudio(kAudioEnum nType) => PlayAudio(m_AudioData.GetValueOrDefault(nType));

    public void StopAudio(kAudioEnum nType) => StopAudio(m_AudioData.GetValueOrDefault(nType));

    public void StopAllAudio()
    {
        if (m_AudioController?.Node.Find(VAudioController.EventHolder) is not { } holder)
            return;

        foreach (var sound in holder.Children)
        {
            m_AudioController.StopAudio(sound.Name);
            sound.Destroy();
        }
    }
}

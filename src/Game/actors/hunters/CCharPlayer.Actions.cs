namespace Zelko;

// Callers ask a hunter for generic actions; here they become the clips of the weapon in hand.
public partial class CCharPlayer
{
    const float MixFadeOutTime = 0.5f;

    /// <summary>The generic action of the whole body. An attack on the upper body takes its direction from it.</summary>
    public kAnimEnum m_curAnim = kAnimEnum.Idle;

    public kAnimEnum m_curAnimMix;

    /// <summary>The seconds until an upper-body action that plays once fades out.</summary>
    public float m_fCurAnimMixCount;

    public kAnimEnum CurMixAnim => m_curAnimMix;

    public override void InitAnimData()
    {
        m_AnimData.Cleanup();
        m_AnimData.AddRange(HunterClips.For(m_CharMoveMode));
    }

    /// <summary>Replaces a generic kind by that of the weapon action type.</summary>
    public void TranslateAnim(int nActionType, kAnimEnum moveanim, ref kAnimEnum type) =>
        type = HunterClips.Translate(nActionType, moveanim, type);

    kAnimEnum ForWeapon(kAnimEnum type)
    {
        if (m_curWeaponLvlInfo is { } weapon)
            TranslateAnim(weapon.nActionType, m_curAnim, ref type);
        return type;
    }

    public override float CrossAnim(kAnimEnum type, WrapMode mode, float fadetime, float speed, float time)
    {
        BeginAction(type);
        return base.CrossAnim(ForWeapon(type), mode, fadetime, speed, time);
    }

    public override float PlayAnim(kAnimEnum type, WrapMode mode, float speed, float time)
    {
        BeginAction(type);
        return base.PlayAnim(ForWeapon(type), mode, speed, time);
    }

    void BeginAction(kAnimEnum type)
    {
        m_curAnim = type;
        if (!IsRunning)
            EndRun();

        // A hunter that falls or cheers has stopped aiming, and must not stay bent toward its last target.
        if (type is kAnimEnum.Death or kAnimEnum.Victory or kAnimEnum.Fail)
            UpdateUpBody(Dir2D);

        // Nothing fades while a hunter is stunned, so the last shot would hold the upper body.
        if (type == kAnimEnum.Stun)
            StopAction(m_curAnimMix);
    }

    public override float PlayAnimMix(kAnimEnum type, WrapMode mode, float speed)
    {
        var kind = ForWeapon(type);
        float length = base.PlayAnimMix(kind, mode, speed);
        if (mode is WrapMode.Once or WrapMode.HoldLast)
        {
            m_curAnimMix = kind;
            m_fCurAnimMixCount = length;
        }
        return length;
    }

    public override float PlayAnimMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float speed)
    {
        m_curAnimMix = type;
        return base.PlayAnimMix(ForWeapon(type), mode, bone, speed);
    }

    public override float CrossAnimMix(kAnimEnum type, WrapMode mode, float fadetime, float speed)
    {
        m_curAnimMix = type;
        return base.CrossAnimMix(ForWeapon(type), mode, fadetime, speed);
    }

    public override float CrossAnimMix(kAnimEnum type, WrapMode mode, SceneNode? bone, float fadetime, float speed)
    {
        m_curAnimMix = type;
        return base.CrossAnimMix(ForWeapon(type), mode, bone, fadetime, speed);
    }

    public override void StopAction(kAnimEnum type) => base.StopAction(ForWeapon(type));

    public override bool IsActionPlaying(kAnimEnum type) => base.IsActionPlaying(ForWeapon(type));

    public override float GetActionLen(kAnimEnum type) => base.GetActionLen(ForWeapon(type));

    public override void SetActionSpeed(kAnimEnum type, float speed) => base.SetActionSpeed(ForWeapon(type), speed);

    public override void SetActionLayer(kAnimEnum type, int nLayer) => base.SetActionLayer(ForWeapon(type), nLayer);

    void StepAnimMix(float deltaTime)
    {
        if (m_fCurAnimMixCount <= 0)
            return;

        m_fCurAnimMixCount = Math.Max(0, m_fCurAnimMixCount - deltaTime);
        if (m_fCurAnimMixCount == 0)
            m_AnimManager.FadeOutAnim(m_curAnimMix, MixFadeOutTime);
    }
}

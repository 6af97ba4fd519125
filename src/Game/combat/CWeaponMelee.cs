namespace Zelko;

/// <summary>A swing that lands part-way through its clip. Mode values: reach, full sector angle, moment of the hit (0 to 1).</summary>
public sealed class CWeaponMelee : CWeaponBase
{
    static readonly HitStyle s_Style = new(PrefabPath.hit_blood_big, UsesElement: true, BreaksArmour: true);

    float m_fHitPoint;
    float m_fHitPointCount;
    string m_sFirstSwingSound = "";
    string m_sSecondSwingSound = "";

    public override void OnHitMob(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "") =>
        ResolveHit(hunter, mob, position, direction, "", s_Style);

    protected override void OnInit()
    {
        m_sFirstSwingSound = m_pWeaponLvlInfo?.sAudioFire + "_f";
        m_sSecondSwingSound = m_pWeaponLvlInfo?.sAudioFire + "_s";
    }

    /// <summary>A swing that was put away half done must not land when the weapon is next drawn.</summary>
    protected override void OnUnEquip(CCharPlayer hunter) => m_fHitPoint = 0;

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!hunter.IsCanAttack())
            return;

        ExpandAimCross(hunter);
        var swingTime = PlayRecoilWithinInterval(hunter);
        var moment = 0f;
        if (!Row.GetAtkModeValue(2, ref moment))
            return;

        m_fHitPoint = swingTime * moment;
        m_fHitPointCount = 0;
        hunter.PlayAudio(hunter.CurMixAnim switch
        {
            >= kAnimEnum.Melee_Attack1 and <= kAnimEnum.Melee_Attack1_Right => m_sFirstSwingSound,
            >= kAnimEnum.Melee_Attack2 and <= kAnimEnum.Melee_Attack2_Right => m_sSecondSwingSound,
            _ => Row.sAudioFire,
        });
    }

    protected override void OnUpdate(CCharPlayer hunter, float deltaTime)
    {
        UpdateMelee(hunter, deltaTime);
        base.OnUpdate(hunter, deltaTime);
    }

    void UpdateMelee(CCharPlayer hunter, float deltaTime)
    {
        if (m_fHitPoint <= 0)
            return;

        m_fHitPointCount += deltaTime;
        if (m_fHitPointCount < m_fHitPoint)
            return;

        m_fHitPoint = m_fHitPointCount = 0;
        Sweep(hunter, reach: ModeValue(0), sector: ModeValue(1));
    }

    protected override void ShowSweepImpact(CCharMob mob, Vector3 wound, Vector3 direction)
    {
        Scene.AddHitEffect(wound, direction, Row.nHit);
        Scene.ShakeCamera(HitShakeTime, HitShakeRange);
    }
}

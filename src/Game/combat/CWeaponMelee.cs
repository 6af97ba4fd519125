namespace Zelko;

/// <summary>A swing that lands part-way through its clip. Mode values: reach, full sector angle, moment of the hit (0 to 1).</summary>
public sealed class CWeaponMelee : CWeaponBase
{
    /// <summary>The crescent begins with the stroke, so long before the blade passes straight ahead and the blow lands.</summary>
    const float CrescentLead = 0.08f;

    /// <summary>Where the blade's tip passes straight ahead.</summary>
    const float CrescentHeight = 1.45f;

    /// <summary>A stroke begins high and ends low.</summary>
    const float CrescentLean = 12;

    const float CrescentTime = 1;

    /// <summary>By element.</summary>
    static readonly string[] s_arrCrescent =
    [
        "Artist/Effect/Weapon/swing", "Artist/Effect/Weapon/swing_fire",
        "Artist/Effect/Weapon/swing_flash", "Artist/Effect/Weapon/swing_ice",
    ];

    static readonly HitStyle s_Style = new(PrefabPath.hit_blood_big, UsesElement: true, BreaksArmour: true);

    readonly CPoolManage m_Crescents = new();
    float m_fHitPoint;
    float m_fHitPointCount;
    bool m_bCrescentDue;
    string m_sFirstSwingSound = "";
    string m_sSecondSwingSound = "";

    public override void OnHitMob(CCharPlayer hunter, CCharMob mob, Vector3 position, Vector3 direction, string bodyPart = "") =>
        ResolveHit(hunter, mob, position, direction, "", s_Style);

    protected override void OnInit()
    {
        m_sFirstSwingSound = m_pWeaponLvlInfo?.sAudioFire + "_f";
        m_sSecondSwingSound = m_pWeaponLvlInfo?.sAudioFire + "_s";
    }

    protected override void OnDestroy() => m_Crescents.Destroy();

    protected override void OnEquip(CCharPlayer hunter)
    {
        base.OnEquip(hunter);
        m_Crescents.Initialize(s_arrCrescent.ElementAtOrDefault(Row.nElementType) ?? s_arrCrescent[0], null, null, nCount: 0);
    }

    /// <summary>A swing that was put away half done must not land when the weapon is next drawn.</summary>
    protected override void OnUnEquip(CCharPlayer hunter) => m_fHitPoint = 0;

    protected override void OnFire(CCharPlayer hunter)
    {
        if (!hunter.IsCanAttack())
            return;

        NoteShot(hunter);
        float swingTime = PlayRecoilWithinInterval(hunter);
        float moment = 0f;
        if (!Row.GetAtkModeValue(2, ref moment))
            return;

        m_fHitPoint = swingTime * moment;
        m_fHitPointCount = 0;
        m_bCrescentDue = true;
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

    /// <summary>
    /// In a flinch a stroke that has begun halts, and so does the time to the next, which would else take its place. A throw or a stun
    /// ends it, so that the blade strikes anew as soon as the hunter stands.
    /// </summary>
    protected override void OnPaused(CCharPlayer hunter, float deltaTime)
    {
        if (hunter.m_bBeatBack || hunter.m_bStun)
            m_fHitPoint = 0;
        if (m_fHitPoint <= 0)
            base.OnPaused(hunter, deltaTime);
    }

    void UpdateMelee(CCharPlayer hunter, float deltaTime)
    {
        if (m_fHitPoint <= 0)
            return;

        // A flinch has taken the arm from the stroke that it halted.
        if (hunter.CurMixAnim == kAnimEnum.Hurt)
            PlayRecoilWithinInterval(hunter);

        m_fHitPointCount += deltaTime;
        if (m_bCrescentDue && m_fHitPointCount >= m_fHitPoint - CrescentLead)
            ShowCrescent(hunter);
        if (m_fHitPointCount < m_fHitPoint)
            return;

        m_fHitPoint = m_fHitPointCount = 0;
        Sweep(hunter, reach: ModeValue(0), sector: ModeValue(1));
    }

    /// <summary>The first swing runs from right to left; the second comes back, so its crescent is mirrored.</summary>
    void ShowCrescent(CCharPlayer hunter)
    {
        m_bCrescentDue = false;
        if (m_Crescents.Get(CrescentTime) is not { } crescent)
            return;

        bool comesBack = hunter.CurMixAnim is >= kAnimEnum.Melee_Attack2 and <= kAnimEnum.Melee_Attack2_Right;
        crescent.SetParent(hunter.Node);
        crescent.Rotation = Maths.Euler(0, Maths.Yaw(hunter.Dir2D), comesBack ? 180 - CrescentLean : CrescentLean);
        crescent.Position = hunter.Pos + Vector3.UnitY * CrescentHeight;
        crescent.SetActiveWithChildren(true);
    }

    protected override bool IsAtArmsLength(CCharPlayer hunter, CCharMob mob) => ArmsLength.IsWithinSwing(hunter, mob);

    protected override void ShowSweepImpact(CCharMob mob, Vector3 wound, Vector3 direction)
    {
        Scene.AddHitEffect(wound, direction, Row.nHit);
        Scene.ShakeCamera(HitShakeTime, HitShakeRange);
    }
}

namespace Zelko;

/// <summary>A projectile of a weapon or a skill: flies straight, and turns what its trigger touches into hits.</summary>
public partial class iSpawnBullet : Component
{
    public enum kSpawnFrom
    {
        None = 0,
        FromWeapon = 1,
        FromSkill = 2,
    }

    /// <summary>Downward acceleration; only arcing projectiles feel it.</summary>
    public float fGravity = 10;

    /// <summary>The radius of the blast; 0 for none.</summary>
    public float fAtkRange;
    public int nEffHit = -1;
    public int nEffHitGround = -1;

    /// <summary>The mark left on the ground.</summary>
    public int nHitMask = -1;

    /// <summary>The spin about each axis; 1 is about 115 degrees a second.</summary>
    public Vector3 v3RotateSpeed;
    public string sAudioHit = "";

    protected kSpawnFrom m_SpawnFrom;
    protected CWeaponInfoLevel? m_pWeaponLvlInfo;
    protected CSkillInfoLevel? m_pSkillLvlInfo;
    protected iGameSceneBase? m_GameScene;
    protected int m_nOwnerUID;
    protected bool m_bActive;
    protected Vector3 m_v3VelocityBase = Vector3.UnitZ;
    protected float m_fDisappearTime = 10;
    protected bool m_bHitDestroy = true;

    bool m_bEmission;
    List<Particles> m_arrParicleSystem = [];
    float m_fDisappearTimeCount;

    // The stretch of flight that the running physics step looks at.
    Vector3 m_v3StepFrom;
    Vector3 m_v3StepTo;

    /// <summary>The unique id of the character who launched it.</summary>
    public int Owner => m_nOwnerUID;

    protected override void OnWake()
    {
        m_GameScene = iGameApp.GetInstance().m_GameScene;
        m_arrParicleSystem = Effects.Quench(Node);
    }

    protected override void OnPhysics() => (m_v3StepFrom, m_v3StepTo) = (m_v3StepTo, Node.Position);

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        // Not before now, or the trail would begin where the template was copied.
        if (!m_bEmission)
            Effects.Emit(m_arrParicleSystem, m_bEmission = true);
        if (m_GameScene is not { isPause: false })
            return;

        if (v3RotateSpeed != Vector3.Zero)
            Node.Rotation *= Quaternion.Normalize(new Quaternion(v3RotateSpeed * Clock.Delta, 1));
        OnUpdate(Clock.Delta);

        m_fDisappearTimeCount += Clock.Delta;
        if (m_fDisappearTimeCount >= m_fDisappearTime)
            Node.Destroy();
    }

    protected override void OnTriggerEnter(Collider other) => OnTrigger(other);

    /// <summary>What a hunter's rocket has only brushed it may still meet.</summary>
    protected override void OnTriggerStay(Collider other)
    {
        if (m_SpawnFrom == kSpawnFrom.FromWeapon)
            OnTrigger(other);
    }

    public void InitializeFromWeapon(int nUID, CWeaponInfoLevel weaponlvlinfo, Vector3 v3Pos, Vector3 v3Force)
    {
        m_pWeaponLvlInfo = weaponlvlinfo;
        Launch(kSpawnFrom.FromWeapon, nUID, v3Pos, v3Force);
    }

    public void InitializeFromSkill(int nUID, CSkillInfoLevel skilllvlinfo, Vector3 v3Pos, Vector3 v3Force)
    {
        m_pSkillLvlInfo = skilllvlinfo;
        Launch(kSpawnFrom.FromSkill, nUID, v3Pos, v3Force);
    }

    /// <summary>Replaces the velocity.</summary>
    public virtual void SetForce(Vector3 v3Force)
    {
        m_v3VelocityBase = v3Force;
        Node.Forward = v3Force;
    }

    public virtual bool IsCanHitFloor() => true;

    public CCharBase? GetOwner(int nUID) => (CCharBase?)m_GameScene?.GetPlayer(nUID) ?? m_GameScene?.GetMob(nUID);

    protected virtual void OnInit()
    {
    }

    protected virtual void OnUpdate(float deltaTime) => Node.Position += m_v3VelocityBase * deltaTime;

    void Launch(kSpawnFrom source, int owner, Vector3 position, Vector3 velocity)
    {
        m_SpawnFrom = source;
        m_nOwnerUID = owner;
        Node.Position = m_v3StepFrom = m_v3StepTo = position;
        SetForce(velocity);
        m_bActive = true;
        OnInit();
    }
}

namespace Zelko;

/// <summary>A pick-up that falls, settles and hops on the spot, and flies to the user when they come near.</summary>
public class iItemDynamic : iItem
{
    const float ProbeHeight = 100;
    const float ProbeLength = 200;
    const float RestingSpeed = 0.2f;
    const float MostDamping = 0.2f;

    /// <summary>Longer than the top of an arc lasts: an item that is still for this long lies on something.</summary>
    const float RestingTime = 0.2f;

    /// <summary>An item this far below the ground that it was dropped over has gone over an edge.</summary>
    const float LostDepth = 20;

    /// <summary>A resting item this close to the user flies to them; with 0 it must be touched.</summary>
    public float fAbsorbDistance;
    public float fAbsorbSpeed = 20;
    public SceneNode? m_GroundEffect;
    public float m_fBumpSpeed = 3;
    public float m_fBumpGravity = 10;

    Body? m_Rigidbody;
    bool m_bBump;
    float m_fBumpDamping;
    float m_fBumpCurSpeed;
    float m_fBumpSrcHeight;
    float m_fFloorHeight;
    float m_fStillTime;
    bool m_bAbsorb;

    /// <summary>It flies to the user, or will once it has come to rest beside them.</summary>
    public bool IsComingTo(CCharUser user) => m_bAbsorb || Maths.Flat(user.Pos - Node.Position).Length() < fAbsorbDistance;

    protected override void OnWake()
    {
        base.OnWake();
        m_Rigidbody = Node.Get<Body>();
        m_Collider?.IsTrigger = m_Rigidbody == null;
        m_GroundEffect?.Active = false;
    }

    public override void Initialize(int nItemID, bool bAbsorb)
    {
        base.Initialize(nItemID, false);
        Node.Rotation = Quaternion.Identity;
        if (!bAbsorb && Ground.Find(Node.Position, ProbeHeight, ProbeLength, out var ground))
            m_fFloorHeight = ground.Y;
        else
            BeginFlight();
    }

    public override void AddForce(Vector3 v3Force) => m_Rigidbody?.Push(v3Force);

    protected override void OnPhysics()
    {
        if (m_Rigidbody == null)
            return;

        // The push carries it off, so the floor where it comes to rest need not be the one it was dropped over.
        m_fStillTime = Math.Abs(m_Rigidbody.Velocity.Y) < RestingSpeed ? m_fStillTime + Clock.Delta : 0;
        if (m_fStillTime >= RestingTime)
            Settle();
        else if (Node.Position.Y < m_fFloorHeight - LostDepth)
            BeginFlight();
    }

    void Settle()
    {
        EndFall();
        Ground.Find(Node.Position, ProbeHeight, ProbeLength, out var ground);
        m_fFloorHeight = Math.Min(ground.Y, Node.Position.Y);
        if (m_GroundEffect is { Alive: true })
        {
            m_GroundEffect.SetParent(null);
            m_GroundEffect.Position = m_GroundEffect.Position with { Y = m_fFloorHeight } + Effects.GroundLift;
            m_GroundEffect.SetActiveWithChildren(true);
        }

        m_bBump = true;
        m_fBumpSrcHeight = m_fFloorHeight;
        m_fBumpCurSpeed = m_fBumpSpeed;
        m_fBumpDamping = 0;
    }

    void EndFall()
    {
        m_Rigidbody?.Discard();
        m_Rigidbody = null;
        m_Collider?.IsTrigger = true;
    }

    void BeginFlight()
    {
        EndFall();
        Effects.Remove(ref m_GroundEffect);
        m_bBump = false;
        m_bAbsorb = true;
    }

    protected override void OnFrame()
    {
        var user = m_GameScene?.GetUser();
        if (m_bBump)
            Hop(Clock.Delta);

        if (m_bBump && fAbsorbDistance > 0 && user != null && Vector3.Distance(user.Pos, Node.Position) <= fAbsorbDistance && FindsRoom)
        {
            BeginFlight();
            m_Collider?.Discard();
        }

        if (m_bAbsorb)
            FlyTo(user, Clock.Delta * fAbsorbSpeed);
    }

    void Hop(float deltaTime)
    {
        float height = Node.Position.Y + m_fBumpCurSpeed * deltaTime;
        m_fBumpCurSpeed -= m_fBumpGravity * deltaTime;
        if (height <= m_fBumpSrcHeight)
        {
            height = m_fBumpSrcHeight;
            m_fBumpCurSpeed = m_fBumpSpeed * (1 - m_fBumpDamping);
            m_fBumpDamping = MostDamping;
        }

        Node.Position = Node.Position with { Y = height };
    }

    void FlyTo(CCharUser? user, float step)
    {
        if (user is not { Alive: true })
        {
            Destroy();
            return;
        }

        var goal = user.GetBone(kBonePart.Body).Position;
        if (Vector3.Distance(Node.Position, goal) > step)
            Node.Position = Maths.MoveToward(Node.Position, goal, step);
        else if (FindsRoom)
            Collect(user);
        else
            Land();
    }

    /// <summary>Lies down before the user, as one that came flying by itself may find no room.</summary>
    void Land()
    {
        m_bAbsorb = false;
        Settle();
    }

    protected override void OnTaken()
    {
        EndFall();
        m_bBump = false;
        m_bAbsorb = false;
    }

    public override void Clear()
    {
        base.Clear();
        Effects.Remove(ref m_GroundEffect);
    }
}

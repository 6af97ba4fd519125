namespace Zelko;

// The split body: the upper half turns toward the aim while the legs turn toward where the hunter walks.
public partial class CCharPlayer
{
    const string UpperBodyPath = "Bip01/UpBodyRotate";
    const string PelvisPath = "Bip01/Bip01 Pelvis";
    const string ChestPath = UpperBodyPath + "/Bip01 Spine/Bip01 Spine1";
    const string HandPath = ChestPath + "/Bip01 Neck/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand/Weapon_Dummy";

    /// <summary>How fast the body is seen to turn where the rules turn a hunter at once, in degrees a second.</summary>
    const float SwingSpeed = 540;

    /// <summary>Weapons and the jetpack are modelled lying down, and stand up on their bones.</summary>
    static readonly Quaternion GearRotation = Maths.Euler(90, 0, 0);

    public SceneNode? m_HandBone;
    public SceneNode? m_BoneBack;
    public float m_fUpBodyYaw;
    public float m_fUpBodyPitch;
    public float m_fDownBodyYaw;

    /// <summary>How far to the right of the hunter's facing the body is still seen.</summary>
    float m_fSwing;

    /// <summary>How far the upper body is seen to be turned by now.</summary>
    Vector2 m_v2UpBody;

    TurnedBone m_SpineUpBody;
    TurnedBone m_SpineDownBody;
    bool m_bLegsTwisted;

    bool m_bBodyYaw;
    float m_fDownBodyYawSrc;
    float m_fDownBodyYawDst;
    float m_fDownBodyYawRate;
    float m_fDownBodyYawSpeed;

    void BindBones()
    {
        m_ModelBody = m_BloodEffectPos = m_ModelEntity.Find(UpperBodyPath);
        m_ModelBodyDown = m_ModelEntity.Find(PelvisPath);
        m_ModelBack = m_BoneBack = m_ModelEntity.Find(ChestPath + "/Bone04");
        m_ModelHead = m_ModelEntity.Find(ChestPath + "/Bip01 Neck/Bip01 Head");
        m_HandBone = m_ModelEntity.Find(HandPath);
        m_SpineUpBody = new TurnedBone(Node, m_ModelBody);
        m_SpineDownBody = new TurnedBone(Node, m_ModelBodyDown);
    }

    public Vector3 GetUpBodyPos() => GetBone(kBonePart.Body).Position;

    /// <summary>Turns the upper body toward a direction. No clip may move that bone.</summary>
    public void UpdateUpBody(Vector3 v3LookDir)
    {
        var direction = Maths.Normal(v3LookDir);
        m_fUpBodyYaw = MyUtils.AngleAroundAxis(Dir2D, direction, Vector3.UnitY);
        m_fUpBodyPitch = -MyUtils.AngleAroundAxis(Dir2D, direction, Node.Right);
    }

    /// <summary>Lets the body be seen to swing through an angle by which the rules turn the hunter at once.</summary>
    public void Swing(float angle) => m_fSwing = Maths.DeltaAngle(angle, m_fSwing);

    void StepSwing(float deltaTime)
    {
        float step = SwingSpeed * deltaTime;
        m_fSwing = Maths.MoveToward(m_fSwing, 0, step);
        m_ModelEntity.LocalRotation = Maths.Euler(0, m_fSwing, 0);
        m_v2UpBody.X = Maths.MoveToward(m_v2UpBody.X, m_fUpBodyYaw, step);
        m_v2UpBody.Y = Maths.MoveToward(m_v2UpBody.Y, m_fUpBodyPitch, step);
        m_SpineUpBody.Turn(m_v2UpBody.X, m_v2UpBody.Y);
    }

    /// <summary>Starts turning the legs to a yaw; <paramref name="speed"/> is the share of the turn made per second.</summary>
    public void SetDownBodyYaw(float yaw, float speed)
    {
        m_bBodyYaw = true;
        m_fDownBodyYawRate = 0;
        m_fDownBodyYawSrc = m_fDownBodyYaw;
        m_fDownBodyYawDst = yaw;
        m_fDownBodyYawSpeed = speed;
    }

    void StepLegTwist(float deltaTime)
    {
        if (!m_bBodyYaw)
            return;

        m_fDownBodyYawRate += deltaTime * m_fDownBodyYawSpeed;
        m_fDownBodyYaw = MyUtils.Lerp(m_fDownBodyYawSrc, m_fDownBodyYawDst, m_fDownBodyYawRate);
        m_bBodyYaw = m_fDownBodyYawRate < 1;
    }

    /// <summary>Turns the pelvis after the clips have posed it, and straightens it once more in case they do not.</summary>
    void TwistLegs()
    {
        if (m_fDownBodyYaw != 0 || m_bLegsTwisted)
            m_SpineDownBody.Turn(m_fDownBodyYaw, 0);
        m_bLegsTwisted = m_fDownBodyYaw != 0;
    }
}

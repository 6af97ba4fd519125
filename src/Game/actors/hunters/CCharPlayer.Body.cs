namespace Zelko;

// The split body: the upper half turns toward the aim while the legs turn toward where the hunter walks.
public partial class CCharPlayer
{
    const string UpperBodyPath = "Bip01/UpBodyRotate";
    const string PelvisPath = "Bip01/Bip01 Pelvis";
    const string ChestPath = UpperBodyPath + "/Bip01 Spine/Bip01 Spine1";
    const string HandPath = ChestPath + "/Bip01 Neck/Bip01 R Clavicle/Bip01 R UpperArm/Bip01 R Forearm/Bip01 R Hand/Weapon_Dummy";

    /// <summary>Weapons and the jetpack are modelled lying down, and stand up on their bones.</summary>
    static readonly Quaternion GearRotation = Maths.Euler(90, 0, 0);

    public SceneNode? m_HandBone;
    public SceneNode? m_BoneBack;
    public float m_fUpBodyYaw;
    public float m_fUpBodyPitch;
    public float m_fDownBodyYaw;

    TurnedBone m_SpineUpBody;
    TurnedBone m_SpineDownBody;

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
}

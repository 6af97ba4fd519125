namespace Zelko.Content;

/// <summary>The one skeleton of all hunters, 1.8 m tall with the arms hanging outward. Of a pair, the right joint is named.</summary>
public static class HunterRig
{
    /// <summary>From the wrist to the middle of the fist.</summary>
    public const float HandLength = 0.065f;

    public static readonly Skeleton Skeleton = new();

    public static readonly int Root = Skeleton.Add("Bip01", Skeleton.None, new(0, 0.95f, 0));

    // The game turns these two toward the walk and the aim, so no clip moves them.
    public static readonly int Pelvis = Skeleton.Add("Bip01 Pelvis", Root, new(0, 0.95f, 0));
    public static readonly int Waist = Skeleton.Add("UpBodyRotate", Root, new(0, 1.08f, 0));

    public static readonly int Spine = Skeleton.Add("Bip01 Spine", Waist, new(0, 1.1f, 0));
    public static readonly int Chest = Skeleton.Add("Bip01 Spine1", Spine, new(0, 1.26f, 0));
    public static readonly int Back = Skeleton.Add("Bone04", Chest, new(0, 1.3f, -0.14f));

    /// <summary>Carries all that must make way for a jetpack or an egg.</summary>
    public static readonly int Pack = Skeleton.Add("Pendant", Chest, new(0, 1.3f, -0.05f));

    public static readonly int Neck = Skeleton.Add("Bip01 Neck", Chest, new(0, 1.49f, -0.01f));
    public static readonly int Head = Skeleton.Add("Bip01 Head", Neck, new(0, 1.57f, 0));
    public static readonly int Clavicle = Skeleton.AddPair("Bip01 {0} Clavicle", Neck, new(0.05f, 1.46f, -0.005f));
    public static readonly int UpperArm = Skeleton.AddPair("Bip01 {0} UpperArm", Clavicle, new(0.185f, 1.425f, -0.005f));
    public static readonly int Forearm = Skeleton.AddPair("Bip01 {0} Forearm", UpperArm, new(0.365f, 1.21f, -0.015f));
    public static readonly int Hand = Skeleton.AddPair("Bip01 {0} Hand", Forearm, new(0.505f, 0.99f, 0.025f));

    /// <summary>The middle of the right fist, at rest.</summary>
    public static readonly Vector3 Fist = Rest(Hand) + (Rest(Hand) - Rest(Forearm)).Unit() * HandLength;

    public static readonly int Weapon = Skeleton.Add("Weapon_Dummy", Hand, Fist);
    public static readonly int Thigh = Skeleton.AddPair("Bip01 {0} Thigh", Pelvis, new(0.1f, 0.9f, 0));
    public static readonly int Calf = Skeleton.AddPair("Bip01 {0} Calf", Thigh, new(0.118f, 0.5f, 0.02f));
    public static readonly int Foot = Skeleton.AddPair("Bip01 {0} Foot", Calf, new(0.12f, 0.095f, -0.03f));
    public static readonly int Toe = Skeleton.AddPair("Bip01 {0} Toe0", Foot, new(0.12f, 0.03f, 0.1f));

    public static Vector3 Rest(int joint) => Skeleton[joint].Rest;

    /// <summary>The left twin of a joint.</summary>
    public static int Left(int joint) => Skeleton.Opposite(joint);
}

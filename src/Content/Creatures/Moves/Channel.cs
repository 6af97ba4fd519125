namespace Zelko.Content;

/// <summary>
/// What a move can change. Lengths count in hip heights and angles in radians; the others run from 0 to 1.
/// Where only one arm or foot acts it is the left one, and the right one in a mirrored move.
/// </summary>
public enum Channel
{
    X, Y, Z,

    /// <summary>The body's turns about the hips: positive is nose down, nose to the right, right side up.</summary>
    Pitch, Yaw, Roll,

    /// <summary>Neck and tail share their bend among their joints. A positive tail pitch lifts it; a positive jaw is open.</summary>
    NeckPitch, NeckYaw, HeadPitch, HeadYaw, HeadRoll, Jaw, TailPitch, TailYaw,

    /// <summary>Both arms and the acting one, positive backward; and both arms away from the body.</summary>
    Arms, Arm, ArmsOut,

    /// <summary>The acting hind foot and fore foot, forward and up.</summary>
    HindStep, HindLift, ForeStep, ForeLift,

    /// <summary>All legs, or the fore legs alone, leave the ground and go with the body: drawn up, and swung forward.</summary>
    Hang, Rear, Tuck, Legs,

    /// <summary>The wings stop beating, are raised, are swept back, are walked on.</summary>
    Still, Wings, Fold, Fists,

    /// <summary>The body comes to lie on the ground, and goes limp.</summary>
    Lie,

    /// <summary>The whole creature, feet and all, turns to the right; or rolls forward as a ball.</summary>
    Spin, Tumble,

    Frill, Curl, Dig, Mound, Shake, Swell,
}

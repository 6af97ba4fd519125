namespace Zelko.Content;

/// <summary>Where the ball of a foot is (0 high on the ground), and in radians how far heel is raised and toes turned right.</summary>
readonly record struct Foothold(Vector3 Place, float Heel = 0, float Yaw = 0)
{
    public Foothold Toward(Foothold other, float share) =>
        new(Vector3.Lerp(Place, other.Place, share), float.Lerp(Heel, other.Heel, share), float.Lerp(Yaw, other.Yaw, share));
}

/// <summary>A hunter's pose in the few numbers an animator thinks in. Turns are pitch (down), yaw (right) and roll in radians.</summary>
readonly record struct Posture
{
    /// <summary>How far the hips are from their resting place.</summary>
    public Vector3 Shift { get; init; }

    /// <summary>The turn of the whole body about the hips. It stays zero in clips that an aiming upper body may be laid over.</summary>
    public Vector3 Tumble { get; init; }

    public Vector3 Chest { get; init; }

    /// <summary>Where the head looks, whatever the chest does.</summary>
    public Vector3 Gaze { get; init; }

    /// <summary>Where the right fist holds the weapon; it is carried along with the hips.</summary>
    public Vector3 Grip { get; init; }

    /// <summary>Where the weapon points.</summary>
    public Vector3 Aim { get; init; }

    /// <summary>Swings chest and weapon together round the spine, to the right.</summary>
    public float Sweep { get; init; }

    public Foothold LeftFoot { get; init; }
    public Foothold RightFoot { get; init; }

    /// <summary>0 while the feet keep their places on the ground, 1 while they are carried along with the hips.</summary>
    public float Airborne { get; init; }

    /// <summary>The posture at a moment between keys, easing out of each and into the next.</summary>
    public static Posture Through(float moment, params ReadOnlySpan<(float Moment, Posture Posture)> keys)
    {
        int next = 1;
        while (next + 1 < keys.Length && keys[next].Moment < moment)
            next++;
        return keys[next - 1].Posture.Toward(keys[next].Posture, Maths.SmoothStep(keys[next - 1].Moment, keys[next].Moment, moment));
    }

    public Posture Toward(Posture other, float share) => new()
    {
        Shift = Vector3.Lerp(Shift, other.Shift, share),
        Tumble = Vector3.Lerp(Tumble, other.Tumble, share),
        Chest = Vector3.Lerp(Chest, other.Chest, share),
        Gaze = Vector3.Lerp(Gaze, other.Gaze, share),
        Grip = Vector3.Lerp(Grip, other.Grip, share),
        Aim = Vector3.Lerp(Aim, other.Aim, share),
        Sweep = float.Lerp(Sweep, other.Sweep, share),
        LeftFoot = LeftFoot.Toward(other.LeftFoot, share),
        RightFoot = RightFoot.Toward(other.RightFoot, share),
        Airborne = float.Lerp(Airborne, other.Airborne, share),
    };

    /// <summary>This posture with something added to the numbers of its upper body.</summary>
    public Posture Nudged(Vector3 chest = default, Vector3 gaze = default, Vector3 grip = default, Vector3 aim = default) =>
        this with { Chest = Chest + chest, Gaze = Gaze + gaze, Grip = Grip + grip, Aim = Aim + aim };
}

using static Zelko.Content.HunterRig;

namespace Zelko.Content;

/// <summary>Turns a posture into the pose of every joint: the feet reach their places and both fists close on the weapon.</summary>
sealed class PostureSolver(Handling handling, Posture posture)
{
    /// <summary>The game tips a weapon forward by a right angle as it hangs it on the hand.</summary>
    static readonly Quaternion UndoHanging = Maths.Euler(-90, 0, 0);

    /// <summary>No fist is taken farther from its shoulder; the rest of the arm's length is left for the wrist to bend.</summary>
    const float ArmReach = 0.57f;

    readonly Pose pose = new(HunterRig.Skeleton);
    readonly Quaternion tumble = Turn(posture.Tumble);

    public Pose Solve()
    {
        PoseTrunk();
        PoseLeg(Foot, Toe, posture.RightFoot);
        PoseLeg(Left(Foot), Left(Toe), posture.LeftFoot);
        PoseArms();
        return pose;
    }

    static Quaternion Turn(Vector3 angles) => Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);

    void PoseTrunk()
    {
        var chest = posture.Chest + Vector3.UnitY * posture.Sweep;
        pose.Put(Root, Rest(Root) + posture.Shift, tumble);
        pose[Pelvis] = pose[Waist] = pose[Root];
        pose.Turn(Spine, Lean(chest / 2));
        pose.Put(Chest, Vector3.Transform(Rest(Chest), pose[Spine]), tumble * Lean(chest));
        pose[Back] = pose[Pack] = pose[Neck] = pose[Clavicle] = pose[Left(Clavicle)] = pose[Chest];
        pose.Put(Head, Vector3.Transform(Rest(Head), pose[Chest]), tumble * Turn(posture.Gaze));

        // A turned chest still leans toward the target.
        static Quaternion Lean(Vector3 angles) => Shaping.Turn(angles.X, angles.Y, angles.Z);
    }

    void PoseLeg(int foot, int toe, Foothold footing)
    {
        const float KneeOut = 0.12f;
        const float ToesFollowAbove = 0.08f;

        var carried = Quaternion.Slerp(Quaternion.Identity, tumble, posture.Airborne);
        var turn = carried * Turn(new(footing.Heel, footing.Yaw, 0));
        var ball = footing.Place + Vector3.UnitY * Rest(toe).Y;
        ball = Vector3.Lerp(ball, Vector3.Transform(ball, pose[Root]), posture.Airborne);

        var knee = Vector3.Transform(Vector3.UnitZ, tumble * Turn(new(-0.3f, footing.Yaw * 0.7f + KneeOut * Math.Sign(Rest(foot).X), 0)));
        var ankle = pose.Reach(foot, ball + Vector3.Transform(Rest(foot) - Rest(toe), turn), Vector3.UnitZ, knee);
        pose.Put(foot, ankle, turn);

        float lifted = MathF.Max(posture.Airborne, Maths.SmoothStep(0, ToesFollowAbove, footing.Place.Y));
        pose.Put(toe, Vector3.Transform(Rest(toe), pose[foot]), carried * Turn(new(footing.Heel * lifted, footing.Yaw, 0)));
    }

    void PoseArms()
    {
        var sweep = Turn(Vector3.UnitY * posture.Sweep);
        var aim = tumble * sweep * Turn(posture.Aim);
        var toLeftFist = Vector3.Transform(handling.LeftGrip, aim);
        var grip = WithinReach(Vector3.Transform(Vector3.Transform(posture.Grip, sweep), pose[Root]), toLeftFist);

        PoseArm(Hand, grip, Vector3.Transform(handling.RightHandle, aim));
        PoseArm(Left(Hand), grip + toLeftFist, Vector3.Transform(handling.LeftHandle, aim));
        pose.Put(Weapon, grip, aim * UndoHanging);
    }

    // The weapon gives way to the arms, so that no hand ever leaves it.
    Vector3 WithinReach(Vector3 grip, Vector3 toLeftFist)
    {
        const int Rounds = 4;

        var (right, left) = (Shoulder(Hand), Shoulder(Left(Hand)) - toLeftFist);
        for (int round = 0; round < Rounds; round++)
            grip = Maths.MoveToward(right, Maths.MoveToward(left, grip, ArmReach), ArmReach);
        return grip;
    }

    Vector3 Shoulder(int hand) => Vector3.Transform(Rest(hand == Hand ? UpperArm : Left(UpperArm)), pose[Chest]);

    void PoseArm(int hand, Vector3 fist, Vector3 handle)
    {
        const float ElbowOut = 0.14f;

        // The hand goes on from the forearm as nearly as its hold round the handle allows.
        float side = hand == Hand ? 1 : -1;
        var elbow = Vector3.TransformNormal(new Vector3(side * 0.75f, -0.8f, -0.3f), pose[Chest]).Unit();
        var arm = (fist - Vector3.Lerp(Shoulder(hand), fist, 0.4f) - elbow * ElbowOut).Unit();
        var along = Vector3.Lerp(arm, arm.Across(handle), 0.6f).Unit();
        var wrist = pose.Reach(hand, fist - along * HandLength, -Vector3.UnitZ, elbow);

        var resting = new BoneLine(Rest(hand), Fist with { X = Fist.X * side }, Vector3.UnitZ);
        pose[hand] = Limbs.Carry(resting, new BoneLine(wrist, wrist + along, handle));
    }
}

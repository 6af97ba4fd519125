namespace Zelko.Content;

/// <summary>A skeleton's posture: for each joint the motion of its flesh away from rest, in the model's space.</summary>
public sealed class Pose(Skeleton skeleton)
{
    readonly Matrix4x4[] motions = [.. Enumerable.Repeat(Matrix4x4.Identity, skeleton.Count)];

    public ref Matrix4x4 this[int joint] => ref motions[joint];

    /// <summary>Where a joint is now.</summary>
    public Vector3 Position(int joint) => Vector3.Transform(skeleton[joint].Rest, motions[joint]);

    /// <summary>Where a corner of the skin is now.</summary>
    public Vector3 Position(Corner corner) => Vector3.Lerp(
        Vector3.Transform(corner.Position, motions[corner.Binding.Second]),
        Vector3.Transform(corner.Position, motions[corner.Binding.First]),
        corner.Binding.Share);

    /// <summary>Lets a joint follow its parent, which must be posed already, and turns it about itself.</summary>
    public void Turn(int joint, Quaternion turn) => motions[joint] = Shaping.About(skeleton[joint].Rest, turn) * MotionOfParent(joint);

    /// <summary>Lets a joint without children follow its parent, and scales it along its own axes.</summary>
    public void Squeeze(int joint, Vector3 scale) =>
        motions[joint] = skeleton[joint].BindPose * Matrix4x4.CreateScale(scale) * skeleton[joint].Frame * MotionOfParent(joint);

    /// <summary>Turns every joint, parents first.</summary>
    public void TurnAll(ReadOnlySpan<Quaternion> turns)
    {
        for (int joint = 0; joint < motions.Length; joint++)
            Turn(joint, turns[joint]);
    }

    /// <summary>Moves the whole posed body.</summary>
    public void MoveAll(Matrix4x4 motion)
    {
        for (int joint = 0; joint < motions.Length; joint++)
            motions[joint] *= motion;
    }

    /// <summary>Puts a joint at a place with a turn, both in the model's space, whatever its parent does.</summary>
    public void Put(int joint, Vector3 place, Quaternion turn) => motions[joint] =
        Matrix4x4.CreateTranslation(-skeleton[joint].Rest) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);

    /// <summary>
    /// Bends the two bones above <paramref name="end"/> (an ankle, a wrist) so that it comes as near to a target as they allow,
    /// and tells where that is. The end joint itself is left to the caller.
    /// </summary>
    /// <param name="restBend">The side the knee or elbow points to at rest.</param>
    /// <param name="bend">The side it shall point to now.</param>
    public Vector3 Reach(int end, Vector3 target, Vector3 restBend, Vector3 bend)
    {
        int lower = skeleton[end].Parent;
        int upper = skeleton[lower].Parent;
        var (restHip, restKnee, restAnkle) = (skeleton[upper].Rest, skeleton[lower].Rest, skeleton[end].Rest);
        var hip = Vector3.Transform(restHip, MotionOfParent(upper));
        var knee = Limbs.Knee(hip, ref target, Vector3.Distance(restHip, restKnee), Vector3.Distance(restKnee, restAnkle), bend);

        // Both bones take their roll from the hinge: a bone that points along the bend itself would otherwise flip over.
        var restHinge = Vector3.Cross(restBend, restAnkle - restHip);
        var hinge = Vector3.Cross(bend, target - hip);
        motions[upper] = Limbs.Carry(new BoneLine(restHip, restKnee, restHinge), new BoneLine(hip, knee, hinge));
        motions[lower] = Limbs.Carry(new BoneLine(restKnee, restAnkle, restHinge), new BoneLine(knee, target, hinge));
        return target;
    }

    /// <summary>What a joint's node must hold for this pose. Joints may be scaled, but only evenly if they have children.</summary>
    public (Vector3 Position, Quaternion Rotation, Vector3 Scale) Local(int joint)
    {
        int parent = skeleton[joint].Parent;
        Matrix4x4.Invert(parent == Skeleton.None ? Matrix4x4.Identity : skeleton[parent].Frame * motions[parent], out var intoParent);
        Matrix4x4.Decompose(skeleton[joint].Frame * motions[joint] * intoParent, out var scale, out var rotation, out var position);
        return (position, Quaternion.Normalize(rotation), scale);
    }

    Matrix4x4 MotionOfParent(int joint) =>
        skeleton[joint].Parent == Skeleton.None ? Matrix4x4.Identity : motions[skeleton[joint].Parent];
}

namespace Zelko;

/// <summary>A bone that code turns away from its rest pose, about the axes of the model whichever way the bone's own axes lie.</summary>
readonly struct TurnedBone(SceneNode model, SceneNode? bone)
{
    readonly Quaternion restInParent = bone?.LocalRotation ?? Quaternion.Identity;
    readonly Quaternion restInModel = Quaternion.Inverse(model.Rotation) * (bone?.Rotation ?? Quaternion.Identity);

    /// <summary>Turns the bone to the right by <paramref name="yaw"/> and upward by <paramref name="pitch"/>, in degrees.</summary>
    public void Turn(float yaw, float pitch) =>
        bone?.LocalRotation = restInParent * Quaternion.Inverse(restInModel) * Maths.Euler(-pitch, yaw, 0) * restInModel;
}

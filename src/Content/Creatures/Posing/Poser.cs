using static Zelko.Content.Channel;
using static Zelko.Content.Shaping;

namespace Zelko.Content;

/// <summary>
/// Plays one move on one body: the move's curves over breathing, stepping or flying; then the legs are solved, so that a planted foot
/// stays where it stands.
/// </summary>
public sealed partial class Poser
{
    readonly Anatomy body;
    readonly Move move;
    readonly Pose pose;
    readonly Quaternion[] turns;

    Channels now = null!;
    float phase;

    /// <param name="scale">How much larger than its anatomy the creature is shown; a giant steps otherwise than its small kin.</param>
    /// <param name="slowness">How much longer than written its moves take.</param>
    public Poser(Anatomy body, Move move, float scale = 1, float slowness = 1)
    {
        (this.body, this.move) = (body, move);
        pose = new Pose(body.Skeleton);
        turns = new Quaternion[body.Skeleton.Count];
        Gait = ChooseGait(scale);
        Seconds = Gait is { } gait ? gait.Period * move.Strides : (move.End - move.Start) * (move.Loops ? 1 : slowness);
        if (move.Uses(Lie))
            FindRepose();
    }

    public float Seconds { get; }

    /// <summary>How the feet step, in the anatomy's metres or, on the spot, in radians; null when they stand.</summary>
    public Gait? Gait { get; }

    float Haste => Gait?.Haste ?? 0;
    float Alive => 1 - now[Lie];
    bool IsBiped => body.Carriage == Carriage.Biped;
    bool IsFlying => body.Carriage == Carriage.Flyer || body.Carriage == Carriage.WingWalker && move.Aloft;

    /// <summary>The pose when a share of the move has passed. The same object is posed anew by each call.</summary>
    public Pose At(float progress)
    {
        PoseBody(progress);
        RestAsBall();
        StandOnLegs();
        if (body.Carriage == Carriage.WingWalker)
            WalkOnWings();
        body.PoseOwnParts(pose, now);
        pose.MoveAll(Matrix4x4.CreateTranslation(0, -body.Lift, -body.Pivot) * Matrix4x4.CreateRotationY(now[Spin]));
        return pose;
    }

    void PoseBody(float progress)
    {
        now = move.Read(progress, Seconds);
        phase = progress * move.Strides;
        AddUndertone();
        AddShake();
        AddRepose();

        Array.Fill(turns, Quaternion.Identity);
        BendTrunk();
        if (body is Winged)
            BeatWings();
        else if (body.Arm != null)
            SwingArms();
        CurlUp();

        pose.TurnAll(turns);
        Inflate();
        pose.MoveAll(Matrix4x4.CreateTranslation(new Vector3(now[X], now[Y], now[Z]) * body.HipHeight));
    }

    void BendTrunk()
    {
        float steadied = IsFlying ? 0 : Alive;
        turns[body.Hips] = Turn(now[Pitch], now[Yaw], now[Roll]);
        turns[body.Chest] = Turn(now[NeckPitch] * 0.15f, -0.4f * now[Yaw] * Alive, -0.3f * now[Roll] * steadied);
        foreach (int joint in body.Neck)
            turns[joint] = Turn(now[NeckPitch] / body.Neck.Length, now[NeckYaw] / body.Neck.Length);

        // A living head keeps looking ahead, whatever the body does below it.
        float levelling = now[NeckPitch] * (0.55f + 0.4f * Haste) + now[Pitch] * (0.7f + 0.25f * Haste);
        levelling *= body.Carriage == Carriage.Grub ? 0 : Alive;
        turns[body.Head] = Turn(now[HeadPitch] - levelling, now[HeadYaw] + now[NeckYaw] * 0.25f, now[HeadRoll]);
        turns[body.Jaw] = Turn(body.ShutJaw + now[Jaw]);

        foreach (var (index, joint) in body.Tail.Index())
        {
            float lag = -0.18f * index;
            float ripple = Gait != null ? 0.09f * Wave(phase + lag) : 0.06f * Alive * now.Wave(0.3f, lag);
            turns[joint] = Turn(now[TailPitch] / body.Tail.Length, 1.6f * now[TailYaw] / body.Tail.Length + ripple);
        }
    }

    void SwingArms()
    {
        foreach (int side in (int[])[1, -1])
        {
            int[] arm = ArmOn(side);
            float swing = Gait != null ? 0.12f * Wave(phase + (side > 0 ? 0.5f : 0)) : 0.05f * Alive * now.Wave(0.3f, side * 0.1f);
            float reach = now[Arms] + (side == move.Side ? now[Arm] : 0);

            // Of a lying body the upper arm sinks across the chest, and the lower one must not be under it.
            float lying = now[Lie] * (side * now[Roll] > 0 ? 0.45f : 0.3f);
            turns[arm[0]] = Turn(swing + reach, 0, side * (now[ArmsOut] - lying));
            turns[arm[1]] = Turn(swing * 0.6f + reach * 0.5f - 0.1f * Haste);
        }
    }

    /// <summary>A grub swells as a whole; others swell only in the throat.</summary>
    void Inflate()
    {
        if (body.Carriage == Carriage.Grub)
            pose.MoveAll(Matrix4x4.CreateScale(1 + now[Swell], pose.Position(body.Hips)));
        else if (now[Swell] != 0)
            pose[body.Neck[^1]] *= Matrix4x4.CreateScale(1 + 0.28f * now[Swell], pose.Position(body.Neck[^1]));
    }

    int[] ArmOn(int side) => [.. Anatomy.JointsOf(body.Arm!).Select(joint => side > 0 ? joint : body.Skeleton.Opposite(joint))];
}

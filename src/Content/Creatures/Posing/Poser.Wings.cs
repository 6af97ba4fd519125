using static Zelko.Content.Channel;
using static Zelko.Content.Shaping;

namespace Zelko.Content;

// Wings in the air, and wings as fore legs.
public sealed partial class Poser
{
    /// <summary>The beat of the wings, from -1 to 1, as it arrives a share of a beat late toward the tip.</summary>
    float WingBeat(float lag) =>
        now.Wave(body.Carriage == Carriage.WingWalker ? 0.75f : 1.5f, -lag) * (1 - now[Still]) * (1 - now[Fists]) * Alive;

    void BeatWings()
    {
        // One that lies on its side has both wings folded behind its back.
        float onSide = body.Carriage == Carriage.WingWalker ? now[Lie] : 0;
        float raised = now[Wings] + 1.25f * onSide;
        float swept = now[Fold] + 0.9f * onSide;
        float tucked = 0.1f * MathF.Max(0, -WingBeat(0.12f));
        foreach (int side in (int[])[1, -1])
        {
            int[] wing = ArmOn(side);
            turns[wing[0]] = Turn(0, side * swept * 0.55f, side * (0.1f + 0.5f * WingBeat(0) + raised));
            turns[wing[1]] = Turn(0, side * swept * -0.75f, side * (0.28f * WingBeat(0.12f) + raised * 0.25f));
            turns[wing[2]] = Turn(0, side * (tucked + swept * 1.15f), side * (0.34f * WingBeat(0.22f) - 0.1f));
            turns[wing[3]] = Turn(0, side * swept * 0.2f, side * 0.25f * WingBeat(0.3f));
        }
    }

    void WalkOnWings()
    {
        // A falling body lets go of the ground before it has rolled over its fists.
        float grounded = now[Fists] * MathF.Max(0, 1 - 2 * now[Lie]);
        foreach (int side in (int[])[1, -1])
        {
            int[] wing = ArmOn(side);
            PlantWing(wing, side);
            var planted = Array.ConvertAll(wing, joint => pose.Local(joint).Rotation);

            // By way of the wing at rest: straight from one to the other can be half a turn, which flips over.
            foreach (var (index, joint) in wing.Index())
            {
                var flying = Quaternion.Slerp(turns[joint], Quaternion.Identity, grounded);
                pose.Turn(joint, flying * Quaternion.Slerp(Quaternion.Identity, planted[index], grounded));
            }
        }
    }

    /// <summary>The wrist is the fore foot; the long finger folds up and back.</summary>
    void PlantWing(int[] wing, int side)
    {
        var restingPlace = new Vector3(side * 0.42f, 0.07f, 0.34f) * body.HipHeight + Vector3.UnitZ * Rest(wing[0]).Z;
        var fist = Stepping(restingPlace, phase + (side > 0 ? 0.25f : 0.75f), side, isFore: true).Ball;
        var wrist = pose.Reach(wing[2], fist, -Vector3.UnitZ, new Vector3(side * 0.45f, 0.1f, -1));

        var skinSide = new Vector3(0, -1, -0.5f);
        var knuckle = wrist + new Vector3(side * 0.1f, 0.8f, -0.95f).Unit() * Length(wing[2], wing[3]);
        var restTip = body.Arm!.Stretches[^1].To.Center * new Vector3(side, 1, 1);
        pose[wing[2]] = Limbs.Carry(new(Rest(wing[2]), Rest(wing[3]), -Vector3.UnitZ), new(wrist, knuckle, skinSide));
        pose[wing[3]] = Limbs.Carry(
            new(Rest(wing[3]), restTip, -Vector3.UnitZ), new(knuckle, knuckle + new Vector3(side * -0.04f, 0.55f, -1), skinSide));
    }
}

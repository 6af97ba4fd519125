using static Zelko.Content.Channel;
using static Zelko.Content.Shaping;

namespace Zelko.Content;

// Bodies that rest on the ground without their legs: lying, or curled into a ball.
public sealed partial class Poser
{
    /// <summary>How far each joint of a ball bends.</summary>
    const float CurlPerJoint = 0.74f;

    Repose repose = new(0, 0, 0, 1);

    /// <summary>The middle of the box around the posed line of the back.</summary>
    public static Vector3 MiddleOfTrunk(Anatomy body, Pose pose) =>
        Bounds.Around(body.Trunk.Stretches.Select(stretch => Vector3.Transform(stretch.From.Center, pose[stretch.Joint]))).Center;

    /// <summary>Lays the body down once as the move ends, to learn how far trunk, neck and tail must sink to touch the ground.</summary>
    void FindRepose()
    {
        var trunk = body.Trunk.Stretches.Where(stretch => stretch.Joint <= body.Chest);
        var tail = body.Trunk.Stretches.Where(stretch => stretch.Joint == body.Tail[^1]);

        PoseBody(1);
        repose = repose with { Sink = LowestOf(trunk) / body.HipHeight, UpperSide = (int)MathF.Round(MathF.Sin(now[Roll])) };
        Droop(bend => repose with { Neck = bend }, () => LowestOf(body.Skull.Stretches) - body.HeadProp);
        Droop(bend => repose with { Tail = bend }, () => LowestOf(tail));
    }

    /// <summary>Finds by halving the bend at which a height is zero.</summary>
    void Droop(Func<float, Repose> bent, Func<float> height)
    {
        float bend = 0;
        for (float step = 0.6f; step > 0.002f; step /= 2)
        {
            PoseBody(1);
            bend += height() > 0 ? step : -step;
            repose = bent(bend);
        }
    }

    void AddRepose()
    {
        var (onSide, upright) = MathF.SinCos(now[Roll]);
        now[Y] -= repose.Sink * now[Lie];
        now[NeckYaw] -= repose.Neck * onSide * now[Lie];
        now[NeckPitch] += repose.Neck * upright * now[Lie];
        now[TailYaw] += repose.Tail * onSide * now[Lie];
        now[TailPitch] -= repose.Tail * upright * now[Lie];
    }

    float LowestOf(IEnumerable<Stretch> stretches) => stretches.Min(stretch =>
    {
        var (ring, motion) = (stretch.From, pose[stretch.Joint]);
        float up = Vector3.TransformNormal(stretch.Up, motion).Y;
        var reach = new Vector2(Vector3.TransformNormal(stretch.Side, motion).Y * ring.Width, up * (up > 0 ? ring.Below : ring.Above));
        return Vector3.Transform(ring.Center, motion).Y - reach.Length();
    });

    void CurlUp()
    {
        if (now[Curl] == 0)
            return;

        // The joints from the back to the head, and those of the tail, are numbered in a row after the hips.
        for (int joint = body.Hips + 1; joint <= body.Head; joint++)
        {
            float bend = CurlPerJoint * (body.Tail.Contains(joint) ? -1 : 1);
            turns[joint] = Quaternion.Slerp(turns[joint], Quaternion.Identity, Maths.Clamp01(now[Curl])) * Turn(bend * now[Curl]);
        }
    }

    /// <summary>A curling body is lifted until nothing of it is in the ground, and comes to rest over the spot it stood on.</summary>
    void RestAsBall()
    {
        const float Studs = 0.1f;

        float curl = Maths.Clamp01(now[Curl]);
        if (curl == 0)
            return;

        var middle = MiddleOfTrunk(body, pose);
        float lift = MathF.Max(0, Studs * curl - LowestOf(body.Trunk.Stretches.Concat(body.Skull.Stretches)));
        pose.MoveAll(About(middle, Turn(now[Tumble])) * Matrix4x4.CreateTranslation(0, lift, (body.Pivot - middle.Z) * curl));
    }

    /// <summary>The legs of a ball shrink toward its middle, or they would stick out of its sides.</summary>
    void DrawIn(Leg leg)
    {
        float curl = Maths.Clamp01(now[Curl]);
        if (curl == 0)
            return;

        var hip = pose.Position(leg.Thigh);
        var inward = (MiddleOfTrunk(body, pose) - hip) * 0.3f * curl;
        foreach (int joint in (int[])[leg.Thigh, leg.Shin, leg.Ankle, leg.Toe])
            pose[joint] *= Matrix4x4.CreateScale(1 - 0.62f * curl, hip) * Matrix4x4.CreateTranslation(inward);
    }

    /// <summary>How far a lying body sinks, in hip heights; how far neck and tail droop; and which side is up, 0 for the back.</summary>
    readonly record struct Repose(float Sink, float Neck, float Tail, int UpperSide);
}

using static Zelko.Content.Channel;
using static Zelko.Content.Shaping;

namespace Zelko.Content;

// Where the feet go, and how the legs reach them.
public sealed partial class Poser
{
    const float TurningDuty = 0.62f;

    /// <summary>The phase of the stride at which a leg's foot comes down. At speed, four legs fall into a trot.</summary>
    public float TouchDownOf(Leg leg) => Maths.Repeat(-leg.Phase - (leg.IsFore ? 0.2f * Haste : 0), 1);

    Gait? ChooseGait(float scale)
    {
        if (move.StepsRound)
            return new Gait(TurningDuty, TurningDuty * (IsBiped ? 0.8f : 0.5f), (move.End - move.Start) / move.Strides, 0);
        if (move.Speed == 0)
            return null;

        var gait = Content.Gait.At(MathF.Abs(move.Speed), body.HipHeight * scale, IsBiped ? 1.1f : 0.72f);
        return gait with { Travel = gait.Travel / scale * MathF.Sign(move.Speed) };
    }

    void StandOnLegs()
    {
        const int Passes = 6;

        // A planted foot never gives way: where its leg is too short, the whole body follows it.
        for (int pass = 0; pass < Passes && body.Legs.Count > 0; pass++)
        {
            var overreach = body.Legs.Select(Overreach).MaxBy(excess => excess.LengthSquared());
            if (overreach == Vector3.Zero)
                break;
            pose.MoveAll(Matrix4x4.CreateTranslation(overreach));
        }

        foreach (var leg in body.Legs)
            Bend(leg, FootOf(leg));
    }

    Vector3 Overreach(Leg leg)
    {
        var foot = FootOf(leg);
        var span = AnkleOf(leg, foot) - pose.Position(leg.Thigh);
        float reach = Limbs.FullReach * (Length(leg.Thigh, leg.Shin) + Length(leg.Shin, leg.Ankle));
        return foot.IsPlanted ? span.Unit() * MathF.Max(0, span.Length() - reach) : Vector3.Zero;
    }

    void Bend(Leg leg, Foot foot)
    {
        var (hip, knee, ankle, toe) = (Rest(leg.Thigh), Rest(leg.Shin), Rest(leg.Ankle), Rest(leg.Toe));
        var restBend = (knee - hip).Across((ankle - hip).Unit()).Unit() with { X = 0 };
        var reached = pose.Reach(leg.Ankle, AnkleOf(leg, foot), restBend, Vector3.Transform(restBend, foot.Turn));
        var raised = foot.Turn * Turn(foot.Heel);
        pose.Put(leg.Ankle, reached, raised);
        pose.Put(leg.Toe, reached + Vector3.Transform(toe - ankle, raised), foot.Turn * Turn(foot.Droop));
        DrawIn(leg);
    }

    Vector3 AnkleOf(Leg leg, Foot foot) => foot.Ball + Vector3.Transform(Rest(leg.Ankle) - Rest(leg.Toe), foot.Turn * Turn(foot.Heel));

    Foot FootOf(Leg leg)
    {
        var foot = Stepping(Rest(leg.Toe), phase - TouchDownOf(leg), leg.Side, leg.IsFore);
        float air = Maths.Clamp01(MathF.Max(MathF.Max(now[Hang], now[Curl] * 2), leg.IsFore ? now[Rear] : 0));
        if (air > 0)
            foot = foot.Toward(Hanging(leg), air);
        return now[Lie] > 0 ? foot.Toward(Lying(leg), now[Lie]) : foot;
    }

    /// <summary>A foot that rests at a place, as the gait and the move's own steps have it.</summary>
    Foot Stepping(Vector3 rest, float stride, int side, bool isFore)
    {
        var fall = Gait?.Foot(stride, body.HipHeight * (0.1f + 0.12f * Haste) * (IsBiped ? 1 : 0.75f)) ?? default;
        var (ahead, lift) = OwnStep(side, isFore);
        var turn = Turn(0, move.StepsRound ? fall.Ahead * move.Side : 0);
        var pivot = Vector3.UnitZ * body.Pivot;
        float height = fall.Lift / body.HipHeight + lift;
        var ball = pivot + Vector3.Transform(rest - pivot, turn) + new Vector3(0, height, ahead) * body.HipHeight;
        if (move.Speed != 0)
            ball += new Vector3(-rest.X * (IsBiped ? 0.28f : 0.05f), 0, fall.Ahead);

        float heel = MathF.Max(fall.Heel * (move.Speed > 0 ? 1 : 0.4f), MathF.Min(1, lift * 4)) * (IsBiped ? 0.75f : 0.45f);
        return new Foot(ball, turn, heel, heel * 0.8f * Maths.SmoothStep(0, 0.12f, height), height <= 0);
    }

    (float Ahead, float Lift) OwnStep(int side, bool isFore)
    {
        if (isFore && now[Dig] > 0)
            return (now[Dig] * 0.22f * now.Wave(4, side * 0.25f), now[Dig] * 0.16f * MathF.Max(0, now.Wave(4, side * 0.25f + 0.25f)));

        return side != move.Side ? (0, 0) : isFore ? (now[ForeStep], now[ForeLift]) : (now[HindStep], now[HindLift]);
    }

    /// <summary>A foot that goes with the body. A flyer's trails behind.</summary>
    Foot Hanging(Leg leg)
    {
        var carrier = pose[body.Skeleton[leg.Thigh].Parent];
        var ball = IsFlying
            ? Rest(leg.Thigh) + new Vector3(0, -0.16f, -0.74f) * body.HipHeight
            : Vector3.Lerp(Rest(leg.Toe), Rest(leg.Thigh), now[Tuck] * 0.6f) + Vector3.UnitZ * now[Legs] * body.HipHeight;
        var turn = Quaternion.CreateFromRotationMatrix(carrier) * Turn(IsFlying ? 1.35f : 0);
        return new Foot(Vector3.Transform(ball, carrier), turn, 0.4f, 0.3f, IsPlanted: false);
    }

    /// <summary>A foot stretched out on the ground: splayed from a body on its belly, or the upper ahead of the lower.</summary>
    Foot Lying(Leg leg)
    {
        bool onBelly = repose.UpperSide == 0;
        bool leads = onBelly ? leg.IsFore : leg.Side == repose.UpperSide;
        int side = onBelly ? leg.Side : repose.UpperSide;
        var hip = pose.Position(leg.Thigh);
        float length = Length(leg.Thigh, leg.Shin) + Length(leg.Shin, leg.Ankle) + Length(leg.Ankle, leg.Toe);
        float aside = side * length * (leads ? 0.7f : 0.8f);
        float ahead = body.HipHeight * (leads ? 0.3f : -0.15f);
        var ball = new Vector3(hip.X + aside, leg.Flesh.Stretches[^1].To.Width * 1.4f, hip.Z + ahead);
        return new Foot(ball, Turn(0, 0, side * (onBelly ? 1 : 1.45f)), 0.38f, 0.3f, IsPlanted: false);
    }

    Vector3 Rest(int joint) => body.Skeleton[joint].Rest;

    float Length(int from, int to) => Vector3.Distance(Rest(from), Rest(to));

    /// <summary>Where a foot's ball is, how the foot is turned, and the angles by which its heel is raised and its toes hang.</summary>
    readonly record struct Foot(Vector3 Ball, Quaternion Turn, float Heel, float Droop, bool IsPlanted)
    {
        public Foot Toward(Foot other, float share) => new(
            Vector3.Lerp(Ball, other.Ball, share),
            Quaternion.Slerp(Turn, other.Turn, share),
            float.Lerp(Heel, other.Heel, share),
            float.Lerp(Droop, other.Droop, share),
            IsPlanted: false);
    }
}

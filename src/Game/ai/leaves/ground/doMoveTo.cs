using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster walks its path corner by corner, at the speed given or else at its own.</summary>
public sealed class doMoveToNode(float speed = 0) : Node
{
    public override Task CreateTask() => new doMoveToTask(speed) { m_Node = this };
}

public class doMoveToTask(float fixedSpeed) : CharTask<CCharMob>
{
    const float SameSpot = 0.2f;
    const float TurnsPerDistance = 0.5f;

    /// <summary>A heavy monster stops to turn when the cosine of its angle to the next corner is below this.</summary>
    const float WalkingTurnCosine = 0.8f;

    /// <summary>Shoved this far off its line, a monster looks again whether its way is free; less than paths keep from walls.</summary>
    const float LargestDrift = 0.3f;
    const float ProgressCheckTime = 0.6f;

    /// <summary>A monster that makes less than this share of its way is stuck in the crowd.</summary>
    const float SlowestProgress = 0.25f;
    const float RadiiFromGoal = 3;

    bool m_bNeedNextPoint;
    Vector3 m_v3Src;
    Vector3 m_v3Dst;
    Vector3 m_v3RotSrc;
    Vector3 m_v3RotDst;
    float m_fRotRate = 1;
    bool m_bWaitRotateBody;

    Metronome m_ProgressChecks = new(ProgressCheckTime);
    Vector3 m_v3LastChecked;
    float m_fShoulderUntil;

    /// <summary>The monster was stuck among others, and for a moment pushes through and hardly gives way.</summary>
    public bool IsShouldering => Clock.Time < m_fShoulderUntil;

    protected override void Enter(CCharMob mob)
    {
        mob.SetCurTask(this);
        m_bNeedNextPoint = true;
        m_v3LastChecked = mob.Pos;
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (mob.m_ltPath.Count == 0)
            return kTreeRunStatus.Failture;

        mob.m_nLastMoveFrame = Clock.Frame;

        // A replica's path is replaced under its feet when the room master sends a new goal.
        if (m_bNeedNextPoint || m_v3Dst != mob.m_ltPath[0] || IsOffLine(mob))
            HeadForNextCorner(mob);

        float speed = fixedSpeed > 0 ? fixedSpeed : mob.MoveSpeed();
        if (m_fRotRate < 1)
        {
            m_fRotRate += speed * TurnsPerDistance * deltaTime;
            mob.Dir2D = Bearing.Veer(m_v3RotSrc, m_v3RotDst, m_fRotRate);
            if (m_fRotRate < 1 && m_bWaitRotateBody)
                return kTreeRunStatus.Executing;
        }

        mob.KeepLooping(kAnimEnum.MoveForward);
        if (Walk(mob, speed * deltaTime) || IsHeldUpAtGoal(mob, speed, deltaTime))
        {
            mob.m_ltPath.RemoveAt(0);
            m_bNeedNextPoint = true;
        }
        return mob.m_ltPath.Count == 0 ? kTreeRunStatus.Success : kTreeRunStatus.Executing;
    }

    protected override void Exit(CCharMob mob)
    {
        mob.StopAction(kAnimEnum.TurnLeft);
        mob.StopAction(kAnimEnum.TurnRight);
        mob.m_bHasPurposePoint = false;
    }

    public void TurnRound(CCharMob mob, Vector3 forward)
    {
        if (Maths.Near(forward, Vector3.Zero))
            return;

        m_v3RotSrc = mob.Dir2D;
        m_v3RotDst = forward;
        m_fRotRate = 0;
        m_bWaitRotateBody = mob.GetMobInfo() is { isWaitRot: true } && Vector3.Dot(m_v3RotSrc, forward) < WalkingTurnCosine;
        if (m_bWaitRotateBody)
            mob.FadeTo(Vector3.Cross(m_v3RotSrc, forward).Y > 0 ? kAnimEnum.TurnRight : kAnimEnum.TurnLeft);
    }

    bool IsOffLine(CCharMob mob) => Maths.OnPlane(Maths.Flat(mob.Pos - m_v3Src), Maths.Flat(m_v3Dst - m_v3Src)).Length() > LargestDrift;

    void HeadForNextCorner(CCharMob mob)
    {
        var path = mob.m_ltPath;

        // With no way left to its goal the monster ends its walk where it stands.
        if (!Navigation.IsClear(mob.Pos, path[0], Footing.PathRadius(mob)) && !Footing.FindPath(mob, path[^1], path))
            path.Add(mob.Pos);
        while (path.Count > 1 && mob.FlatDistanceTo(path[0]) < SameSpot)
            path.RemoveAt(0);

        m_bNeedNextPoint = false;
        m_v3Src = mob.Pos;
        m_v3Dst = path[0];
        TurnRound(mob, mob.FlatDirectionTo(m_v3Dst));
    }

    /// <summary>One step toward the corner; true when it is reached.</summary>
    bool Walk(CCharMob mob, float step)
    {
        var corner = m_v3Dst with { Y = mob.Pos.Y };
        var point = Maths.MoveToward(mob.Pos, corner, step);
        Footing.Place(mob, point);
        return point == corner;
    }

    /// <summary>A monster that the crowd holds up next to its goal has arrived; anywhere else it shoulders its way through.</summary>
    bool IsHeldUpAtGoal(CCharMob mob, float speed, float deltaTime)
    {
        if (!m_ProgressChecks.Tick(deltaTime))
            return false;

        bool stuck = mob.FlatDistanceTo(m_v3LastChecked) < speed * ProgressCheckTime * SlowestProgress;
        m_v3LastChecked = mob.Pos;
        if (stuck && mob.m_ltPath.Count == 1 && mob.FlatDistanceTo(m_v3Dst) < RadiiFromGoal * Footprint.BodyRadius(mob))
            return true;

        if (stuck)
            m_fShoulderUntil = Clock.Time + ProgressCheckTime;
        return false;
    }
}

using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster flies straight to the point it has picked on a sky level's plane, at the speed given or else at its own.</summary>
public sealed class doFlyHeightNode(float speed = 0) : Node
{
    public override Task CreateTask() => new doFlyHeightTask(speed) { m_Node = this };
}

public sealed class doFlyHeightTask(float fixedSpeed) : CharTask<CCharMob>
{
    const float TurnsPerDistance = 0.5f;

    readonly float m_fSpeed = fixedSpeed;
    Vector3 m_v3Dst;
    bool m_bRotateBody;
    Vector3 m_v3RotSrc;
    Vector3 m_v3RotDst;
    float m_fRotRate;

    protected override void Enter(CCharMob mob)
    {
        mob.SetCurTask(this);
        m_v3Dst = mob.m_v3BirthPos;
        TurnRound(mob, m_v3Dst - mob.Pos);
        mob.FadeToLoop(kAnimEnum.MoveForward);
    }

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        float step = (m_fSpeed > 0 ? m_fSpeed : mob.MoveSpeed()) * deltaTime;
        if (m_bRotateBody)
        {
            m_fRotRate += step * TurnsPerDistance;
            mob.Dir3D = Bearing.Veer(m_v3RotSrc, m_v3RotDst, m_fRotRate);
            m_bRotateBody = m_fRotRate < 1;
        }

        mob.Pos = Maths.MoveToward(mob.Pos, m_v3Dst, step);
        if (mob.Pos != m_v3Dst)
            return kTreeRunStatus.Executing;

        mob.Dir2D = mob.Dir3D;
        return kTreeRunStatus.Success;
    }

    public void TurnRound(CCharMob mob, Vector3 forward)
    {
        m_bRotateBody = true;
        m_v3RotSrc = mob.Dir2D;
        m_v3RotDst = Maths.Normal(forward);
        m_fRotRate = 0;
    }
}

using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster is knocked back: it slides, short of any wall, and reels until its clip ends.</summary>
public sealed class doBeatBackNode : ReusingLeafNode<doBeatBackTask>;

public class doBeatBackTask : TimedTask<CCharBase>
{
    const float SlideTime = 0.2f;
    const float FadeTime = 0.1f;

    Vector3 m_v3Src;
    Vector3 m_v3Dst;
    float m_fRate;

    protected virtual float GapToWall => 0.5f;

    protected override void Enter(CCharBase actor)
    {
        var direction = actor.m_v3BeatBackDir;
        m_v3Src = actor.Pos;
        m_v3Dst = Footing.Reach(actor, Footing.ShortOfWall(actor.Pos, direction * actor.m_fBeatBackDis, GapToWall, RayMask.Walls));
        m_fRate = 0;

        var clip = Vector3.Dot(actor.Dir3D, direction) >= 0 ? kAnimEnum.BigHurtFront : kAnimEnum.BigHurtBehind;
        Last(Math.Max(actor.CrossAnim(clip, WrapMode.HoldLast, FadeTime, 1, 0), SlideTime));
    }

    protected override kTreeRunStatus Update(CCharBase actor, float deltaTime)
    {
        if (m_fRate < 1)
        {
            m_fRate = Math.Min(m_fRate + deltaTime / SlideTime, 1);
            Footing.Slide(actor, ref m_v3Src, ref m_v3Dst, m_fRate);

            // A further hit restarts this action, which must then slide the rest of the way and not all of it again.
            actor.m_fBeatBackDis = Vector3.Distance(m_v3Src, m_v3Dst) * (1 - m_fRate);
        }
        return base.Update(actor, deltaTime);
    }

    protected override void Finish(CCharBase actor) => actor.m_bBeatBack = actor.m_bHurting = false;

    protected override void Exit(CCharBase actor) => actor.FadeToLoop(kAnimEnum.Idle);
}

using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster that can recover lies near death, and rises with full life unless it is finished off in time.</summary>
public sealed class doMoribundNode : LeafNode<doMoribundTask>;

public sealed class doMoribundTask : TimedTask<CCharBase>
{
    const string RecoverSound = "Fx_ZDjialong_Recover";

    float m_fLyingTime;
    SceneNode? m_Effect;

    protected override void Enter(CCharBase actor)
    {
        actor.SetCurTask(this);
        actor.FadeTo(kAnimEnum.Moribund);
        actor.PlayAudio(RecoverSound);
        m_Effect ??= Effects.Attach(PrefabPath.ballstate1, actor.GetBone(kBonePart.Body));
        m_fLyingTime = 0;
        Last(0);
    }

    protected override kTreeRunStatus Update(CCharBase actor, float deltaTime)
    {
        if (m_fLyingTime >= actor.m_fMoribundTime)
            return base.Update(actor, deltaTime);

        m_fLyingTime += deltaTime;
        if (m_fLyingTime >= actor.m_fMoribundTime)
        {
            Last(actor.CrossAnim(kAnimEnum.MoribundBack, WrapMode.Once, ActorClips.FadeTime, 1, 0));
            actor.AddHP(actor.MaxHP);
        }
        return kTreeRunStatus.Executing;
    }

    protected override void Finish(CCharBase actor)
    {
        actor.SetMoribund(false, 0, 0);
        actor.Revive(actor.MaxHP);
        actor.PlayAudio("Fx_ZDjialong_Heal");
    }

    protected override void Exit(CCharBase actor)
    {
        Effects.Remove(ref m_Effect);
        actor.StopAudio(RecoverSound);
    }
}

using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster that can recover lies near death, and rises with full life unless it is finished off in time.</summary>
public sealed class doMoribundNode : LeafNode<doMoribundTask>;

public sealed class doMoribundTask : CharTask<CCharBase>
{
    const string RecoverSound = "Fx_ZDjialong_Recover";

    float m_fTimeCount;
    float m_fAnimTime;
    float m_fAnimTimeCount;
    SceneNode? m_Effect;

    protected override void Enter(CCharBase actor)
    {
        actor.SetCurTask(this);
        actor.FadeToFall(kAnimEnum.Moribund);
        actor.PlayAudio(RecoverSound);
        m_Effect ??= Effects.Attach(PrefabPath.ballstate1, actor.GetBone(kBonePart.Body));
        m_fTimeCount = m_fAnimTime = m_fAnimTimeCount = 0;
    }

    protected override kTreeRunStatus Update(CCharBase actor, float deltaTime)
    {
        if (m_fTimeCount < actor.m_fMoribundTime)
        {
            Lie(actor, deltaTime);
            return kTreeRunStatus.Executing;
        }

        m_fAnimTimeCount += deltaTime;
        if (m_fAnimTimeCount < m_fAnimTime)
            return kTreeRunStatus.Executing;

        Recover(actor);
        return kTreeRunStatus.Success;
    }

    protected override void Exit(CCharBase actor)
    {
        Effects.Remove(ref m_Effect);
        actor.StopAudio(RecoverSound);
    }

    void Lie(CCharBase actor, float deltaTime)
    {
        m_fTimeCount += deltaTime;
        if (m_fTimeCount < actor.m_fMoribundTime)
            return;

        m_fAnimTime = actor.CrossAnim(kAnimEnum.MoribundBack, WrapMode.Once, ActorClips.FadeTime, 1, 0);
        actor.AddHP(actor.MaxHP);
    }

    static void Recover(CCharBase actor)
    {
        actor.SetMoribund(false, 0, 0);
        actor.Revive(actor.MaxHP);
        actor.PlayAudio("Fx_ZDjialong_Heal");
    }
}

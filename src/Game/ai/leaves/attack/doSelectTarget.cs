using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A monster picks one of the living, visible hunters at random.</summary>
public sealed class doSelectTargetNode() : UnSharedNode(new doSelectTargetTask());

public sealed class doSelectTargetTask : CharTask<CCharMob>
{
    protected override void Enter(CCharMob mob) => mob.SetCurTask(this);

    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        if (m_GameScene is not { } scene)
            return kTreeRunStatus.Failture;

        // The n-th candidate replaces the choice one time in n, which leaves each with the same chance.
        int candidates = 0;
        foreach (var hunter in scene.GetPlayerEnumerator())
            if (hunter.CanBeTargeted() && Chance.Index(++candidates) == 0)
                mob.m_Target = hunter;
        return SuccessIf(candidates > 0);
    }
}

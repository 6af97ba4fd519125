using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A runner that has got away leaves the battle without a death.</summary>
public sealed class doDisappearNode() : UnSharedNode(new doDisappearTask());

public sealed class doDisappearTask : CharTask<CCharMob>
{
    protected override kTreeRunStatus Update(CCharMob mob, float deltaTime)
    {
        m_GameScene?.RemoveMob(mob);

        // Or it would hold its place in the monster limits for good, and its wave would never be over.
        mob.Vanish(escaped: true);
        return kTreeRunStatus.Success;
    }
}

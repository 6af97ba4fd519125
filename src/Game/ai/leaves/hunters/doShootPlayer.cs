using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>A team mate's replica holds its trigger for as long as the team mate does.</summary>
public sealed class doShootPlayerNode : LeafNode<doShootPlayerTask>;

public sealed class doShootPlayerTask : CharTask<CCharPlayer>
{
    CWeaponBase? m_Weapon;

    protected override void Enter(CCharPlayer hunter)
    {
        hunter.SetCurTask(this);
        m_Weapon = hunter.GetWeapon();
        m_Weapon?.Fire(hunter);
    }

    protected override kTreeRunStatus Update(CCharPlayer hunter, float deltaTime)
    {
        // After a change of weapon the branch starts over with the new one.
        if (!hunter.IsShooting || hunter.GetWeapon() != m_Weapon)
            return kTreeRunStatus.Success;

        m_Weapon?.Update(hunter, deltaTime);
        return kTreeRunStatus.Executing;
    }

    /// <summary>Also on a reset, or a flame would go on burning from a fallen hunter's hands.</summary>
    protected override void Exit(CCharPlayer hunter)
    {
        m_Weapon?.Stop(hunter);
        hunter.SetCurTask(null);
    }
}

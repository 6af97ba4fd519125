using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>Steers the local hunter by keyboard and mouse from inside a tree, where no battle scene steps a control scheme.</summary>
public sealed class doControlUserNode() : UnSharedNode(new doControlUserTask());

public sealed class doControlUserTask : CharTask<CCharUser>
{
    readonly CControlBase m_Input = new CControlWindows();

    protected override void Enter(CCharUser user) => m_Input.Initialize();

    protected override kTreeRunStatus Update(CCharUser user, float deltaTime)
    {
        m_Input.Update(deltaTime);
        return kTreeRunStatus.Executing;
    }
}

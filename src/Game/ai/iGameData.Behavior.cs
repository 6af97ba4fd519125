using Zelko.BehaviorTree;

namespace Zelko;

public partial class iGameData
{
    public readonly iBehaviorCenter m_BehaviorCenter = new();

    /// <summary>The root of the behaviour tree with this id; null when there is none.</summary>
    public Node? GetBehavior(int id) => m_BehaviorCenter.GetBehavior(id);

    partial void LoadBehaviors() => m_BehaviorCenter.Load();
}

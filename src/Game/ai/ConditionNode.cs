namespace Zelko.BehaviorTree;

/// <summary>A decorator: a node with one child.</summary>
public class ConditionNode : Node
{
    Node? m_Child;

    /// <summary>Makes the node the one child, in place of any before.</summary>
    public void AddChild(Node child)
    {
        child.SetParent(this);
        m_Child = child;
    }

    public Node? GetChild() => m_Child;
}

namespace Zelko.BehaviorTree;

/// <summary>A node with an ordered list of children.</summary>
public class CompositeNode : Node
{
    readonly List<Node> m_ChildrenNode = [];

    public void AddChild(Node child)
    {
        child.SetParent(this);
        m_ChildrenNode.Add(child);
    }

    public Node? GetChild(int index) => index >= 0 && index < m_ChildrenNode.Count ? m_ChildrenNode[index] : null;

    public int GetChildCount() => m_ChildrenNode.Count;
}

/// <summary>A composite that uses its tasks again: a root that finds nothing to do installs all its branches every frame.</summary>
public abstract class CompositeNode<T> : CompositeNode where T : CompositeTask, new()
{
    readonly Stack<Task> spareTasks = new();

    public override Task CreateTask() => spareTasks.TryPop(out var task) ? task : new T { m_Node = this };

    public override void DestroyTask(Task task)
    {
        task.OnExit(null);
        spareTasks.Push(task);
    }
}

/// <summary>The run of a composite. Its exit only drops the running children, which leaves it as good as new.</summary>
public abstract class CompositeTask : Task
{
    protected CompositeNode Composite => (CompositeNode)m_Node!;
}

namespace Zelko.BehaviorTree;

/// <summary>A place in a tree that many characters share; whatever changes during a run lives in the task it makes.</summary>
public class Node
{
    public Node? m_Parent;

    public void SetParent(Node? parent) => m_Parent = parent;

    public virtual Task? CreateTask() => null;

    /// <summary>Takes back a task that its runner no longer needs.</summary>
    public virtual void DestroyTask(Task task)
    {
    }
}

/// <summary>A leaf that makes a fresh task for every activation.</summary>
public abstract class LeafNode<T> : Node where T : Task, new()
{
    public override Task CreateTask() => new T { m_Node = this };
}

/// <summary>A leaf that every hit may start anew, and that so uses its tasks again; their entry must set all that they keep.</summary>
public abstract class ReusingLeafNode<T> : Node where T : Task, new()
{
    readonly Stack<Task> spareTasks = new();

    public override Task CreateTask() => spareTasks.TryPop(out var task) ? task : new T { m_Node = this };

    public override void DestroyTask(Task task) => spareTasks.Push(task);
}

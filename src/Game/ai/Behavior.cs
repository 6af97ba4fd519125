namespace Zelko.BehaviorTree;

/// <summary>The runner: holds one installed node with its task, and enters, updates and exits that task.</summary>
public class Behavior
{
    Task? m_Task;
    Task? m_TickingTask;

    public Behavior()
    {
    }

    public Behavior(Node node) => Install(node);

    public Node? m_Node { get; private set; }

    public kTreeRunStatus m_kStatus { get; private set; }

    public bool HasInstalled() => m_Task != null;

    /// <summary>Starts the node afresh; a running task is dropped without its exit.</summary>
    public virtual void Install(Node? node)
    {
        Uninstall();
        m_Node = node;
        m_Task = node?.CreateTask();
    }

    /// <summary>Empties the runner; a running task is dropped without its exit.</summary>
    public void Uninstall()
    {
        if (m_Node == null || m_Task == null)
            return;

        // A leaf may reset its own tree. The old task is then still at work, and is given back when its tick is over.
        if (m_Task != m_TickingTask)
            m_Node.DestroyTask(m_Task);

        m_Node = null;
        m_Task = null;
        m_kStatus = kTreeRunStatus.Invalid;
    }

    public void Reset() => Install(m_Node);

    /// <summary>One tick. A task that ends is exited, and entered again by the next tick.</summary>
    public kTreeRunStatus Update(object? input, float deltaTime)
    {
        if (m_Node is not { } node || m_Task is not { } task)
            return kTreeRunStatus.Invalid;

        m_TickingTask = task;
        if (m_kStatus == kTreeRunStatus.Invalid)
            task.OnEnter(input);
        var result = task.OnUpdate(input, deltaTime);
        m_TickingTask = null;

        if (task != m_Task)
        {
            node.DestroyTask(task);
        }
        else if (result == kTreeRunStatus.Executing)
        {
            m_kStatus = result;
        }
        else
        {
            m_kStatus = kTreeRunStatus.Invalid;
            task.OnExit(input);
        }
        return result;
    }
}

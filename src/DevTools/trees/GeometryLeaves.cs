/*
 * Checks a shape's kind, chooses a random point for it and walks it there. The steps pass data
 * through the shape itself: doRandomPointTask writes v3DstPoint and doMoveTask copies it on
 * entering, so the choice must come before the walk.
 */
using Zelko.BehaviorTree;

namespace Zelko;

// The leaves of the behaviour-tree demo. Each fails for anything but a Geometry.

public sealed class lgTypeCheckNode(GeometryType type) : UnSharedNode(new lgTypeCheckTask(type));

public sealed class lgTypeCheckTask(GeometryType m_GeometryType) : Task
{
    public override kTreeRunStatus OnUpdate(object? input, float deltaTime) =>
        input is Geometry shape && shape.Type == m_GeometryType ? kTreeRunStatus.Success : kTreeRunStatus.Failture;
}

public sealed class doRandomPointNode() : UnSharedNode(new doRandomPointTask());

public sealed class doRandomPointTask : Task
{
    public const float Reach = 10;

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        if (input is not Geometry shape)
            return kTreeRunStatus.Failture;

        shape.v3DstPoint = new(Chance.Float(-Reach, Reach), 0, Chance.Float(-Reach, Reach));
        return kTreeRunStatus.Success;
    }
}

public sealed class doMoveNode : Node
{
    /// <summary>
    /// Makes a new task on each call, since doMoveTask keeps the destination of its walk in a
    /// field.
    /// </summary>
    public override Task CreateTask() => new doMoveTask { m_Node = this };
}

public sealed class doMoveTask : Task
{
    Vector3 m_v3Dst;

    public override void OnEnter(object? input) => m_v3Dst = (input as Geometry)?.v3DstPoint ?? m_v3Dst;

    public override kTreeRunStatus OnUpdate(object? input, float deltaTime)
    {
        if (input is not Geometry shape)
            return kTreeRunStatus.Failture;

        var way = (m_v3Dst - shape.v3Pos) with { Y = 0 };
        float step = shape.fSpeed * deltaTime;
        // Within one step of the point, 0.02 units at speed 1 and 0.02 seconds, the shape lands on
        // it instead of overshooting. Height does not count towards the distance.
        bool arrives = way.Length() <= step;
        shape.v3Pos = arrives ? m_v3Dst : shape.v3Pos + Maths.Normal(way) * step;
        return arrives ? kTreeRunStatus.Success : kTreeRunStatus.Executing;
    }
}

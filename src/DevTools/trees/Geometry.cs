using Zelko.BehaviorTree;

namespace Zelko;

public enum GeometryType { Cube, Sphere }

/// <summary>A shape of the behaviour-tree demo, which runs a tree of its own in every frame.</summary>
public sealed class Geometry : Component
{
    public GeometryType Type;
    public Vector3 v3DstPoint;
    public float fSpeed = 1;

    Behavior? m_Behavior;

    public Vector3 v3Pos { get => Node.Position; set => Node.Position = value; }

    /// <summary>The way it faces, always level.</summary>
    public Vector3 v3Dir { get => Node.Forward; set => Node.Forward = value with { Y = 0 }; }

    public void SetAI(Node node) => m_Behavior = new Behavior(node);

    protected override void OnFrame() => m_Behavior?.Update(this, Clock.Delta);
}

/*
 * Builds one selector with a sequence for each kind of shape, then two shapes that run it through
 * a Behavior of their own. Each sequence opens with a type check, so a shape fails the other
 * kind's branch and the selector goes on to its own.
 */
using Zelko.BehaviorTree;

namespace Zelko;

/// <summary>The behaviour-tree demo: a patient cube and a restless sphere share one tree, and wander about.</summary>
public sealed class MainCpp : Component
{
    const float CubeRest = 5;
    const float SphereRest = 0.5f;

    static readonly Vector4 Cyan = new(0, 1, 1, 1);

    public Geometry? g1;
    public Geometry? g2;

    protected override void OnStart()
    {
        var tree = new CompositeNode_Selector();
        tree.AddChild(Wandering(GeometryType.Cube, CubeRest));
        tree.AddChild(Wandering(GeometryType.Sphere, SphereRest));
        g1 = Shape(GeometryType.Cube, Primitives.Cube(), Colors.Green, tree);
        g2 = Shape(GeometryType.Sphere, Primitives.Sphere(), Cyan, tree);
    }

    static CompositeNode_Sequence Wandering(GeometryType type, float rest)
    {
        var sequence = new CompositeNode_Sequence();
        // The order counts: with the wait before the check, the sphere would sit through the
        // cube's rest first, and the walk needs a point already chosen.
        foreach (var step in new Node[] { new lgTypeCheckNode(type), new doWaitNode(rest), new doRandomPointNode(), new doMoveNode() })
            sequence.AddChild(step);
        return sequence;
    }

    static Geometry Shape(GeometryType type, Mesh mesh, Vector4 color, Node tree)
    {
        var node = new SceneNode($"{type}");
        node.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = new(Shaders.Lit) { Color = color } });
        var shape = node.Add(new Geometry { Type = type });
        shape.SetAI(tree);
        return shape;
    }
}

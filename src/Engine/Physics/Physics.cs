namespace Zelko.Engine;

/// <summary>Where a ray met a collider.</summary>
public readonly record struct RayHit(Vector3 Point, Vector3 Normal, float Distance, Collider Collider)
{
    public SceneNode Node => Collider.Node;
}

/// <summary>Rays, and which layers meet which. Layers are given as masks, bit n for layer n.</summary>
/// <remarks>A ray passes over triggers and over a collider that holds its origin.</remarks>
public static class Physics
{
    public const int AllLayers = ~0;
    public const float Gravity = 9.81f;

    /// <summary>The layers at which movers and bodies stop.</summary>
    public static int SolidLayers
    {
        get => PhysicsWorld.Current.SolidLayers;
        set => PhysicsWorld.Current.SolidLayers = value;
    }

    /// <summary>The layers whose colliders a mover touches in passing.</summary>
    public static int ItemLayers
    {
        get => PhysicsWorld.Current.ItemLayers;
        set => PhysicsWorld.Current.ItemLayers = value;
    }

    public static int Mask(params ReadOnlySpan<int> layers)
    {
        int mask = 0;
        foreach (int layer in layers)
            mask |= 1 << layer;
        return mask;
    }

    /// <summary>Says which layers the triggers on one layer meet; until then they meet all.</summary>
    public static void SetTriggerLayers(int layer, int layers) => PhysicsWorld.Current.TriggerLayers[layer] = layers;

    /// <summary>The nearest hit.</summary>
    public static bool Ray(Ray ray, float length, int layers, out RayHit hit) => PhysicsWorld.Current.Cast(ray, length, layers, out hit);

    public static bool Ray(Vector3 origin, Vector3 direction, float length, int layers, out RayHit hit) =>
        Ray(new(origin, direction), length, layers, out hit);

    /// <summary>Fills the list with one hit for each collider on the way, nearest first.</summary>
    public static void RayAll(Ray ray, float length, int layers, List<RayHit> hits) =>
        PhysicsWorld.Current.CastAll(ray, length, layers, hits);

    public static void RayAll(Vector3 origin, Vector3 direction, float length, int layers, List<RayHit> hits) =>
        RayAll(new(origin, direction), length, layers, hits);

    /// <summary>
    /// The shortest way from an upright line to each collider of a tree of nodes that is so near; zero to one that it touches.
    /// The next question overwrites them.
    /// </summary>
    public static ReadOnlySpan<Vector3> WaysTo(SceneNode root, Vector3 foot, float height, float farthest) =>
        PhysicsWorld.Current.WaysTo(root, foot + Vector3.UnitY * height / 2, height / 2, farthest);

    /// <summary>Moves a ball, whose centre lies outside of every collider, out of what it touches; by its radius at most.</summary>
    public static Vector3 PushOut(Vector3 center, float radius, int layers) => Single<BallRoom>.Instance.PushOut(center, radius, layers);

    /// <summary>Gives the colliders their nodes' poses now, not only after the late steps.</summary>
    public static void TakePoses() => PhysicsWorld.Current.TakePoses();
}

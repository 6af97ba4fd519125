namespace Zelko;

/// <summary>Moves its node outward as far as the screen is wider or taller than the reference.</summary>
public class VUISelfAdaptiveAnchor : Component
{
    static readonly Vector2 Limit = new(568, 384);

    public bool lock568x384 = true;

    protected override void OnStart() => Anchor();

    public void Anchor()
    {
        if (Node.Root.Get<VUI>() is { } root)
            CastAnchor(root.Camera, Node, lock568x384);
    }

    /// <summary>Each call moves the node again.</summary>
    public static void CastAnchor(VUICamera camera, SceneNode node, bool locked)
    {
        var seen = new Vector2(camera.Lens.Aspect, 1) * camera.Lens.HalfHeight * 2;
        var growth = Vector2.Max(Vector2.One, (locked ? Vector2.Min(seen, Limit) : seen) / VUI.ReferenceSize);
        node.LocalPosition *= new Vector3(growth, 1);
    }
}

/// <summary>Anchors a list of nodes.</summary>
public class VUISelfAdaptiveAnchorGroup : Component
{
    public bool lock568x384 = true;
    public bool anchorWhenStart = true;
    public List<SceneNode> trans = [];

    protected override void OnStart()
    {
        if (anchorWhenStart)
            Anchor();
    }

    public void Anchor()
    {
        if (Node.Root.Get<VUI>() is { } root)
            trans.ForEach(node => VUISelfAdaptiveAnchor.CastAnchor(root.Camera, node, lock568x384));
    }
}

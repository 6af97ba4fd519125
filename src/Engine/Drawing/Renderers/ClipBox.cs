namespace Zelko.Engine;

/// <summary>Cuts what an orthographic camera draws of its node and all below it to a rectangle. Boxes inside boxes both cut.</summary>
public sealed class ClipBox : Component
{
    /// <summary>In the space of the node.</summary>
    public Vector2 Center;

    /// <summary>In the space of the node.</summary>
    public Vector2 Size = Vector2.One;

    /// <summary>One bit for each layer that is cut.</summary>
    public int Layers = ~0;

    public Bounds Bounds => new Bounds(new(Center - Size / 2, 0), new(Center + Size / 2, 0)).Transformed(Node.WorldMatrix);
}

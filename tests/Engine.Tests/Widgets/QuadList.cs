namespace Zelko.Tests;

/// <summary>The quads that a widget writes, as rectangles in its parent's space.</summary>
sealed class QuadList : List<(Rect Place, Vector2 UvMin, Vector2 UvMax, Vector4 Color)>, IQuads
{
    readonly Vector2 scale;

    public QuadList(Widget widget)
    {
        scale = widget.Node.LocalScale.AsVector2();
        widget.WriteQuads(this);
    }

    public Rect Bounds => Rect.Between(
        this.Select(quad => quad.Place.Min).Aggregate(Vector2.Min),
        this.Select(quad => quad.Place.Max).Aggregate(Vector2.Max));

    public void Use(Material material)
    {
    }

    public void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d) =>
        Add((Rect.Between(Vector2.Round(a.Position * scale), Vector2.Round(c.Position * scale)), a.Uv, c.Uv, a.Color));
}

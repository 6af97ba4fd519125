using System.Runtime.InteropServices;

namespace Zelko;

/// <summary>Shows the triangles that a label or a polygon hands it, cut to a rectangle if asked.</summary>
[Order(StepOrder.MenuPictures)]
public class VUIDrawSprite : Component
{
    public enum Clipping { None, HardClip }

    /// <summary>What the triangles show, unless they show a page.</summary>
    public Material? material;

    public Clipping clippingType;
    public VUIRect? clippingRect;

    [NotCopied] QuadList? meshRenderer;
    [NotCopied] ClipBox? box;

    public AtlasPage? Page { get; set; }

    public Bounds Bounds { get; private set; }

    public QuadList Quads => meshRenderer ??= Node.GetOrAdd<QuadList>();

    protected override void OnLate() => SetClippingRect();

    public void Draw(VUIGeometry geometry) => Draw(geometry.Vertices, geometry.Triangles, geometry.Uv, geometry.Colors);

    /// <summary>Without colours, all is white.</summary>
    public void Draw(List<Vector3> vertices, List<int> triangles, List<Vector2> uv, List<Vector4>? colors = null)
    {
        QuadCorner Corner(int index) =>
            new(vertices[index].AsVector2(), uv.Count > 0 ? uv[index] : default, colors?[index] ?? Colors.White);

        (Quads.Page, Quads.SharedMaterial) = (Page, material);
        Quads.Clear();
        for (var rest = CollectionsMarshal.AsSpan(triangles); rest.Length >= 3;)
        {
            // Two triangles that share their diagonal, as those of a letter do, make one quad.
            bool isQuad = rest.Length >= 6 && rest[3] == rest[2] && rest[5] == rest[0];
            Quads.Add(Corner(rest[0]), Corner(rest[1]), Corner(rest[2]), Corner(rest[isQuad ? 4 : 2]));
            rest = rest[(isQuad ? 6 : 3)..];
        }
        RecalculateBounds();
    }

    public void RecalculateBounds()
    {
        Bounds? bounds = null;
        foreach (var corner in Quads.Corners)
        {
            var point = new Vector3(corner.Position, 0);
            bounds = bounds?.Including(point) ?? new(point, point);
        }
        Bounds = bounds ?? default;
    }

    /// <summary>Brings the cut to where the rectangle stands now.</summary>
    public void SetClippingRect()
    {
        if (clippingType != Clipping.HardClip || clippingRect is not { Alive: true })
        {
            box?.Enabled = false;
            return;
        }

        var window = clippingRect.GetRectLocal(Node);
        box ??= Node.GetOrAdd<ClipBox>();
        (box.Enabled, box.Center, box.Size) = (true, window.Center, window.Size);
    }
}

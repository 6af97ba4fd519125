using System.Runtime.InteropServices;

namespace Zelko.Engine;

/// <summary>Shows the quads that another component has written into it, until that one writes them anew.</summary>
public sealed class QuadList : QuadRenderer
{
    /// <summary>The page that the quads show, in place of the renderer's material. It is not read before they are drawn.</summary>
    [NotCopied] public AtlasPage? Page;

    /// <summary>Whether the page is shown without its colours.</summary>
    public bool Grey;

    /// <summary>Whether the texture coordinates are the page's points from its upper left corner, as its size is not known.</summary>
    public bool InPoints;

    [NotCopied] readonly List<QuadCorner> corners = [];

    /// <summary>Four for each quad, in their order round it.</summary>
    public ReadOnlySpan<QuadCorner> Corners => CollectionsMarshal.AsSpan(corners);

    public void Clear() => corners.Clear();

    public void Add(in QuadCorner a, in QuadCorner b, in QuadCorner c, in QuadCorner d) => corners.AddRange([a, b, c, d]);

    public override void WriteQuads(IQuads quads)
    {
        if (corners.Count == 0)
            return;
        if (Page != null)
            quads.Use(Grey ? Page.GreyMaterial : Page.Material);

        var all = Corners;
        for (int i = 0; i < all.Length; i += 4)
            quads.Add(Mapped(all[i]), Mapped(all[i + 1]), Mapped(all[i + 2]), Mapped(all[i + 3]));
    }

    QuadCorner Mapped(in QuadCorner corner) => InPoints && Page != null ? corner with { Uv = Page.ToUv(corner.Uv.X, corner.Uv.Y) } : corner;
}

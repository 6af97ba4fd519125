namespace Zelko.Engine;

/// <summary>How a pixel is laid over the picture. Brightening adds a share of the colour that is there.</summary>
enum Blending { Off, Premultiplied, Brighten }

/// <summary>The sides of triangles that are drawn.</summary>
enum Sides { Front, Back, Both }

/// <summary>How the triangles of one draw meet the picture.</summary>
readonly record struct DrawMode(Blending Blending, Sides Sides, bool TestsDepth, bool WritesDepth, bool WritesColor = true)
{
    public static readonly DrawMode Solid = new(Blending.Off, Sides.Front, TestsDepth: true, WritesDepth: true);
    public static readonly DrawMode Outline = Solid with { Sides = Sides.Back };
    public static readonly DrawMode DepthOnly = Solid with { WritesColor = false };
    public static readonly DrawMode Glass = new(Blending.Premultiplied, Sides.Front, TestsDepth: true, WritesDepth: false);
    public static readonly DrawMode Sheet = Glass with { Sides = Sides.Both };
    public static readonly DrawMode Flat = Sheet with { TestsDepth = false };

    public static DrawMode Of(Surface surface) => surface switch
    {
        Surface.Solid => Solid,
        Surface.Glass => Glass,
        Surface.Sheet => Sheet,
        _ => Flat,
    };
}

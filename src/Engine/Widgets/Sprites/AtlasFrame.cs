namespace Zelko.Engine;

/// <summary>The bands along the edges of a frame's body that do not stretch, in points.</summary>
public readonly record struct Borders(float Left, float Top, float Right, float Bottom);

/// <summary>One picture of an atlas page.</summary>
/// <param name="Points">Its place with the margin, from the page's upper left corner.</param>
/// <param name="Margin">The points of ink and shadow on every side of its body.</param>
public sealed record AtlasFrame(AtlasPage Page, Rect Points, float Margin = 0, Borders Borders = default)
{
    /// <summary>Points of an atlas that make one unit of a layout.</summary>
    public const int PointsPerUnit = 2;

    public Vector2 Body => Points.Size - new Vector2(2 * Margin);

    /// <summary>The size of the body as it was painted, in units.</summary>
    public Vector2 NaturalSize => Body / PointsPerUnit;

    public bool HasBorders => Borders != default;
}

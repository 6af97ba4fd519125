namespace Zelko.Engine;

/// <summary>Triangles that stand in the light, apart from any scene: for baking shadows. Many threads may ask at once.</summary>
public sealed class Occluders(IEnumerable<(Vector3 A, Vector3 B, Vector3 C)> triangles)
{
    readonly TriangleTree tree = new([.. triangles.Select(corners => new Triangle(corners.A, corners.B, corners.C))]);

    /// <summary>Whether a stretch of a ray is free; its direction has length 1.</summary>
    public bool IsFree(Vector3 origin, Vector3 direction, float from, float to) =>
        to <= from || !tree.Blocks(origin + direction * from, direction, to - from);
}

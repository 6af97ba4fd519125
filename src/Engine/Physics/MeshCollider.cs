namespace Zelko.Engine;

/// <summary>Triangles that stand still, such as the ground. Rays meet them from the front only, where the corners run clockwise.</summary>
public sealed class MeshCollider : Collider
{
    /// <summary>In the node's space.</summary>
    public Vector3[] Vertices = [];

    /// <summary>Three vertex numbers for each triangle.</summary>
    public int[] Triangles = [];

    [NotCopied] Matrix4x4 builtFor;

    internal override bool Shape(Solid solid)
    {
        if (solid.Triangles != null && builtFor == Node.WorldMatrix)
            return false;
        builtFor = Node.WorldMatrix;
        var corners = Array.ConvertAll(Vertices, Node.ToWorld);
        var triangles = new Triangle[Triangles.Length / 3];
        for (int i = 0; i < triangles.Length; i++)
            triangles[i] = new(corners[Triangles[3 * i]], corners[Triangles[3 * i + 1]], corners[Triangles[3 * i + 2]]);
        solid.Take(new TriangleTree(triangles));
        return true;
    }
}

namespace Zelko.Tests;

/// <summary>Scenery for the tests of physics and navigation.</summary>
static class Blocks
{
    public const int Floor = 1;
    public const int Wall = 2;

    public static BoxCollider Box(Vector3 center, Vector3 size) =>
        new SceneNode("box") { Position = center, Layer = Wall }.Add(new BoxCollider { Size = size });

    /// <summary>Ground of whole-number cells from -20 to 20, with its height by x and z.</summary>
    public static MeshCollider Ground(Func<float, float, float>? height = null)
    {
        const int Side = 41;
        Vector3 Corner(int x, int z) => new(x, height?.Invoke(x, z) ?? 0, z);

        var cells = Enumerable.Range(0, Side * (Side - 1)).Where(cell => cell % Side < Side - 1);
        return new SceneNode("ground") { Layer = Floor }.Add(new MeshCollider
        {
            Vertices = [.. Enumerable.Range(0, Side * Side).Select(i => Corner(i % Side - 20, i / Side - 20))],
            Triangles = [.. cells.SelectMany(i => new[] { i, i + Side, i + 1, i + 1, i + Side, i + Side + 1 })],
        });
    }
}

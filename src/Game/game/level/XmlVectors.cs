namespace Zelko;

/// <summary>Reads positions and sizes from the level's XML files.</summary>
static class XmlVectors
{
    /// <summary>The first three numbers of an attribute; null when it has fewer.</summary>
    public static Vector3? Vector(this XmlRow row, string name) => row.Floats(name) is [var x, var y, var z, ..] ? new(x, y, z) : null;
}

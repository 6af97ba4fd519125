// A namespace of its own keeps this class from hiding System.IO.Path in all the other code.
namespace Zelko.Tracks;

/// <summary>How the path tool shows the points.</summary>
public enum PathShowType
{
    TDPosition,
    SphereCap,
}

/// <summary>A way for a track to run along: points relative to the position of its node, which neither turns nor scales them.</summary>
public class Path : Component
{
    public string pathName = "";
    public Vector4 pathColor = new(0, 1, 1, 1);
    public List<Vector3> nodes = [Vector3.Zero, Vector3.Zero];
    public InterpType type;

    // Kept for the path tool; the game does not read them.
    public int nodeCount;
    public bool initialized;
    public string initialName = "";
    public PathShowType showtype;

    protected override void OnGizmos() => PathMaker.DrawPath(type, [.. LocalModify(nodes)], pathColor);

    public Vector3 LocalModify(Vector3 point) => point + Node.Position;

    public List<Vector3> LocalModify(List<Vector3> points) => points.ConvertAll(LocalModify);

    public Vector3 UnLocalModify(Vector3 point) => point - Node.Position;

    public Vector3 GetStart() => LocalModify(nodes[0]);

    public Vector3 GetEnd() => LocalModify(nodes[^1]);

    /// <summary>Where a run in this direction begins.</summary>
    public Vector3 GetStart(TrackPathType direction) => direction == TrackPathType.Reverse ? GetEnd() : GetStart();
}

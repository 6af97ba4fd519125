namespace Zelko;

/// <summary>Named points and lines in the world, drawn in developer mode. Setting a name again replaces its entry.</summary>
public sealed class iGizmos : Component
{
    public readonly record struct Point(Vector3 point, Vector4 color);

    public readonly record struct Line(Vector3 point1, Vector3 point2, Vector4 color);

    const float PointRadius = 1;
    const float RayLength = 1000;

    public readonly Dictionary<string, Point> m_dictPoint = [];
    public readonly Dictionary<string, Line> m_dictLine = [];

    protected override void OnWake() => Node.KeepAcrossScenes();

    protected override void OnGizmos()
    {
        if (!Developer.Mode)
            return;

        foreach (var (point, color) in m_dictPoint.Values)
        {
            Gizmos.Color = color;
            Gizmos.Sphere(point, PointRadius);
        }

        foreach (var (from, to, color) in m_dictLine.Values)
        {
            Gizmos.Color = color;
            Gizmos.Line(from, to);
        }
    }

    public void SetPoint(string sKey, Vector3 p, Vector4 color) => m_dictPoint[sKey] = new Point(p, color);

    public void SetLine(string sKey, Vector3 p1, Vector3 p2, Vector4 color) => m_dictLine[sKey] = new Line(p1, p2, color);

    public void SetRay(string sKey, Vector3 p, Vector3 dir, Vector4 color) => SetLine(sKey, p, p + dir * RayLength, color);
}

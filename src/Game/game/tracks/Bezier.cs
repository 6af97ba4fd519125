using System.Diagnostics;

namespace Zelko;

/// <summary>A test bench that draws one cubic curve in two ways: the key C by its polynomial, V by repeated blending.</summary>
public class Bezier : Component
{
    public required SceneNode p1, p2, p3, p4;
    public int pointcount = 10;
    public List<Vector3> ltPoint1 = [];
    public List<Vector3> ltPoint2 = [];

    protected override void OnFrame()
    {
        if (Input.Down(Key.C))
            ltPoint1 = CalcBeiser1(p1.Position, p2.Position, p3.Position, p4.Position);

        if (Input.Down(Key.V))
            ltPoint2 = CalcBeiser2(p1.Position, p2.Position, p3.Position, p4.Position);
    }

    protected override void OnGizmos()
    {
        Draw(ltPoint1, Colors.Green);
        Draw(ltPoint2, Colors.White);
    }

    static void Draw(List<Vector3> points, Vector4 color)
    {
        Gizmos.Color = color;
        for (int index = 1; index < points.Count; index++)
            Gizmos.Line(points[index - 1], points[index]);
    }

    public List<Vector3> CalcBeiser1(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Sample(nameof(CalcBeiser1), t =>
    {
        float rest = 1 - t;
        return rest * rest * rest * a + 3 * rest * rest * t * b + 3 * rest * t * t * c + t * t * t * d;
    });

    public List<Vector3> CalcBeiser2(Vector3 a, Vector3 b, Vector3 c, Vector3 d) => Sample(nameof(CalcBeiser2), t =>
    {
        var middle = Vector3.Lerp(b, c, t);
        return Vector3.Lerp(Vector3.Lerp(Vector3.Lerp(a, b, t), middle, t), Vector3.Lerp(middle, Vector3.Lerp(c, d, t), t), t);
    });

    List<Vector3> Sample(string method, Func<float, Vector3> curve)
    {
        var watch = Stopwatch.StartNew();
        var shares = Enumerable.Range(0, pointcount).Select(index => index == pointcount - 1 ? 1 : (float)index / pointcount);
        var points = shares.Select(curve).ToList();
        Log.Info($"{method} time {watch.Elapsed.TotalSeconds}");
        return points;
    }
}

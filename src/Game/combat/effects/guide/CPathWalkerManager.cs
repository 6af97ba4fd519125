namespace Zelko;

/// <summary>Draws and removes guide paths: rows of signs along which a wave of light runs.</summary>
public sealed class CPathWalkerManager
{
    const int SamplesPerPoint = 20;
    const float SignSpacing = 4;

    readonly Dictionary<int, List<iRoadSignPath>> m_dictPathWalker = [];

    /// <summary>Nothing is prepared: paths are rare enough to be built when they are asked for.</summary>
    public void Initialize(int nCount)
    {
    }

    /// <summary>Draws a path along the route under an id, and leaves the places of its signs in the list.</summary>
    public void Go(int nID, List<Vector3> ltPath)
    {
        if (ltPath.Count == 0 || PrefabManager.Get(PrefabPath.PathWalker)?.Get<iRoadSignPath>() is not { } template)
            return;

        var signs = SignPlaces(ltPath);
        ltPath.Clear();
        ltPath.AddRange(signs);

        var path = template.Copy(ltPath[0], Quaternion.Identity);
        path.Initialize(ltPath);
        path.Go();
        AddPath(nID, path);
    }

    public void AddPath(int nID, iRoadSignPath path) => m_dictPathWalker.GetOrAdd(nID, _ => []).Add(path);

    /// <summary>After the delay, the paths of this id finish their wave and vanish.</summary>
    public void Stop(int nID, float delaytime = 0)
    {
        if (!m_dictPathWalker.Remove(nID, out var paths))
            return;

        foreach (var path in paths)
            path.DestroyWhenFinish(delaytime);
    }

    public void StopAll()
    {
        foreach (int id in m_dictPathWalker.Keys.ToList())
            Stop(id);
    }

    /// <summary>Evenly spaced points on a smooth curve through the route, its two ends among them.</summary>
    public static List<Vector3> SignPlaces(List<Vector3> route)
    {
        if (route.Count < 2)
            return [.. route];

        Vector3[] controls = Maths.Near(route[0], route[^1])
            ? [route[^2], .. route, route[1]]
            : [2 * route[0] - route[1], .. route, 2 * route[^1] - route[^2]];
        int steps = SamplesPerPoint * controls.Length;
        List<Vector3> places = [route[0]];
        for (int step = 1; step < steps; step++)
        {
            var sample = OnCurve(controls, (float)step / steps);
            if (Vector3.Distance(sample, places[^1]) >= SignSpacing)
                places.Add(sample);
        }
        places.Add(route[^1]);
        return places;
    }

    /// <summary>A point of the uniform Catmull-Rom curve, at a rate from 0 to just under 1.</summary>
    static Vector3 OnCurve(Vector3[] controls, float rate)
    {
        float place = rate * (controls.Length - 3);
        int section = (int)place;
        float t = place - section;
        var (a, b, c, d) = (controls[section], controls[section + 1], controls[section + 2], controls[section + 3]);
        return b + 0.5f * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    }
}

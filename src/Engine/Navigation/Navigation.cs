namespace Zelko.Engine;

/// <summary>Finds ways over the floor of the running scene, for walkers of any radius up to 3.</summary>
public static class Navigation
{
    public const float UsualRadius = 0.6f;

    /// <summary>Whether the scene has a <see cref="NavigationArea"/>. Without one there are no paths, and nothing is in the way.</summary>
    public static bool Exists => Grid != null;

    static NavigationGrid? Grid => Single<NavigationArea>.Current is { Running: true } area ? area.Grid : null;

    /// <summary>Fills the list with the corners of a way, the start first; true also when it ends short of the goal.</summary>
    public static bool Path(Vector3 from, Vector3 to, List<Vector3> corners, float radius = UsualRadius)
    {
        corners.Clear();
        return Grid is { } grid && grid.Paths.Find(from, to, radius, corners);
    }

    /// <summary>The distance to the nearest obstacle or edge, 3 at most.</summary>
    public static float Clearance(Vector3 point) => Grid?.ClearanceAt(point) ?? NavigationGrid.WidestRadius;

    /// <summary>Whether a walker can go straight from one point to the other.</summary>
    public static bool IsClear(Vector3 from, Vector3 to, float radius = UsualRadius) => Grid?.IsClear(from, to, radius) ?? true;

    /// <summary>How far a walker gets on the straight line. One who stands too near an obstacle may go on, but no nearer.</summary>
    public static Vector3 Reach(Vector3 from, Vector3 to, float radius = UsualRadius) => Grid?.Reach(from, to, radius) ?? to;

    /// <summary>The height of the floor; null where there is none.</summary>
    public static float? HeightAt(Vector3 point) => Grid?.HeightAt(point) is { } height && !float.IsNaN(height) ? height : null;

    /// <summary>The point of the floor nearest to this one on which a walker can stand; null when there is none.</summary>
    public static Vector3? Nearest(Vector3 point, float radius = UsualRadius) => Grid?.Paths.Nearest(point, radius);
}

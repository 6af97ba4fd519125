namespace Zelko;

/// <summary>A control with a rectangle that can be hit.</summary>
public class VUIControlImpl : VUIControl
{
    /// <summary>Carries the <see cref="VUIRect"/> outside of which the control is not hit.</summary>
    public SceneNode? m_showClipObj;

    /// <summary>Carries the <see cref="VUIRect"/> inside of which the control is not hit.</summary>
    public SceneNode? m_hideClipObj;

    /// <summary>In the node's own units, about its origin.</summary>
    public Vector2 size;

    protected override void OnGizmos() => VUITool.Outline(Node, size);

    public virtual bool PtInControl(Vector2 point)
    {
        var area = Rect.Between(-size / 2, size / 2);
        if (m_showClipObj?.Get<VUIRect>() is { } window)
            area = VUIRect.RectIntersect(window.GetRectLocal(Node), area);
        if (m_hideClipObj?.Get<VUIRect>() is { } hole && Covers(VUIRect.RectIntersect(area, hole.GetRectLocal(Node)), point))
            return false;
        return Covers(area, point);
    }

    bool Covers(Rect area, Vector2 point)
    {
        Vector3 World(float x, float y) => Node.ToWorld(new(x, y, 0));

        var (min, max) = (area.Min, area.Max);
        return PointInPolygon([World(min.X, max.Y), World(max.X, max.Y), World(max.X, min.Y), World(min.X, min.Y)], point);
    }

    /// <summary>Counts the edges that pass below the point; only x and y matter.</summary>
    public static bool PointInPolygon(ReadOnlySpan<Vector3> corners, Vector2 point)
    {
        bool inside = false;
        for (int i = 0; i < corners.Length; i++)
        {
            var (a, b) = (corners[i], corners[(i + 1) % corners.Length]);
            if (a.X > point.X != b.X > point.X && point.Y >= float.Lerp(a.Y, b.Y, (point.X - a.X) / (b.X - a.X)))
                inside = !inside;
        }
        return inside;
    }
}

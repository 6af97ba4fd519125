namespace Zelko;

// The screen, rectangles and circles.
public static partial class Utils
{
    static readonly Vector2 HalfLayout = new(240, 160);

    public static bool IsRetina() => Math.Max(Screen.Width, Screen.Height) >= 960 && Math.Min(Screen.Width, Screen.Height) >= 640;

    public static bool IsPad() => Math.Max(Screen.Width, Screen.Height) > 960 && Math.Min(Screen.Width, Screen.Height) > 640;

    /// <summary>The name of the material that suits the screen's resolution.</summary>
    public static string AutoMaterialName(string name) => IsRetina() ? name + "_hd" : name;

    public static bool IsCollide(Vector2 p1, float r1, Vector2 p2, float r2) => Vector2.DistanceSquared(p1, p2) <= (r1 + r2) * (r1 + r2);

    public static bool PtInRect(Vector2 point, Rect rect) => rect.Contains(point);

    public static bool CollideWithRect(Vector2 center1, Vector2 size1, Vector2 center2, Vector2 size2) =>
        Vector2.LessThanAll(Vector2.Abs(center1 - center2), (size1 + size2) / 2);

    /// <summary>Whether two rectangles overlap; touching edges do not count.</summary>
    public static bool CollideWithRect(Rect rect1, Rect rect2) =>
        Vector2.LessThanAll(rect1.Min, rect2.Max) && Vector2.LessThanAll(rect2.Min, rect1.Max);

    /// <summary>The whole part of a number, raised to the next even one.</summary>
    public static int AlignToEveness(float number) => (int)number + ((int)number & 1);

    /// <summary>The centre for a box beside an item, toward the middle of the screen and never past its edge.</summary>
    public static Vector2 AutoPosition(Vector2 position, Vector2 size, Vector2 newSize)
    {
        var side = new Vector2(position.X > 0 ? -1 : 1, position.Y >= 0 ? -1 : 1);
        var beside = position * side + (size + newSize) / 2;
        return Vector2.Min(beside, HalfLayout - newSize / 2) * side;
    }
}

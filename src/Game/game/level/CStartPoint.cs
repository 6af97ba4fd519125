namespace Zelko;

/// <summary>A place in a level: a box along the axes.</summary>
public class CStartPoint
{
    public Vector3 v3Pos;
    public Vector3 v3Size = Vector3.One;

    public Vector3 GetRandom() => GetRandom2D() + Vector3.UnitY * Within(v3Size.Y);

    public Vector3 GetRandom2D() => v3Pos + new Vector3(Within(v3Size.X), 0, Within(v3Size.Z));

    static float Within(float extent) => Chance.Float(-extent / 2, extent / 2);

    /// <summary>Despite its name the box's upper corner; the middle is <see cref="v3Pos"/>.</summary>
    public Vector3 GetCenter() => v3Pos + v3Size / 2;

    public bool IsInside2D(Vector3 v3Point) =>
        Math.Abs(v3Point.X - v3Pos.X) <= v3Size.X / 2 && Math.Abs(v3Point.Z - v3Pos.Z) <= v3Size.Z / 2;

    public bool IsInside3D(Vector3 v3Point) => IsInside2D(v3Point) && Math.Abs(v3Point.Y - v3Pos.Y) <= v3Size.Y / 2;
}

namespace Zelko;

/// <summary>The line on which pointers to unseen things stand. A place on it is a way in pixels, clockwise from the upper left.</summary>
/// <param name="Top">The height, in units, of the strip that it leaves to others.</param>
/// <param name="Bottom">The same at the lower edge.</param>
public readonly record struct PointerBorder(float Top, float Bottom)
{
    Vector2 Min => -HudScreen.Half + Vector2.UnitY * Bottom * HudScreen.Scale;

    Vector2 Max => HudScreen.Half - Vector2.UnitY * Top * HudScreen.Scale;

    /// <summary>Where a direction meets the line. Half left is the corner, however wide the screen.</summary>
    public float Toward(Vector2 direction)
    {
        var (min, max) = (Min, Max);
        var size = max - min;
        bool isUpright = MathF.Abs(direction.Y) >= MathF.Abs(direction.X);
        var point = direction * new Vector2(max.X, direction.Y > 0 ? max.Y : -min.Y)
            / MathF.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
        return (isUpright, isUpright ? direction.Y > 0 : direction.X > 0) switch
        {
            (true, true) => point.X - min.X,
            (false, true) => size.X + max.Y - point.Y,
            (true, false) => size.X + size.Y + max.X - point.X,
            (false, false) => 2 * size.X + size.Y + point.Y - min.Y,
        };
    }

    public Vector2 At(float way)
    {
        var (min, max) = (Min, Max);
        var size = max - min;
        float round = 2 * (size.X + size.Y);
        way = (way + round) % round;
        if (way < size.X)
            return new(min.X + way, max.Y);
        if ((way -= size.X) < size.Y)
            return new(max.X, max.Y - way);
        if ((way -= size.Y) < size.X)
            return new(max.X - way, min.Y);
        return new(min.X, min.Y + way - size.X);
    }
}

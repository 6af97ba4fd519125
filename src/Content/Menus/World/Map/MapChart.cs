namespace Zelko.Content;

/// <summary>Where things lie on the map's strip, in units from the middle of its left edge. The bake paints to the same figures.</summary>
public static class MapChart
{
    public const string AtlasPath = "Interface/Map";
    public const float Width = 1984, Height = 400;

    /// <summary>The ground is cut into so many frames, side by side.</summary>
    public const int Tiles = 4;

    /// <summary>The share of their size at which the ground and the clouds are baked, to keep their pages small.</summary>
    public const float Coarseness = 0.75f;

    /// <summary>The frame with which a mask begins.</summary>
    public const string CloudBank = "map.clouds";

    public const float BankWidth = 120;

    /// <summary>What lies over the areas that are not reached yet.</summary>
    public static readonly Vector4 Shade = Tones.Deep.Faded(0.62f);

    public static readonly Vector2 LandscapeSize = new(178, 52);

    const float FirstPoint = 156, PointPitch = 88;

    public static string Tile(int index) => $"map.{index}";

    /// <summary>The point of a main level; the way winds up and down between them.</summary>
    public static Vector2 PointOf(int mainLevel)
    {
        int step = mainLevel - 1;
        return new(FirstPoint + step * PointPitch, -14 + 46 * MathF.Sin(step * 1.05f - 0.4f) - 9 * MathF.Cos(step * 2.3f));
    }

    /// <summary>The x at which an area gives way to the next.</summary>
    public static float EndOf(int area) => PointOf(LevelMap.LastLevelsOfAreas[area - 1]).X + PointPitch / 2;

    public static float MiddleOf(int area) => ((area == 1 ? FirstPoint - PointPitch / 2 : EndOf(area - 1)) + EndOf(area)) / 2;
}

namespace Zelko.Content;

/// <summary>Chance that depends on the place alone, so that a landscape comes out the same at every bake.</summary>
public static class Noise
{
    /// <summary>A number from 0 to 1 for each cell of a grid.</summary>
    public static float Cell(int column, int row)
    {
        uint bits = (uint)(column * 374761393 + row * 668265263);
        bits = (bits ^ bits >> 13) * 1274126177;
        return ((bits ^ bits >> 16) & 0xffff) / 65535f;
    }

    /// <summary>A factor for each cell of a grid, at most so far from 1.</summary>
    public static float Vary(int column, int row, float spread) => 1 + 2 * spread * (Cell(column, row) - 0.5f);

    /// <summary>Soft hills from 0 to 1 over the ground plane; the shifts choose another stretch of them.</summary>
    public static float At(Vector3 spot, float frequency, float shiftX = 0, float shiftZ = 0)
    {
        float x = spot.X * frequency + shiftX;
        float z = spot.Z * frequency + shiftZ;
        int column = (int)MathF.Floor(x);
        int row = (int)MathF.Floor(z);
        float across = Maths.SmoothStep(0, 1, x - column);
        float south = float.Lerp(Cell(column, row), Cell(column + 1, row), across);
        float north = float.Lerp(Cell(column, row + 1), Cell(column + 1, row + 1), across);
        return float.Lerp(south, north, Maths.SmoothStep(0, 1, z - row));
    }
}

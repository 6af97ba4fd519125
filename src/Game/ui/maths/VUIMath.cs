namespace Zelko;

/// <summary>The toolkit's arithmetic: angles, packed colours, texture rectangles and springs.</summary>
public static class VUIMath
{
    /// <summary>Springs move in steps of a millisecond, so that the frame rate does not matter.</summary>
    const float StepsPerSecond = 1000;

    /// <summary>Into -180 to 180 degrees.</summary>
    public static float WrapAngle(float angle) =>
        MathF.Abs(angle) <= 180 ? angle : angle - MathF.CopySign(360 * MathF.Ceiling((MathF.Abs(angle) - 180) / 360), angle);

    public static float RotateTowards(float from, float to, float maxAngle) => from + Math.Clamp(WrapAngle(to - from), -maxAngle, maxAngle);

    /// <summary>In radians from 0 to a full turn, counter-clockwise from the right.</summary>
    public static float DirectionOf(Vector2 way) => MathF.Atan2(way.Y, way.X) + (way.Y < 0 ? MathF.Tau : 0);

    /// <summary>What is no hexadecimal digit counts as the highest.</summary>
    public static int HexToDecimal(char ch) =>
        char.IsAsciiDigit(ch) ? ch - '0' : char.IsAsciiHexDigit(ch) ? char.ToUpperInvariant(ch) - 'A' + 10 : 15;

    /// <summary>Red in the highest byte, alpha in the lowest.</summary>
    public static int ColorToInt(Vector4 color)
    {
        var bytes = Vector4.Round(color * 255);
        return (int)bytes.X << 24 | (int)bytes.Y << 16 | (int)bytes.Z << 8 | (int)bytes.W;
    }

    public static Vector4 IntToColor(int value) =>
        new Vector4((byte)(value >> 24), (byte)(value >> 16), (byte)(value >> 8), (byte)value) / 255;

    public static Vector4 HexToColor(uint value) => IntToColor((int)value);

    /// <summary>From pixels counted from the top to texture coordinates counted from the bottom.</summary>
    public static Rect ConvertToTexCoords(Rect rect, int width, int height) => width == 0 || height == 0
        ? rect
        : Rect.Between(new(rect.X / width, 1 - rect.Max.Y / height), new(rect.Max.X / width, 1 - rect.Y / height));

    public static Rect ConvertToPixels(Rect rect, int width, int height, bool round)
    {
        var pixels = Rect.Between(new(width * rect.X, height * (1 - rect.Max.Y)), new(width * rect.Max.X, height * (1 - rect.Y)));
        return round ? MakePixelPerfect(pixels) : pixels;
    }

    public static Rect MakePixelPerfect(Rect rect) => Rect.Between(Vector2.Round(rect.Min), Vector2.Round(rect.Max));

    public static Rect MakePixelPerfect(Rect rect, int width, int height) =>
        ConvertToTexCoords(ConvertToPixels(rect, width, height, round: true), width, height);

    /// <summary>Our renderer's pixel centres are the same on every system, so there is nothing to make up for.</summary>
    public static Vector3 ApplyHalfPixelOffset(Vector3 pos) => pos;

    public static Vector3 ApplyHalfPixelOffset(Vector3 pos, Vector3 scale) => pos;

    /// <summary>The move that brings a rectangle into an area; one that is larger may go as far as it still covers the area.</summary>
    public static Vector2 ConstrainRect(Vector2 minRect, Vector2 maxRect, Vector2 minArea, Vector2 maxArea)
    {
        var excess = Vector2.Max(Vector2.Zero, maxRect - minRect - (maxArea - minArea));
        return Vector2.Max(Vector2.Zero, minArea - excess - minRect) - Vector2.Max(Vector2.Zero, maxRect - maxArea - excess);
    }

    /// <summary>The way gone while a velocity dies down.</summary>
    public static Vector3 SpringDampen(ref Vector3 velocity, float strength, float deltaTime)
    {
        var way = Vector3.Zero;
        for (int step = Steps(deltaTime); step > 0; step--)
        {
            way += velocity * 0.06f;
            velocity *= 1 - strength / StepsPerSecond;
        }
        return way;
    }

    public static float SpringLerp(float from, float to, float strength, float deltaTime) =>
        float.Lerp(from, to, Pull(strength, deltaTime));

    public static Vector2 SpringLerp(Vector2 from, Vector2 to, float strength, float deltaTime) =>
        Vector2.Lerp(from, to, Pull(strength, deltaTime));

    public static Vector3 SpringLerp(Vector3 from, Vector3 to, float strength, float deltaTime) =>
        Vector3.Lerp(from, to, Pull(strength, deltaTime));

    public static Quaternion SpringLerp(Quaternion from, Quaternion to, float strength, float deltaTime) =>
        Quaternion.Slerp(from, to, Pull(strength, deltaTime));

    /// <summary>The share of the way that all steps of a time cover together.</summary>
    static float Pull(float strength, float deltaTime) =>
        1 - MathF.Pow(1 - Math.Clamp((1 - strength / StepsPerSecond) / 60, 0, 1), Steps(deltaTime));

    static int Steps(float deltaTime) => (int)MathF.Round(deltaTime * StepsPerSecond);
}

namespace Zelko.Content;

/// <summary>
/// A red haze along the edges of the screen, with splinters that bite toward the middle. It is drawn as shapes: a picture over so many
/// pixels would take a software renderer a millisecond more, in each frame after a hit.
/// </summary>
sealed class BloodRim : Widget
{
    const int Splinters = 44;

    static readonly Vector4 Red = Colors.Hex(0xb3180f);

    /// <summary>How far the haze reaches, as a share of the width and of the height.</summary>
    static readonly Vector2 Haze = new(0.036f, 0.064f);

    /// <summary>The corners of one quad after the other, from (0, 0) at the lower left of the screen to (1, 1).</summary>
    static readonly QuadCorner[] Corners =
        [.. Enumerable.Range(0, 4).SelectMany(HazeAlong), .. Enumerable.Range(0, Splinters).SelectMany(Splinter)];

    public override void WriteQuads(IQuads quads)
    {
        if (Alpha <= 0)
            return;

        for (int i = 0; i < Corners.Length; i += 4)
            quads.Add(Placed(i), Placed(i + 1), Placed(i + 2), Placed(i + 3));
    }

    QuadCorner Placed(int index)
    {
        var (position, uv, color) = Corners[index];
        return new(position - PivotShare, uv, color * Color);
    }

    static QuadCorner[] HazeAlong(int side)
    {
        Vector2[] outer = [Vector2.Zero, Vector2.UnitX, Vector2.One, Vector2.UnitY];
        var (from, to) = (outer[side], outer[(side + 1) % outer.Length]);
        return [At(from, 0.85f), At(to, 0.85f), At(Inward(to), 0), At(Inward(from), 0)];

        static Vector2 Inward(Vector2 corner) => Vector2.Clamp(corner, Haze, Vector2.One - Haze);
    }

    static QuadCorner[] Splinter(int number)
    {
        var tip = At(Vector2.Lerp(OnEdge(number), new(0.5f), 0.07f + 0.08f * Shaping.Hash(number, 1)), 0.45f);
        return [At(OnEdge(number - 0.6f), 0.6f), At(OnEdge(number + 0.6f), 0.6f), tip, tip];

        static Vector2 OnEdge(float splinter)
        {
            var (sin, cos) = MathF.SinCos(splinter * MathF.Tau / Splinters);
            return new Vector2(0.5f) + new Vector2(cos, sin) * 0.5f / MathF.Max(MathF.Abs(cos), MathF.Abs(sin));
        }
    }

    static QuadCorner At(Vector2 position, float opacity) => new(position, default, Red.Faded(opacity));
}

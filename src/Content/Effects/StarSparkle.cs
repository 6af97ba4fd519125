namespace Zelko.Content;

/// <summary>Little flashes that fly apart from a star of the interface when it is won. Its unit is the interface's point.</summary>
sealed class StarSparkle : QuadRenderer
{
    const int Flashes = 10;
    const float Seconds = 0.8f;
    const float Reach = 22;

    /// <summary>They fly along the row of stars rather than into the words above it.</summary>
    const float Flatness = 0.5f;

    const float FlashSize = 7;

    static readonly Vector4 Gold = Colors.Hex(0xffc928);
    static readonly Vector4 Core = Colors.Hex(0xfffbe0);

    float age;

    public override void WriteQuads(IQuads quads)
    {
        float progress = Maths.Clamp01(age / Seconds);
        float flown = 1 - MathF.Pow(1 - progress, 3);
        Flash(quads, Vector2.Zero, Reach * Maths.Clamp01(1 - progress * 3));
        for (int i = 0; i < Flashes; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Flashes);
            float share = i % 2 == 0 ? 1 : 0.65f;
            Flash(quads, new Vector2(sine, cosine * Flatness) * Reach * flown * share, FlashSize * share * (1 - progress * progress));
        }
    }

    protected override void OnFrame() => age += Clock.RealDelta;

    [Template("Artist/Effect/UI/star/star_pfb")]
    static SceneNode Template() => new SceneNode("star_pfb").Add(new StarSparkle { Depth = 1 }).Node;

    /// <summary>Two crossed diamonds in gold, and two smaller bright ones on them.</summary>
    static void Flash(IQuads quads, Vector2 middle, float size)
    {
        const float Slimness = 0.24f;
        foreach (var (length, color) in (ReadOnlySpan<(float, Vector4)>)[(size, Gold), (size * 0.6f, Core)])
        {
            Diamond(quads, middle, new(length, length * Slimness), color);
            Diamond(quads, middle, new(length * Slimness, length), color);
        }
    }

    static void Diamond(IQuads quads, Vector2 middle, Vector2 half, Vector4 color)
    {
        QuadCorner At(float x, float y) => new(middle + new Vector2(x, y), Vector2.Zero, color);
        quads.Add(At(-half.X, 0), At(0, half.Y), At(half.X, 0), At(0, -half.Y));
    }
}

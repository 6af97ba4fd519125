namespace Zelko.Content;

/// <summary>Soft dark patches that lie on the ground under a node.</summary>
static class Blots
{
    const int Pixels = 32;

    /// <summary>Clear of the small bumps of the ground.</summary>
    const float Lift = 0.05f;

    public static readonly Vector4 Shade = new(0, 0, 0, 0.45f);

    static readonly Texture Disc = PaintDisc();

    /// <param name="color">Only a fifth of its brightness shows.</param>
    public static iTexture2D Of(Vector4 color, float size) => new()
    {
        m_Material = new(Shaders.Unlit) { MainTexture = Disc, Color = color },
        m_v2Size = new(size),
        m_v3Offset = Vector3.UnitY * Lift,
    };

    static Texture PaintDisc()
    {
        var disc = new Texture(Pixels, Pixels);
        for (int y = 0; y < Pixels; y++)
            for (int x = 0; x < Pixels; x++)
            {
                float toRim = 1 - (new Vector2(x + 0.5f, y + 0.5f) * 2 / Pixels - Vector2.One).Length();
                disc[x, y] = Colors.White with { W = Maths.Clamp01(toRim * 2.5f) };
            }
        return disc;
    }
}

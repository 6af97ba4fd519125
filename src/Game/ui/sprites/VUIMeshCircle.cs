namespace Zelko;

/// <summary>A picture cut round: its frame covers the square about the circle.</summary>
public class VUIMeshCircle : VUIFrameSprite
{
    public float m_radius = 50;

    /// <summary>The number of points on the rim.</summary>
    public int m_sectors = 15;

    protected override void Write(Rect points, AtlasFrame? frame)
    {
        QuadCorner Rim(int index)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * index / m_sectors);
            return Corner(new Vector2(cos, sin) * m_radius, points.Center + new Vector2(cos, -sin) * points.Size / 2);
        }

        if (m_sectors < 2)
            return;
        for (int i = 0; i < m_sectors; i++)
            Quads.Add(Corner(Vector2.Zero, points.Center), Rim(i + 1), Rim(i), Rim(i));
    }
}

namespace Zelko;

/// <summary>A picture from which a wedge is taken away, so that it empties clockwise like a dial.</summary>
public class VUIMeshSector : VUIFrameSprite
{
    public bool m_flipX;
    public bool m_flipY;

    /// <summary>Where the wedge begins, in degrees counter-clockwise from the right.</summary>
    public float m_beginAngle;

    /// <summary>The degrees that are taken away.</summary>
    public float m_rotateAngle;

    public bool flipX { get => m_flipX; set => Change(ref m_flipX, value); }
    public bool flipY { get => m_flipY; set => Change(ref m_flipY, value); }
    public float BeginAngle { get => m_beginAngle; set => Change(ref m_beginAngle, value); }
    public float RotateAngle { get => m_rotateAngle; set => Change(ref m_rotateAngle, value); }

    /// <summary>Where the ray from the centre at an angle leaves a rectangle of this size.</summary>
    public static Vector2 GetAnglePoint(float angle, Vector2 size)
    {
        var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
        return new Vector2(cos, sin) / MathF.Max(MathF.Abs(cos) / size.X, MathF.Abs(sin) / size.Y) / 2;
    }

    protected override void Write(Rect points, AtlasFrame? frame)
    {
        var size = points.Size * UnitsPerPoint;
        var toPoints = new Vector2(m_flipX ? -1 : 1, m_flipY ? 1 : -1) / UnitsPerPoint;
        QuadCorner At(Vector2 position) => Corner(position, points.Center + position * toPoints);

        m_beginAngle = Maths.Repeat(m_beginAngle, 360);
        float end = m_beginAngle + (m_rotateAngle == 0 ? 360 : Maths.Repeat(-m_rotateAngle, 360));
        float firstCorner = MathF.Atan2(size.Y, size.X) * Maths.ToDegrees;
        float from = m_beginAngle;
        for (int corner = 0; from < end; corner++)
        {
            // The corners lie on both sides of each half turn.
            float to = MathF.Min((corner + 1) / 2 * 180 + (corner % 2 == 0 ? firstCorner : -firstCorner), end);
            if (to <= from)
                continue;

            var last = At(GetAnglePoint(to, size));
            Quads.Add(At(Vector2.Zero), At(GetAnglePoint(from, size)), last, last);
            from = to;
        }
    }
}

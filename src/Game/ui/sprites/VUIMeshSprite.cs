namespace Zelko;

/// <summary>A picture in its own size, which can be mirrored, cut to rectangles and given a hole.</summary>
public class VUIMeshSprite : VUIFrameSprite
{
    public bool m_flipX;
    public bool m_flipY;

    /// <summary>Carries the <see cref="VUIRect"/> that is left out.</summary>
    public SceneNode? m_hideClipObj;

    /// <summary>Carries a <see cref="VUIRect"/> to which the sprite is cut.</summary>
    public SceneNode? m_showClipObj;

    public List<VUIRect> otherClips = [];

    public bool flipX { get => m_flipX; set => Change(ref m_flipX, value); }
    public bool flipY { get => m_flipY; set => Change(ref m_flipY, value); }

    /// <summary>Setting it asks for new quads after this frame's steps.</summary>
    public bool NeedLaterUpdate { get => NeedUpdate; set => NeedUpdate |= value; }

    protected override void Write(Rect points, AtlasFrame? frame)
    {
        var whole = Layout(points.Size * UnitsPerPoint);
        var shown = whole;
        foreach (var clip in otherClips)
            shown = shown.Overlap(clip.GetRectLocal(Node));
        if (m_showClipObj?.Get<VUIRect>() is { } window)
            shown = shown.Overlap(window.GetRectLocal(Node));

        var hole = m_hideClipObj?.Get<VUIRect>()?.GetRectLocal(Node).Overlap(shown) ?? default;
        if (hole is not { Width: > 0, Height: > 0 })
        {
            AddPart(shown, whole, points);
            return;
        }

        AddPart(Rect.Between(shown.Min, new(hole.X, shown.Max.Y)), whole, points);
        AddPart(Rect.Between(new(hole.Max.X, shown.Y), shown.Max), whole, points);
        AddPart(Rect.Between(new(hole.X, hole.Max.Y), new(hole.Max.X, shown.Max.Y)), whole, points);
        AddPart(Rect.Between(new(hole.X, shown.Y), new(hole.Max.X, hole.Y)), whole, points);
    }

    void AddPart(Rect part, Rect whole, Rect points)
    {
        Vector2 PointAt(float x, float y)
        {
            var share = (new Vector2(x, y) - whole.Min) / whole.Size;
            return points.Min + points.Size * new Vector2(m_flipX ? 1 - share.X : share.X, m_flipY ? share.Y : 1 - share.Y);
        }

        if (part is { Width: > 0, Height: > 0 })
            AddQuad(part, PointAt(part.X, part.Max.Y), PointAt(part.Max.X, part.Y));
    }
}

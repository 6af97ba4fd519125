namespace Zelko;

/// <summary>A slider's thumb whose length is a share of the track: a middle that stretches, between two caps that may be missing.</summary>
public class VUIScaleThumb : VUIRect
{
    /// <summary>The left or lower cap, the middle, and the right or upper cap.</summary>
    public SceneNode? lThumb, mThumb, rThumb;

    /// <summary>The sizes of the three parts before any stretching.</summary>
    public VUIRect? lSize, mSize, rSize;

    public VUISliderEx tNSlider;

    /// <summary>The share, 0 to 1, that the middle takes of what the caps leave of the track.</summary>
    public float factor;

    /// <summary>The gap between the parts.</summary>
    public float space;

    /// <summary>The factor that the parts are laid out for.</summary>
    public float RealFactor { get; set; }

    protected override void OnFrame()
    {
        factor = Maths.Clamp01(factor);
        if (factor == RealFactor)
            return;

        UpdataThumbShape(factor);
        tNSlider.Set(tNSlider.rawValue, this, postEvent: false);
    }

    public void initThumbData()
    {
        space = Math.Max(space, 0);
        UpdataThumbShape(Maths.Clamp01(factor));
    }

    /// <summary>Lays the parts out about the thumb's origin. Without a middle they stay where they are.</summary>
    public void UpdataThumbShape(float share)
    {
        RealFactor = share;
        if (mThumb == null || mSize == null)
            return;

        int axis = tNSlider.Axis;
        var (left, right) = (SizeOf(lThumb, lSize), SizeOf(rThumb, rSize));
        float before = lThumb == null ? 0 : left[axis] + space;
        float after = rThumb == null ? 0 : right[axis] + space;
        float middle = (tNSlider.size[axis] - before - after) * share;
        float total = before + middle + after;

        mThumb.LocalScale = mThumb.LocalScale.WithElement(axis, middle / mSize.size[axis]);
        Place(mThumb, axis, (before - after) / 2);
        Place(lThumb, axis, (left[axis] - total) / 2);
        Place(rThumb, axis, (total - right[axis]) / 2);
        Size = Vector2.Max(mSize.size, Vector2.Max(left, right)).WithElement(axis, total);
    }

    static Vector2 SizeOf(SceneNode? part, VUIRect? rect) => part != null && rect != null ? rect.size : Vector2.Zero;

    static void Place(SceneNode? part, int axis, float place) =>
        part?.LocalPosition = new(Vector2.Zero.WithElement(axis, place), part.LocalPosition.Z);
}

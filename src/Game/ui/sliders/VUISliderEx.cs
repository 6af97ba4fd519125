/*
 * Turns drags and written values into a fill and a thumb position on a track shortened by the
 * scale thumb's length: on a bar of 200 with a thumb of 50, value 1 puts the thumb's centre at 75,
 * so its end meets the bar's.
 */
namespace Zelko;

/// <summary>A slider whose thumb may be a <see cref="VUIScaleThumb"/>, which stays inside the bar like the knob of a scroll bar.</summary>
public class VUISliderEx : VUISliderBase
{
    VUIScaleThumb? thumbRect;

    /// <summary>Writing it posts no event.</summary>
    public float sliderValue
    {
        get => mStepValue;
        set => Show(value, postEvent: false);
    }

    public Direction sliderDirection
    {
        get => direction;
        set => direction = value;
    }

    protected override void OnStart()
    {
        showClip = MakeClip();
        mSprite?.m_showClipObj = showClip.Node;
        thumbRect = thumb?.Get<VUIScaleThumb>();
        // Must come before Apply, which needs the thumb length that this lays out.
        thumbRect?.initThumbData();
        Apply(rawValue, LengthOf(thumbRect), forceUpdate: true, postEvent: false);
    }

    protected override void OnFrame()
    {
        // Catches a rawValue written directly; Apply then makes the two equal, so one write posts
        // once.
        if (thumbRect != null && rawValue != mStepValue)
            Set(rawValue, thumbRect, postEvent: true);
    }

    public void Set(float input, bool postEvent) => Apply(input, 0, forceUpdate: false, postEvent);

    /// <summary>
    /// Forced, since a thumb of new length moves the fill's end even at an unchanged value.
    /// </summary>
    public void Set(float input, VUIScaleThumb scaleThumb, bool postEvent) =>
        Apply(input, LengthOf(scaleThumb), forceUpdate: true, postEvent);

    public override void UpdateDrag(Vector2 touch) => Show(ValueAt(touch, LengthOf(thumbRect)), postEvent: true);

    /// <summary>
    /// With a scale thumb, a drag that leaves the value unchanged still redraws and posts.
    /// </summary>
    void Show(float value, bool postEvent) => Apply(value, LengthOf(thumbRect), forceUpdate: thumbRect != null, postEvent);

    float LengthOf(VUIScaleThumb? scaleThumb) => scaleThumb?.Size[Axis] ?? 0;
}

namespace Zelko;

/// <summary>The plain slider, which also serves as a progress bar.</summary>
public class VUISlider : VUISliderBase
{
    /// <summary>Handed on to the clip rectangle.</summary>
    public bool updateForever;

    /// <summary>Writing it posts no event.</summary>
    public float sliderValue
    {
        get => mStepValue;
        set => Set(value, forceUpdate: true, postEvent: false);
    }

    public bool UpdateForever
    {
        get => updateForever;
        set
        {
            updateForever = value;
            showClip?.updateForever = value;
        }
    }

    protected override void OnWake()
    {
        if (showClip == null)
        {
            showClip = MakeClip();
            showClip.updateForever = updateForever;
        }
        mSprite?.otherClips.Add(showClip);
    }

    protected override void OnStart() => sliderValue = rawValue;

    public void Set(float input, bool forceUpdate, bool postEvent) => Apply(input, 0, forceUpdate, postEvent);

    public override void UpdateDrag(Vector2 touch) => Set(ValueAt(touch, 0), forceUpdate: false, postEvent: true);
}

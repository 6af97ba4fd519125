namespace Zelko;

/// <summary>A bar with a value from 0 to 1, which follows a finger: a fill that a clip rectangle cuts, and a thumb at its end.</summary>
public abstract class VUISliderBase : VUIControlImpl
{
    public enum Direction { Horizontal, Vertical }

    public const int OnSliderChange = 1;

    /// <summary>The node of the fill's sprite.</summary>
    public SceneNode? foreground;

    /// <summary>A child of the slider; its control gets the slider's touches too.</summary>
    public SceneNode? thumb;

    public Direction direction;
    public float rawValue = 1;

    /// <summary>Centred on the start of the bar, and so twice as long as the fill.</summary>
    public VUIRect? showClip;

    /// <summary>The value last drawn.</summary>
    protected float mStepValue = -1;

    int fingerId = NoFinger;

    /// <summary>The index of the coordinate along the bar.</summary>
    public int Axis => (int)direction;

    protected VUIMeshSprite? mSprite => foreground?.Get<VUIMeshSprite>();

    VUIControl? thumbControl => thumb?.Get<VUIControl>();

    public override bool HandleInput(VUIInput input)
    {
        if (input.inputType == VUIInputType.Began && PtInControl(input.position))
            fingerId = input.fingerId;
        if (input.fingerId != fingerId)
            return false;

        if (input.inputType is VUIInputType.Began or VUIInputType.Moved)
            UpdateDrag(input.position);
        else if (input.inputType != VUIInputType.Stationary)
            Release(fingerId);
        thumbControl?.HandleInput(input);
        return input.inputType == VUIInputType.Moved;
    }

    public override void Release(int finger)
    {
        if (finger == fingerId)
            fingerId = NoFinger;
    }

    /// <summary>Takes the value from a point of the world, and posts it.</summary>
    public abstract void UpdateDrag(Vector2 touch);

    /// <summary>The value at a point of the world, on a track that is shorter than the bar by the thumb's length.</summary>
    protected float ValueAt(Vector2 touch, float thumbLength)
    {
        float reach = (size[Axis] - thumbLength) / 2;
        return Maths.Rate(-reach, reach, Node.ToLocal(new(touch, 0))[Axis]);
    }

    protected VUIRect MakeClip()
    {
        var start = Vector3.Zero.WithElement(Axis, -size[Axis] / 2);
        return new SceneNode("ShowClip", Node) { LocalPosition = start }.Add(new VUIRect { size = 2 * size });
    }

    protected void Apply(float input, float thumbLength, bool forceUpdate, bool postEvent)
    {
        rawValue = float.IsNaN(input) ? 0 : Maths.Clamp01(input);
        if (!forceUpdate && mStepValue == rawValue)
            return;

        mStepValue = rawValue;
        ShowFill((size[Axis] - thumbLength) * rawValue + thumbLength / 2);
        if (postEvent)
            Post(OnSliderChange, rawValue);
    }

    void ShowFill(float length)
    {
        showClip?.Size = (2 * size).WithElement(Axis, 2 * length);
        mSprite?.NeedLaterUpdate = true;
        thumb?.LocalPosition = thumb.LocalPosition.WithElement(Axis, length - size[Axis] / 2);
    }
}

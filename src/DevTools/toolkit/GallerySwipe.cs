namespace Zelko;

/// <summary>A swipe in one direction across a page frame of the gallery.</summary>
public class GallerySwipe : VUIGesture
{
    /// <summary>A shorter way is a click.</summary>
    const float Threshold = 5;

    public VUIControlImpl frame;

    /// <summary>-1 to the left, 1 to the right.</summary>
    public int direction;

    float? m_fBegin;

    public override bool HandleInput(VUIInput input)
    {
        if (input.inputType == VUIInputType.Began)
            m_fBegin = frame.PtInControl(input.position) ? input.position.X : null;
        if (direction * (input.position.X - m_fBegin) is not { } way || (ended && way < Threshold))
            return false;

        progress = Maths.Clamp01(way / frame.size.X);
        ended = input.inputType is VUIInputType.Ended or VUIInputType.Canceled;
        if (ended)
            m_fBegin = null;
        return true;
    }
}

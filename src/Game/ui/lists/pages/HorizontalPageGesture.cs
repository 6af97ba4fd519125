/*
 * Follows one finger from a press inside the rectangle until it lifts, and turns its sideways way
 * into signed progress. Other fingers are ignored meanwhile.
 */
namespace Zelko;

/// <summary>A swipe that begins inside a rectangle; to the left is forward.</summary>
public class HorizontalPageGesture : VUIPageGestureEx
{
    /// <summary>The way that counts as a whole page.</summary>
    public float xDistance = 1;

    public float forwardDistance = 120;
    public float backwardDistance = 120;
    public Vector2 size;

    int fingerId = -1;
    Vector2 beganPos;
    float x_dist;

    /// <summary>
    /// With an xDistance of 200, a finger 50 to the left gives 0.25, and 50 to the right gives
    /// -0.25.
    /// </summary>
    public override float CurrentProgress => -x_dist / xDistance;

    public override bool IsGesturing => fingerId != -1;

    public override float ForwardProgress => forwardDistance / xDistance;

    public override float BackwardProgress => backwardDistance / xDistance;

    public override bool HandleInput(VUIInput input)
    {
        if (input.inputType == VUIInputType.Began && !IsGesturing && PointtIn(input.position))
            (fingerId, beganPos) = (input.fingerId, input.position);
        if (input.fingerId != fingerId)
            return false;

        // Measured on the ending touch too, since the frame reads the progress after the finger is
        // let go.
        x_dist = input.position.X - beganPos.X;
        if (input.inputType == VUIInputType.Ended)
            fingerId = -1;
        return input.inputType == VUIInputType.Moved;
    }

    public override bool PointtIn(Vector2 point) => Covers(size, point);
}

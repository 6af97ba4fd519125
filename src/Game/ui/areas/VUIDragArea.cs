namespace Zelko;

/// <summary>An unseen area on which a finger drags, once it has moved far enough. Controls behind it hear the press too.</summary>
public abstract class VUIDragArea : VUIControlImpl
{
    public float minX;
    public float minY;

    /// <summary>The drag that one notch of the wheel, away from the player, stands for; without one the wheel passes by.</summary>
    public Vector2 wheelStep;

    int fingerId = NoFinger;
    Vector2 position;
    bool move;

    /// <summary>What is left of a drag that goes without a finger.</summary>
    Vector2 glide;

    /// <summary>Where the finger is on the screen. The pointer may be elsewhere.</summary>
    protected Vector2 FingerPixel => Node.GetAbove<VUI>()!.ToPixel(position);

    protected override void OnFrame()
    {
        if (glide == Vector2.Zero)
            return;

        var way = glide * Gliding.Share(glide.Length());
        glide -= way;
        OnDrag(way);
    }

    /// <summary>Drags as far as a finger would, but smoothly. A way back counts at once, whatever is left of the one before.</summary>
    public void Glide(Vector2 way) => glide = Vector2.Dot(glide, way) < 0 ? way : glide + way;

    public override bool HandleInput(VUIInput input)
    {
        switch (input.inputType)
        {
            case VUIInputType.Began when PtInControl(input.position):
                Release(fingerId);
                (fingerId, position, glide) = (input.fingerId, input.position, Vector2.Zero);
                OnTouch();
                return false;
            case VUIInputType.Moved when input.fingerId == fingerId && (move || PtInControl(input.position)):
                Drag(input.position);
                return true;
            case VUIInputType.Ended when input.fingerId == fingerId && !move:
                fingerId = NoFinger;
                OnTap();
                return false;
            case VUIInputType.Ended when input.fingerId == fingerId:
                Release(fingerId);
                return true;
            default:
                return false;
        }
    }

    void Drag(Vector2 to)
    {
        var way = to - position;
        if (!move && MathF.Abs(way.X) <= minX && MathF.Abs(way.Y) <= minY)
            return;

        position = to;
        if (!move)
        {
            move = true;
            OnDragBegin();
        }
        OnDrag(way);
    }

    public override void Release(int finger)
    {
        if (finger != fingerId || finger == NoFinger)
            return;

        bool dragged = move;
        (fingerId, move) = (NoFinger, false);
        if (dragged)
            OnDragEnd();
        else
            OnLetGo();
    }

    public override bool HandleWheel(Vector2 point, float notches)
    {
        if (wheelStep == Vector2.Zero || move || !PtInControl(point))
            return false;

        Glide(wheelStep * notches);
        return true;
    }

    protected virtual void OnTouch() { }

    protected virtual void OnTap() { }

    /// <summary>The finger is gone, and has neither tapped nor dragged.</summary>
    protected virtual void OnLetGo() { }

    protected abstract void OnDragBegin();

    protected abstract void OnDrag(Vector2 way);

    protected abstract void OnDragEnd();
}

namespace Zelko;

/// <summary>Reports a drag; each move tells the way since the last.</summary>
public class VUIMove : VUIDragArea
{
    public const int CommandBegin = 1;
    public const int CommandMove = 2;
    public const int CommandEnd = 3;

    protected override void OnDragBegin() => Post(CommandBegin);

    protected override void OnDrag(Vector2 way) => Post(CommandMove, way.X, way.Y);

    protected override void OnDragEnd() => Post(CommandEnd);
}

/// <summary>Reports a drag, and also a touch and a tap with their pixels, by which a scene can pick in its 3D picture.</summary>
public class VUIMoveEx : VUIDragArea
{
    public const int CommandBegin = 1;
    public const int CommandMoveBegin = 2;
    public const int CommandMove = 3;

    /// <summary>A drag is over, or a touch that has become neither a drag nor a tap.</summary>
    public const int CommandMoveEnd = 4;

    public const int CommandClick = 5;

    Vector2 clickPosition;

    public Vector2 GetClickPosition() => clickPosition;

    protected override void OnTouch()
    {
        clickPosition = FingerPixel;
        Post(CommandBegin);
    }

    protected override void OnTap()
    {
        clickPosition = FingerPixel;
        Post(CommandClick);
        clickPosition = Vector2.Zero;
    }

    protected override void OnLetGo() => Post(CommandMoveEnd);

    protected override void OnDragBegin() => Post(CommandMoveBegin);

    protected override void OnDrag(Vector2 way) => Post(CommandMove, way.X, way.Y);

    protected override void OnDragEnd() => Post(CommandMoveEnd);
}

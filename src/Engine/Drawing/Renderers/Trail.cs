namespace Zelko.Engine;

/// <summary>A ribbon along the way that its node went. It starts anew whenever it is enabled.</summary>
public sealed class Trail : Renderer
{
    internal const int MaxPoints = 64;

    /// <summary>The way, oldest point first.</summary>
    readonly Queue<(Vector3 Position, float Time)> points = new(MaxPoints);

    /// <summary>How many seconds of the way stay visible.</summary>
    public float Time = 0.2f;

    public float StartWidth = 0.1f;
    public float EndWidth;
    public Vector4 StartColor = Colors.White;
    public Vector4 EndColor = new(1, 1, 1, 0);

    /// <summary>The node must move so far before a new point is set.</summary>
    public float MinStep = 0.1f;

    [NotCopied] Vector3 newest;

    internal bool HasLength => points.TryPeek(out var oldest) && oldest.Position != Node.Position;

    protected internal override Shader DefaultShader => Shaders.Unlit;

    protected override void OnEnable()
    {
        base.OnEnable();
        Clear();
    }

    /// <summary>Forgets the way so far, as after a jump.</summary>
    public void Clear() => points.Clear();

    /// <summary>Notes where the node is now. The picture asks for it, when nothing moves any more in this frame.</summary>
    internal void Follow()
    {
        while (points.TryPeek(out var oldest) && (Clock.Time - oldest.Time > Time || points.Count == MaxPoints))
            points.Dequeue();

        if (points.Count > 0 && Vector3.Distance(newest, Node.Position) < MinStep)
            return;

        newest = Node.Position;
        points.Enqueue((newest, Clock.Time));
    }

    /// <summary>Fills the room with the ribbon from its old end up to the node.</summary>
    internal Span<RibbonPoint> WriteRibbon(Span<RibbonPoint> room)
    {
        int count = 0;
        foreach (var (position, time) in points)
        {
            float age = Maths.Rate(0, Time, Clock.Time - time);
            room[count++] = new(position, Maths.Lerp(StartWidth, EndWidth, age), Maths.Lerp(StartColor, EndColor, age));
        }
        room[count++] = new(Node.Position, StartWidth, StartColor);
        return room[..count];
    }
}

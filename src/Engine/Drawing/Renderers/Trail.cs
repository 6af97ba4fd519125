namespace Zelko.Engine;

/// <summary>A ribbon along the way that its node went. It starts anew whenever it is enabled.</summary>
public sealed class Trail : Renderer
{
    const int MaxPoints = 64;

    /// <summary>How many seconds of the way stay visible.</summary>
    public float Time = 0.2f;

    public float StartWidth = 0.1f;
    public float EndWidth;
    public Vector4 StartColor = Colors.White;
    public Vector4 EndColor = new(1, 1, 1, 0);

    /// <summary>The node must move so far before a new point is set.</summary>
    public float MinStep = 0.1f;

    /// <summary>The way, oldest point first.</summary>
    internal Queue<(Vector3 Position, float Time)> Points { get; } = new(MaxPoints);

    [NotCopied] Vector3 newest;

    protected internal override Shader DefaultShader => Shaders.Unlit;

    protected override void OnEnable()
    {
        base.OnEnable();
        Clear();
    }

    /// <summary>Forgets the way so far, as after a jump.</summary>
    public void Clear() => Points.Clear();

    /// <summary>Notes where the node is now. The picture asks for it, when nothing moves any more in this frame.</summary>
    internal void Follow()
    {
        while (Points.TryPeek(out var oldest) && (Clock.Time - oldest.Time > Time || Points.Count == MaxPoints))
            Points.Dequeue();

        if (Points.Count > 0 && Vector3.Distance(newest, Node.Position) < MinStep)
            return;

        newest = Node.Position;
        Points.Enqueue((newest, Clock.Time));
    }
}

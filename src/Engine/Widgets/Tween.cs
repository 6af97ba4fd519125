namespace Zelko.Engine;

/// <summary>Moves a node's scale, position or alpha to a goal, in scaled time. A new tween replaces its like on that node.</summary>
public sealed class Tween : Component
{
    enum Kind { Scale, Position, Alpha }

    Kind kind;
    Vector3 from;
    Vector3 to;
    Ease ease;
    float seconds;
    float elapsed;

    /// <param name="from">The present value when left out.</param>
    public static Tween Scale(SceneNode node, float seconds, Vector3 to, Vector3? from = null, Ease ease = Ease.Linear) =>
        On(node, Kind.Scale).Begin(seconds, from ?? node.LocalScale, to, ease);

    public static Tween Position(SceneNode node, float seconds, Vector3 to, Vector3? from = null, Ease ease = Ease.Linear) =>
        On(node, Kind.Position).Begin(seconds, from ?? node.LocalPosition, to, ease);

    /// <summary>Fades the widget on the node.</summary>
    public static Tween Alpha(SceneNode node, float seconds, float to, float? from = null, Ease ease = Ease.Linear) =>
        On(node, Kind.Alpha).Begin(seconds, new(from ?? node.Get<Widget>()?.Alpha ?? 1), new(to), ease);

    public static void StopAll(SceneNode node)
    {
        foreach (var component in node.Components)
            (component as Tween)?.Stop();
    }

    /// <summary>Leaves the value where it is.</summary>
    public void Stop() => Enabled = false;

    protected override void OnFrame() => MoveTo(elapsed + Clock.Delta);

    // A widget that is hidden in mid-flight must not take the motion up again when it is next shown.
    protected override void OnDisable()
    {
        if (Enabled && Alive)
            MoveTo(seconds);
    }

    static Tween On(SceneNode node, Kind kind)
    {
        foreach (var component in node.Components)
            if (component is Tween tween && tween.kind == kind)
                return tween;
        return node.Add(new Tween { kind = kind });
    }

    Tween Begin(float duration, Vector3 start, Vector3 goal, Ease curve)
    {
        (seconds, from, to, ease) = (duration, start, goal, curve);
        Enabled = true;
        MoveTo(0);
        return this;
    }

    void MoveTo(float time)
    {
        elapsed = time;
        bool isOver = time >= seconds;
        var value = isOver ? to : Vector3.Lerp(from, to, ease.At(time / seconds));
        switch (kind)
        {
            case Kind.Scale: Node.LocalScale = value; break;
            case Kind.Position: Node.LocalPosition = value; break;
            case Kind.Alpha: Node.Get<Widget>()?.Alpha = value.X; break;
        }
        if (isOver)
            Stop();
    }
}

namespace Zelko;

/// <summary>
/// Takes the lens to the place that obstacles leave it. The lens keeps up with every move that it would make in the open, but
/// what an obstacle adds to that it makes at a limited speed, going round the obstacle like a rope that is pulled round a corner.
/// </summary>
public sealed class LensGlide
{
    const float Speed = 13;

    /// <summary>A lens that has not caught up in these seconds is stuck somewhere, and a cut is better than a lost hunter.</summary>
    const float Patience = 0.7f;

    Vector3 lastOpen;
    Vector3 lastSeenAnchor;
    float timeBehind;

    /// <summary>Starts from where another camera has left the lens.</summary>
    public void Begin(Vector3 lens) => (lastOpen, lastSeenAnchor, timeBehind) = (lens, lens, 0);

    /// <summary>Lets the next step reach its goal however far that is.</summary>
    public void Cut() => timeBehind = Patience;

    /// <summary>The lens's place for this frame.</summary>
    /// <param name="anchor">A point at the subject from which the goal can be seen.</param>
    /// <param name="open">Where the lens would be without obstacles.</param>
    public Vector3 Step(Vector3 lens, Vector3 anchor, Vector3 open, Vector3 goal, float deltaTime)
    {
        float reach = Vector3.Distance(lastOpen, open) + Speed * deltaTime;
        lastOpen = open;
        if (Vector3.Distance(lens, goal) <= reach || timeBehind >= Patience)
        {
            (lastSeenAnchor, timeBehind) = (anchor, 0);
            return goal;
        }

        timeBehind += deltaTime;
        if (IsInSight(lens, anchor))
            lastSeenAnchor = anchor;

        return Maths.MoveToward(lens, IsInSight(lens, goal) ? goal : lastSeenAnchor, reach);
    }

    public static bool IsInSight(Vector3 from, Vector3 to) =>
        !Physics.Ray(from, Maths.Normal(to - from), Vector3.Distance(from, to), RayMask.Opaque, out _);
}

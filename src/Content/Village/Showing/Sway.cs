namespace Zelko.Content.VillageParts;

/// <summary>Lets a camera drift slowly round a viewpoint, given in its parent's space.</summary>
sealed class Sway : Component
{
    /// <summary>Radians a second along each axis; none is a multiple of another, so the way never repeats.</summary>
    static readonly Vector3 Paces = new(0.16f, 0.27f, 0.11f);

    public Viewpoint View;

    /// <summary>How far it drifts along each axis.</summary>
    public Vector3 Reach;

    float seconds;

    protected override void OnWake() => Aim();

    protected override void OnLate()
    {
        seconds += Clock.Delta;
        Aim();
    }

    void Aim()
    {
        Node.LocalPosition = View.Eye + Reach * Vector3.Sin(Paces * seconds);
        Node.LocalRotation = Maths.Look(View.Target - Node.LocalPosition);
    }
}

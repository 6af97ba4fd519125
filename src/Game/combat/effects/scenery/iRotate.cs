namespace Zelko;

/// <summary>Spins its node about the chosen axes.</summary>
public sealed class iRotate : Component
{
    /// <summary>Degrees per second.</summary>
    public float m_fSpeed = 1;
    public bool x;
    public bool y = true;
    public bool z;

    protected override void OnFrame()
    {
        // Turned by steps and not through its Euler angles, which fold back at a quarter turn about x.
        float step = m_fSpeed * Clock.Delta;
        Node.Rotation = Maths.Euler(0, y ? step : 0, 0) * Node.Rotation * Maths.Euler(x ? step : 0, 0, z ? step : 0);
    }
}

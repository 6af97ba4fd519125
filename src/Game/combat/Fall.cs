namespace Zelko;

/// <summary>The fall of a body from rest to the floor below it; to height 0 where there is none.</summary>
public struct Fall
{
    const float Gravity = 20;

    /// <summary>Wings that no longer beat still slow a fall, so that it can be watched.</summary>
    const float SkyGravity = 7;

    const float SkyDepth = 100;

    readonly SceneNode m_Body;
    readonly float m_fSpeedYAcc;
    readonly bool m_bThroughSky;
    float m_fSpeedYInt;
    float m_fFloorHeight;

    public Fall(SceneNode body, float gravity = Gravity)
    {
        m_Body = body;
        m_fSpeedYAcc = -gravity;
        m_fFloorHeight = Footing.FloorHeight(body.Position) ?? 0;
        m_bFall = m_fFloorHeight < body.Position.Y;
    }

    Fall(SceneNode body, float gravity, bool throughSky) : this(body, gravity) => (m_bThroughSky, m_bFall) = (throughSky, true);

    public bool m_bFall { get; private set; }

    /// <summary>How long a body takes to come down from a height.</summary>
    public static float TimeFrom(float height) => MathF.Sqrt(2 * height / Gravity);

    /// <summary>A fall past the unseen floor of a sky level, onto an island or for good into the clouds.</summary>
    public static Fall ThroughSky(SceneNode body) => new(body, SkyGravity, throughSky: true);

    /// <summary>Lets the body fall on; true in the step in which it lands.</summary>
    public bool Step(float deltaTime)
    {
        if (!m_bFall)
            return false;

        // The body may glide or be flung while it falls, and the ground is not level.
        m_fFloorHeight = m_bThroughSky ? IslandHeight() : Footing.FloorHeight(m_Body.Position) ?? m_fFloorHeight;
        float height = Math.Max(m_Body.Position.Y + m_fSpeedYInt * deltaTime, m_fFloorHeight);
        m_Body.Position = m_Body.Position with { Y = height };
        m_fSpeedYInt += m_fSpeedYAcc * deltaTime;
        m_bFall = height > m_fFloorHeight;
        return !m_bFall;
    }

    readonly float IslandHeight() =>
        Physics.Ray(m_Body.Position + Vector3.UnitY, -Vector3.UnitY, SkyDepth, RayMask.Scenery, out var top)
            ? top.Point.Y
            : float.NegativeInfinity;
}

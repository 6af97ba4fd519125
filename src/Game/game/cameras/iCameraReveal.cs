namespace Zelko;

/// <summary>The reveal camera: it rises to an elevation over a target and circles it.</summary>
public class iCameraReveal : iCamera
{
    const float OrbitSpeed = 30;
    const float LowestHeight = 0.1f;

    /// <summary>Nearer than this the lens would look out of the target's neck.</summary>
    const float LeastDistance = 1.4f;

    static readonly float[] s_arrRise = [0.5f, 1, 2, 5];

    public float fPitch;
    public float fDistance;

    /// <summary>Kept as given; every orbit turns at the same speed.</summary>
    public float fRotateSpeed;

    SceneNode? m_FocusTarget;
    float m_fRate;
    float m_fAside;
    Vector3 m_v3RealPos;

    protected override void OnFrame()
    {
        if (!m_bActive || m_FocusTarget is not { Alive: true })
            return;

        var target = m_FocusTarget.Position;
        m_v3RealPos = target + Vector3.Transform(m_v3RealPos - target, Maths.Euler(0, OrbitSpeed * Clock.Delta, 0));
        m_fRate = Math.Min(m_fRate + Clock.Delta, 1);

        // A fallen hunter's head lies on the ground, so the view is kept free from a little above it.
        var anchor = target + Vector3.UnitY * Clearance;
        var open = Vector3.Lerp(m_CameraController.Position, m_v3RealPos, m_fRate);
        var position = Glide(anchor, open, FindRoom(anchor, open));
        var view = Maths.Euler(0, m_fAside, 0) * Maths.Look(target - position);
        ClearView(target);
        SetPose(position, Maths.Slerp(m_CameraController.Rotation, view, m_fRate));
    }

    // Where a wall would press the lens against the target, it rises over the target instead.
    static Vector3 FindRoom(Vector3 anchor, Vector3 wanted)
    {
        var best = KeepClear(anchor, wanted);
        float distance = Vector3.Distance(anchor, wanted);
        var level = Maths.Normal(Maths.Flat(wanted - anchor));
        foreach (float rise in s_arrRise)
        {
            if (Vector3.Distance(anchor, best) >= Math.Min(LeastDistance, distance))
                break;

            var place = KeepClear(anchor, anchor + Maths.Normal(level + Vector3.UnitY * rise) * distance);
            if (Vector3.Distance(anchor, place) > Vector3.Distance(anchor, best))
                best = place;
        }

        return best;
    }

    /// <param name="aside">By how many degrees the camera looks past the target's right, to leave room for a panel there.</param>
    public void Go(SceneNode target, float fPitch, float fDistance, float fRotateSpeed, float aside = 0)
    {
        m_fAside = aside;
        m_bActive = true;
        m_FocusTarget = target;
        this.fPitch = fPitch;
        this.fDistance = fDistance;
        this.fRotateSpeed = fRotateSpeed;
        m_fRate = 0;
        m_Glide.Begin(m_CameraController.Position);

        // Seen from right above, the target would have the lens in its neck.
        var (rise, reach) = MathF.SinCos(fPitch * Maths.ToRadians);
        var away = Maths.Flat(Maths.Normal(m_CameraController.Position - target.Position));
        if (away.Length() < reach)
            away = Maths.Normal(away == Vector3.Zero ? Vector3.UnitZ : away) * reach;

        away.Y = rise;
        m_v3RealPos = target.Position + away * fDistance;
        if (m_v3RealPos.Y <= 0)
            m_v3RealPos.Y = LowestHeight;
    }

    public void Stop() => m_bActive = false;
}

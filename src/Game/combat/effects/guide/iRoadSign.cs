namespace Zelko;

/// <summary>One sign of a guide path: lights up to white, fades back to its colour, and hides.</summary>
public sealed class iRoadSign : Component
{
    /// <summary>Fades per second.</summary>
    public float m_fSpeed = 1;

    /// <summary>Shows the sign's unlit mesh.</summary>
    public MeshRenderer? m_MeshFilter;
    public Vector4 m_Color = Colors.White;

    bool m_bActive;

    /// <summary>Runs from 0 to 1 on the way to white, and on to 2 on the way back.</summary>
    float m_fRate;

    protected override void OnWake()
    {
        if (m_MeshFilter?.Mesh is not { } shared)
            return;

        m_MeshFilter.Mesh = shared.Copy();
        m_MeshFilter.Mesh.Paint(Colors.Clear);
    }

    protected override void OnFrame()
    {
        if (!m_bActive || m_MeshFilter?.Mesh is not { } mesh)
            return;

        m_fRate += m_fSpeed * Clock.Delta;
        mesh.Paint(Maths.Lerp(Colors.White, m_Color, Math.Abs(m_fRate - 1)));
        m_MeshFilter.Enabled = m_bActive = m_fRate < 2;
    }

    public void Go()
    {
        m_fRate = 0;
        m_bActive = true;
        m_MeshFilter?.Enabled = true;
    }
}

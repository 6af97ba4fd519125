namespace Zelko;

/// <summary>Swings one colour of its renderer's material back and forth between two values.</summary>
public sealed class iMaterialAlphaSpark : Component
{
    /// <summary>The name of the colour property.</summary>
    public string sTexName = "";
    public Vector4 colorSrc;
    public Vector4 colorDst;

    /// <summary>Swings from one colour to the other per second.</summary>
    public float fSpeed = 1;

    /// <summary>Nearer to the lens than this it is gone, and whole again from twice as far; 0 keeps it everywhere.</summary>
    public float fLensRoom;

    Renderer? m_Renderer;
    float m_fRate;
    int m_nDir = 1;

    protected override void OnWake() => m_Renderer = Node.Get<Renderer>();

    protected override void OnFrame()
    {
        if (m_Renderer == null)
            return;

        var color = Maths.Lerp(colorSrc, colorDst, m_fRate);
        if (fLensRoom > 0 && Camera.Main is { } lens)
            color.W *= Maths.Rate(fLensRoom, 2 * fLensRoom, Maths.Flat(lens.Node.Position - Node.Position).Length());
        m_Renderer.Material[sTexName] = color;
        m_fRate = Maths.Clamp01(m_fRate + Clock.Delta * fSpeed * m_nDir);
        if (m_fRate is 0 or 1)
            m_nDir = m_fRate == 0 ? 1 : -1;
    }
}

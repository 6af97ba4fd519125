namespace Zelko;

/// <summary>One part of a fence, with a model for each life stage.</summary>
public class iBuildingUnit : Component
{
    public SceneNode?[] m_arrModel = [];

    Renderer? m_Renderer;
    Vector4 m_SrcColor;
    Vector4 m_DstColor;
    float m_fColorRate = 1;

    public int m_curIndex { get; private set; }

    protected override void OnFrame()
    {
        if (m_fColorRate >= 1 || m_Renderer is not { Alive: true })
            return;

        m_fColorRate += Clock.Delta;
        m_Renderer.Material.Color = Maths.Lerp(m_SrcColor, m_DstColor, m_fColorRate);
    }

    public void SetModel(int nStage)
    {
        if (nStage < 0 || nStage >= m_arrModel.Length)
            return;

        for (int stage = 0; stage < m_arrModel.Length; stage++)
            m_arrModel[stage]?.SetActiveWithChildren(stage == nStage);

        m_Renderer = m_arrModel[nStage]?.GetBelow<Renderer>();
        m_curIndex = nStage;
    }

    /// <summary>Blends the shown model from one colour to the other over a second.</summary>
    public void PlayColorAnim(Vector4 from, Vector4 to)
    {
        m_SrcColor = from;
        m_DstColor = to;
        m_fColorRate = 0;
    }
}

namespace Zelko;

/// <summary>A dark blot on the ground under an actor's model.</summary>
public sealed class iTexture2D : Component
{
    static readonly Vector4 s_Shade = new(0.2f, 0.2f, 0.2f, 1);

    public Vector3 m_v3Offset;
    public Material? m_Material;
    public Vector2 m_v2Size = Vector2.One;

    MeshRenderer? m_MeshRenderer;
    bool m_bShown = true;

    protected override void OnStart()
    {
        var (x, z) = (m_v2Size.X / 2, m_v2Size.Y / 2);
        var quad = new Mesh(
            [Corner(-x, z), Corner(-x, -z), Corner(x, -z), Corner(x, z)],
            [0, 3, 1, 1, 3, 2],
            [new(0, 0), new(0, 1), new(1, 1), new(1, 0)]);
        m_MeshRenderer = Node.Add(new MeshRenderer { Mesh = quad, SharedMaterial = m_Material, Enabled = m_bShown });
    }

    public void Show(bool show)
    {
        m_bShown = show;
        m_MeshRenderer?.Enabled = show;
    }

    Vertex Corner(float x, float z) => new(new Vector3(x, 0, z) + m_v3Offset, s_Shade);
}

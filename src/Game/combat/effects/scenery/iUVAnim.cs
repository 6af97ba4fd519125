namespace Zelko;

/// <summary>Scrolls the texture of its mesh, or steps through the pictures of a strip.</summary>
public sealed class iUVAnim : Component
{
    public enum kMode
    {
        offsetY = 0,
        offsetX = 1,
        offsetYClip = 2,
        offsetXClip = 3,
    }

    const float ScrollSpeed = 0.05f;
    const float PictureTime = 0.1f;

    public kMode m_Mode;

    /// <summary>Direction and multiple of the motion.</summary>
    public int m_nInvert = 1;

    /// <summary>A part of the name of the material to move.</summary>
    public string sMaterialName = "";

    /// <summary>The number of pictures in the strip.</summary>
    public int m_nClipNum;

    Material? m_Material;
    float m_fClipOffset = 1;
    float m_fCount;

    protected override void OnStart()
    {
        if (Node.Get<MeshRenderer>() is not { SharedMaterial: { } shared } renderer || !shared.Name.Contains(sMaterialName))
            return;

        m_Material = renderer.Material;
        if (m_nClipNum < 1)
            return;

        m_fClipOffset = 1f / m_nClipNum;
        m_Material.TextureScale = new Vector2(m_fClipOffset, 1);
    }

    protected override void OnFrame()
    {
        if (m_Material == null)
            return;

        ref var offset = ref m_Material.TextureOffset;
        switch (m_Mode)
        {
            case kMode.offsetY: Scroll(ref offset.Y); break;
            case kMode.offsetX: Scroll(ref offset.X); break;
            case kMode.offsetYClip: NextPicture(ref offset.Y); break;
            case kMode.offsetXClip when Metronome.Tick(ref m_fCount, PictureTime, Clock.Delta): NextPicture(ref offset.X); break;
        }
    }

    void Scroll(ref float offset) => offset += m_nInvert * ScrollSpeed * Clock.Delta;

    void NextPicture(ref float offset)
    {
        offset += m_nInvert * m_fClipOffset;
        if (offset > 1)
            offset = 0;
    }
}

namespace Zelko;

/// <summary>A click button whose normal look runs through some frames, with a pause after each round.</summary>
public class VUIFlashButtonClick : VUIButtonClick
{
    public string[] m_FlashTextures = [];
    public float m_fFlashTime = 0.1f;
    public float m_fFlashGap;

    float m_fStartTime;
    int m_iTextureIndex;
    bool m_bFlashing = true;

    protected override void OnFrame()
    {
        if (m_bDisable || m_FlashTextures.Length == 0)
            return;

        m_fStartTime += Clock.Delta;
        if (m_bFlashing && m_fStartTime > m_fFlashTime)
            NextFrame();
        else if (!m_bFlashing && m_fStartTime >= m_fFlashGap)
            (m_fStartTime, m_bFlashing) = (0, true);
    }

    void NextFrame()
    {
        m_fStartTime = 0;
        m_iTextureIndex = (m_iTextureIndex + 1) % m_FlashTextures.Length;
        m_bFlashing = m_iTextureIndex != 0 || m_fFlashGap <= 0;
        m_NormalObj?.GetBelow<VUIFrameSprite>(inactiveToo: true)?.texture = m_FlashTextures[m_iTextureIndex];
    }
}

/// <summary>Marks a picture that flashes; it holds nothing.</summary>
public class VUIFlashImage;

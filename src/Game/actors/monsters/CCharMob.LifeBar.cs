namespace Zelko;

// The life bar over the monster. Without a HUD there is none, and all of this does nothing.
public partial class CCharMob
{
    /// <summary>The colours of a life bar: its fill, and the trailing fill that shows the life just lost.</summary>
    public sealed record CHUDLifeStyle(Vector4 m_Color, Vector4 m_ColorShallow);

    public static class kHUDLifeStyleEnum
    {
        public const int Normal = 0;
        public const int Black = 1;
        public const int Count = 2;
    }

    const int NoLifeStyle = -1;

    static readonly CHUDLifeStyle[] m_arrHUDLifeStyle =
    [
        new(Colors.Hex(0xB70000), Colors.Hex(0xF98C8C)),
        new(Colors.Hex(0x6B00D1), Colors.Hex(0xAA54FC)),
    ];

    public kwLifeBarHUD? m_LifeBar;
    int m_nHUDLifeStyle = NoLifeStyle;

    void CreateLifeBar()
    {
        m_LifeBar = Hud?.CreateLifeBar(this);
        m_nHUDLifeStyle = NoLifeStyle;
        SetLifeBarStyle(kHUDLifeStyleEnum.Normal, 1);
    }

    void RemoveLifeBar()
    {
        if (m_LifeBar != null)
            Hud?.RemoveLifeBar(m_nUID);
        m_LifeBar = null;
    }

    /// <summary>Changes the bar's colours and sets it to the fraction at once; nothing for the style already shown.</summary>
    public void SetLifeBarStyle(int nStyle, float fRate)
    {
        if (m_LifeBar == null || nStyle is < 0 or >= kHUDLifeStyleEnum.Count || nStyle == m_nHUDLifeStyle)
            return;

        m_nHUDLifeStyle = nStyle;
        m_LifeBar.SetColor(m_arrHUDLifeStyle[nStyle].m_Color);
        m_LifeBar.SetColorShallow(m_arrHUDLifeStyle[nStyle].m_ColorShallow);
        m_LifeBar.InitLife(fRate);
    }

    /// <summary>Sets how long the bar stays after a change, and how long it then fades.</summary>
    public void SetLifeBarParam(float fHoldTime, float fFadeTime)
    {
        m_LifeBar?.m_fHoldTime = fHoldTime;
        m_LifeBar?.m_fFadeTime = fFadeTime;
    }
}

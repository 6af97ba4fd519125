namespace Zelko;

/// <summary>The touch scheme: two wheels on the screen move and fire, and swipes look around. Keys and mouse work beside them.</summary>
public class CControlIphone : CControlBase
{
    public CControlIphone() => m_GameUI?.RegisterEvent();
}

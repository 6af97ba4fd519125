namespace Zelko;

/// <summary>The desktop scheme: keys and mouse alone. A click on the free screen fires.</summary>
public class CControlWindows : CControlBase
{
    public CControlWindows() => m_GameUI?.RegisterEvent_Windows();
}

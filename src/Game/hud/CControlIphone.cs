namespace Zelko;

/// <summary>The touch scheme. Every control is a widget of the HUD, so nothing is left to do per frame.</summary>
public class CControlIphone : CControlBase
{
    public CControlIphone() => m_GameUI?.RegisterEvent();

    public override void Update(float deltaTime)
    {
    }

    public override void LateUpdate(float deltaTime)
    {
    }
}

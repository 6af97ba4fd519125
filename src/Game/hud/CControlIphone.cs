namespace Zelko;

/// <summary>The touch scheme. Every control is a widget of the HUD.</summary>
public class CControlIphone : CControlBase
{
    public CControlIphone()
    {
        m_GameUI?.RegisterEvent();
        Heed(m_GameUI?.UIManager?.mWheelShoot?.Node);
    }

    public override void Update(float deltaTime)
    {
        if (m_User is { Alive: true } user && IsInPlay(m_GameScene))
            FollowHands(user);
    }

    public override void LateUpdate(float deltaTime)
    {
    }
}

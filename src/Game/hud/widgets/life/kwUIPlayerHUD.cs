namespace Zelko;

/// <summary>The name over a team mate's head.</summary>
[Order(StepOrder.WorldSigns)]
public class kwUIPlayerHUD : Component
{
    public Label m_Label;
    bool m_bActive;
    bool m_bShow;
    CCharBase? m_Target;

    static iGameSceneBase? m_GameScene => iGameApp.GetInstance().m_GameScene;

    protected override void OnLate()
    {
        if (!m_bActive || m_GameScene is not { } scene || scene.GetUser() is not { } user || m_Target is not { Alive: true } player)
            return;

        bool isInFront = !HudScreen.IsBehind(user, player);
        if (isInFront != m_bShow)
            Show(isInFront);
        if (isInFront)
            HudScreen.Follow(Node, scene, player.GetBone(kBonePart.HeadUp).Position);
    }

    public void Initialize(CCharBase player)
    {
        m_Target = player;
        SetActive(false);
    }

    public void SetActive(bool active)
    {
        m_bActive = active;
        Show(active);
    }

    /// <summary>Hiding leaves the node active, so that the tag sees its player come back in front.</summary>
    public void Show(bool show)
    {
        m_bShow = show;
        if (show)
            Node.SetActiveWithChildren(true);
        m_Label.Enabled = show;
    }

    public void SetName(string name) => m_Label.Text = name;

    public void Destroy() => Node.Destroy();
}

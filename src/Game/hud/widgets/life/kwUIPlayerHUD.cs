namespace Zelko;

/// <summary>The name over a team mate's head.</summary>
[Order(StepOrder.WorldSigns)]
public class kwUIPlayerHUD : Component
{
    /// <summary>From one name to the next above it, in letter heights.</summary>
    const float LinePitch = 1.2f;

    public Label m_Label;
    bool m_bActive;
    bool m_bShow;
    CCharBase? m_Target;

    static iGameSceneBase? m_GameScene => iGameApp.GetInstance().m_GameScene;

    protected override void OnLate()
    {
        if (!m_bActive || m_GameScene is not { } scene || m_Target is not { Alive: true } player)
            return;

        // Where another camera films, a name would hang among what that wants to show.
        bool isSeen = scene.GetCamera().Active && HudScreen.Follow(Node, scene, player.GetBone(kBonePart.HeadUp).Position);
        if (isSeen != m_bShow)
            Show(isSeen);
        if (isSeen)
            MakeRoom(scene, player);
    }

    // Friends who stand side by side: one's name stays, and the other's goes above it.
    void MakeRoom(iGameSceneBase scene, CCharBase player)
    {
        foreach (var friend in scene.GetPlayerEnumerator())
            if (friend.UID < player.UID && friend.m_NetPlayerHUD is { m_bShow: true } other && Covers(other))
                Node.LocalPosition = Node.LocalPosition with { Y = other.Node.LocalPosition.Y + LinePitch * LetterHeight };
    }

    bool Covers(kwUIPlayerHUD other)
    {
        var apart = Vector3.Abs(Node.LocalPosition - other.Node.LocalPosition) / LetterHeight;
        return apart.Y < LinePitch && apart.X < (m_Label.PrintedWidth + other.m_Label.PrintedWidth) / 2;
    }

    float LetterHeight => m_Label.Node.LocalScale.Y * HudScreen.Scale;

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

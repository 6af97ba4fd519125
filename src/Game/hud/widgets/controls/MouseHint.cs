namespace Zelko;

/// <summary>Shows the label on its node while the hunt runs but the mouse does not turn the view.</summary>
public class MouseHint : Component
{
    public bool TutorialOnly;

    Label? label;

    protected override void OnWake() => label = Node.Get<Label>();

    protected override void OnLate() =>
        label?.Enabled = !MouseLook.Held && !Input.ByFinger
            && iGameApp.GetInstance().m_GameScene is { GameStatus: kGameStatus.Gameing, m_User.isDead: false } battle
            && (battle.isTutorialStage || !TutorialOnly);
}

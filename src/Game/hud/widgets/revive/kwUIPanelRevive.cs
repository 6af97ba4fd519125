namespace Zelko;

/// <summary>The lone hunter's offer of revival, with the gold and crystals that would be lost.</summary>
public class kwUIPanelRevive : ReviveCountdown
{
    public SceneNode mStatistics;
    public Label mGoldLabel;
    public Label mCrystalLabel;

    protected override SceneNode Statistics => mStatistics;

    public void SetLostGold(int gold) => mGoldLabel.Write($"{gold}");

    public void SetLostCrystal(int crystals) => mCrystalLabel.Write($"{crystals}");

    public void PauseReviveTime(bool pause) => m_bPause = pause;

    public void ResetReviveTime() => SetReviveTime(m_fTime);
}

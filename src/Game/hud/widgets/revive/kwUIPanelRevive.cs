namespace Zelko;

/// <summary>The lone hunter's offer of revival, with what the hunt has brought so far.</summary>
public class kwUIPanelRevive : ReviveCountdown
{
    public SceneNode mStatistics;
    public Label mGoldLabel;
    public Label mCrystalLabel;

    /// <summary>What is lost indeed; gold and crystals stay with whoever gives up.</summary>
    public Label mFindsLabel;

    protected override SceneNode Statistics => mStatistics;

    public void SetLostGold(int gold) => mGoldLabel.Write($"{gold}");

    public void SetLostCrystal(int crystals) => mCrystalLabel.Write($"{crystals}");

    public void SetLostFinds(int count) => mFindsLabel.Write($"{count}");

    public void PauseReviveTime(bool pause) => m_bPause = pause;

    public void ResetReviveTime() => SetReviveTime(m_fTime);
}

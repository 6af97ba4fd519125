namespace Zelko;

/// <summary>The level-up: two lines, level and life, each a caption, the old value, an arrow and the new value.</summary>
public class kwUIPanelMissionSuccessLevelUp : CelebrationPanel
{
    public Label mLabel1_1;
    public Label mLabel1_2;
    public Sprite mLabel1_3;
    public Label mLabel1_4;
    public Label mLabel2_1;
    public Label mLabel2_2;
    public Sprite mLabel2_3;
    public Label mLabel2_4;

    protected override int StepCount => 6;

    Widget[] Values => [mLabel1_2, mLabel1_3, mLabel1_4, mLabel2_2, mLabel2_3, mLabel2_4];

    public void SetLevelContext(int from, int to) => SetLine(mLabel1_2, mLabel1_4, from, to);

    public void SetHPContext(int from, int to) => SetLine(mLabel2_2, mLabel2_4, from, to);

    /// <summary>Starts from the captions alone and reveals the values one by one.</summary>
    public void Go()
    {
        ShowValues(false);
        BeginSteps();
    }

    public bool IsAnim() => m_nStep < StepCount;

    /// <summary>Reveals all that is left.</summary>
    public void Stop()
    {
        ShowValues(true);
        m_nStep = StepCount;
    }

    protected override void Reveal(int step)
    {
        PlayBump();
        Values[step].Node.SetActiveWithChildren(true);
    }

    void ShowValues(bool show)
    {
        PlayBump();
        foreach (var value in Values)
            value.Node.SetActiveWithChildren(show);
    }

    static void SetLine(Label before, Label after, int from, int to)
    {
        before.Write($"{from}");
        after.Write($"[11FF00]{to}");
    }

    static void PlayBump() => CUISound.GetInstance().Play("UI_Bump");
}

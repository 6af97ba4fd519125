namespace Zelko;

/// <summary>Tells what a click on a button would spend.</summary>
public interface IPriced
{
    bool CostsCrystals { get; }
}

/// <summary>
/// Says yes in a box: Enter clicks the button on whose node this stands, wherever the pointer could do so. Escape says no everywhere by the
/// way of <see cref="AndroidReturnPlugin"/>. Crystals are rare, and a key is pressed in haste, so what costs them takes a click.
/// </summary>
[Order(StepOrder.Touches)]
public sealed class AnswerKey : Component
{
    /// <summary>An Enter that comes as the box opens was meant for what stood there before.</summary>
    public float ReadingTime = 0.4f;

    /// <summary>The picture of the key, which is seen while it works.</summary>
    public SceneNode? Hint;

    float openTime;

    bool CostsCrystals => (Node.Get<IPriced>() ?? Node.GetAbove<IPriced>()) is { CostsCrystals: true };

    bool IsInReach => Node.Get<VUIButtonClick>() is { } button
        ? !MirexGlobalUI.Instance.IsLimitInput && Node.GetAbove<VUI>()?.Reaches(button) == true
        : Node.Get<HitBox>() is { } box && Picker.At(Screen.Size / 2 + Node.Position.AsVector2()) == box;

    protected override void OnEnable() => openTime = 0;

    protected override void OnDisable() => Hint?.Active = false;

    protected override void OnFrame()
    {
        bool isFree = !CostsCrystals;
        Hint?.Active = isFree && Node.Get<VUIButton>() is not { m_bDisable: true };
        openTime = isFree && IsInReach ? openTime + Clock.Delta : 0;
        if (openTime > ReadingTime && Input.Down(CControlWindows.GoOnKey))
            Click();
    }

    void Click()
    {
        if (Node.Get<VUIButtonClick>() is { } button)
            button.Click();
        else
            Node.Send("OnClick");
    }
}

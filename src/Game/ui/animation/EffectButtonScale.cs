namespace Zelko;

/// <summary>Gives the button of its node another size while it is pressed. The button calls it by name.</summary>
public class EffectButtonScale : Component
{
    public float upScale = 1;
    public float downScale = 0.9f;

    VUIScaleAnim? scaleAnim;

    protected override void OnWake() =>
        scaleAnim = Node.Get<VUIScaleAnim>() ?? Node.Add(new VUIScaleAnim { m_fBeginValue = upScale, m_bFinished = true });

    public void OnDown() => JumpTo(downScale);

    public void OnUp() => JumpTo(upScale);

    /// <summary>A list that begins to scroll resets its buttons, and they never hear the finger lift.</summary>
    public void OnReset() => OnUp();

    void JumpTo(float scale)
    {
        if (scaleAnim == null)
            return;

        (scaleAnim.m_fEndValue, scaleAnim.m_bFinished) = (scale, false);
        scaleAnim.UpdateImmdietly();
    }
}

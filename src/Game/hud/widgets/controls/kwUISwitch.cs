namespace Zelko;

/// <summary>Shows one of two pictures, each with whatever hangs below it.</summary>
public class kwUISwitch : Component
{
    public Sprite mIconOn;
    public Sprite mIconOff;

    protected override void OnWake() => Switch(false);

    public void Switch(bool on)
    {
        mIconOn.Node.SetActiveWithChildren(on);
        mIconOff.Node.SetActiveWithChildren(!on);
    }
}

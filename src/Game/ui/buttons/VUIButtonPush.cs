namespace Zelko;

/// <summary>A button that acts when a finger which came down on it lifts there, and shows nothing of the finger meanwhile.</summary>
public abstract class VUIButtonTap : VUIButton
{
    public override bool HandleInput(VUIInput input)
    {
        if (!Follows(input))
            return false;
        if (input.inputType != VUIInputType.Ended)
            return true;

        Release(input.fingerId);
        if (PtInControl(input.position))
            OnTap();
        return true;
    }

    protected abstract void OnTap();
}

/// <summary>A switch.</summary>
public class VUIButtonPush : VUIButtonTap
{
    public const int CommandDown = 1;
    public const int CommandUp = 2;
    public const string DownMethod = "OnDown";
    public const string UpMethod = "OnUp";

    protected override void OnTap()
    {
        Press(!m_bPressed);
        Post(m_bPressed ? CommandDown : CommandUp);
    }

    public override void PostEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        Announce(control, eventType, DownMethod, UpMethod);
        base.PostEvent(control, eventType, wparam, lparam, data);
    }
}

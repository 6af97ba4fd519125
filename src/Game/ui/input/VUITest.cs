namespace Zelko;

/// <summary>For trying controls out: feeds a root past every priority and lock, and lets its events go nowhere.</summary>
public class VUITest : Component, VUIHandler
{
    public VUI m_vui;

    protected override void OnStart() => m_vui.SetHandler(this);

    protected override void OnFrame() => VUIInputManager.GetInput().ForEach(input => m_vui.HandleInput(input));

    public void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data) { }
}

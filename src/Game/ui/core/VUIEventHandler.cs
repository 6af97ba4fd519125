namespace Zelko;

/// <summary>Takes the events that leave a menu's tree.</summary>
public interface VUIHandler
{
    void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data);
}

/// <summary>Calls the method that an event's control names.</summary>
public class VUIEventHandler : Component, VUIHandler
{
    public VUI[] targets = [];

    protected override void OnWake()
    {
        foreach (var root in targets)
            root.SetHandler(this);
    }

    public virtual void HandleEvent(VUIControl control, int eventType, float wparam, float lparam, object? data)
    {
        if (control.invokeOnEvent)
            VUITool.VUIControlEventInvoke(control, [control, eventType, wparam, lparam, data]);
    }
}

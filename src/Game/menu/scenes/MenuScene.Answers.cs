namespace Zelko;

/// <summary>A menu's controller, which hears the data server's answers of one class for as long as it lives.</summary>
public abstract class MenuScene<TAnswer> : MenuScene
{
    protected override void OnWake()
    {
        VUIDataServer.Instance().Initialize();
        EventCenter.EventCenter.Instance.Register<TAnswer>(VUIEvent_SetUIInfo);
    }

    protected override void OnDestroy()
    {
        EventCenter.EventCenter.Instance.Unregister<TAnswer>(VUIEvent_SetUIInfo);
        base.OnDestroy();
    }

    /// <summary>Sends a request; its answers have been handled when this returns.</summary>
    public void Publish<TRequest>(TRequest request) => EventCenter.EventCenter.Instance.Publish(this, request);

    protected abstract void VUIEvent_SetUIInfo(object? sender, TAnswer answer);
}

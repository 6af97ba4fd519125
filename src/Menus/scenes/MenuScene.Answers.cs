namespace Zelko;

/// <summary>A menu's controller, which asks the data server and hears its answers of one class for as long as it lives.</summary>
public abstract class MenuScene<TKind, TAnswer> : MenuScene where TKind : struct, Enum where TAnswer : MenuAnswer<TKind>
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

    /// <summary>Publishes a plain request of this menu's class.</summary>
    public abstract void Send(TKind type, int wparam = 0, int lparam = 0);

    protected void SendOnClick(int eventType, TKind type, string sound = ButtonSound)
    {
        if (Clicked(eventType, sound))
            Send(type);
    }

    void VUIEvent_SetUIInfo(object? sender, TAnswer answer)
    {
        var exit = ExitOf(answer.name);
        if (exit == VUISceneType.None)
        {
            OnAnswer(answer);
            OnRefused(answer.false_type, answer.wparam);
        }
        else if (answer.control_success)
        {
            DoSceneChange(answer.wparam, exit.ToString());
        }
        else
        {
            OnExitRefused(answer);
        }
    }

    /// <summary>Where a request leads unless its answer names another scene; None for a request that is no way out.</summary>
    protected virtual VUISceneType ExitOf(TKind type) => VUISceneType.None;

    /// <summary>Takes every answer but those to the ways out. When a balance fell short, the player is told of it next.</summary>
    protected abstract void OnAnswer(TAnswer answer);

    protected virtual void OnExitRefused(TAnswer answer)
    {
        if (!is_fade_out)
            m_fade.FadeIn();
    }
}

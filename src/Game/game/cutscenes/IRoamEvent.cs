namespace Zelko;

/// <summary>A hook that hears the start and the end of the cut-scene, or of the camera move, on whose node it sits.</summary>
public interface IRoamEvent
{
    void OnRoamTrigger();

    void OnRoamStop();
}

/// <summary>A part of a cut-scene that tells the hooks on its node, in their order, when it starts and stops.</summary>
public abstract class RoamEventSource : Component
{
    public void Trigger() => Node.GetAll<IRoamEvent>().ForEach(hook => hook.OnRoamTrigger());

    public void Stop() => Node.GetAll<IRoamEvent>().ForEach(hook => hook.OnRoamStop());
}

/// <summary>Tells the order, once, that the move on this node has ended.</summary>
public class RoamOrderEvent : Component, IRoamEvent
{
    public required RoamOrder m_order;

    public void OnRoamTrigger() { }

    public void OnRoamStop()
    {
        m_order.Next();
        Discard();
    }
}

/// <summary>Passes the start and the end of a cut-scene on to two callbacks.</summary>
public class iOnOrderEvent : Component, IRoamEvent
{
    public delegate void OnOrderStop();

    public OnOrderStop? m_OrderStartFunc;
    public OnOrderStop? m_OrderStopFunc;

    public void OnRoamTrigger() => m_OrderStartFunc?.Invoke();

    public void OnRoamStop() => m_OrderStopFunc?.Invoke();
}

/// <summary>Fades the picture in at the start and out at the end, with the HUD's mask.</summary>
public class CameraFadeEvent : Component, IRoamEvent
{
    public bool isFadeIn;
    public float fadeInTime;
    public bool isFadeOut;
    public float fadeOutTime;

    static iGameUIBase? Hud => iGameApp.GetInstance().m_GameScene?.GetGameUI();

    public void OnRoamTrigger()
    {
        if (isFadeIn)
            Hud?.FadeIn(fadeInTime);
    }

    public void OnRoamStop()
    {
        if (isFadeOut)
            Hud?.FadeOut(fadeOutTime);
    }
}

/// <summary>Logs the start and the end.</summary>
public class RoamEvent : Component, IRoamEvent
{
    public void OnRoamTrigger() => Log.Info($"{Node.Name}:RoamTrigger");

    public void OnRoamStop() => Log.Info($"{Node.Name}:RoamStop");
}

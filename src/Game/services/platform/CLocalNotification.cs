namespace Zelko;

/// <summary>Reminders that invite the player back while the game is not running.</summary>
public sealed class CLocalNotification
{
    static iLocalNotification m_LocalNotification => Singles.OnNode<iLocalNotification>("_LocalNotification");

    public static CLocalNotification GetInstance() => Single<CLocalNotification>.Get(made => made.Initialize());

    /// <summary>Cancels what the game registered before, and empties the queue.</summary>
    public void Initialize()
    {
        m_LocalNotification.UnRegister();
        m_LocalNotification.Clear();
    }

    /// <summary>Queues a reminder; its delay counts from each moment at which the game is minimised or closed.</summary>
    public void AddLocalNotification(string sText, float fSeconds) => m_LocalNotification.Add(sText, fSeconds);

    /// <summary>Registers one reminder at once, without queueing it.</summary>
    public void Register(string sText, float fSeconds) => m_LocalNotification.Register(sText, fSeconds);

    public void ClearLocalNotification() => m_LocalNotification.Clear();
}

/// <summary>Holds the queued reminders and hands them to the platform. The desktop schedules none, so they are only logged.</summary>
public sealed class iLocalNotification : Component
{
    public sealed record CLocalNotifyInfo(string alerbody, float time);

    readonly List<CLocalNotifyInfo> m_ltLocalNotifyInfo = [];

    protected override void OnPause(bool paused)
    {
        if (paused)
            Register();
    }

    protected override void OnQuit() => Register();

    public void Add(string sText, float fSeconds) => m_ltLocalNotifyInfo.Add(new CLocalNotifyInfo(sText, fSeconds));

    public void Clear() => m_ltLocalNotifyInfo.Clear();

    /// <summary>Registers the whole queue, which stays as it is.</summary>
    public void Register() => m_ltLocalNotifyInfo.ForEach(reminder => Register(reminder.alerbody, reminder.time));

    public void Register(string sText, float fSeconds) =>
        Log.Info($"register local notification :{sText}  lefttime:{MyUtils.TimeToString(fSeconds)}");

    public void UnRegister() => Log.Info("unregister local notifications");
}

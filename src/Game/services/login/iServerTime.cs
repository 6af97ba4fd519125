/*
 * Fetches the server's clock and hands it to the caller through callbacks. GetServerTime stores
 * the pair and sends the command; the reply arrives at OnGetServerTimeRequest, which calls one of
 * the two.
 */
using System.Text.Json;

namespace Zelko;

/// <summary>Asks the server for its time, in Unix seconds, so that what depends on the date need not trust this machine's clock.</summary>
public sealed class iServerTime : ServerService
{
    Action<double>? m_OnServerTimeSuccess;
    Action? m_OnServerTimeFailed;

    public static iServerTime GetInstance() => Singles.OnNode<iServerTime>("_iServerTime");

    /// <summary>
    /// One pair of callbacks is held, so a later call replaces it, and a reply still on its way
    /// then goes to the newer pair.
    /// </summary>
    public void GetServerTime(Action<double>? onSuccess, Action? onFailed)
    {
        (m_OnServerTimeSuccess, m_OnServerTimeFailed) = (onSuccess, onFailed);
        SendGetServerTimeRequest();
    }

    public void SendGetServerTimeRequest() =>
        Send("groovy", JsonSerializer.Serialize(new { cmd = "GetServerTime" }), nameof(OnGetServerTimeRequest));

    public void OnGetServerTimeRequest(int taskId, int result, string server, string action, string response, string? param)
    {
        Log.Info($"OnGetServerTimeRequest result = {result}");
        var reply = JsonReply.Parse(response);
        // The reply's text decides, as result is only logged: code 0 with a numeric time succeeds,
        // code 0 without one fails.
        if ((reply.Code == JsonReply.Success || reply["code"].Number == 0) && reply["time"].Number is { } time)
            OnSuccess(time);
        else
            OnFailed();
    }

    public void OnSuccess(double time) => m_OnServerTimeSuccess?.Invoke(time);

    public void OnFailed() => m_OnServerTimeFailed?.Invoke();
}

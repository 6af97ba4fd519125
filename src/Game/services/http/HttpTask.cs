using System.Text;

namespace Zelko;

/// <summary>What a receiver is told of its request.</summary>
public static class kHttpResult
{
    public const int Received = 0;
    public const int NotStarted = -1;
    public const int Error = -4;
    public const int TimedOut = -6;
}

/// <summary>A request in flight. Bodies and queries hold saves and the like, so the log gets only routes and sizes.</summary>
sealed class HttpTask
{
    /// <summary>The method that takes the reply, by the names of its node, its component and itself.</summary>
    public sealed record Receiver(string m_gameObjectName, string m_componentName, string m_functionName, string? m_param);

    readonly int m_taskId;
    readonly HttpClient.ServerInfo m_server;
    readonly string m_action;
    readonly Receiver m_receiver;

    /// <summary>The deadline, in real seconds since the start.</summary>
    readonly float m_timeout;

    readonly WebRequest? m_www;
    bool m_complete;
    int m_result = kHttpResult.NotStarted;
    string m_response = "";

    public HttpTask(int taskId, HttpClient.ServerInfo server, string action, string request, Receiver receiver)
    {
        (m_taskId, m_server, m_action, m_receiver) = (taskId, server, action, receiver);
        m_timeout = server.timeout < 0 ? float.PositiveInfinity : Clock.Real + server.timeout;
        if (!AccountServer.Allows(server.url))
        {
            Log.Warning($"{Address} is refused: it is no web address, or less safe than the server's own");
            Complete(kHttpResult.NotStarted);
            return;
        }

        byte[] body = Encoding.UTF8.GetBytes(request);
        if (Key is { } key)
            body = XXTEAUtils.Encrypt(body, key) ?? [];
        Log.Info($"{Address} ....  requestdata length = {body.Length}");
        m_www = WebRequest.Post($"{server.url}?action={action}", body, AccountServer.Secret);
    }

    string Address => $"{m_server.url}?action={m_action.Split('&')[0]}";

    byte[]? Key => string.IsNullOrEmpty(m_server.key) ? null : Encoding.UTF8.GetBytes(m_server.key);

    /// <summary>Looks at the request once; true when the task is complete.</summary>
    public bool Run()
    {
        if (m_complete)
            return true;

        if (Clock.Real > m_timeout)
            Fail(kHttpResult.TimedOut, "no reply in time");
        else if (m_www is { IsDone: true, Error: { } error })
            Fail(kHttpResult.Error, error);
        else if (m_www is { IsDone: true })
            Read(m_www.Bytes);
        return m_complete;
    }

    public void Await(TimeSpan longest) => m_www?.Await(longest);

    public void Stop() => m_www?.Dispose();

    public void Complete(int result) => (m_result, m_complete) = (result, true);

    /// <summary>A receiver that is gone hears nothing.</summary>
    public void FireCallback() => Scenes.Find(m_receiver.m_gameObjectName)?.Get(m_receiver.m_componentName)?.Call(
        m_receiver.m_functionName, m_taskId, m_result, m_server.server, m_action, m_response, m_receiver.m_param);

    void Read(byte[] reply)
    {
        if (Key is { } key && reply.Length > 0)
            reply = XXTEAUtils.Decrypt(reply, key) ?? [];
        m_response = Encoding.UTF8.GetString(reply);
        Complete(kHttpResult.Received);
    }

    void Fail(int result, string reason)
    {
        Log.Warning($"error url = {Address}: {reason}");
        Complete(result);
    }
}

using System.Diagnostics;

namespace Zelko;

/// <summary>The transport of the online services: named servers, posted requests, and replies handed over in a frame.</summary>
public sealed class HttpClient : Component, IDisposable
{
    /// <summary>The seconds after which the services give a request up.</summary>
    public const float UsualTimeOut = 10;

    /// <summary>A negative time-out means none; without a key, bodies are plain.</summary>
    public sealed record ServerInfo(string server, string url, float timeout, string? key);

    readonly Dictionary<string, ServerInfo> m_serverInfoMap = [];
    readonly SortedDictionary<int, HttpTask> m_httpTaskMap = [];
    int m_taskId = 1;

    public static HttpClient Instance => Singles.OnNode<HttpClient>("_HttpClient");

    protected override void OnFrame() => HandleResponse();

    public void AddServer(string server, string url, float timeOut, string? key)
    {
        Log.Info($"AddServer {server} {url} {timeOut}");
        m_serverInfoMap[server] = new(server, url, timeOut, key);
    }

    /// <summary>Like <see cref="AddServer"/>, but silent for a name that is known.</summary>
    public void SetServer(string server, string url, float timeOut, string? key)
    {
        if (m_serverInfoMap.ContainsKey(server))
            m_serverInfoMap[server] = new(server, url, timeOut, key);
        else
            AddServer(server, url, timeOut, key);
    }

    public ServerInfo? GetServer(string server) => m_serverInfoMap.GetValueOrDefault(server);

    /// <summary>Posts a body, and gives the id of its task.</summary>
    /// <remarks>The named method gets task id, <see cref="kHttpResult"/>, server, action, response and param.</remarks>
    public int SendRequest(string server, string action, string body, string node, string component, string method, string? param)
    {
        var target = GetServer(server) ?? new(server, url: "", timeout: -1, key: null);
        m_httpTaskMap[m_taskId] = new HttpTask(m_taskId, target, action, body, new(node, component, method, param));
        return m_taskId++;
    }

    /// <summary>Delivers the tasks that are complete. A receiver may send and cancel others.</summary>
    public void HandleResponse()
    {
        if (m_httpTaskMap.Count == 0)
            return;

        foreach (var (id, task) in m_httpTaskMap.Where(pending => pending.Value.Run()).ToList())
            if (CancelTask(id))
                task.FireCallback();
    }

    /// <summary>Drops a task without a word to its receiver; false when it was not pending.</summary>
    public bool CancelTask(int taskId)
    {
        bool wasPending = m_httpTaskMap.Remove(taskId, out var task);
        task?.Stop();
        return wasPending;
    }

    /// <summary>For what no later frame could do: delivers replies, also to requests that those lead to, until the time is up.</summary>
    public void Drain(TimeSpan longest)
    {
        var waited = Stopwatch.StartNew();
        while (m_httpTaskMap.Count > 0 && longest - waited.Elapsed is { Ticks: > 0 } left)
        {
            m_httpTaskMap.First().Value.Await(left);
            HandleResponse();
        }
    }

    public void Dispose()
    {
        foreach (int id in m_httpTaskMap.Keys.ToList())
            CancelTask(id);
    }
}

namespace Zelko;

/// <summary>One request with a receiver of its own, which calls back and is gone.</summary>
public sealed class iServerHttp : Component
{
    const uint LastNumber = 4_200_000_000;

    sealed class Counter
    {
        public uint m_nServerHttpObjCount = 1;
    }

    Action<string>? m_OnSuccess;
    Action<int>? m_OnFailed;

    /// <summary>Does nothing without an address. The callbacks get the reply's text, or a <see cref="kHttpResult"/>.</summary>
    public static void SendRequest(
        string url, float timeout, string? key, string action, string data, Action<string>? onSuccess, Action<int>? onFailed)
    {
        if (url == "")
            return;

        ref uint count = ref Single<Counter>.Instance.m_nServerHttpObjCount;
        var node = new SceneNode($"_iServerHttp{count}");
        count = count < LastNumber ? count + 1 : 0;
        node.KeepAcrossScenes();
        node.Add(new iServerHttp { m_OnSuccess = onSuccess, m_OnFailed = onFailed });

        HttpClient.Instance.SetServer(url + action, url, timeout, key);
        HttpClient.Instance.SendRequest(url + action, action, data, node.Name, nameof(iServerHttp), nameof(OnRequestResult), "");
    }

    public void OnRequestResult(int taskId, int result, string server, string action, string response, string? param)
    {
        Log.Info($"OnRequestResult {result} {action} {response.Length} characters");
        Node.Destroy();
        if (result == kHttpResult.Received)
            m_OnSuccess?.Invoke(response);
        else
            m_OnFailed?.Invoke(result);
    }
}

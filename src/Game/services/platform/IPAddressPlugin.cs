namespace Zelko;

/// <summary>Logs what a web page says of this machine's public address. No such page is built in.</summary>
public sealed class IPAddressPlugin : Component
{
    public static IPAddressPlugin GetInstance() => Singles.OnNode<IPAddressPlugin>("_IPAddressPlugin");

    /// <summary>"Reqest" is "request".</summary>
    public void SendIPReqest(string page) => Run(Ask(page));

    static IEnumerable<Wait> Ask(string page)
    {
        using var request = WebRequest.Post(page, [], contentType: "application/x-www-form-urlencoded");
        float deadline = Clock.Real + HttpClient.UsualTimeOut;
        yield return Wait.Until(() => request.IsDone || Clock.Real >= deadline);

        if (request is { IsDone: true, Error: null })
            Log.Info(request.Text);
        else
            Log.Warning($"SendIPReqest exception {request.Error}");
    }
}

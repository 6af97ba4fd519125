namespace Zelko;

/// <summary>Logs what a web page says of this machine's public address. No such page is built in.</summary>
public sealed class IPAddressPlugin : Component
{
    public static IPAddressPlugin GetInstance() => Singles.OnNode<IPAddressPlugin>("_IPAddressPlugin");

    /// <summary>"Reqest" is "request".</summary>
    public void SendIPReqest(string page) => Run(WebRequest.Post(page, [], contentType: "application/x-www-form-urlencoded")
        .Finish(Log.Info, error => Log.Warning($"SendIPReqest exception {error}")));
}

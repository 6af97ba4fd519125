namespace Zelko;

/// <summary>Carries requests to named servers, and hands each reply to a method that the request names.</summary>
public interface IHttpTransport
{
    /// <summary>Registers a server; with a key its bodies are enciphered.</summary>
    void AddServer(string server, string url, float timeOut, string? key);

    /// <summary>Posts a body and returns the id of the task. The reply goes to that method of that component on that node.</summary>
    int SendRequest(string server, string action, string body, string node, string component, string method, string? param);
}

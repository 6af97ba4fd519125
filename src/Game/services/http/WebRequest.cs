using System.Net.Http;
using System.Text;
using System.Threading.Tasks;

namespace Zelko;

/// <summary>One HTTP request that runs on other threads, name lookup and all, and is only looked at by the frame.</summary>
public sealed class WebRequest : IDisposable
{
    /// <summary>A class of its own, so that its slow set-up runs with the first request and not in a frame.</summary>
    static class Shared
    {
        const int LargestReply = 8 << 20;

        /// <summary>
        /// After this the game ends an idle connection. The server must not do so first, or what is sent just then would be lost. And all
        /// players behind one address, such as a school's, share the connections that the server grants it.
        /// </summary>
        static readonly TimeSpan LongestIdle = TimeSpan.FromSeconds(2);

        // A redirect or a proxy would show the player's secret to a host that it was not made for.
        public static readonly System.Net.Http.HttpClient Web =
            new(new SocketsHttpHandler
            {
                AllowAutoRedirect = false,
                UseProxy = false,
                UseCookies = false,
                PooledConnectionIdleTimeout = LongestIdle,
            })
            {
                Timeout = Timeout.InfiniteTimeSpan,
                MaxResponseContentBufferSize = LargestReply,
            };
    }

    readonly CancellationTokenSource abort = new();
    readonly Task<byte[]> reply;

    WebRequest(string url, Action<HttpRequestMessage>? prepare)
    {
        var token = abort.Token;
        reply = Browser.IsWebAddress(url)
            ? Task.Run(() => Send(url, prepare, token))
            : Task.FromException<byte[]>(new UriFormatException("that is no web address"));
    }

    public bool IsDone => reply.IsCompleted;

    /// <summary>Why a request that is done has failed, an error status included; null when it has not.</summary>
    /// <remarks>Only the innermost exception tells what is wrong with a certificate.</remarks>
    public string? Error => reply.IsCanceled ? "cancelled" : reply.Exception?.InnerException!.GetBaseException().Message;

    /// <summary>The server was there, but could not prove by a certificate who it is.</summary>
    public bool IsUntrusted =>
        reply.Exception?.InnerException is HttpRequestException { HttpRequestError: HttpRequestError.SecureConnectionError };

    public byte[] Bytes => reply.IsCompletedSuccessfully ? reply.Result : [];
    public string Text => Encoding.UTF8.GetString(Bytes);

    public static WebRequest Get(string url) => new(url, null);

    /// <summary>Fetches a file. The number behind its address keeps caches on the way from answering with an old one.</summary>
    public static WebRequest GetFresh(string url) => Get($"{url}?rand={Chance.Int(10, 99998)}");

    public static WebRequest Post(string url, byte[] body, string? secret = null, string? contentType = null) => new(url, request =>
    {
        request.Method = HttpMethod.Post;
        request.Content = new ByteArrayContent(body) { Headers = { ContentType = contentType == null ? null : new(contentType) } };
        request.Headers.Authorization = secret == null ? null : new("Bearer", secret);
    });

    /// <summary>The steps that wait for the reply, for so many seconds at most, and end in one of the callbacks.</summary>
    public IEnumerable<Wait> Finish(Action<string> onText, Action<string> onError, float timeout = HttpClient.UsualTimeOut)
    {
        float deadline = Clock.Real + timeout;
        yield return Wait.Until(() => IsDone || Clock.Real >= deadline);

        string? error = IsDone ? Error : "no reply in time";
        Dispose();
        if (error == null)
            onText(Text);
        else
            onError(error);
    }

    /// <summary>Holds up the caller, which only a game that is closing can afford.</summary>
    public void Await(TimeSpan longest) => Task.WaitAny([reply], longest);

    public void Dispose() => abort.Cancel();

    static async Task<byte[]> Send(string url, Action<HttpRequestMessage>? prepare, CancellationToken abort)
    {
        using var request = new HttpRequestMessage(HttpMethod.Get, url);
        prepare?.Invoke(request);
        using var response = await Shared.Web.SendAsync(request, abort);
        return await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(abort);
    }
}

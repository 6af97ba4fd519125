using System.Net.Sockets;
using System.Runtime.InteropServices;

namespace Zelko.VNetSdk;

/// <summary>A TCP connection that is polled. Only the look-up and the connect run on other threads.</summary>
public sealed class SocketLink : IByteLink
{
    /// <summary>A server that has let this much pile up reads no more.</summary>
    const int MostUnsent = 256 << 10;

    readonly Socket socket = new(SocketType.Stream, ProtocolType.Tcp);
    readonly System.Threading.Tasks.Task<bool> connecting;
    readonly List<byte> unsent = [];
    bool isClosed;

    public SocketLink(string host, int port) => connecting = Connect(host, port);

    public LinkState State => isClosed ? LinkState.Closed
        : !connecting.IsCompleted ? LinkState.Connecting
        : connecting.Result ? LinkState.Open
        : LinkState.Closed;

    async System.Threading.Tasks.Task<bool> Connect(string host, int port)
    {
        try
        {
            await socket.ConnectAsync(host, port).ConfigureAwait(false);
            socket.NoDelay = true;
            socket.Blocking = false;
            return true;
        }
        catch (Exception error) when (error is SocketException or ArgumentException or ObjectDisposedException)
        {
            return false;
        }
    }

    public int Read(Span<byte> buffer)
    {
        if (State != LinkState.Open)
            return 0;

        int count = socket.Receive(buffer, SocketFlags.None, out var result);
        if (count <= 0 && result != SocketError.WouldBlock)
            Dispose();
        return Math.Max(count, 0);
    }

    public void Write(ReadOnlySpan<byte> bytes) => unsent.AddRange(bytes);

    public void Flush()
    {
        if (unsent.Count == 0 || State != LinkState.Open)
            return;

        int count = socket.Send(CollectionsMarshal.AsSpan(unsent), SocketFlags.None, out var result);
        unsent.RemoveRange(0, Math.Max(count, 0));
        if (result is not (SocketError.Success or SocketError.WouldBlock) || unsent.Count > MostUnsent)
            Dispose();
    }

    public void Dispose()
    {
        isClosed = true;
        socket.Dispose();
    }
}

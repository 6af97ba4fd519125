using System.IO.Pipelines;
using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;

namespace Zelko.Server;

/// <summary>
/// The sockets of both ports. One connection too many is closed before the next is accepted, so that no flood can open more files than were
/// set aside: without a free one the database would fail, and accepting would be tried again without end.
/// </summary>
sealed class LimitedSockets(SocketTransportOptions options, Action<string> log) : IConnectionListenerFactory
{
    const int MostPlayers = 10_000;
    const int Ports = 2;

    /// <summary>For the database's own connections, and for the parts of the program that are loaded when they are first used.</summary>
    const int FilesKept = 80;

    readonly SocketTransportFactory sockets = new(Options.Create(options), NullLoggerFactory.Instance);

    /// <summary>How many can play at once: whoever does has a connection to each port. Known from the first port on.</summary>
    public int Players { get; private set; }

    public async ValueTask<IConnectionListener> BindAsync(EndPoint endpoint, CancellationToken cancellationToken = default)
    {
        if (Players == 0)
            Players = Math.Min((OpenFiles.Free - FilesKept) / Ports, MostPlayers);
        if (Players < ConnectionLimit.FewestAddresses)
            throw new StartFailure("the server may open too few files to take players; start it after \"ulimit -n 1024\"");

        var listener = await sockets.BindAsync(endpoint, cancellationToken);
        return new Listener(listener, new ConnectionLimit($"port {(listener.EndPoint as IPEndPoint)?.Port}", Players, log));
    }

    sealed class Listener(IConnectionListener inner, ConnectionLimit limit) : IConnectionListener
    {
        public EndPoint EndPoint => inner.EndPoint;

        public async ValueTask<ConnectionContext?> AcceptAsync(CancellationToken cancellationToken = default)
        {
            while (await inner.AcceptAsync(cancellationToken) is { } connection)
            {
                var from = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.None;
                if (limit.TryAdd(from, ServerClock.Now))
                    return new Counted(connection, () => limit.Remove(from));

                connection.Abort();
                await connection.DisposeAsync();
            }
            return null;
        }

        public ValueTask UnbindAsync(CancellationToken cancellationToken = default) => inner.UnbindAsync(cancellationToken);

        public ValueTask DisposeAsync() => inner.DisposeAsync();
    }

    /// <summary>A connection that tells when its file is closed.</summary>
    sealed class Counted(ConnectionContext inner, Action closed) : ConnectionContext
    {
        public override IDuplexPipe Transport { get => inner.Transport; set => inner.Transport = value; }
        public override string ConnectionId { get => inner.ConnectionId; set => inner.ConnectionId = value; }
        public override IFeatureCollection Features => inner.Features;
        public override IDictionary<object, object?> Items { get => inner.Items; set => inner.Items = value; }
        public override EndPoint? LocalEndPoint { get => inner.LocalEndPoint; set => inner.LocalEndPoint = value; }
        public override EndPoint? RemoteEndPoint { get => inner.RemoteEndPoint; set => inner.RemoteEndPoint = value; }
        public override CancellationToken ConnectionClosed { get => inner.ConnectionClosed; set => inner.ConnectionClosed = value; }

        public override void Abort(ConnectionAbortedException abortReason) => inner.Abort(abortReason);

        public override async ValueTask DisposeAsync()
        {
            try
            {
                await inner.DisposeAsync();
            }
            finally
            {
                closed();
            }
        }
    }
}

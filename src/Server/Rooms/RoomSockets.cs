using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Connections.Features;

namespace Zelko.Server;

/// <summary>The thin shell between Kestrel's connections and the <see cref="RoomServer"/>.</summary>
sealed class RoomSockets(RoomServer rooms, Action<string> log) : ConnectionHandler
{
    /// <summary>A client that lets this much pile up unsent is closed, so that it holds up nobody else.</summary>
    public const int MostUnsentBytes = 256 << 10;

    public const int MostUnreadBytes = 64 << 10;

    /// <summary>Bytes are handed over in small pieces, so that a flood is slowed before much of it has been inflated.</summary>
    const int PieceSize = 1024;

    public override async Task OnConnectedAsync(ConnectionContext connection)
    {
        var link = new Link(connection);
        var client = rooms.Connect(link, ServerClock.Now, (connection.RemoteEndPoint as IPEndPoint)?.Address);
        var lifetime = connection.Features.Get<IConnectionLifetimeNotificationFeature>();
        using var onStop = lifetime?.ConnectionClosedRequested.Register(link.Close);
        try
        {
            await Read(connection, client);
        }
        catch (Exception error)
        {
            // A broken or aborted connection is one more way of leaving.
            if (error is not (IOException or OperationCanceledException))
                log($"user {client.Id} was lost to {error}");
        }
        finally
        {
            rooms.Disconnect(client);
            link.Close();
        }
    }

    async Task Read(ConnectionContext connection, Client client)
    {
        var input = connection.Transport.Input;
        while (!client.IsGone && await input.ReadAsync() is { Buffer: { IsEmpty: false } unread })
        {
            var piece = unread.First[..Math.Min(unread.First.Length, PieceSize)];
            var pause = rooms.Receive(client, piece.Span, ServerClock.Now);
            input.AdvanceTo(unread.GetPosition(piece.Length));
            if (pause > TimeSpan.Zero)
                await Task.Delay(pause, connection.ConnectionClosed);
        }
    }

    public async Task SweepUntil(CancellationToken stop)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromSeconds(1));
        using var onStop = stop.Register(timer.Dispose);
        while (await timer.WaitForNextTickAsync(CancellationToken.None))
            rooms.Sweep(ServerClock.Now);
    }

    sealed class Link(ConnectionContext connection) : IClientLink
    {
        readonly Lock gate = new();
        bool isClosed;

        public void Send(byte[] bytes)
        {
            using var held = gate.EnterScope();
            if (!isClosed && !TryWrite(bytes))
                Close();
        }

        /// <summary>The caller may be another member, under the room's lock: it must not wait, nor meet this socket's fault.</summary>
        bool TryWrite(byte[] bytes)
        {
            try
            {
                // A write waits only when too much is unsent.
                var written = connection.Transport.Output.WriteAsync(bytes);
                return written.IsCompletedSuccessfully;
            }
            catch (Exception error) when (error is IOException or SocketException)
            {
                return false;
            }
        }

        public void Close()
        {
            using var held = gate.EnterScope();
            if (!isClosed)
                connection.Abort();
            isClosed = true;
        }
    }
}

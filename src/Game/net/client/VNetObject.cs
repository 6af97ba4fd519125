using System.Net;
using System.Net.Sockets;
using Zelko.VNetSdk.BinaryProtocol;

namespace Zelko.VNetSdk;

/// <summary>The client side of a connection to the room server. Whatever it learns, it tells its listeners inside its update.</summary>
public sealed partial class VNetObject : VDispatchable
{
    public enum STATUS { kReady, kConnecting, kConnected, kClosed }

    public const int DefaultBufferSize = 32768;

    /// <summary>An update handles no more than the ring holds, so that a backlog is spread over several frames.</summary>
    const int RingSize = 512;

    const float LongestConnect = 10;

    readonly record struct Event(Event.TYPE m_type, Packet? m_packet = null)
    {
        public enum TYPE { kUnknown, kConnected, kPacked, kConnectTimeout, kDisconnect, kSystemClose }
    }

    readonly Func<string, int, IByteLink> m_OpenLink;
    readonly byte[] m_RecvDataBuffer = new byte[DefaultBufferSize];
    readonly CircleBuffer<Event> m_EventQueue = new(RingSize);
    STATUS m_Status;
    IByteLink? m_socket;

    /// <summary>Each connection begins with a new one.</summary>
    PacketCutter m_Cutter = null!;

    /// <summary>The bytes at the front of the buffer for whose packets the ring had no room.</summary>
    int m_iRcvLength;

    float m_fConnectDeadline;

    public VNetObject(Func<string, int, IByteLink> openLink)
    {
        m_OpenLink = openLink;
        Dispatcher = new VEventDispatcher(this);
        Initialize();

        // The cipher's tables take two frames' time to make.
        System.Threading.Tasks.Task.Run(static () => HeaderCipher.Shared);
    }

    public VEventDispatcher Dispatcher { get; }
    public VNetRoom? CurRoom { get; set; }

    /// <summary>The user that the server has logged in.</summary>
    public VNetUser? Myself { get; set; }

    /// <summary>Forgets all that the last connection has left behind.</summary>
    public void Initialize()
    {
        m_EventQueue.Clear();
        CurRoom = null;
        Myself = null;
        ResetHeartBeat();
    }

    public STATUS GetStatus() => m_Status;

    public bool IsContected() => m_Status == STATUS.kConnected;

    public void AddEventListener(VNetEventSystem id, EventListenerDelegate listener) => Dispatcher.AddEventListener(id, listener);

    public void AddEventListener(VNetEventRoom id, EventListenerDelegate listener) => Dispatcher.AddEventListener(id, listener);

    public void RemoveEventListener(VNetEventSystem id, EventListenerDelegate listener) => Dispatcher.RemoveEventListener(id, listener);

    public void RemoveEventListener(VNetEventRoom id, EventListenerDelegate listener) => Dispatcher.RemoveEventListener(id, listener);

    public void RemoveAllEventListeners() => Dispatcher.RemoveAll();

    /// <summary>The host's first address, or an empty text. The caller waits for the look-up, which a frame cannot afford.</summary>
    public string GetHostAddresses(string host)
    {
        try
        {
            if (Dns.GetHostAddresses(host) is [var first, ..])
                return first.ToString();
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            Log.Warning($"cannot look up {host}: {error.Message}");
        }

        Raise(VNetEventSystem.GetHostAddresses_Error);
        return "";
    }

    public void Connect(string host, int port)
    {
        Log.Info($"connect m_Status {m_Status}");
        if (m_Status != STATUS.kReady)
            return;

        Initialize();
        m_Status = STATUS.kConnecting;
        m_fConnectDeadline = Clock.Real + LongestConnect;
        m_socket = m_OpenLink(host, port);
    }

    public void Send(VNetRequest? request)
    {
        if (request?.Message is { } packet)
            SendPacket(packet);
    }

    public void SendPacket(Packet packet)
    {
        if (IsContected())
            m_socket?.Write(HeaderCipher.Shared.Seal(packet));
        else
            Log.Info($"Send Error, STATUS.kConnected:{m_Status}");
    }

    /// <summary>Lets all that was sent in this frame leave together.</summary>
    public void Flush() => m_socket?.Flush();

    /// <summary>Ends the connection; the next update tells of it and makes the client ready again, as does a second close.</summary>
    public void Close()
    {
        if (m_Status is STATUS.kReady or STATUS.kClosed)
        {
            m_Status = STATUS.kReady;
            return;
        }

        Log.Info($"close m_Status {m_Status}");
        Flush();
        DropLink(STATUS.kClosed);
        m_EventQueue.write(new(Event.TYPE.kDisconnect));
    }

    /// <summary>Ends the connection at once and tells nobody.</summary>
    public void Abort() => DropLink(STATUS.kReady);

    void DropLink(STATUS status)
    {
        m_socket?.Dispose();
        m_socket = null;
        m_EventQueue.Clear();
        m_Status = status;
    }

    public void Update()
    {
        if (m_socket is { } link)
            Poll(link);
        while (m_EventQueue.read(out var next))
            Handle(next);
        if (IsContected())
            StepHeartBeat();
    }

    void Poll(IByteLink link)
    {
        if (m_Status == STATUS.kConnected)
            Receive(link);
        else if (link.State == LinkState.Open)
            m_EventQueue.write(new(Event.TYPE.kConnected));
        else if (link.State == LinkState.Closed || Clock.Real > m_fConnectDeadline)
            m_EventQueue.write(new(Event.TYPE.kConnectTimeout));
    }

    void Receive(IByteLink link)
    {
        m_iRcvLength += link.Read(m_RecvDataBuffer.AsSpan(m_iRcvLength));
        ReadOnlySpan<byte> uncut = m_RecvDataBuffer.AsSpan(0, m_iRcvLength);
        while (!m_EventQueue.IsFull && m_Cutter.Cut(ref uncut) is { } packet)
            m_EventQueue.write(new(Event.TYPE.kPacked, packet));
        uncut.CopyTo(m_RecvDataBuffer);
        m_iRcvLength = uncut.Length;

        // The end of the connection waits behind the packets that came before it.
        if (m_EventQueue.IsFull)
            return;

        if (m_Cutter.IsBroken)
            Log.Warning("packet error: the room server has announced a length that no packet has");
        if (m_Cutter.IsBroken || link.State == LinkState.Closed)
            m_EventQueue.write(new(Event.TYPE.kSystemClose));
    }

    void Handle(Event happened)
    {
        switch (happened.m_type)
        {
            case Event.TYPE.kConnected: OnConnected(); break;
            case Event.TYPE.kPacked: OnPacket(happened.m_packet!); break;
            case Event.TYPE.kConnectTimeout: OnConnectTimeout(); break;
            case Event.TYPE.kDisconnect: OnClosed(); break;
            case Event.TYPE.kSystemClose: OnKilled(); break;
        }
    }

    void OnConnected()
    {
        m_Status = STATUS.kConnected;
        (m_Cutter, m_iRcvLength) = (new PacketCutter(HeaderCipher.Shared), 0);
        ResetHeartBeat();
        Raise(VNetEventSystem.CONNECTION);
    }

    void OnPacket(Packet packet)
    {
        if (Header.Of(packet) is { } header)
            Dispatcher.DispatchEvent((PROTOCOLS)header.m_sProtocol, header.m_sCmd, packet);
    }

    void OnConnectTimeout() => End(VNetEventSystem.CONNECTION_TIMEOUT);

    void OnClosed() => End(VNetEventSystem.DISCONNECT);

    void OnKilled() => End(VNetEventSystem.CONNECTION_KILLED);

    void End(VNetEventSystem how)
    {
        Abort();
        Raise(how);
    }

    void Raise(VNetEventSystem id) => Dispatcher.DispatchEvent(PROTOCOLS.sys, (int)id, null);
}

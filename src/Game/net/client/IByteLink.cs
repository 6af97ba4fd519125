namespace Zelko.VNetSdk;

public enum LinkState { Connecting, Open, Closed }

/// <summary>A stream of bytes to the room server that never makes its caller wait: a socket in play, memory in tests.</summary>
public interface IByteLink : IDisposable
{
    LinkState State { get; }

    /// <summary>Takes what has arrived, as far as it fits, and tells how many bytes that were.</summary>
    int Read(Span<byte> buffer);

    /// <summary>The bytes may wait for the next <see cref="Flush"/>.</summary>
    void Write(ReadOnlySpan<byte> bytes);

    void Flush();
}

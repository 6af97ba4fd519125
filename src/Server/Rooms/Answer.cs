using RoomInfo = Zelko.VNetSdk.RoomDragListResCmd.RoomInfo;

namespace Zelko.Server;

/// <summary>A reply or notice being written, field after field.</summary>
sealed class Answer(CMD command, PROTOCOLS protocol = PROTOCOLS.room)
{
    readonly Packer body = new();

    /// <summary>A room notice that holds numbers only.</summary>
    public static byte[]? Of(CMD command, params ReadOnlySpan<int> numbers) => new Answer(command).Numbers(numbers).Seal();

    public Answer Numbers(params ReadOnlySpan<int> numbers)
    {
        body.PushNumbers(numbers);
        return this;
    }

    public Answer Time(long milliseconds)
    {
        body.PushUInt64((ulong)milliseconds);
        return this;
    }

    public Answer Text(string text)
    {
        body.PushString(text);
        return this;
    }

    public Answer Object(ReadOnlySpan<byte> bytes)
    {
        body.PushField(bytes);
        return this;
    }

    public Answer Records(params IEnumerable<RoomInfo> records)
    {
        foreach (var record in records)
            record.PushTo(body);
        return this;
    }

    /// <summary>The bytes that go out, or null when they do not fit a packet.</summary>
    public byte[]? Seal() => body.MakePacket(protocol, command) is { } packet ? HeaderCipher.Shared.Seal(packet) : null;
}

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>One packet in memory, header and body. A push or pop that would pass its end does nothing and answers false.</summary>
public sealed class Packet
{
    public const int MAX_PACKET_SIZE = 4096;

    readonly byte[] TEMP_BYTE_ARRAY;
    readonly int CURRENT_LENGTH;
    int CURRENT_POSITION;

    public Packet(int length) : this(new byte[length], length, copy: false) { }

    public Packet(byte[] bytes, int length, bool copy)
    {
        TEMP_BYTE_ARRAY = copy ? bytes[..length] : bytes;
        CURRENT_LENGTH = length;
    }

    public int Length => CURRENT_LENGTH;
    public int Position { get => CURRENT_POSITION; set => CURRENT_POSITION = value; }
    public Span<byte> Bytes => TEMP_BYTE_ARRAY.AsSpan(0, CURRENT_LENGTH);

    /// <summary>"Vaild" is "valid".</summary>
    public static bool LengthIsVaild(int length) => length <= MAX_PACKET_SIZE;

    public byte[] ByteArray() => TEMP_BYTE_ARRAY;
    public bool CheckBytesLeft(int count) => BigEndian.Fits(Bytes, CURRENT_POSITION, count);

    public bool PushByte(byte value) => BigEndian.Push(Bytes, ref CURRENT_POSITION, value);
    public bool PushUInt16(ushort value) => BigEndian.Push(Bytes, ref CURRENT_POSITION, value);
    public bool PushUInt32(uint value) => BigEndian.Push(Bytes, ref CURRENT_POSITION, value);
    public bool PushUInt64(ulong value) => BigEndian.Push(Bytes, ref CURRENT_POSITION, value);

    public bool PopByte(out byte value) => BigEndian.Pop(Bytes, ref CURRENT_POSITION, out value);
    public bool PopUInt16(out ushort value) => BigEndian.Pop(Bytes, ref CURRENT_POSITION, out value);
    public bool PopUInt32(out uint value) => BigEndian.Pop(Bytes, ref CURRENT_POSITION, out value);
    public bool PopUInt64(out ulong value) => BigEndian.Pop(Bytes, ref CURRENT_POSITION, out value);

    public bool WatchUInt16(out ushort value, int position) => BigEndian.Watch(Bytes, position, out value);
    public bool WatchUInt32(out uint value, int position) => BigEndian.Watch(Bytes, position, out value);

    public bool PushByteArray(ReadOnlySpan<byte> bytes, int count)
    {
        if (!CheckBytesLeft(count))
            return false;

        bytes[..count].CopyTo(Bytes[CURRENT_POSITION..]);
        CURRENT_POSITION += count;
        return true;
    }

    public bool PopByteArray(byte[] target, int count)
    {
        if (!CheckBytesLeft(count))
            return false;

        Bytes.Slice(CURRENT_POSITION, count).CopyTo(target);
        CURRENT_POSITION += count;
        return true;
    }
}

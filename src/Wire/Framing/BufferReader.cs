using System.Text;

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>Reads what a <see cref="BufferWriter"/> wrote. A pop that would pass the end answers false.</summary>
public class BufferReader
{
    byte[] m_data = [];
    int m_offset;

    public int Offset { get => m_offset; set => m_offset = value; }

    public void SetData(byte[] data)
    {
        m_data = data;
        m_offset = 0;
    }

    public byte[] ByteArray() => m_data;
    public bool CheckBytesLeft(int count) => BigEndian.Fits(m_data, m_offset, count);

    public bool PopByte(out byte value) => BigEndian.Pop(m_data, ref m_offset, out value);
    public bool PopUInt16(out ushort value) => BigEndian.Pop(m_data, ref m_offset, out value);
    public bool PopUInt32(out uint value) => BigEndian.Pop(m_data, ref m_offset, out value);
    public bool PopUInt64(out ulong value) => BigEndian.Pop(m_data, ref m_offset, out value);

    public bool PopByteArray(byte[] target, int count)
    {
        bool whole = Take(count, out var bytes);
        bytes.CopyTo(target);
        return whole;
    }

    /// <summary>A 16-bit number as a member of an enumeration; one without a name is kept as it is.</summary>
    public bool PopEnum<T>(out T value) where T : struct, Enum
    {
        bool whole = PopUInt16(out ushort number);
        value = (T)Enum.ToObject(typeof(T), number);
        return whole;
    }

    /// <summary>A 16-bit count, then the bytes.</summary>
    public bool PopField(out ReadOnlySpan<byte> bytes)
    {
        bytes = default;
        return PopUInt16(out ushort count) && Take(count, out bytes);
    }

    public bool PopString(out string text)
    {
        bool whole = PopField(out var bytes);
        text = Encoding.ASCII.GetString(bytes);
        return whole;
    }

    /// <summary>A text in a field of that width, which ends at its first zero.</summary>
    public bool PopFixedString(out string text, int width)
    {
        bool whole = Take(width, out var bytes);
        text = Encoding.ASCII.GetString(bytes.IndexOf((byte)0) is >= 0 and var end ? bytes[..end] : bytes);
        return whole;
    }

    bool Take(int count, out ReadOnlySpan<byte> bytes)
    {
        bytes = default;
        if (!CheckBytesLeft(count))
            return false;

        bytes = m_data.AsSpan(m_offset, count);
        m_offset += count;
        return true;
    }
}

using System.Text;

namespace Zelko.VNetSdk.BinaryProtocol;

/// <summary>Appends big-endian numbers, bytes and 7-bit texts to a growing list.</summary>
public class BufferWriter
{
    protected List<byte> m_data = [];

    public void SetData(List<byte> data) => m_data = data;
    public byte[] ToByteArray() => [.. m_data];

    public void PushByte(byte value) => m_data.Add(value);
    public void PushUInt16(ushort value) => BigEndian.Append(m_data, value);
    public void PushUInt32(uint value) => BigEndian.Append(m_data, value);
    public void PushUInt64(ulong value) => BigEndian.Append(m_data, value);
    public void PushByteArray(ReadOnlySpan<byte> bytes, int count) => m_data.AddRange(bytes[..count]);

    /// <summary>The low 16 bits of each number.</summary>
    public void PushNumbers(params ReadOnlySpan<int> numbers)
    {
        foreach (int number in numbers)
            PushUInt16((ushort)number);
    }

    /// <summary>A 16-bit count, then the bytes.</summary>
    public void PushField(ReadOnlySpan<byte> bytes)
    {
        PushUInt16((ushort)bytes.Length);
        m_data.AddRange(bytes);
    }

    public void PushString(string text) => PushField(Encoding.ASCII.GetBytes(text));

    /// <summary>A text cut or padded with zeros to the width.</summary>
    public void PushFixedString(string text, int width)
    {
        byte[] bytes = Encoding.ASCII.GetBytes(text);
        Array.Resize(ref bytes, width);
        m_data.AddRange(bytes);
    }
}

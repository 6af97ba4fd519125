/*
 * Keeps a growable list of bytes and one read position over it. Writes add at the end and leave
 * the position alone, so a buffer that was just filled can be read from its start. Numbers pass
 * through BigEndian, floating ones as the integer with the same bits. Text travels as a count of
 * bytes, then its UTF-8 form.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using System.Text;

namespace Zelko.VNetSdk;

/// <summary>Big-endian bytes. Writes append; reads start at the position and throw a <see cref="TypedCodecError"/> at the end.</summary>
public sealed class ByteArray
{
    /// <summary>
    /// Counts encoded bytes, not characters: 20000 letters of two bytes each make 40000 and are
    /// refused. The limit itself is allowed and exceeds short.MaxValue, so the length must stay a
    /// ushort.
    /// </summary>
    const int MaxTextBytes = 32768;

    List<byte> content = [];
    int position;

    public ByteArray() { }

    public ByteArray(ReadOnlySpan<byte> bytes) => content.AddRange(bytes);

    /// <summary>
    /// Both directions copy, so changing the returned array does not change the buffer. Setting
    /// leaves the position as it was.
    /// </summary>
    public byte[] Bytes { get => [.. content]; set => content = [.. value]; }
    public int Length => content.Count;
    public int Position { get => position; set => position = value; }
    public int BytesAvailable => Math.Max(Length - position, 0);

    /// <summary>
    /// Points into the list's own storage, so it must not be kept across a write, which may move
    /// that storage.
    /// </summary>
    ReadOnlySpan<byte> Content => CollectionsMarshal.AsSpan(content);

    public void WriteByte(byte value) => content.Add(value);
    public void WriteByte(TypedDataType type) => content.Add((byte)type);
    public void WriteBytes(byte[] bytes) => content.AddRange(bytes);
    public void WriteBytes(byte[] bytes, int offset, int count) => content.AddRange(bytes.AsSpan(offset, count));
    public void WriteBool(bool value) => content.Add(value ? (byte)1 : (byte)0);
    public void WriteShort(short value) => BigEndian.Append(content, value);
    public void WriteUShort(ushort value) => BigEndian.Append(content, value);
    public void WriteInt(int value) => BigEndian.Append(content, value);
    public void WriteLong(long value) => BigEndian.Append(content, value);
    public void WriteFloat(float value) => WriteInt(BitConverter.SingleToInt32Bits(value));
    public void WriteDouble(double value) => WriteLong(BitConverter.DoubleToInt64Bits(value));

    public void WriteUTF(string text)
    {
        byte[] bytes = Encoding.UTF8.GetBytes(text);
        if (bytes.Length > MaxTextBytes)
            throw new TypedCodecError($"String length cannot be greater then {MaxTextBytes} !");

        WriteUShort((ushort)bytes.Length);
        WriteBytes(bytes);
    }

    public byte ReadByte() => Read<byte>();
    public byte[] ReadBytes(int count) => Take(count).ToArray();
    /// <summary>
    /// A byte other than 1 reads as false.
    /// </summary>
    public bool ReadBool() => ReadByte() == 1;
    public short ReadShort() => Read<short>();
    public ushort ReadUShort() => Read<ushort>();
    public int ReadInt() => Read<int>();
    public long ReadLong() => Read<long>();
    public float ReadFloat() => BitConverter.Int32BitsToSingle(ReadInt());
    public double ReadDouble() => BitConverter.Int64BitsToDouble(ReadLong());
    public string ReadUTF() => Encoding.UTF8.GetString(Take(ReadUShort()));

    /// <summary>Fails unless that many bytes are left, so that a count can be tested before room is made for it.</summary>
    internal void Require(int count)
    {
        if (!BigEndian.Fits(Content, position, count))
            throw PastTheEnd();
    }

    T Read<T>() where T : struct, IBinaryInteger<T> => BigEndian.Pop(Content, ref position, out T value) ? value : throw PastTheEnd();

    /// <summary>
    /// The check comes before the move, so a failed call leaves the position as it was. From
    /// position 2, a count of 3 moves it to 5 and gives bytes 2 to 4.
    /// </summary>
    ReadOnlySpan<byte> Take(int count)
    {
        Require(count);
        position += count;
        return Content.Slice(position - count, count);
    }

    TypedCodecError PastTheEnd() => new($"Read past the end of {Length} byte(s).");
}

/*
 * Turns containers into bytes. Object2Binary and Array2Binary pair the container with its type
 * code and hand it to EncodeObject, which writes the code, then a payload chosen by type; nested
 * containers come back to it through WriteElements and WriteEntries. One recursion appends to one
 * ByteArray, so the order of calls is the wire format and must match the decoding half. The
 * serializer holds no state but its list of classes.
 */
using static Zelko.VNetSdk.TypedDataType;

namespace Zelko.VNetSdk;

/// <summary>Containers to bytes and back. Every failure is a <see cref="TypedCodecError"/>.</summary>
public interface ITypedDataSerializer
{
    ByteArray Object2Binary(ITypedObject value);
    ByteArray Array2Binary(ITypedArray value);
    TypedObject Binary2Object(ByteArray data);
    TypedArray Binary2Array(ByteArray data);
}

/// <summary>The binary form that peers exchange: each value is its type code, then its payload.</summary>
/// <param name="classes">The only classes of which received bytes may make an instance.</param>
public sealed partial class DefaultTypedDataSerializer(params Type[] classes) : ITypedDataSerializer
{
    /// <summary>
    /// These keys are part of the wire format, so both peers must use the same ones. On decoding, a
    /// nested object that has both "$C" and "$F" is taken for a class instance, so ordinary data
    /// should not use the two together.
    /// </summary>
    public const string CLASS_MARKER_KEY = "$C";
    public const string CLASS_FIELDS_KEY = "$F";
    public const string FIELD_NAME_KEY = "N";
    public const string FIELD_VALUE_KEY = "V";

    /// <summary>The one that the game uses; it knows no class.</summary>
    public static DefaultTypedDataSerializer Instance { get; } = new();

    public ByteArray Object2Binary(ITypedObject value) => Encode(new(TYPED_OBJECT, value));

    public ByteArray Array2Binary(ITypedArray value) => Encode(new(TYPED_ARRAY, value));

    /// <summary>
    /// An object with the INT 5 under "a" becomes, in hex, 12 (TYPED_OBJECT), 00 01 (one entry), 00
    /// 01 61 (the key), 04 (INT), 00 00 00 05.
    /// </summary>
    static ByteArray Encode(TypedDataWrapper value)
    {
        var bytes = new ByteArray();
        EncodeObject(bytes, value);
        return bytes;
    }

    static void EncodeObject(ByteArray to, TypedDataWrapper value)
    {
        to.WriteByte(value.Type == CLASS ? TYPED_OBJECT : value.Type);
        // The code and the runtime type of the data must both fit. An INT that holds a long, or a
        // UTF_STRING that holds null, reaches the default and throws; the code byte already
        // written is lost with the buffer.
        switch (value.Type, value.data)
        {
            case (NULL, _): break;
            case (BOOL, bool flag): to.WriteBool(flag); break;
            case (BYTE, byte number): to.WriteByte(number); break;
            case (SHORT, short number): to.WriteShort(number); break;
            case (INT, int number): to.WriteInt(number); break;
            case (LONG, long number): to.WriteLong(number); break;
            case (FLOAT, float number): to.WriteFloat(number); break;
            case (DOUBLE, double number): to.WriteDouble(number); break;
            case (UTF_STRING, string text): to.WriteUTF(text); break;
            case (BOOL_ARRAY, bool[] list): WriteList(to, list, to.WriteBool); break;
            case (BYTE_ARRAY, ByteArray bytes): WriteBuffer(to, bytes); break;
            case (SHORT_ARRAY, short[] list): WriteList(to, list, to.WriteShort); break;
            case (INT_ARRAY, int[] list): WriteList(to, list, to.WriteInt); break;
            case (LONG_ARRAY, long[] list): WriteList(to, list, to.WriteLong); break;
            case (FLOAT_ARRAY, float[] list): WriteList(to, list, to.WriteFloat); break;
            case (DOUBLE_ARRAY, double[] list): WriteList(to, list, to.WriteDouble); break;
            case (UTF_STRING_ARRAY, string[] list): WriteList(to, list, to.WriteUTF); break;
            case (TYPED_ARRAY, ITypedArray array): WriteElements(to, array); break;
            case (TYPED_OBJECT, ITypedObject entries): WriteEntries(to, entries); break;
            case (CLASS, { } instance): WriteEntries(to, TypedClasses.ToObject(instance)); break;
            default: throw new TypedCodecError($"Unrecognized type in TypedObject serialization: {value.type}");
        }
    }

    /// <summary>
    /// Without the test the cast would wrap: 32768 would become -32768, which the decoder refuses
    /// as a negative size.
    /// </summary>
    static void WriteCount(ByteArray to, int count) =>
        to.WriteShort(count <= short.MaxValue ? (short)count : throw new TypedCodecError($"Overflow: {count} elements are too many."));

    static void WriteList<T>(ByteArray to, T[] list, Action<T> write)
    {
        WriteCount(to, list.Length);
        Array.ForEach(list, write);
    }

    /// <summary>
    /// Unlike the other lists, this one has an int count. The whole content goes out, whatever the
    /// inner buffer's read position.
    /// </summary>
    static void WriteBuffer(ByteArray to, ByteArray bytes)
    {
        to.WriteInt(bytes.Length);
        to.WriteBytes(bytes.Bytes);
    }

    static void WriteElements(ByteArray to, ITypedArray array)
    {
        WriteCount(to, array.Size());
        for (int index = 0; index < array.Size(); index++)
            EncodeObject(to, array.GetWrappedElementAt(index)!);
    }

    /// <summary>
    /// The count is written before the keys, so GetKeys must give exactly Size() keys or the reader
    /// loses its place.
    /// </summary>
    static void WriteEntries(ByteArray to, ITypedObject entries)
    {
        WriteCount(to, entries.Size());
        foreach (string key in entries.GetKeys())
        {
            to.WriteUTF(key);
            EncodeObject(to, entries.GetData(key));
        }
    }
}

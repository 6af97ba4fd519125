/*
 * Turns bytes into containers by recursive descent. The two public methods rewind the buffer,
 * check its first code and read the entries or elements; DecodeObject reads each value's code and
 * ReadPayload its content, calling back into the container readers one level deeper. The buffer's
 * position is the only cursor, so reads must follow the order in which the encoder wrote. Bytes
 * after the outer container are ignored.
 */
using static Zelko.VNetSdk.TypedDataType;

namespace Zelko.VNetSdk;

// Decoding. The bytes are a stranger's: counts are held against what is left, and nesting is bounded.
public sealed partial class DefaultTypedDataSerializer
{
    /// <summary>Three bytes open a level, so one small packet could otherwise overflow the stack, which ends the process.</summary>
    public const int MaxDepth = 32;

    /// <summary>A type code and a count.</summary>
    const int EmptyContainerSize = 3;

    public TypedObject Binary2Object(ByteArray data)
    {
        byte code = Open(data, nameof(TypedObject));
        return code == (byte)TYPED_OBJECT ? ReadEntries(data, depth: 1) : throw Unexpected(TYPED_OBJECT, code);
    }

    public TypedArray Binary2Array(ByteArray data)
    {
        var code = (TypedDataType)Open(data, nameof(TypedArray));
        return code == TYPED_ARRAY ? ReadElements(data, depth: 1) : throw Unexpected(TYPED_ARRAY, code);
    }

    /// <summary>
    /// The size test looks at the whole buffer, not at what is left, because reading then restarts
    /// at 0 wherever the position stood.
    /// </summary>
    static byte Open(ByteArray data, string container)
    {
        if (data.Length < EmptyContainerSize)
            throw new TypedCodecError($"Can't decode a {container}. Byte data is insufficient. Size: {data.Length} byte(s)");

        data.Position = 0;
        return data.ReadByte();
    }

    static TypedCodecError Unexpected(TypedDataType expected, object found) =>
        new($"Invalid TypedDataType. Expected: {expected}, found: {found}");

    TypedObject ReadEntries(ByteArray from, int depth)
    {
        var entries = new TypedObject();
        for (int left = ReadSize(from, nameof(TypedObject), depth); left > 0; left--)
        {
            string key = from.ReadUTF();
            // Only the outermost level adds its key to the message; errors from deeper levels pass
            // the filter unchanged, so a failure is wrapped once and not at each level.
            try
            {
                entries.Put(key, DecodeObject(from, depth));
            }
            catch (TypedCodecError error) when (depth == 1)
            {
                throw new TypedCodecError($"Could not decode value for TypedObject with key: {key} ({error.Message})", error);
            }
        }
        return entries;
    }

    TypedArray ReadElements(ByteArray from, int depth)
    {
        var array = new TypedArray();
        // The array's own size is the loop counter. A failed item is not added, so in the catch
        // below Size() is exactly that item's index.
        for (int size = ReadSize(from, nameof(TypedArray), depth); array.Size() < size;)
        {
            try
            {
                array.Add(DecodeObject(from, depth));
            }
            catch (TypedCodecError error) when (depth == 1)
            {
                throw new TypedCodecError($"Could not decode TypedArray item at index: {array.Size()} ({error.Message})", error);
            }
        }
        return array;
    }

    /// <summary>
    /// The outermost container has depth 1, so 32 levels pass and the 33rd is refused. The size is
    /// not held against the bytes left, since containers grow item by item and too large a size
    /// ends in a failed read.
    /// </summary>
    static int ReadSize(ByteArray from, string container, int depth)
    {
        if (depth > MaxDepth)
            throw new TypedCodecError($"Can't decode {container}. It is nested more than {MaxDepth} deep");

        int size = from.ReadShort();
        return size >= 0 ? size : throw new TypedCodecError($"Can't decode {container}. Size is negative: {size}");
    }

    /// <summary>
    /// The object is read completely before it is tested for a class description, so inner
    /// instances exist before the outer one is made. The outermost container does not come through
    /// here and stays a TypedObject even if it has both keys.
    /// </summary>
    TypedDataWrapper DecodeObject(ByteArray from, int depth)
    {
        var type = (TypedDataType)from.ReadByte();
        object? data = ReadPayload(from, type, depth);
        return data is TypedObject entries && TypedClasses.Describes(entries)
            ? new(CLASS, TypedClasses.ToInstance(entries, classes))
            : new(type, data);
    }

    object? ReadPayload(ByteArray from, TypedDataType type, int depth) => type switch
    {
        NULL => null,
        BOOL => from.ReadBool(),
        BYTE => from.ReadByte(),
        SHORT => from.ReadShort(),
        INT => from.ReadInt(),
        LONG => from.ReadLong(),
        FLOAT => from.ReadFloat(),
        DOUBLE => from.ReadDouble(),
        UTF_STRING => from.ReadUTF(),
        BOOL_ARRAY => ReadList(from, from.ReadBool),
        BYTE_ARRAY => new ByteArray(from.ReadBytes(Checked(from, from.ReadInt()))),
        SHORT_ARRAY => ReadList(from, from.ReadShort),
        INT_ARRAY => ReadList(from, from.ReadInt),
        LONG_ARRAY => ReadList(from, from.ReadLong),
        FLOAT_ARRAY => ReadList(from, from.ReadFloat),
        DOUBLE_ARRAY => ReadList(from, from.ReadDouble),
        UTF_STRING_ARRAY => ReadList(from, from.ReadUTF),
        TYPED_ARRAY => ReadElements(from, depth + 1),
        TYPED_OBJECT => ReadEntries(from, depth + 1),
        _ => throw new TypedCodecError($"Unknow TypedDataType ID: {type}"),
    };

    static T[] ReadList<T>(ByteArray from, Func<T> read)
    {
        var list = new T[Checked(from, from.ReadShort())];
        for (int i = 0; i < list.Length; i++)
            list[i] = read();
        return list;
    }

    /// <summary>
    /// An element takes at least one byte, so a count above the bytes left cannot be right and is
    /// refused before the array is allocated. This is only a lower bound: 1000 ints with 1000 bytes
    /// left pass here, and the read at index 250 fails.
    /// </summary>
    static int Checked(ByteArray from, int count)
    {
        if (count < 0)
            throw new TypedCodecError($"Array negative size: {count}");

        from.Require(count);
        return count;
    }
}

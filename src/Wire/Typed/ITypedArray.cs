/*
 * Declares the list of typed values and adds typed access to it as extension methods. An
 * implementation handles only wrappers: the adders pair a value with its type code and call Add,
 * while the getters take the wrapper at an index and let TypedDataWrapper.Unwrap check it. Because
 * each adder fixes both the code and the parameter type, values added this way have the pairing
 * that the encoder demands.
 */
using static Zelko.VNetSdk.TypedDataType;

namespace Zelko.VNetSdk;

/// <summary>A list of typed values; enumerating gives them without their types.</summary>
public interface ITypedArray : IEnumerable<object?>
{
    int Size();
    bool Contains(object? value);

    /// <summary>True also beyond the end.</summary>
    bool IsNull(int index);

    /// <summary>
    /// Null can mean a stored NULL or an index beyond the end; GetWrappedElementAt tells the two
    /// apart.
    /// </summary>
    object? GetElementAt(int index);
    TypedDataWrapper? GetWrappedElementAt(int index);
    /// <summary>
    /// The direct way in: the caller answers for a code that fits the data, and a mismatch shows
    /// only when the list is encoded.
    /// </summary>
    void Add(TypedDataWrapper value);
    object? RemoveElementAt(int index);
    ByteArray ToBinary();
}

/// <summary>A getter answers the default beyond the end, and throws a <see cref="TypedError"/> for a value of another type.</summary>
public static class TypedArrayValues
{
    extension(ITypedArray self)
    {
        // Stores a wrapper with null data, so the size grows by one and later indexes shift.
        public void AddNull() => self.Add(new(NULL, null));
        public void AddBool(bool value) => self.Add(new(BOOL, value));
        public void AddByte(byte value) => self.Add(new(BYTE, value));
        public void AddShort(short value) => self.Add(new(SHORT, value));
        public void AddInt(int value) => self.Add(new(INT, value));
        public void AddLong(long value) => self.Add(new(LONG, value));
        public void AddFloat(float value) => self.Add(new(FLOAT, value));
        public void AddDouble(double value) => self.Add(new(DOUBLE, value));
        // A null reference must go in through AddNull, because the encoder finds no case for
        // UTF_STRING with null data.
        public void AddUtfString(string value) => self.Add(new(UTF_STRING, value));
        public void AddBoolArray(bool[] value) => self.Add(new(BOOL_ARRAY, value));
        // The wrapper keeps the reference, so bytes written to the buffer before encoding are sent
        // too.
        public void AddByteArray(ByteArray value) => self.Add(new(BYTE_ARRAY, value));
        public void AddShortArray(short[] value) => self.Add(new(SHORT_ARRAY, value));
        public void AddIntArray(int[] value) => self.Add(new(INT_ARRAY, value));
        public void AddLongArray(long[] value) => self.Add(new(LONG_ARRAY, value));
        public void AddFloatArray(float[] value) => self.Add(new(FLOAT_ARRAY, value));
        public void AddDoubleArray(double[] value) => self.Add(new(DOUBLE_ARRAY, value));
        public void AddUtfStringArray(string[] value) => self.Add(new(UTF_STRING_ARRAY, value));
        public void AddTypedArray(TypedArray value) => self.Add(new(TYPED_ARRAY, value));
        public void AddTypedObject(TypedObject value) => self.Add(new(TYPED_OBJECT, value));
        // The instance is kept as it is; its fields are read only when the list is encoded.
        public void AddClass(SerializableTypedData value) => self.Add(new(CLASS, value));

        // No getter converts numbers: an INT of 5 read with GetLong throws. A stored NULL also
        // throws for value types such as int, but reads as null for strings, arrays and
        // containers.
        public bool GetBool(int index) => Get<bool>(self, index);
        public byte GetByte(int index) => Get<byte>(self, index);
        public short GetShort(int index) => Get<short>(self, index);
        public int GetInt(int index) => Get<int>(self, index);
        public long GetLong(int index) => Get<long>(self, index);
        public float GetFloat(int index) => Get<float>(self, index);
        public double GetDouble(int index) => Get<double>(self, index);
        public string? GetUtfString(int index) => Get<string>(self, index);
        public bool[]? GetBoolArray(int index) => Get<bool[]>(self, index);
        public ByteArray? GetByteArray(int index) => Get<ByteArray>(self, index);
        public short[]? GetShortArray(int index) => Get<short[]>(self, index);
        public int[]? GetIntArray(int index) => Get<int[]>(self, index);
        public long[]? GetLongArray(int index) => Get<long[]>(self, index);
        public float[]? GetFloatArray(int index) => Get<float[]>(self, index);
        public double[]? GetDoubleArray(int index) => Get<double[]>(self, index);
        public string[]? GetUtfStringArray(int index) => Get<string[]>(self, index);
        public TypedArray? GetTypedArray(int index) => Get<TypedArray>(self, index);
        public TypedObject? GetTypedObject(int index) => Get<TypedObject>(self, index);
        public SerializableTypedData? GetClass(int index) => Get<SerializableTypedData>(self, index);

        public string GetDump() => TypedDump.Of(self);
        // Encodes the list first, so it throws where encoding fails; GetDump works on the values
        // directly.
        public string GetHexDump() => TypedDump.Hex(self.ToBinary());
    }

    /// <summary>
    /// The match is on the data's runtime type; the type code serves only for the error message.
    /// </summary>
    static T? Get<T>(ITypedArray from, int index) => TypedDataWrapper.Unwrap<T>(from.GetWrappedElementAt(index));
}

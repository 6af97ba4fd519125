/*
 * Declares a keyed set of typed values and adds typed access to it as extension methods. The Put
 * methods fix the type code that belongs to their parameter type and pass a wrapper to the
 * interface's own Put. The getters meet in Get, which looks the key up and leaves the type check
 * to TypedDataWrapper.Unwrap. A new kind of value needs a type code, a pair of methods here and in
 * the list's counterpart, and a case in both halves of the serializer.
 */
using static Zelko.VNetSdk.TypedDataType;

namespace Zelko.VNetSdk;

/// <summary>Typed values under text keys, in the order in which the keys were first put.</summary>
public interface ITypedObject
{
    int Size();
    /// <summary>
    /// The encoder writes entries in this order, and the text dump lists them in it.
    /// </summary>
    string[] GetKeys();
    bool ContainsKey(string key);

    /// <summary>True also for a missing key.</summary>
    bool IsNull(string key);

    /// <summary>Fails for a missing key.</summary>
    TypedDataWrapper GetData(string key);

    /// <summary>
    /// Takes the pair unchecked by type: a code that does not fit the data is found only on
    /// encoding.
    /// </summary>
    void Put(string key, TypedDataWrapper value);
    void RemoveElement(string key);
    ByteArray ToBinary();
}

/// <summary>A getter answers the default for a missing key, and throws a <see cref="TypedError"/> for a value of another type.</summary>
public static class TypedObjectValues
{
    extension(ITypedObject self)
    {
        // The key then exists with a NULL value: ContainsKey tells it from a missing key, IsNull
        // does not.
        public void PutNull(string key) => self.Put(key, new(NULL, null));
        public void PutBool(string key, bool value) => self.Put(key, new(BOOL, value));
        public void PutByte(string key, byte value) => self.Put(key, new(BYTE, value));
        public void PutShort(string key, short value) => self.Put(key, new(SHORT, value));
        public void PutInt(string key, int value) => self.Put(key, new(INT, value));
        public void PutLong(string key, long value) => self.Put(key, new(LONG, value));
        public void PutFloat(string key, float value) => self.Put(key, new(FLOAT, value));
        public void PutDouble(string key, double value) => self.Put(key, new(DOUBLE, value));
        // Null text belongs in PutNull, since a UTF_STRING with null data cannot be encoded. Text
        // above 32768 UTF-8 bytes is also refused only at encoding.
        public void PutUtfString(string key, string value) => self.Put(key, new(UTF_STRING, value));
        public void PutBoolArray(string key, bool[] value) => self.Put(key, new(BOOL_ARRAY, value));
        public void PutByteArray(string key, ByteArray value) => self.Put(key, new(BYTE_ARRAY, value));
        public void PutShortArray(string key, short[] value) => self.Put(key, new(SHORT_ARRAY, value));
        public void PutIntArray(string key, int[] value) => self.Put(key, new(INT_ARRAY, value));
        public void PutLongArray(string key, long[] value) => self.Put(key, new(LONG_ARRAY, value));
        public void PutFloatArray(string key, float[] value) => self.Put(key, new(FLOAT_ARRAY, value));
        public void PutDoubleArray(string key, double[] value) => self.Put(key, new(DOUBLE_ARRAY, value));
        public void PutUtfStringArray(string key, string[] value) => self.Put(key, new(UTF_STRING_ARRAY, value));
        public void PutTypedArray(string key, TypedArray value) => self.Put(key, new(TYPED_ARRAY, value));
        public void PutTypedObject(string key, TypedObject value) => self.Put(key, new(TYPED_OBJECT, value));
        // On the wire this becomes a nested object with the class name and fields, so the receiver
        // can decode it only if its serializer was given that class.
        public void PutClass(string key, SerializableTypedData value) => self.Put(key, new(CLASS, value));

        // False can mean a stored false or a missing key; ask ContainsKey where the difference
        // matters. A stored NULL throws here.
        public bool GetBool(string key) => Get<bool>(self, key);
        public byte GetByte(string key) => Get<byte>(self, key);
        public short GetShort(string key) => Get<short>(self, key);
        // The type must match exactly: a SHORT of 7 is not widened and throws.
        public int GetInt(string key) => Get<int>(self, key);
        public long GetLong(string key) => Get<long>(self, key);
        public float GetFloat(string key) => Get<float>(self, key);
        public double GetDouble(string key) => Get<double>(self, key);
        // Null stands for a missing key as well as for a stored NULL.
        public string? GetUtfString(string key) => Get<string>(self, key);
        public bool[]? GetBoolArray(string key) => Get<bool[]>(self, key);
        public ByteArray? GetByteArray(string key) => Get<ByteArray>(self, key);
        public short[]? GetShortArray(string key) => Get<short[]>(self, key);
        public int[]? GetIntArray(string key) => Get<int[]>(self, key);
        public long[]? GetLongArray(string key) => Get<long[]>(self, key);
        public float[]? GetFloatArray(string key) => Get<float[]>(self, key);
        public double[]? GetDoubleArray(string key) => Get<double[]>(self, key);
        public string[]? GetUtfStringArray(string key) => Get<string[]>(self, key);
        public TypedArray? GetTypedArray(string key) => Get<TypedArray>(self, key);
        public TypedObject? GetTypedObject(string key) => Get<TypedObject>(self, key);
        public SerializableTypedData? GetClass(string key) => Get<SerializableTypedData>(self, key);

        public string GetDump() => TypedDump.Of(self);
        // Shows the wire bytes, so the container must be encodable; a value that cannot be encoded
        // throws here but not in GetDump.
        public string GetHexDump() => TypedDump.Hex(self.ToBinary());
    }

    /// <summary>
    /// The key is tested first because GetData fails for a missing one; the null passed instead
    /// makes Unwrap answer the default.
    /// </summary>
    static T? Get<T>(ITypedObject from, string key) => TypedDataWrapper.Unwrap<T>(from.ContainsKey(key) ? from.GetData(key) : null);
}

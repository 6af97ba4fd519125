using Zelko.VNetSdk;

namespace Zelko;

/// <summary>Fills the body of a message, key by key.</summary>
public sealed class BodyWriter
{
    public TypedObject Body { get; } = new();

    public BodyWriter Put(string key, int value) => Put(key, TypedDataType.INT, value);

    public BodyWriter Put(string key, bool value) => Put(key, TypedDataType.BOOL, value);

    public BodyWriter Put(string key, float value) => Put(key, TypedDataType.FLOAT, value);

    public BodyWriter Put(string key, string value) => Put(key, TypedDataType.UTF_STRING, value);

    public BodyWriter Put(string key, int[] value) => Put(key, TypedDataType.INT_ARRAY, value);

    public BodyWriter Put(string key, Vector3 value) => Put(key, TypedDataType.FLOAT_ARRAY, new[] { value.X, value.Y, value.Z });

    public BodyWriter Put(string key, TypedObject value) => Put(key, TypedDataType.TYPED_OBJECT, value);

    BodyWriter Put(string key, TypedDataType type, object value)
    {
        Body.Put(key, new TypedDataWrapper(type, value));
        return this;
    }
}

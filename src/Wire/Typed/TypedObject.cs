namespace Zelko.VNetSdk;

/// <summary>The container in which every co-op message and every variable of a room travels.</summary>
public sealed class TypedObject : ITypedObject
{
    readonly OrderedDictionary<string, TypedDataWrapper> dataHolder = [];

    static ITypedDataSerializer serializer => DefaultTypedDataSerializer.Instance;

    public static TypedObject NewInstance() => new();

    /// <summary>Throws a <see cref="TypedCodecError"/> when the bytes are no object.</summary>
    public static TypedObject NewFromBinaryData(ByteArray data) => serializer.Binary2Object(data);

    public static TypedObject NewFromObject(object instance) => TypedClasses.ToObject(instance);

    public int Size() => dataHolder.Count;
    public string[] GetKeys() => [.. dataHolder.Keys];
    public bool ContainsKey(string key) => dataHolder.ContainsKey(key);
    public bool IsNull(string key) => dataHolder.GetValueOrDefault(key) is null or { Type: TypedDataType.NULL };
    public TypedDataWrapper GetData(string key) => dataHolder.GetValueOrDefault(key) ?? throw new TypedError($"No value with key: {key}");
    public void Put(string key, TypedDataWrapper value) => dataHolder[key] = value;
    public void RemoveElement(string key) => dataHolder.Remove(key);
    public ByteArray ToBinary() => serializer.Object2Binary(this);
}

/*
 * Keeps wrappers in a plain list and hands conversion to and from bytes to the shared serializer.
 * Lookups pass through GetWrappedElementAt, which answers null outside the list, so reading or
 * removing at a bad index does not throw.
 */
using System.Collections;

namespace Zelko.VNetSdk;

/// <summary>The list among the typed containers.</summary>
public sealed class TypedArray : ITypedArray
{
    readonly List<TypedDataWrapper> dataHolder = [];

    /// <summary>
    /// The shared serializer knows no class, so NewFromBinaryData fails for bytes in which a class
    /// instance is nested.
    /// </summary>
    static ITypedDataSerializer serializer => DefaultTypedDataSerializer.Instance;

    public static TypedArray NewInstance() => new();

    public static TypedArray NewFromArray(IEnumerable<TypedDataWrapper> values)
    {
        var array = new TypedArray();
        array.dataHolder.AddRange(values);
        return array;
    }

    /// <summary>Throws a <see cref="TypedCodecError"/> when the bytes are no array.</summary>
    public static TypedArray NewFromBinaryData(ByteArray data) => serializer.Binary2Array(data);

    public int Size() => dataHolder.Count;
    public bool IsNull(int index) => GetWrappedElementAt(index) is null or { Type: TypedDataType.NULL };
    public object? GetElementAt(int index) => GetWrappedElementAt(index)?.data;
    public TypedDataWrapper? GetWrappedElementAt(int index) => dataHolder.ElementAtOrDefault(index);
    public void Add(TypedDataWrapper value) => dataHolder.Add(value);
    public ByteArray ToBinary() => serializer.Array2Binary(this);

    /// <summary>
    /// Numbers match only in the same type, so int 5 does not find a LONG 5. Arrays and ByteArray
    /// compare by reference, not by content.
    /// </summary>
    public bool Contains(object? value) => value is ITypedArray or ITypedObject
        ? throw new TypedError("ITypedArray and ITypedObject are not supported by this method.")
        : dataHolder.Any(element => Equals(element.data, value));

    /// <summary>
    /// Null is the answer both for a removed NULL and for an index outside the list.
    /// </summary>
    public object? RemoveElementAt(int index)
    {
        if (GetWrappedElementAt(index) is not { } removed)
            return null;

        dataHolder.RemoveAt(index);
        return removed.data;
    }

    public IEnumerator<object?> GetEnumerator() => dataHolder.Select(element => element.data).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

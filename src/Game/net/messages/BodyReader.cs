using Zelko.VNetSdk;

namespace Zelko;

/// <summary>Reads a body that a stranger may have written. A missing number or text is 0 or empty; anything unfit is a fault.</summary>
public sealed class BodyReader(TypedObject? body)
{
    /// <summary>Far outside every level, and small enough that no distance overflows.</summary>
    const float FarthestPoint = 10_000;

    const int LongestText = 128;

    /// <summary>The first thing that was wrong; whoever finds one must not use what was read.</summary>
    public string? Fault { get; private set; }

    public int Int(string key) => Value<int>(key);

    public bool Bool(string key) => Value<bool>(key);

    public TypedObject? Nested(string key) => Value<TypedObject>(key);

    public float Float(string key) => Value<float>(key) is var value && float.IsFinite(value) ? value : Refuse(key, "is not finite", 0f);

    public string Text(string key) =>
        (Value<string>(key) ?? "") is { Length: <= LongestText } text && !text.Any(char.IsControl)
            ? text
            : Refuse(key, "is no fit text", "");

    /// <summary>An id for a new actor; a greater one would soon run the counter over.</summary>
    public int UID(string key) => Int(key) is >= 1 and <= MyUtils.MaxUID and var uid ? uid : Refuse(key, "is no id", 0);

    public int[] Ints(string key, int count) =>
        Value<int[]>(key) is { } values && values.Length == count ? values : Refuse(key, $"is not {count} numbers", new int[count]);

    public Vector3 Vector(string key) =>
        Value<float[]>(key) is [var x, var y, var z] && Math.Abs(x) + Math.Abs(y) + Math.Abs(z) <= FarthestPoint
            ? new Vector3(x, y, z)
            : Refuse(key, "is no point", Vector3.Zero);

    /// <summary>Reads as many entries as the count under the key says, each by its index.</summary>
    public List<T> List<T>(string key, int most, Func<int, T> entry) =>
        Int(key) is var count && count <= most
            ? [.. Enumerable.Range(0, Math.Max(count, 0)).Select(entry)]
            : Refuse<List<T>>(key, "is too many", []);

    T? Value<T>(string key)
    {
        if (body == null || body.IsNull(key))
            return default;
        return body.GetData(key).data is T value ? value : Refuse<T?>(key, "has the wrong type", default);
    }

    T Refuse<T>(string key, string why, T standIn)
    {
        Fault ??= $"\"{key}\" {why}";
        return standIn;
    }
}

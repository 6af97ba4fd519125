/*
 * Renders containers for reading, one line per value with its type, name and text. Of, Entry and
 * Text call one another for nested containers, and Braced indents what comes back.
 */
using System.Collections;

namespace Zelko.VNetSdk;

/// <summary>Containers as text, for whoever debugs.</summary>
static class TypedDump
{
    const int BytesPerLine = 16;
    const string Indent = "    ";

    public static string Of(ITypedObject container) =>
        string.Concat(container.GetKeys().Select(key => Entry(key, container.GetData(key))));

    public static string Of(ITypedArray container) =>
        string.Concat(Enumerable.Range(0, container.Size()).Select(index => Entry($"{index}", container.GetWrappedElementAt(index)!)));

    /// <summary>
    /// Twenty bytes give a line of 16 and a line of 4.
    /// </summary>
    public static string Hex(ByteArray data) =>
        string.Join('\n', data.Bytes.Chunk(BytesPerLine).Select(line => BitConverter.ToString(line).Replace('-', ' ')));

    static string Entry(string name, TypedDataWrapper value) => $"({value.Type}) {name}: {Text(value.data)};\n";

    /// <summary>
    /// Null data gives no text, so a NULL under "a" shows as "(NULL) a: ;".
    /// </summary>
    static string? Text(object? data) => data switch
    {
        ITypedObject nested => Braced(Of(nested)),
        ITypedArray nested => Braced(Of(nested)),
        ByteArray bytes => Convert.ToHexString(bytes.Bytes),
        IList list => $"[{string.Join(", ", list.Cast<object>())}]",
        _ => data?.ToString(),
    };

    /// <summary>
    /// Indents each line of the finished inner text again, so a value two levels down ends up with
    /// eight spaces.
    /// </summary>
    static string Braced(string entries) =>
        "{\n" + string.Concat(entries.Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(line => $"{Indent}{line}\n")) + "}";
}

using System.Text.Json;

namespace Zelko;

/// <summary>A server's JSON reply, or a value within it. What is missing, malformed or of another kind reads as null.</summary>
public readonly struct JsonReply(JsonElement value)
{
    public const string Success = "0";

    public bool Exists => value.ValueKind != JsonValueKind.Undefined;

    public bool IsObject => value.ValueKind == JsonValueKind.Object;

    /// <summary>"0" for success; empty when the reply has no code that is a text.</summary>
    public string Code => this["code"].Text ?? "";

    public double? Number => value.ValueKind == JsonValueKind.Number && value.TryGetDouble(out double number) ? number : null;

    public string? Text
    {
        get
        {
            var text = value;
            return text.ValueKind == JsonValueKind.String ? Attempt(text.GetString) : null;
        }
    }

    public IEnumerable<JsonReply> Items =>
        value.ValueKind == JsonValueKind.Array ? value.EnumerateArray().Select(item => new JsonReply(item)) : [];

    public JsonReply this[string name]
    {
        get
        {
            var members = value;
            return Attempt(() => members.ValueKind == JsonValueKind.Object && members.TryGetProperty(name, out var member)
                ? new JsonReply(member)
                : default);
        }
    }

    public static JsonReply Parse(string response) => Attempt(() => new JsonReply(JsonElement.Parse(response)));

    // An escape that is no character passes the parser, and fails only when its text or name is read.
    static T? Attempt<T>(Func<T> read)
    {
        try
        {
            return read();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return default;
        }
    }
}

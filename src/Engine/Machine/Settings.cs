using System.Globalization;
using System.Text.Json;

namespace Zelko.Engine;

/// <summary>Small values that outlive the process, kept in "settings.json" in the save folder, which only its owner can read.</summary>
public static class Settings
{
    static readonly JsonSerializerOptions Readable = new() { WriteIndented = true };

    sealed class State
    {
        public Dictionary<string, string>? Values;

        /// <summary>What the player may change in the file while the game runs; all else this process knows better.</summary>
        public readonly HashSet<string> Offered = [];

        /// <summary>What only this process knows, because the file could not be written.</summary>
        public readonly HashSet<string> Unwritten = [];
    }

    static string FilePath => Path.Combine(Folders.Save, "settings.json");

    static State Own => Single<State>.Instance;

    static Dictionary<string, string> Values => Own.Values ??= Read();

    public static bool Has(string key) => Values.ContainsKey(key);

    public static int Int(string key, int otherwise = 0) =>
        int.TryParse(Text(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    public static float Float(string key, float otherwise = 0) =>
        float.TryParse(Text(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public static string Text(string key, string otherwise = "") => Values.GetValueOrDefault(key) ?? otherwise;

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    /// <summary>Stores a value and writes the file at once; false when only this process will know it.</summary>
    public static bool Set(string key, string value)
    {
        if (Values.GetValueOrDefault(key) == value && !Own.Unwritten.Contains(key))
            return true;

        foreach (var (name, found) in Read(FilePath) ?? [])
            if (Own.Offered.Contains(name))
                Values[name] = found;

        Values[key] = value;
        Own.Unwritten.Add(key);
        if (!Write(JsonSerializer.Serialize(Values, Readable)))
            return false;

        Own.Unwritten.Clear();
        return true;
    }

    /// <summary>Sees to it that the file has a line for the player to change.</summary>
    public static void Offer(string key, string usual)
    {
        string value = Text(key, usual);
        // A damaged one has just been set aside.
        if (!File.Exists(FilePath))
            Own.Unwritten.Add(key);
        Set(key, value);
        Own.Offered.Add(key);
    }

    // Twice, so that the file before it knows the same: what proves the player to a server is written once and never again.
    static bool Write(string text) =>
        SafeFile.Write(FilePath, text, ownerOnly: true) && SafeFile.Write(FilePath, text, ownerOnly: true);

    static Dictionary<string, string> Read() => Read(FilePath) ?? Read(SafeFile.Previous(FilePath)) ?? [];

    static Dictionary<string, string>? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            using var document = JsonDocument.Parse(File.ReadAllText(file));
            return document.RootElement.EnumerateObject().ToDictionary(entry => entry.Name, entry => entry.Value.ToString());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"cannot read {file}: {error.Message}");
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Warning($"{file} is damaged and was set aside: {error.Message}");
            SafeFile.SetAside(file);
        }
        return null;
    }
}

using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Zelko;

/// <summary>Named values kept in a file as one length-prefixed XML text; they come back as texts. Errors go to the caller.</summary>
public class FileControl
{
    const char Separator = ':';

    Dictionary<string, object> hashtable = [];

    public void Add(string key, object value) => hashtable[key] = value;

    public object? Get(string key) => hashtable.GetValueOrDefault(key);

    public void Remove(string key) => hashtable.Remove(key);

    public void Save(string path)
    {
        // The text is made first, so that a key which XML cannot hold leaves the old file.
        string text = ToXml(hashtable).ToString(SaveOptions.DisableFormatting);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using (var writer = new BinaryWriter(File.Create(path)))
            writer.Write(text);
        Log.Info(path + "-Save Success!");
    }

    public void Load(string path)
    {
        using var file = new BinaryReader(File.OpenRead(path));
        using var reader = XmlReader.Create(new StringReader(file.ReadString()), XmlRow.ReaderSettings());
        hashtable = ToHashTable(XDocument.Load(reader));
        Log.Info(path + "-Load Success!");
    }

    public static XDocument ToXml(Dictionary<string, object> table) => new(new XElement(
        "Config", table.Select(entry => new XElement(entry.Key, Convert.ToString(entry.Value, CultureInfo.InvariantCulture)))));

    public static Dictionary<string, object> ToHashTable(XDocument document) =>
        document.Elements().Elements().ToDictionary(entry => entry.Name.LocalName, object (entry) => entry.Value);

    public static string ColorToString(Vector4 color) => Join(color.X, color.Y, color.Z, color.W);

    public static Vector4 StringToColor(string text) => new(Split(text, 4));

    public static string Vector3ToString(Vector3 vector) => Join(vector.X, vector.Y, vector.Z);

    public static Vector3 StringToVector3(string text) => new(Split(text, 3));

    static string Join(params float[] numbers) =>
        string.Join(Separator, numbers.Select(number => number.ToString("G7", CultureInfo.InvariantCulture)));

    static float[] Split(string text, int count) =>
        [.. text.Split(Separator).Take(count).Select(piece => float.Parse(piece, CultureInfo.InvariantCulture))];
}

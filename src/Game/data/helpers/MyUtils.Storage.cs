using System.Runtime.InteropServices;
using System.Text;
using System.Xml;
using System.Xml.Linq;
using System.Xml.Serialization;

namespace Zelko;

// Compression, digests and serialisation.
public static partial class MyUtils
{
    /// <summary>Compresses a text into Base64; an empty text leaves the result as it is.</summary>
    public static void ZipString(string content, ref string zipedcontent)
    {
        if (content.Length > 0)
            zipedcontent = StoredForm.Zip(content);
    }

    /// <summary>Undoes <see cref="ZipString"/>; throws when the text is damaged.</summary>
    public static void UnZipString(string content, ref string unzipedcontent)
    {
        if (content.Length > 0)
            unzipedcontent = StoredForm.UnZip(content);
    }

    public static string GetMD5(string content) => StoredForm.Digest(content);

    /// <summary>Writes a text to a full path, unless it is empty.</summary>
    public static void SaveFile(string sPath, string? sFileData)
    {
        if (!string.IsNullOrEmpty(sFileData))
            SafeFile.Write(sPath, sFileData);
    }

    /// <summary>Reads an attribute, trimmed; false when it is missing or blank.</summary>
    public static bool GetAttribute(XElement? node, string name, ref string value)
    {
        if (node?.Attribute(name) is not { } attribute)
            return false;

        value = attribute.Value.Trim();
        return value.Length > 0;
    }

    /// <summary>An object's public fields as UTF-8 XML with a byte-order mark and no namespaces.</summary>
    public static byte[] Serialize<T>(T value)
    {
        var buffer = new MemoryStream();
        using (var writer = XmlWriter.Create(buffer, new XmlWriterSettings { Encoding = Encoding.UTF8 }))
            new XmlSerializer(typeof(T)).Serialize(writer, value, new XmlSerializerNamespaces([XmlQualifiedName.Empty]));
        return buffer.ToArray();
    }

    /// <summary>Undoes <see cref="Serialize"/>; throws when the bytes are damaged or hold another type.</summary>
    public static T Deserialize<T>(byte[] bytes)
    {
        using var reader = XmlReader.Create(new MemoryStream(bytes), XmlRow.ReaderSettings());
        return new XmlSerializer(typeof(T)).Deserialize(reader) is T value
            ? value
            : throw new InvalidDataException($"document holds no {typeof(T).Name}");
    }

    public static T Copy<T>(T value) => Deserialize<T>(Serialize(value));

    /// <summary>A plain record's memory as bytes.</summary>
    public static byte[] Pack<T>(T record) where T : unmanaged => MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in record)).ToArray();

    /// <summary>Fills a plain record from bytes, when there are enough of them.</summary>
    public static void UnPack<T>(ref T record, byte[] bytes) where T : unmanaged
    {
        if (MemoryMarshal.TryRead(bytes, out T read))
            record = read;
    }
}

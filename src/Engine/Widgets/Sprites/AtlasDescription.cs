using System.Xml;
using System.Xml.Linq;

namespace Zelko.Engine;

/// <summary>The frames that an atlas description lists, in its order.</summary>
public sealed class AtlasDescription
{
    public OrderedDictionary<string, AtlasFrame> Frames { get; } = [];

    /// <summary>The description at a resource path; a missing or broken one has no frames.</summary>
    public static AtlasDescription Load(string path)
    {
        var description = new AtlasDescription();
        try
        {
            if (Resources.Text(path) is { } text)
                description.Read(XElement.Parse(text), path);
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            Log.Error($"atlas {path}: {error.Message}");
        }
        return description;
    }

    // Only the high-definition set is read: its numbers are points, however many pixels its pages spend on one.
    void Read(XElement root, string path)
    {
        foreach (var texture in root.Elements("textureInfoHD").Elements("TextureInfo"))
        {
            var page = AtlasPage.Beside(path, (string?)texture.Element("textureFile") ?? "");
            foreach (var frame in texture.Elements("frames").Elements("FrameInfo"))
                Frames[(string?)frame.Element("frameName") ?? ""] = ReadFrame(frame, page);
        }
    }

    static AtlasFrame ReadFrame(XElement frame, AtlasPage page)
    {
        int Number(string name) => (int?)frame.Element(name) ?? 0;

        return new(
            page,
            new Rect(Number("x"), Number("y"), Number("width"), Number("height")),
            Number("margin"),
            new Borders(Number("borderLeft"), Number("borderTop"), Number("borderRight"), Number("borderBottom")));
    }
}

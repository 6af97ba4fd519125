using System.Xml;
using System.Xml.Linq;

namespace Zelko.Engine;

/// <summary>The frames that an atlas description lists, in its order.</summary>
public sealed class AtlasDescription
{
    /// <summary>The high-definition set: its numbers are points, however many pixels its pages spend on one.</summary>
    public OrderedDictionary<string, AtlasFrame> Frames { get; } = [];

    /// <summary>The set for small screens, where a point is a whole unit.</summary>
    public OrderedDictionary<string, AtlasFrame> StandardFrames { get; } = [];

    /// <summary>The description at a resource path; a missing or broken one has no frames.</summary>
    public static AtlasDescription Load(string path) => (Resources.Text(path) is { } text ? Parse(text, path) : null) ?? new();

    /// <summary>Reads a description whose pages lie beside a path; a broken one is logged and null.</summary>
    public static AtlasDescription? Parse(string text, string path)
    {
        var description = new AtlasDescription();
        try
        {
            var root = XElement.Parse(text);
            ReadSet(root.Elements("textureInfo"), path, description.StandardFrames);
            ReadSet(root.Elements("textureInfoHD"), path, description.Frames);
            return description;
        }
        catch (Exception error) when (error is XmlException or FormatException)
        {
            Log.Error($"atlas {path}: {error.Message}");
            return null;
        }
    }

    static void ReadSet(IEnumerable<XElement> set, string path, OrderedDictionary<string, AtlasFrame> frames)
    {
        foreach (var texture in set.Elements("TextureInfo"))
        {
            var page = AtlasPage.Beside(path, (string?)texture.Element("textureFile") ?? "");
            foreach (var frame in texture.Elements("frames").Elements("FrameInfo"))
                frames[(string?)frame.Element("frameName") ?? ""] = ReadFrame(frame, page);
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

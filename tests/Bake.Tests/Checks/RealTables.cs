using System.Xml.Linq;
using System.Xml.XPath;
using Zelko.Bake;

namespace Zelko.Tests.Checks;

/// <summary>The game's own tables, expanded once, of which a test takes a copy to break.</summary>
static class RealTables
{
    static readonly string Folder = Path.Combine(Path.GetDirectoryName(Folders.Above("Zelko.slnx"))!, TableStep.Folder);
    static readonly List<XElement> Expanded = [.. TableSource.Names(Folder).Select(name => TableSource.Expand(Folder, name))];

    public static List<XElement> Copy() => Expanded.ConvertAll(table =>
    {
        var copy = new XElement(table);
        foreach (var (original, twin) in table.Descendants().Zip(copy.Descendants()))
            twin.AddAnnotation(Origin.Of(original));
        return copy;
    });

    /// <summary>Sets an attribute, or with null drops it, in the first row that an XPath finds from a table's name on.</summary>
    public static XElement Set(this List<XElement> tables, string path, string attribute, string? value)
    {
        string[] parts = path.Split('/', 2);
        var row = tables.Single(table => table.Name == parts[0]).XPathSelectElements(".//" + parts[1]).First();
        row.SetAttributeValue(attribute, value);
        return row;
    }
}

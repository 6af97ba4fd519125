using System.Xml;
using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>Turns a table as it is written, with base rows, ranges and formulas, into complete plain rows.</summary>
/// <remarks>src/Content/Tables/README.md tells the format.</remarks>
sealed class TableSource
{
    const string CommonFile = "common";
    const string CampaignFile = "campaign";
    const string DefineElement = "define";
    const string GroupElement = "rows";
    const string BaseAttribute = "base";
    const string LikeAttribute = "like";
    const string ConditionAttribute = "when";
    const char VariableMark = '_';

    /// <summary>The campaign's files write each level with its waves and its task, and each of these tables takes its own rows.</summary>
    static readonly string[] CampaignTables = ["gamelevel", "gamewave", "task"];

    /// <summary>A row with all that it inherits.</summary>
    sealed record Row(OrderedDictionary<string, string> Attributes, List<XElement> Children);

    readonly string[] otherTables;
    readonly Dictionary<string, string> defines = [];
    readonly Dictionary<string, Row> bases = [];

    TableSource(string name) => otherTables = CampaignTables.Contains(name) ? [.. CampaignTables.Except([name])] : [];

    /// <summary>The tables of a folder; "mob.xml" and "mob.bosses.xml" are both parts of "mob".</summary>
    public static IEnumerable<string> Names(string folder) => Files(folder).Select(TableOf).Except([CommonFile, CampaignFile]);

    /// <summary>The complete rows of a table, each with its <see cref="Origin"/>; throws a <see cref="TableFault"/> at a mistake.</summary>
    public static XElement Expand(string folder, string name)
    {
        var source = new TableSource(name);
        var files = Files(folder).ToLookup(TableOf);
        var campaign = CampaignTables.Contains(name) ? files[CampaignFile] : [];
        var roots = files[CommonFile].Concat(files[name]).Concat(campaign).Select(Load).ToList();
        roots.ForEach(source.TakeDeclarations);
        return new XElement(name, roots.Elements().SelectMany(row => source.ExpandRow(row, null)));
    }

    static IEnumerable<string> Files(string folder) =>
        Directory.GetFiles(folder, "*.xml").OrderBy(Path.GetFileNameWithoutExtension, StringComparer.Ordinal);

    static string TableOf(string file) => Path.GetFileName(file).Split('.')[0];

    static XElement Load(string file)
    {
        try
        {
            // A file's name would be taken for an address, in which a % means something else.
            using var stream = File.OpenRead(file);
            var root = XElement.Load(stream, LoadOptions.SetLineInfo);
            Origin.Mark(root, Path.GetFileName(file));
            return root;
        }
        catch (XmlException error)
        {
            throw new TableFault(new Origin(Path.GetFileName(file), error.LineNumber), error.Message);
        }
    }

    /// <summary>Moves a file's defines and base rows out of it; a base is known before those that build on it.</summary>
    void TakeDeclarations(XElement root)
    {
        foreach (var element in root.Descendants().ToList())
        {
            if (element.Name == DefineElement)
                Define(element);
            else if (element.Attribute(BaseAttribute) is { } name)
                Declare(bases, name.Value, Inherit(element), element);
            else
                continue;

            element.Remove();
        }
    }

    void Define(XElement element)
    {
        foreach (var define in element.Attributes())
            Declare(defines, define.Name.LocalName, define.Value, element);
    }

    static void Declare<T>(Dictionary<string, T> declared, string name, T value, XElement element)
    {
        if (!declared.TryAdd(name, value))
            throw new TableFault(Origin.Of(element), $"\"{name}\" is declared twice");
    }

    Row Inherit(XElement element)
    {
        var row = new Row([], []);
        foreach (string name in element.Attribute(LikeAttribute)?.Value.Split(',', StringSplitOptions.TrimEntries) ?? [])
        {
            var inherited = bases.GetValueOrDefault(name) ?? throw new TableFault(Origin.Of(element), $"no base row \"{name}\"");
            Cover(row, inherited.Attributes, inherited.Children);
        }

        var own = element.Attributes().Select(attribute => KeyValuePair.Create(attribute.Name.LocalName, attribute.Value));
        Cover(row, own.Where(attribute => attribute.Key is not (BaseAttribute or LikeAttribute)), [.. element.Elements()]);
        return row;
    }

    /// <summary>Lays attributes and children over a row; they replace those of the same name.</summary>
    static void Cover(Row row, IEnumerable<KeyValuePair<string, string>> attributes, List<XElement> children)
    {
        foreach (var (name, value) in attributes)
            row.Attributes[name] = value;
        row.Children.RemoveAll(inherited => children.Exists(child => child.Name == inherited.Name));
        row.Children.AddRange(children);
    }

    IEnumerable<XElement> ExpandRow(XElement element, RowScope? outer)
    {
        if (Array.Exists(otherTables, table => element.Name.LocalName.StartsWith(table, StringComparison.Ordinal)))
            yield break;

        var row = Inherit(element);
        var repeats = new RowScope(row.Attributes, outer, defines, Origin.Of(element).Within(outer?.Origin)).Repeats();
        foreach (var scope in repeats.Where(scope => !row.Attributes.ContainsKey(ConditionAttribute) || scope.Holds(ConditionAttribute)))
        {
            var children = row.Children.SelectMany(child => ExpandRow(child, scope));
            foreach (var expanded in element.Name == GroupElement ? children : [Complete(element, row, scope, children)])
                yield return expanded;
        }
    }

    static XElement Complete(XElement element, Row row, RowScope scope, IEnumerable<XElement> children)
    {
        var attributes = row.Attributes.Keys
            .Where(name => name[0] != VariableMark && name != ConditionAttribute)
            .Select(name => new XAttribute(name, scope.Value(name)))
            .Where(attribute => attribute.Value.Length > 0);
        var complete = new XElement(element.Name, attributes, children);
        complete.AddAnnotation(scope.Origin);
        return complete;
    }
}

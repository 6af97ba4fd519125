using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>One row of a table under examination; what it fails is noted with its file and line.</summary>
sealed class CheckedRow(XElement element, List<string> faults)
{
    readonly XmlRow values = new(element);

    public string Name => values.Name;

    public int Id => Int("id");

    public int Level => values.Int("lvl") ?? values.Int("level") ?? 1;

    public string Text(string attribute) => values.Text(attribute) ?? "";

    public int Int(string attribute) => values.Int(attribute) ?? 0;

    public int[] Ints(string attribute) => values.Ints(attribute);

    public IEnumerable<CheckedRow> Below(string name) => element.Descendants(name).Select(child => new CheckedRow(child, faults));

    /// <summary>The attribute is given, and it, or each piece of its list, lies in the domain.</summary>
    public void Must(string attribute, Domain domain)
    {
        Needs(attribute);
        May(attribute, domain);
    }

    /// <summary>If the attribute is given, it, or each piece of its list, lies in the domain.</summary>
    public void May(string attribute, Domain domain)
    {
        foreach (string piece in values.Pieces(attribute))
            Within(attribute, piece.Trim(), domain);
    }

    /// <summary>The attribute is a list with one piece for each domain.</summary>
    public void Lists(string attribute, params Domain[] domains)
    {
        string[] pieces = values.Pieces(attribute);
        if (!Require(pieces.Length == domains.Length, $"{attribute} must list {domains.Length} values"))
            return;
        foreach (var (piece, domain) in pieces.Zip(domains))
            Within(attribute, piece.Trim(), domain);
    }

    public void MayList(string attribute, params Domain[] domains)
    {
        if (Has(attribute))
            Lists(attribute, domains);
    }

    /// <summary>Each of the other lists is as long as the leading one, or left out.</summary>
    public void Parallel(string leading, params string[] others)
    {
        foreach (string other in others.Where(Has))
            Require(values.Pieces(other).Length == values.Pieces(leading).Length, $"{other} and {leading} differ in length");
    }

    public void Needs(params string[] attributes)
    {
        foreach (string attribute in attributes.Where(attribute => !Has(attribute)))
            Fault($"{attribute} is missing");
    }

    /// <summary>A value that was taken from an attribute, or built from it, lies in the domain.</summary>
    public void Within(string attribute, object value, Domain domain)
    {
        if (!domain.Has($"{value}"))
            Fault($"{attribute}: {value} is no {domain.Name}");
    }

    public bool Require(bool holds, string mistake)
    {
        if (!holds)
            Fault(mistake);
        return holds;
    }

    public bool Has(string attribute) => values.Text(attribute) != null;

    public void Fault(string mistake) => faults.Add($"{Origin.Of(element)}: {$"{Name} {Text("id")}".TrimEnd()}: {mistake}");
}

using System.Xml;
using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>The file and line on which a row was written; every expanded row carries one.</summary>
sealed record Origin(string File, int Line)
{
    /// <summary>The row of another file that uses this one as a pattern, which is where a mistake is more likely to lie.</summary>
    Origin? User { get; init; }

    public static Origin Of(XElement row) => row.Annotation<Origin>() ?? throw new ArgumentException("no row of a table", nameof(row));

    /// <summary>Notes its origin on each element of a file that was loaded with line information.</summary>
    public static void Mark(XElement root, string file)
    {
        foreach (var element in root.DescendantsAndSelf())
            element.AddAnnotation(new Origin(file, ((IXmlLineInfo)element).LineNumber));
    }

    public Origin Within(Origin? outer) => this with { User = outer?.User ?? (outer?.File == File ? null : outer) };

    public override string ToString() => User == null ? $"{File}:{Line}" : $"{User} (by {File}:{Line})";
}

/// <summary>A mistake in a table's source.</summary>
sealed class TableFault(Origin origin, string mistake) : Exception($"{origin}: {mistake}");

using System.Xml;
using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>The file and line on which a row was written; every expanded row carries one.</summary>
sealed record Origin(string File, int Line)
{
    public static Origin Of(XElement row) => row.Annotation<Origin>() ?? throw new ArgumentException("no row of a table", nameof(row));

    /// <summary>Notes its origin on each element of a file that was loaded with line information.</summary>
    public static void Mark(XElement root, string file)
    {
        foreach (var element in root.DescendantsAndSelf())
            element.AddAnnotation(new Origin(file, ((IXmlLineInfo)element).LineNumber));
    }

    public override string ToString() => $"{File}:{Line}";
}

/// <summary>A mistake in a table's source.</summary>
sealed class TableFault(Origin origin, string mistake) : Exception($"{origin}: {mistake}");

using System.Globalization;
using System.Xml;
using System.Xml.Linq;

namespace Zelko;

/// <summary>Writes the documents of the save folder in the forms that <see cref="XmlRow"/> reads.</summary>
static class XmlText
{
    /// <summary>Begins what the tools write for themselves, which is all ASCII.</summary>
    public const string ToolDeclaration = """<?xml version="1.0" encoding="gb2312" standalone="yes"?>""";

    /// <summary>An attribute that holds a value, or a list of values between commas.</summary>
    public static XAttribute Attribute<T>(string name, params IEnumerable<T> values) =>
        new(name, Clean(string.Join(',', values.Select(value => Convert.ToString(value, CultureInfo.InvariantCulture)))));

    public static XAttribute Attribute(string name, string? text) => new(name, Clean(text));

    /// <summary>A text without what XML cannot hold: control characters, and halves of characters that a length limit cut in two.</summary>
    public static string Clean(string? text) => string.Concat((text ?? "").EnumerateRunes()
        .Where(letter => letter != System.Text.Rune.ReplacementChar && (!letter.IsBmp || XmlConvert.IsXmlChar((char)letter.Value))));

    /// <summary>The text of the document that a function fills.</summary>
    public static string Of(Action<XDocument> fill)
    {
        var document = new XDocument(new XDeclaration("1.0", "UTF-8", "no"));
        fill(document);
        return $"{document.Declaration}\n{document}";
    }
}

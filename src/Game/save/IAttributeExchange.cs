using System.Xml.Linq;

namespace Zelko;

/// <summary>Moves a field to or from an attribute, so that one list of names and fields serves both writing and reading.</summary>
interface IAttributeExchange
{
    void Field(string name, ref int value);

    void Field(string name, ref float value);

    void Field(string name, ref bool value);

    void Field(string name, ref string value);
}

/// <summary>Writes each field as an attribute.</summary>
sealed class AttributeWriter(XElement element) : IAttributeExchange
{
    /// <summary>A new element with the fields that a function lists, followed by further content.</summary>
    public static XElement Element(string name, Action<IAttributeExchange> fields, params object?[] content)
    {
        var element = new XElement(name);
        fields(new AttributeWriter(element));
        element.Add(content);
        return element;
    }

    public void Field(string name, ref int value) => element.Add(XmlText.Attribute(name, value));

    public void Field(string name, ref float value) => element.Add(XmlText.Attribute(name, value));

    public void Field(string name, ref bool value) => element.Add(XmlText.Attribute(name, value));

    public void Field(string name, ref string value) => element.Add(XmlText.Attribute(name, value));
}

/// <summary>Sets each field whose attribute is given.</summary>
sealed class AttributeReader(XmlRow row) : IAttributeExchange
{
    public void Field(string name, ref int value) => row.Read(name, ref value);

    public void Field(string name, ref float value) => row.Read(name, ref value);

    public void Field(string name, ref bool value) => row.Read(name, ref value);

    public void Field(string name, ref string value) => row.Read(name, ref value);
}

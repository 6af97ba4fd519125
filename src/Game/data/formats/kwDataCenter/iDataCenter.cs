using System.Xml;
using System.Xml.Linq;

namespace Zelko.kwDataCenter;

/// <summary>How one attribute is read.</summary>
public record FieldInfo(string sFieldName, kDataType type, bool isKey);

/// <summary>A table that is read by a description of its fields; it has nothing to do with the save of the same name.</summary>
public class iDataCenter
{
    /// <summary>One field of the description, with the id under which rows keep it.</summary>
    public record struct Config(int nEnum, string sFieldName, int nDataType, bool isKey);

    readonly OrderedDictionary<int, FieldInfo> m_dictField = [];
    readonly Dictionary<int, CData> m_dictData = [];
    string m_sXPath = "";

    /// <summary>Where a particular table describes itself.</summary>
    public virtual void Initialize()
    {
    }

    /// <summary>Describes the fields, and the path that selects the rows' elements.</summary>
    public void Initialize(Config[]? fields, string sXPath)
    {
        if (fields == null)
            return;

        foreach (var field in fields)
            m_dictField.Add(field.nEnum, new FieldInfo(field.sFieldName, (kDataType)field.nDataType, field.isKey));
        m_sXPath = sXPath;
    }

    /// <summary>Where a particular table finds its text.</summary>
    public virtual bool Load() => true;

    public bool Load(string content)
    {
        using var reader = XmlReader.Create(new StringReader(content), XmlRow.ReaderSettings());
        return XMLManager.Load(XDocument.Load(reader), m_sXPath, m_dictField, m_dictData);
    }

    public CData? GetData(int key) => m_dictData.GetValueOrDefault(key);
}

using System.Xml;
using System.Xml.Linq;

namespace Zelko;

/// <summary>The texts that labels name by id, in English and in Chinese.</summary>
public class VUITextManager
{
    readonly Dictionary<string, string> m_enTextCenter = [];
    readonly Dictionary<string, string> m_cnTextCenter = [];

    public static VUITextManager Instance() => Single<VUITextManager>.Instance;

    /// <summary>Adds the two tables at these resource paths.</summary>
    public void Parser(string enXmlPath, string cnXmlPath)
    {
        ParserXml(Resources.Text(enXmlPath) ?? "", m_enTextCenter);
        ParserXml(Resources.Text(cnXmlPath) ?? "", m_cnTextCenter);
    }

    /// <summary>Adds the two tables in these files.</summary>
    public void ParserWindows(string enXmlPath, string cnXmlPath)
    {
        try
        {
            ParserXml(File.ReadAllText(enXmlPath), m_enTextCenter);
            ParserXml(File.ReadAllText(cnXmlPath), m_cnTextCenter);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"text table: {error.Message}");
        }
    }

    /// <summary>Each child of the root is an id, with its text in the attribute "value". A fault ends the reading.</summary>
    public static void ParserXml(string xmlContent, Dictionary<string, string> center)
    {
        if (xmlContent == "")
            return;

        try
        {
            foreach (var node in XElement.Parse(xmlContent).Nodes())
                if (node is not XElement entry || !center.TryAdd(entry.Name.LocalName, entry.Attribute("value")?.Value.Trim() ?? ""))
                    throw new XmlException($"{node} is no new entry");
        }
        catch (XmlException error)
        {
            Log.Error($"text table: {error.Message}");
        }
    }

    public string GetString(string id) => GetCenter().GetValueOrDefault(id, "");

    public Dictionary<string, string> GetCenter() => m_cnTextCenter.Count > 0 && SystemLanguage.IsChinese ? m_cnTextCenter : m_enTextCenter;
}

using System.Xml.Linq;
using Zelko.MSDataUnit;

namespace Zelko;

/// <summary>Makes one model of a cut-scene act out a timed script, from the moment its node first runs.</summary>
public class iMSModelShow : Component
{
    public const string ScriptFolder = "_Config/MSModelShow/";

    public string filename = "";
    public required iMSModel m_MSModel;

    /// <summary>Whether the script named by <see cref="filename"/> is loaded on waking.</summary>
    public bool isEditor;

    [NotCopied] public readonly List<CMSDataBase> m_ltMSData = [];

    bool m_bActive;
    float m_fTimeCount;
    int m_nRunIndex;

    protected override void OnWake()
    {
        if (isEditor && filename != "")
            Load(filename);
    }

    protected override void OnStart()
    {
        m_bActive = true;
        m_fTimeCount = 0;
        m_nRunIndex = 0;
    }

    protected override void OnFrame()
    {
        if (!m_bActive)
            return;

        m_fTimeCount += Clock.Delta;
        while (m_nRunIndex < m_ltMSData.Count && m_fTimeCount >= m_ltMSData[m_nRunIndex].m_fTimeBegin)
            m_ltMSData[m_nRunIndex++].Perform(m_MSModel);
    }

    public void Stop() => m_bActive = false;

    /// <summary>Inserts an entry by begin, end and type; equal ones keep the order in which they were added.</summary>
    public void Add(CMSDataBase entry)
    {
        int later = m_ltMSData.FindIndex(other => OrderOf(other).CompareTo(OrderOf(entry)) > 0);
        m_ltMSData.Insert(later >= 0 ? later : m_ltMSData.Count, entry);
    }

    static (float, float, kMSDataType) OrderOf(CMSDataBase entry) => (entry.m_fTimeBegin, entry.m_fTimeEnd, entry.m_Type);

    /// <summary>Reads a script, up to its first damaged entry; on the desktop one in the save folder goes before the game's own.</summary>
    public bool Load(string sName)
    {
        string edited = "";
        bool isEdited = MyUtils.isWindows && Utils.FileGetString($"{ScriptFolder}{sName}.xml", ref edited);
        if ((isEdited ? edited : Resources.Text(ScriptFolder + sName)) is not { } text)
            return false;

        m_ltMSData.Clear();
        try
        {
            foreach (var entry in XmlRow.Parse(text).Rows("MSNode").Select(CMSDataBase.FromXml).OfType<CMSDataBase>())
                Add(entry);
        }
        catch (Exception error) when (XmlRow.IsBadInput(error))
        {
            Log.Error($"model show {sName}: {error.Message}");
        }

        return true;
    }

    /// <summary>Writes the script among the resources and into the save folder; false when it is empty or cannot be written.</summary>
    public bool Save(string sName)
    {
        if (m_ltMSData.Count == 0)
            return false;

        var root = new XElement("Root", new XAttribute("name", sName), m_ltMSData.Select(entry => entry.ToXml()));
        string text = $"{XmlText.ToolDeclaration}\n{root}";
        string file = $"{ScriptFolder}{sName}.xml";
        return SafeFile.Write(Path.Combine(Folders.Resources, file), text) && Utils.FileSaveString(file, text);
    }
}

/// <summary>Marks the root of a cut-scene's content.</summary>
public class iMSModelShowManager : Component
{
    /// <summary>The shows end with their nodes, so the manager has nothing of its own to release.</summary>
    public void Destroy() { }
}

using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Zelko;

/// <summary>Holds one set of a level's points as child nodes that can be moved and scaled, and writes it back as its table.</summary>
public sealed class iStartPointEditor : Component
{
    /// <summary>Most boxes are flat, and would lie buried in the bumps of the ground.</summary>
    static readonly Vector3 LeastShownSize = new(0.3f, 2.5f, 0.3f);

    public int ID = 1;
    public Vector4 Color = Colors.Green;

    /// <summary>The kind of set: "StartPoint", "HoverPoint" or "TriggerPoint".</summary>
    public string m_sFileName = "StartPoint";

    /// <summary>The ids that stand in the tool's fields for adding and for deleting a point.</summary>
    public string m_sInsertIndex = "0", m_sDelIndex = "0";

    /// <summary>The folder of the tables' sources; null away from a checkout, where only the copy in the save folder is written.</summary>
    public string? m_sTablesFolder;

    readonly CStartPointManager m_StartPointManager = new();

    /// <summary>The line at the head of the file that says what the set is for.</summary>
    string m_sHeading = "";

    public IEnumerable<iStartPointAgent> Agents => Node.Children.Select(child => child.Get<iStartPointAgent>()).OfType<iStartPointAgent>();

    string SetPath => $"_{m_sFileName}/{m_sFileName}_{ID}";

    protected override void OnWake() => Node.Name = nameof(iStartPointEditor);

    protected override void OnEnable() => Load();

    protected override void OnGizmos()
    {
        Gizmos.Color = Color;
        foreach (var point in GetData().Values)
            Gizmos.Box(point.v3Pos, Vector3.Max(point.v3Size, LeastShownSize));
    }

    /// <summary>Replaces set and nodes by those of the resource; false, and no change, when there is none.</summary>
    public bool Load()
    {
        if (!Resources.Has(StoredTable.Folder + SetPath) || Resources.Text(StoredTable.Folder + SetPath) is not { } text)
        {
            Log.Error("Load Failed. Path doesnt exist");
            return false;
        }

        foreach (var child in Node.Children)
            child.DestroyNow();
        m_StartPointManager.ParseXml(text);
        foreach (var (id, point) in GetData())
            AddPointAgent(id, point);
        Color = m_StartPointManager.GizmosColor;
        m_sHeading = Regex.Match(text, @"(<!--.*?-->\s*)*(?=<StartPoint)", RegexOptions.Singleline).Value;
        Log.Info("load successed!");
        return true;
    }

    /// <summary>Writes the set among the tables and into the save folder. It counts at once, and in later runs once baked.</summary>
    public void Save()
    {
        foreach (var agent in Agents)
            agent.WritePoint();

        string text = $"{XmlText.ToolDeclaration}\n{m_sHeading}{ToXml()}\n".ReplaceLineEndings("\n");
        try
        {
            foreach (string folder in new[] { m_sTablesFolder, Utils.PathOf(StoredTable.Folder) }.OfType<string>())
            {
                var file = new FileInfo(Path.Combine(folder, SetPath + ".xml"));
                file.Directory!.Create();
                File.WriteAllText(file.FullName, text);
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"the point set is not saved: {error.Message}");
            return;
        }

        Resources.Add(StoredTable.Folder + SetPath, text);
        Log.Info("save successed!");
    }

    public iStartPointAgent AddPointAgent(int nID, CStartPoint point)
    {
        var agent = new SceneNode($"{nID}", Node).Add<iStartPointAgent>();
        agent.Initialize(this, nID, point.v3Pos, point.v3Size);
        return agent;
    }

    public void DelPointAgent(int nID) => Agents.FirstOrDefault(agent => agent.nID == nID)?.Node.DestroyNow();

    public void SetPoint(int nID, CStartPoint point) => m_StartPointManager.Set(nID, point);

    public void DelPoint(int nID) => m_StartPointManager.Del(nID);

    public CStartPoint? GetPoint(int nID) => m_StartPointManager.Get(nID);

    public OrderedDictionary<int, CStartPoint> GetData() => m_StartPointManager.GetData();

    XElement ToXml() => new(
        "StartPoint",
        new XAttribute("id", ID),
        new XAttribute("color", $"{Color.X:G7},{Color.Y:G7},{Color.Z:G7},{Color.W:G7}"),
        GetData().Select(point => new XElement(
            "Point", new XAttribute("id", point.Key), Measure("pos", point.Value.v3Pos), Measure("size", point.Value.v3Size))));

    static XAttribute Measure(string name, Vector3 value) => new(name, $"{value.X:F2},{value.Y:F2},{value.Z:F2}");
}

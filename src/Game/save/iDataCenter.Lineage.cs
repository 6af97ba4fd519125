using System.Xml.Linq;

namespace Zelko;

// What this save has in common with the copies that servers hold. It lies in the file, so that a save put in its place brings its own.
public partial class iDataCenter
{
    const int MostPossible = 10;

    /// <summary>What a mere visit changes.</summary>
    static readonly string[] s_arrVisitField = ["lastlogintime", "enterappcount"];

    /// <summary>By server: the last state that both sides had, followed by those that it may hold by now.</summary>
    readonly Dictionary<string, List<string>> m_dictServerState = [];

    /// <summary>Tells one state of the player's progress from another.</summary>
    public string State
    {
        get
        {
            var document = new XDocument();
            SaveData(document);
            document.Root!.Attributes().Where(attribute => s_arrVisitField.Contains(attribute.Name.LocalName)).Remove();
            return MyUtils.GetMD5(document.ToString(SaveOptions.DisableFormatting));
        }
    }

    /// <summary>Whether this was the state when both sides last had the same save.</summary>
    public bool IsShared(string server, string state) => m_dictServerState.GetValueOrDefault(server) is [var shared, ..] && shared == state;

    /// <summary>Whether this save goes on from a state, which is then no loss.</summary>
    public bool GoesOnFrom(string server, string state) => m_dictServerState.GetValueOrDefault(server)?.Contains(state) == true;

    /// <summary>The server is known to hold a state that this save has as well.</summary>
    public void NoteShared(string server, string state) => m_dictServerState[server] = [state];

    /// <summary>The server may hold a state for a while, which has been sent from here or kept here.</summary>
    public void NotePossible(string server, string state)
    {
        var states = m_dictServerState.GetOrAdd(server, _ => [""]);
        if (states.Contains(state))
            return;

        states.Add(state);
        if (states.Count > MostPossible)
            states.RemoveAt(1);
    }

    /// <summary>Since a state only the game itself has changed the save, by a new day or by what was due at the start.</summary>
    public void CountAsUnplayedSince(string state)
    {
        if (State is var now && now != state)
            foreach (var states in m_dictServerState.Values.Where(states => states is [var shared, ..] && shared == state))
                states.Insert(0, now);
    }

    void WriteFile(XDocument document)
    {
        SaveData(document);
        document.Root!.Add(m_dictServerState.Select(server =>
            new XElement("server", XmlText.Attribute("name", server.Key), XmlText.Attribute<string>("states", server.Value))));
    }

    void ReadLineage(XmlRow root)
    {
        foreach (var row in root.Rows("server"))
            if (row.Text("name") is { } server)
                m_dictServerState[server] = [.. row.Pieces("states")];
    }
}

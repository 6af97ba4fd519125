using System.Xml.Linq;

namespace Zelko;

// What this save has in common with the copies that servers hold. It lies in the file, so that a save put in its place brings its own.
public partial class iDataCenter
{
    const int MostPossible = 10;
    const int MostLogins = 30;
    const string LoginsElement = "logins";

    /// <summary>What a mere visit changes.</summary>
    static readonly string[] s_arrVisitField = ["lastlogintime", "enterappcount"];

    /// <summary>By server: the last state that both sides had, followed by those that it may hold by now.</summary>
    readonly Dictionary<string, List<string>> m_dictServerState = [];

    /// <summary>What servers held at this player's last logins, on whatever machine. Null where an older game has left them out.</summary>
    List<string>? m_ltLoginState;

    /// <summary>Tells one state of the player's progress from another.</summary>
    public string State
    {
        get
        {
            var document = new XDocument();
            SaveData(document);
            document.Root!.Attributes().Where(attribute => s_arrVisitField.Contains(attribute.Name.LocalName)).Remove();
            document.Root.Elements(LoginsElement).Remove();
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

    /// <summary>The player goes on from what a server held at the login; null when it held nothing.</summary>
    public void NoteLogin(string? state)
    {
        m_ltLoginState ??= [];
        if (state == null || m_ltLoginState.Contains(state))
            return;

        m_ltLoginState.Add(state);
        if (m_ltLoginState.Count > MostLogins)
            m_ltLoginState.RemoveAt(0);
    }

    /// <summary>Whether a server's copy leaves out what both sides have had since, because the server was set back to older data.</summary>
    public bool IsPassedOverBy(iDataCenter copy, string server) => m_ltLoginState is { } own
        && (own.Contains(copy.State) || (copy.m_ltLoginState is { } theirs && !theirs.Exists(state => GoesOnFrom(server, state))));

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

    XElement? WriteLogins() =>
        m_ltLoginState == null ? null : new(LoginsElement, XmlText.Attribute<string>("states", m_ltLoginState));

    void ReadLineage(XmlRow root)
    {
        m_ltLoginState = root.Rows(LoginsElement).Select(logins => logins.Pieces("states").ToList()).FirstOrDefault();
        foreach (var row in root.Rows("server"))
            if (row.Text("name") is { } server)
                m_dictServerState[server] = [.. row.Pieces("states")];
    }
}

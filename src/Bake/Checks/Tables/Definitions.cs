using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>The tables twice over: as rows that know where they were written, and as the game's own code has read them.</summary>
sealed class Definitions
{
    /// <summary>The attributes that a reader asked for; when it throws, the latest one is in the row at fault.</summary>
    sealed class AskedAttributes : HashSet<XAttribute>, ISet<XAttribute>
    {
        public XAttribute? Latest { get; private set; }

        bool ISet<XAttribute>.Add(XAttribute attribute) => Add(Latest = attribute);
    }

    readonly Dictionary<string, XElement> tables;

    public Definitions(IEnumerable<XElement> expanded)
    {
        tables = expanded.ToDictionary(table => table.Name.LocalName);
        var readers = Readers();
        Faults.AddRange(tables.Keys.Except(readers.Keys).Select(name => $"{name}.xml: the game loads no such table"));
        foreach (var (name, read) in readers)
        {
            if (tables.TryGetValue(name, out var table))
                Read(table, read);
            else
                Fault(name, "the table is missing");
        }
    }

    public iGameData Data { get; } = new();

    public List<string> Faults { get; } = [];

    /// <summary>The rows of a table that have this element name, or all of them.</summary>
    public List<CheckedRow> Rows(string table, string? element = null) =>
        [.. (element == null ? tables[table].Elements() : tables[table].Descendants(element)).Select(row => new CheckedRow(row, Faults))];

    /// <summary>Notes a fault that lies in no one row.</summary>
    public void Fault(string table, string mistake) => Faults.Add($"{table}.xml: {mistake}");

    Dictionary<string, Action<XmlRow>> Readers() => new()
    {
        ["weapon"] = Data.m_WeaponCenter.Read,
        ["buff"] = Data.m_BuffCenter.Read,
        ["skillmonster"] = table => Data.m_SkillCenter.Read(table, withCombos: true),
        ["skillplayer"] = table => Data.m_SkillCenter.Read(table, withCombos: false),
        ["mob"] = Data.m_MobCenter.Read,
        ["gamewave"] = Data.m_MGCenter.Read,
        ["gamelevel"] = Data.m_GameLevelCenter.Read,
        ["ai"] = Data.m_AICenter.Read,
        ["task"] = Data.m_TaskCenter.Read,
        ["item"] = Data.m_ItemCenter.Read,
        ["character"] = Data.m_CharacterCenter.Read,
        ["dropgroup"] = Data.m_DropGroupCenter.Read,
        ["loadtip"] = Data.m_LoadTipCenter.Read,
        ["achievement"] = Data.m_AchievementCenter.Read,
        ["dailytask"] = Data.m_DailyTaskCenter.Read,
        ["dailyreward"] = Data.m_DailyRewardCenter.Read,
        ["stashcapacity"] = Data.m_StashCapacityCenter.Read,
        ["title"] = Data.m_TitleCenter.Read,
        ["hunter"] = Data.m_HunterCenter.Read,
        ["hunterlevel"] = Data.m_HunterLevelCenter.Read,
        ["avatar"] = Data.m_AvatarCenter.Read,
        ["shopdisplay"] = Data.m_ShopDisplayCenter.Read,
        ["blackmarket"] = Data.m_BlackMarketCenter.Read,
    };

    void Read(XElement table, Action<XmlRow> read)
    {
        var asked = new AskedAttributes();
        while (!TryRead(table, read, asked))
        {
            // The game stops at a bad value; without the rows of that line it goes on to the next one.
            var origin = Origin.Of(asked.Latest!.Parent!);
            table.Descendants().Where(row => Origin.Of(row) == origin).Remove();
        }

        foreach (var row in table.Descendants())
            foreach (var unread in row.Attributes().Where(attribute => !asked.Contains(attribute)))
                new CheckedRow(row, Faults).Fault($"the game does not read {unread.Name}");
    }

    bool TryRead(XElement table, Action<XmlRow> read, AskedAttributes asked)
    {
        try
        {
            read(new XmlRow(table, asked));
            return true;
        }
        catch (FormatException error)
        {
            Faults.Add($"{Origin.Of(asked.Latest!.Parent!)}: {error.Message}");
            return false;
        }
    }
}

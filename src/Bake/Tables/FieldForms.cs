using System.Xml.Linq;

namespace Zelko.Bake;

/// <summary>
/// Finds out by trial what the game can read in each attribute of a table. A server, which has no code of the game, holds its owner's
/// tables against that: one value that games cannot read would keep all players off line.
/// </summary>
sealed class FieldForms(Action<XmlRow> read)
{
    /// <summary>From the widest to the narrowest.</summary>
    static readonly string[] Forms =
    [
        ValueForm.Text, ValueForm.Numbers, ValueForm.WholeAndNumberTwice, ValueForm.Wholes, ValueForm.ThreeWholes,
        ValueForm.Number, ValueForm.Whole, ValueForm.Truth,
    ];

    /// <summary>The attributes that hold ids, and of which kinds of rows.</summary>
    static readonly Dictionary<string, string> Links = new()
    {
        ["ai"] = "ai",
        ["aimanager"] = "aimanager",
        ["avatarhead"] = "avatar",
        ["avatarlower"] = "avatar",
        ["avatarupper"] = "avatar",
        ["characterpassiveskill"] = "skill",
        ["display"] = "character weapon avatar",
        ["dropgroup"] = "group",
        ["elementupmonster"] = "mob",
        ["gamelevellist"] = "gamelevel",
        ["gamewave"] = "gamewave",
        ["item"] = "item",
        ["itemid"] = "weapon avatar",
        ["itemlist"] = "weapon avatar",
        ["levellist"] = "gamelevel",
        ["material"] = "item",
        ["materials"] = "item",
        ["mob_id"] = "mob",
        ["skill"] = "skill combo",
        ["skilllist"] = "skill",
        ["skillpassive"] = "skill",
        ["takenbuff"] = "buff",
        ["task"] = "task",
        ["unlockstage"] = "gamelevel",
    };

    /// <summary>What these name is made in code, so an owner can choose only among what the shipped tables name.</summary>
    static readonly string[] MadeInCode = ["gamelevel scenename", "task type", "character model", "mob model"];

    /// <summary>These count beasts or finds that all come in one frame. Far too many would make a game stand still.</summary>
    static readonly string[] Crowds = ["number", "dropcount"];

    const string LargestCrowd = "100";

    /// <summary>The rows with which a new player begins.</summary>
    static readonly Dictionary<string, int[]> FirstRows = new()
    {
        ["character"] = [iDataCenter.FirstHunter],
        ["gamelevel"] = [iDataCenter.FirstLevel],
        ["weapon"] = [iDataCenter.FirstRangedWeapon, iDataCenter.FirstMeleeWeapon],
    };

    const string FourTexts = "x,x,x,x";

    /// <summary>Values of each kind, alone and in lists: a reader passes over a list that is not as long as it expects.</summary>
    static readonly string[] Samples =
    [
        "x", "x,x", "x,x,x", FourTexts, "true", "0.5", "0.5,0.5", "0.5,0.5,0.5", "0.5,0.5,0.5,0.5", "1,0.5,1,0.5",
        "1", "1,1", "1,1,1", "1,1,1,1",
    ];

    /// <summary>The forms in the shape of the table: each kind of row stands there once, with all that the game reads of it.</summary>
    public static XElement Of(XElement table, Action<XmlRow> read) => new FieldForms(read).Describe(table.Name, [table]);

    /// <param name="alike">The rows of one kind.</param>
    XElement Describe(XName name, IEnumerable<XElement> alike)
    {
        // Where one list belongs to another, only the longest shows how each of its pieces is read.
        var rows = alike.OrderByDescending(row => row.Attributes().Sum(field => field.Value.Count(letter => letter == ','))).ToList();
        var fields = rows.SelectMany(row => AskedOf(row).Select(field => (Field: field, Row: row))).DistinctBy(asked => asked.Field);
        return new XElement(
            name,
            fields.Select(asked => new XAttribute(asked.Field, DemandsOn(asked.Field, asked.Row, rows))),
            rows.Elements().GroupBy(row => row.Name, Describe));
    }

    /// <summary>The form of an attribute's values, and behind it whatever else a <see cref="ValueForm"/> can ask of them.</summary>
    string DemandsOn(string field, XElement row, List<XElement> alike)
    {
        string form = Array.Find(Forms, form => Fits(form, row, field))
            ?? throw new TableFault(Origin.Of(row), $"no {nameof(ValueForm)} tells what the game reads in {field}");
        List<string> demands = [form];
        if (form == ValueForm.Whole && AskedOf(row, without: field).Count < AskedOf(row).Count)
            demands.Add(ValueForm.Needed);
        if (Links.TryGetValue(field, out string? kinds))
            demands.Add(ValueForm.IdOf + kinds);
        if (MadeInCode.Contains($"{row.Name} {field}"))
            demands.Add(ValueForm.Among + string.Join(' ', alike.Attributes(field).Select(value => value.Value).ToHashSet().Order()));
        if (Crowds.Contains(field))
            demands.Add(ValueForm.UpTo + LargestCrowd);
        if (field == "lvl" && demands.Contains(ValueForm.Needed))
            demands.Add(ValueForm.EachTo + (row.Name == "mob" ? iMobCenter.MaxLevel : 1));
        if (field == "id" && FirstRows.TryGetValue(row.Name.LocalName, out int[]? ids))
            demands.Add(ValueForm.With + string.Join(' ', ids));
        return string.Concat(demands);
    }

    /// <summary>
    /// Whether the game can read all that has the form. A reader that takes even four texts has only passed over them, and wants another
    /// number of pieces.
    /// </summary>
    bool Fits(string form, XElement row, string field) =>
        Array.TrueForAll(Samples, value => !ValueForm.Holds(value, form) || CanRead(row, field, value))
        && (form != ValueForm.WholeAndNumberTwice || !CanRead(row, field, FourTexts));

    bool CanRead(XElement row, string field, string value)
    {
        var changed = new XElement(row.Name, row.Attributes());
        changed.SetAttributeValue(field, value);
        try
        {
            read(new XmlRow(Alone(row, changed)));
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    /// <summary>The attributes that the game asks a row for, whether or not they are there.</summary>
    HashSet<string> AskedOf(XElement row, string? without = null)
    {
        HashSet<string> asked = [];
        var copy = new XElement(row.Name, row.Attributes().Where(attribute => attribute.Name != without));
        read(new XmlRow(Alone(row, copy), (element, name) =>
        {
            if (element == copy)
                asked.Add(name);
        }));
        return asked;
    }

    /// <summary>A table with nothing in it but a row's changed copy, below copies of the rows around it.</summary>
    static XElement Alone(XElement row, XElement copy) =>
        row.Ancestors().Aggregate(copy, (inner, outer) => new XElement(outer.Name, outer.Attributes(), inner));
}

using System.Text;

namespace Zelko;

// The text form: "[section]", "key = text", "key = (words)", and rows of words between "key = (" and ")".
public partial class Configure
{
    readonly record struct Line(string Content, string Above, string Behind);

    /// <summary>Adds a text's sections and values; false at a malformed row, which keeps what came before.</summary>
    public bool Load(string data)
    {
        var lines = new Queue<Line>(ContentLines(data));
        string section = "";
        while (lines.TryDequeue(out var line))
        {
            if (line.Content is ['[', _, .., ']'])
            {
                section = line.Content[1..^1];
                AddSection(section, line.Above, line.Behind);
            }
            else if (!ReadValue(section, line, lines))
            {
                return false;
            }
        }
        return true;
    }

    static IEnumerable<Line> ContentLines(string data)
    {
        string pending = "";
        foreach (string line in data.Split('\r', '\n'))
        {
            string[] parts = line.Split('#', 2, StringSplitOptions.TrimEntries);
            string comment = parts.ElementAtOrDefault(1) ?? "";
            if (parts[0].Length > 0)
            {
                yield return new Line(parts[0], pending, comment);
                pending = "";
            }
            else if (comment.Length > 0)
            {
                pending = comment;
            }
        }
    }

    bool ReadValue(string section, Line line, Queue<Line> following)
    {
        if (line.Content.Split('=', 2, StringSplitOptions.TrimEntries) is not [var key, var value])
            return true;

        if (value is ['(', _, .., ')'])
            AddValueArray(section, key, value[1..^1], line.Above, line.Behind);
        else if (value != "(")
            AddValueSingle(section, key, value, line.Above, line.Behind);
        else if (ReadRows(following) is { } rows)
            AddValueArray2(section, key, rows, line.Above, line.Behind);
        else
            return false;
        return true;
    }

    static List<string>? ReadRows(Queue<Line> lines)
    {
        List<string> rows = [];
        while (lines.TryDequeue(out var line) && line.Content[0] != ')')
        {
            if (line.Content is not ['(', _, .., ')'])
                return null;
            rows.Add(line.Content[1..^1]);
        }
        return rows;
    }

    public string Save()
    {
        var text = new StringBuilder();
        foreach (var section in m_configure)
        {
            Write(text, new Line($"[{section.section}]", section.comment1, section.comment2));
            section.values.ForEach(value => Write(text, value));
            text.Append("\n\n");
        }
        return text.ToString();
    }

    static void Write(StringBuilder text, Value value)
    {
        string content = value.type switch
        {
            ValueType.Single => value.val_single,
            ValueType.Array => Bracketed(value.val_array),
            _ => "(",
        };
        Write(text, new Line($"{value.key} = {content}", value.comment1, value.comment2));
        if (value.type == ValueType.Array2)
            text.AppendJoin("", value.val_array2.Select(row => $"\t{Bracketed(row)}\n")).Append(")\n");
    }

    static void Write(StringBuilder text, Line line)
    {
        if (line.Above.Length > 0)
            text.Append($"#{line.Above}\n");
        text.Append(line.Behind.Length > 1 ? $"{line.Content}\t#{line.Behind}\n" : $"{line.Content}\n");
    }

    static string Bracketed(List<string> words) => $"({string.Join(' ', words)})";
}

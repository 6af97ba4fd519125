namespace Zelko;

/// <summary>Sections of keys whose values are a text, a list of words or rows of words, with comments that stay attached.</summary>
public partial class Configure
{
    /// <summary>The shape of a value.</summary>
    public enum ValueType
    {
        Single,
        Array,
        Array2,
    }

    /// <summary>A named group of values; the first comment stands above its line and the second behind it.</summary>
    public class Section
    {
        public string section = "";
        public string comment1 = "";
        public string comment2 = "";
        public readonly List<Value> values = [];
    }

    /// <summary>One key with its value and comments.</summary>
    public class Value
    {
        public string key = "";
        public ValueType type;
        public string val_single = "";
        public List<string> val_array = [];
        public List<List<string>> val_array2 = [];
        public string comment1 = "";
        public string comment2 = "";
    }

    readonly List<Section> m_configure = [];

    public Section? GetSection(string section) => m_configure.Find(known => known.section == section);

    public Value? GetValue(string section, string key) => GetSection(section)?.values.Find(value => value.key == key);

    /// <summary>False when the name is taken.</summary>
    public bool AddSection(string section, string comment1, string comment2)
    {
        if (GetSection(section) != null)
            return false;

        m_configure.Add(new Section { section = section, comment1 = comment1, comment2 = comment2 });
        return true;
    }

    public bool AddValueSingle(string section, string key, string value, string comment1, string comment2) =>
        Add(section, key, comment1, comment2, new Value { type = ValueType.Single, val_single = value });

    public bool AddValueArray(string section, string key, string line, string comment1, string comment2) =>
        Add(section, key, comment1, comment2, new Value { type = ValueType.Array, val_array = Words(line) });

    public bool AddValueArray2(string section, string key, List<string> lines, string comment1, string comment2) =>
        Add(section, key, comment1, comment2, new Value { type = ValueType.Array2, val_array2 = lines.ConvertAll(Words) });

    public string? GetSingle(string section, string key) => Find(section, key, ValueType.Single)?.val_single;

    public int CountArray(string section, string key) => Find(section, key, ValueType.Array)?.val_array.Count ?? -1;

    public string? GetArray(string section, string key, int i) => Find(section, key, ValueType.Array)?.val_array.ElementAtOrDefault(i);

    public int CountArray2(string section, string key) => Find(section, key, ValueType.Array2)?.val_array2.Count ?? -1;

    public int CountArray2(string section, string key, int i) => Row(section, key, i)?.Count ?? -1;

    public string? GetArray2(string section, string key, int i, int j) => Row(section, key, i)?.ElementAtOrDefault(j);

    public bool SetSingle(string section, string key, string val) => (Find(section, key, ValueType.Single)?.val_single = val) != null;

    public bool SetArray(string section, string key, List<string> val) => (Find(section, key, ValueType.Array)?.val_array = val) != null;

    public bool SetArray2(string section, string key, List<List<string>> val) =>
        (Find(section, key, ValueType.Array2)?.val_array2 = val) != null;

    bool Add(string section, string key, string above, string behind, Value value)
    {
        if (GetSection(section) is not { } owner || GetValue(section, key) != null)
            return false;

        (value.key, value.comment1, value.comment2) = (key, above, behind);
        owner.values.Add(value);
        return true;
    }

    Value? Find(string section, string key, ValueType type) => GetValue(section, key) is { } value && value.type == type ? value : null;

    List<string>? Row(string section, string key, int index) => Find(section, key, ValueType.Array2)?.val_array2.ElementAtOrDefault(index);

    static List<string> Words(string line) => [.. line.Split([' ', '\t'], StringSplitOptions.RemoveEmptyEntries)];
}

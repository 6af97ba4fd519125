using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Zelko.Bake;

/// <summary>Works out the attributes of one row, whose formulas may name each other, those of the rows around, and defines.</summary>
sealed partial class RowScope(OrderedDictionary<string, string> written, RowScope? outer, Dictionary<string, string> defines, Origin origin)
{
    static readonly ILookup<string, Type> GameTypes = typeof(iGameData).Assembly.GetExportedTypes().ToLookup(type => type.Name);

    /// <summary>What is worked out so far; null while a value is being worked on.</summary>
    readonly Dictionary<string, string?> values = [];

    public Origin Origin => origin;

    /// <summary>One scope for each number of the row's range, or for each combination when it has several.</summary>
    public IEnumerable<RowScope> Repeats()
    {
        if (written.Keys.FirstOrDefault(name => Range().IsMatch(written[name])) is not { } ranged)
            return [this];

        var ends = Range().Match(written[ranged]).Groups;
        if (!int.TryParse(Fill(ranged, ends["first"].Value), out int first) || !int.TryParse(Fill(ranged, ends["last"].Value), out int last)
            || last < first)
            throw new TableFault(origin, $"{ranged}: a range runs upward between whole numbers");

        return Enumerable.Range(first, last - first + 1)
            .SelectMany(number => new RowScope(new(written) { [ranged] = Formula.Text(number) }, outer, defines, origin).Repeats());
    }

    public bool Holds(string name) => Value(name) is not ("" or "0" or "false");

    /// <summary>The text that a name stands for in this row.</summary>
    public string Value(string name)
    {
        var owner = Owner(name) ?? this;
        if (owner.values.TryGetValue(name, out string? known))
            return known ?? throw new TableFault(origin, $"{name} depends on itself");

        owner.values[name] = null;
        return owner.values[name] = owner.Fill(name, owner.AsWritten(name));
    }

    RowScope? Owner(string name) => written.ContainsKey(name) ? this : outer?.Owner(name);

    string AsWritten(string name) => written.GetValueOrDefault(name) ?? defines.GetValueOrDefault(name) ?? GameConstant(name)
        ?? throw new TableFault(origin, $"nothing is called {name}");

    string Fill(string name, string text) => Braces().Replace(text, formula =>
    {
        try
        {
            return Formula.Evaluate(formula.Groups[1].Value, Value);
        }
        catch (FormatException error)
        {
            throw new TableFault(origin, $"{name}: {error.Message} in {formula.Value}");
        }
    });

    /// <summary>A constant or an enumeration's member of the game, such as kSkillFunc.Heal.</summary>
    static string? GameConstant(string name)
    {
        if (name.Split('.') is not [var type, var member])
            return null;

        var constant = GameTypes[type].Select(found => found.GetField(member)).OfType<FieldInfo>().FirstOrDefault(field => field.IsLiteral);
        return constant == null ? null : Convert.ToString(constant.GetRawConstantValue(), CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"^(?<first>-?\d+|\{[^{}]+\})\.\.(?<last>-?\d+|\{[^{}]+\})$")]
    private static partial Regex Range();

    /// <summary>"{0}" is no formula: the game fills it in when it shows the text.</summary>
    [GeneratedRegex(@"\{(?!0\})([^{}]+)\}")]
    private static partial Regex Braces();
}

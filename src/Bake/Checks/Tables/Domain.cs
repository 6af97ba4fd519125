using System.Globalization;

namespace Zelko.Bake;

/// <summary>The values that an attribute may hold, and what to call one of them in a fault.</summary>
sealed record Domain(string Name, Func<string, bool> Has)
{
    public static readonly Domain Anything = new("value", _ => true);
    public static readonly Domain Positive = Numbers("number above 0", number => number > 0);
    public static readonly Domain NotNegative = Numbers("number from 0 up", number => number >= 0);
    public static readonly Domain Percentage = Between(0, 100);

    /// <summary>A share of a clip at which something happens; at 0 it never does.</summary>
    public static readonly Domain Moment = Numbers("moment above 0 and up to 1", share => share is > 0 and <= 1);

    /// <summary>The same with 0 and -1, by which tables say "none".</summary>
    public Domain OrNone => this with { Has = value => value is "0" or "-1" || Has(value) };

    public static Domain Between(float least, float most) =>
        Numbers($"number from {least} to {most}", number => number >= least && number <= most);

    public static Domain Ids(string name, Func<int, bool> has) => new(name, value => int.TryParse(value, out int id) && has(id));

    /// <summary>The ids for which a lookup finds a row.</summary>
    public static Domain Rows(string name, Func<int, object?> find) => Ids(name, id => find(id) != null);

    /// <summary>The values of a class of constants, or of an enumeration.</summary>
    public static Domain Of(Type constants)
    {
        var values = constants.GetFields().Where(field => field.IsLiteral).Select(field => field.GetRawConstantValue());
        return Ids(constants.Name, values.OfType<int>().ToHashSet().Contains);
    }

    /// <summary>The names that answer as a resource when they are put behind a path.</summary>
    public static Domain Below(string name, string path) => new(name, value => Resources.Has(path + value));

    static Domain Numbers(string name, Func<float, bool> has) =>
        new(name, value => float.TryParse(value, CultureInfo.InvariantCulture, out float number) && has(number));
}

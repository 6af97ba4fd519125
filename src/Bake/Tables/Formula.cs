using System.Globalization;
using System.Text.RegularExpressions;

namespace Zelko.Bake;

/// <summary>Works out the arithmetic between a table's braces. Every value is a text, read as a number where one is needed.</summary>
sealed partial class Formula
{
    /// <summary>The operators by precedence, weakest first.</summary>
    static readonly string[][] Operators = [["or"], ["and"], ["=", "!=", ">", ">=", "<", "<="], ["+", "-"], ["*", "/", "%"]];

    readonly Queue<string> tokens;
    readonly Func<string, string> valueOf;

    Formula(string text, Func<string, string> valueOf)
    {
        tokens = new(Token().Matches(text).Select(token => token.Value));
        this.valueOf = valueOf;
    }

    /// <summary>The result of a formula; throws a <see cref="FormatException"/> at a mistake.</summary>
    public static string Evaluate(string text, Func<string, string> valueOf)
    {
        var formula = new Formula(text, valueOf);
        string result = formula.Expression();
        return formula.tokens.TryPeek(out string? surplus) ? throw new FormatException($"unexpected {surplus}") : result;
    }

    public static string Text(double number) => double.IsFinite(number)
        ? (Math.Round(number, 8) + 0.0).ToString("0.########", CultureInfo.InvariantCulture)
        : throw new FormatException("the result is no number");

    static string Text(bool truth) => truth ? "true" : "false";

    static double Number(string text) => text switch
    {
        "true" => 1,
        "false" => 0,
        _ when double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double number) => number,
        _ => throw new FormatException($"\"{text}\" is no number"),
    };

    string Expression(int precedence = 0)
    {
        if (precedence == Operators.Length)
            return Factor();

        string result = Expression(precedence + 1);
        while (tokens.TryPeek(out string? next) && Operators[precedence].Contains(next))
            result = Apply(tokens.Dequeue(), result, Expression(precedence + 1));
        return result;
    }

    string Factor()
    {
        if (Takes("-"))
            return Text(-Number(Factor()));

        string value = Atom();
        return Takes("^") ? Text(Math.Pow(Number(value), Number(Factor()))) : value;
    }

    string Atom()
    {
        if (!tokens.TryDequeue(out string? token))
            throw new FormatException("a value is missing");

        return token switch
        {
            "(" => Arguments() is [var inner] ? inner : throw new FormatException("unexpected ,"),
            ['\'', .. var text, '\''] => text,
            [>= '0' and <= '9', ..] => Text(Number(token)),
            [var first, ..] when char.IsLetter(first) || first == '_' => Takes("(") ? Call(token, Arguments()) : valueOf(token),
            _ => throw new FormatException($"unexpected {token}"),
        };
    }

    List<string> Arguments()
    {
        List<string> arguments = [Expression()];
        while (Takes(","))
            arguments.Add(Expression());
        return Takes(")") ? arguments : throw new FormatException("a ) is missing");
    }

    bool Takes(string token) => tokens.TryPeek(out string? next) && next == token && tokens.TryDequeue(out _);

    static string Apply(string sign, string left, string right) => sign switch
    {
        "or" => Text(Number(left) != 0 || Number(right) != 0),
        "and" => Text(Number(left) != 0 && Number(right) != 0),
        "=" => Text(left == right),
        "!=" => Text(left != right),
        ">" => Text(Number(left) > Number(right)),
        ">=" => Text(Number(left) >= Number(right)),
        "<" => Text(Number(left) < Number(right)),
        "<=" => Text(Number(left) <= Number(right)),
        "+" => Text(Number(left) + Number(right)),
        "-" => Text(Number(left) - Number(right)),
        "*" => Text(Number(left) * Number(right)),
        "/" => Text(Number(left) / Number(right)),
        _ => Text(Number(left) % Number(right)),
    };

    static string Call(string function, List<string> arguments) => (function, arguments) switch
    {
        ("round", [var value]) => Text(Nearest(Number(value), 1)),
        ("round", [var value, var step]) => Text(Nearest(Number(value), Number(step))),
        ("floor", [var value]) => Text(Math.Floor(Number(value))),
        ("ceil", [var value]) => Text(Math.Ceiling(Number(value))),
        ("min", _) => Text(arguments.Min(Number)),
        ("max", _) => Text(arguments.Max(Number)),
        ("if", [var condition, var then, var otherwise]) => Number(condition) != 0 ? then : otherwise,
        ("pick", [var position, _, ..]) => Pick(position, arguments[1..]),
        ("item", [var position, var list]) => Pick(position, [.. list.Split(',', StringSplitOptions.TrimEntries)]),
        ("pack", [var high, var low]) => Text(MyUtils.Make32((int)Number(high), (int)Number(low))),
        _ => throw new FormatException($"no function {function} takes {arguments.Count} values"),
    };

    static double Nearest(double value, double step) => Math.Round(value / step, MidpointRounding.AwayFromZero) * step;

    static string Pick(string position, List<string> choices) => choices[Math.Clamp((int)Number(position), 1, choices.Count) - 1];

    [GeneratedRegex(@"'[^']*'|[\w.]+|[<>!]=|\S")]
    private static partial Regex Token();
}

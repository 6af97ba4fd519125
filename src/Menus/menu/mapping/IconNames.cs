namespace Zelko;

/// <summary>The names of the menus' pictures, in runs of ids.</summary>
static class IconNames
{
    /// <summary>Added to an active skill's id, this gives its square picture.</summary>
    public const int SquareSkills = 99000;

    static readonly string[] ActiveSkills = ["kuangbao", "chongfeng", "zhiliao", "dunxing", "huti", "kuangbao"];

    /// <summary>The sixth hunter shares the pictures of the first.</summary>
    public static Dictionary<int, string> Skills() => Table(
        From(1, ActiveSkills),
        From(SquareSkills + 1, ActiveSkills.Select(name => name + "2")),
        Numbered(1001, 7, n => $"passiveskill_100{n}"),
        Numbered(2001, 9, n => $"passiveskill_200{n}"),
        Numbered(3001, 9, n => $"passiveskill_300{n}"),
        Numbered(4001, 8, n => $"passiveskill_400{n}"),
        Numbered(5001, 9, n => $"passiveskill_500{n}"),
        Numbered(6001, 7, n => $"passiveskill_100{n}"));

    public static Dictionary<int, string> Items() => Table(
        Role_Control.WeaponIDs.Select(id => (id, $"Weapon{id:d3}")),
        Numbered(10001, 8, n => $"Stoneskin_{n:d3}"),
        Numbered(20001, 6, n => $"avatar_{n:d2}_h"),
        Numbered(30001, 6, n => $"avatar_{n:d2}_u"),
        Numbered(40001, 6, n => $"avatar_{n:d2}_l"),
        Numbered(50001, 5, n => $"guanghuan_{n}"),
        Numbered(60001, 5, n => $"shouzhuo_{n}"),
        Numbered(70001, 5, n => $"xianglian_{n}"));

    public static Dictionary<int, string> Props() => Table(From(1, "Abundance", "Fury"));

    public static Dictionary<int, string> Portraits() => Table(From(1, "avatar1", "avatar5", "avatar4", "avatar3", "avatar2", "avatar6"));

    public static Dictionary<int, string> Landscapes() => Table(From((int)MainLevelType.None, "", "p7", "p4", "p3", "p5", "p8", "p2"));

    static IEnumerable<(int ID, string Name)> From(int firstID, params IEnumerable<string> names) =>
        names.Select((name, index) => (firstID + index, name));

    /// <summary>A run whose names count from 1.</summary>
    static IEnumerable<(int ID, string Name)> Numbered(int firstID, int count, Func<int, string> name) =>
        From(firstID, Enumerable.Range(1, count).Select(name));

    static Dictionary<int, string> Table(params IEnumerable<(int ID, string Name)>[] runs) => runs.SelectMany(run => run).ToDictionary();
}

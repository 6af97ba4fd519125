namespace Zelko.Tests;

/// <summary>One rule of the campaign's balance, with what the bouts showed. A figure that no rule binds holds null.</summary>
sealed record Finding(string Check, string Rule, string Found, bool? Holds);

/// <summary>Holds the results against the rules. Those that follow from the tables alone are the bake's to prove.</summary>
sealed class Verdict(iGameData data, List<Result> results)
{
    const string Valley = "Valley";

    /// <summary>The first hunt for eggs teaches the way to the chest, and may be run.</summary>
    const int LessonInCarrying = 1002;

    static readonly (string Name, int FirstArea)[] Regions =
        [(Valley, 1), ("Rainlands", 3), ("White North", 6), ("Burning Lands", 11), ("Lost Lands", 16)];

    readonly ILookup<string, Result> series = results.ToLookup(result => result.Bout.Series);

    public IEnumerable<Finding> Findings() =>
        [.. Wins(), .. Parties(), .. Journeys(), .. Wounds(), .. BadHabits(), .. Lengths(), .. Hunters(), Complaints()];

    public static float Share(IEnumerable<Result> some) => some.Select(result => result.IsWon ? 1f : 0).DefaultIfEmpty().Average();

    /// <summary>Of the wins; 0 when there is none.</summary>
    public static float MedianSeconds(IEnumerable<Result> some)
    {
        float[] seconds = [.. some.Where(result => result.IsWon).Select(result => result.Seconds).Order()];
        return seconds.ElementAtOrDefault(seconds.Length / 2);
    }

    IEnumerable<Finding> Wins() =>
    [
        .. EachRegion("Skilled", Series.Skilled, least: 0.95f),
        .. EachRegion("Casual", Series.Casual, least: 0.8f),
        .. EachLevel("Casual", "4 of 8 each level", series[Series.Casual], level => Share(level) >= 4 / 8f),
        .. EachRegion("Slack", Series.Slack, least: 0.5f, inValley: 0.75f),
        .. Between("Novice, area 1", series[Series.Novice].Where(result => result.Bout.Area == 1), 0.9f, 1),
        .. EachRegion("Novice", Series.Novice, least: 0.15f, inValley: 0),
        .. Between("Kit two areas old, boss levels", series[Series.TwoBehind], 0, 0.6f),
        .. Series.Guns.SelectMany(gun =>
            Between($"Casual, {gun.Name} and blade, {(gun.IsForPacks ? "packs" : "great beasts")}", series[gun.Name], 0.8f, 1)),
    ];

    /// <summary>Every rung of the co-op ladder, with a kit that has kept pace.</summary>
    IEnumerable<Finding> Parties() =>
    [
        .. EachRegion("Two casual hunters", Series.CasualPair, least: 0.6f),
        .. EachLevel("Two casual hunters", "4 of 10 each hunt", series[Series.CasualPair], hunt => Share(hunt) >= 4 / 10f),
        .. EachRegion("Three skilled hunters", Series.SkilledTrio, least: 0.95f),
    ];

    /// <summary>From a new save to the last level, with the kit that the bot buys on its way.</summary>
    IEnumerable<Finding> Journeys() =>
    [
        .. Between("Casual, from a new save", series[Series.CasualJourney], 0.85f, 0.97f),
        .. Between("Slack, from a new save", series[Series.SlackJourney], 0.75f, 1),
        .. EachLevel("From a new save", "at most 5 losses in a row", series[Series.CasualJourney].Concat(series[Series.SlackJourney]),
            level => level.GroupBy(result => (result.Bout.Series, result.Bout.Seed)).Max(LossesInARow) <= 5),
        .. EachLevel("Casual, gold unspent after area 1", "at most 10 hunts' pay",
            series[Series.CasualJourney].Where(hunt => hunt.Bout.Area > 1),
            level => Stage.Of(data, level).All(stage => stage.Savings <= 10)),
    ];

    static int LossesInARow(IEnumerable<Result> hunts)
    {
        var (row, longest) = (0, 0);
        foreach (var hunt in hunts)
            longest = Math.Max(longest, row = hunt.IsWon ? 0 : row + 1);
        return longest;
    }

    /// <summary>A good player must feel danger, though less in the valley, and nobody may die before they have understood why.</summary>
    IEnumerable<Finding> Wounds() =>
    [
        .. ByRegion(series[Series.Skilled]).SelectMany(region =>
            Between($"Skilled, below 75% of life, {region.Key}", region, region.Key == Valley ? 1 / 3f : 0.5f, 1,
                result => result.LowestLife < 0.75f)),
        .. Between("Casual, at most half the life in 3 s", series[Series.Casual], 0.95f, 1, result => result.HeaviestLoss <= 0.5f),
    ];

    IEnumerable<Finding> BadHabits() =>
    [
        .. ByRegion(series[Series.Stands]).SelectMany(region =>
            Between($"Shooting without moving, {region.Key}", region, 0, Math.Min(Share(SlackIn(region.Key)), 0.5f))),
        .. EachLevel("Running without attacking", "at most 1 of 8 each level",
            series[Series.Runs].Where(result => result.Bout.Level != LessonInCarrying), level => Share(level) <= 1 / 8f),
        .. Between("Idling", series[Series.Idles], 0, 0),
    ];

    IEnumerable<Result> SlackIn(string region) => series[Series.Slack].Where(result => RegionOf(result) == region);

    IEnumerable<Finding> Lengths()
    {
        var skilled = series[Series.Skilled];
        if (!skilled.Any())
            yield break;

        var lengths = EachLevel("Length", "median 50-140 s each level", skilled, level => MedianSeconds(level) is >= 50 and <= 140)[0];
        var medians = skilled.GroupBy(result => result.Bout.Level).Select(MedianSeconds).ToList();
        yield return lengths with { Found = $"{medians.Min():0}-{medians.Max():0} s, median {MedianSeconds(skilled):0}; {lengths.Found}" };

        int[] timedOut = [.. skilled.Where(result => result.IsTimedOut).Select(result => result.Bout.Level)];
        yield return new("Time-outs", "none", $"{timedOut.Length} {string.Join(' ', timedOut)}", timedOut.Length == 0);

        int most = results.Max(result => result.MostAlive);
        yield return new("Beasts alive, brood and bosses apart", "at most 24", $"{most}", most <= 24);
    }

    IEnumerable<Finding> Hunters() =>
        from bouts in series[Series.Hunters].GroupBy(result => result.Bout.Hunter).OrderBy(bouts => bouts.Key)
        let levels = bouts.Select(result => result.Bout.Level).ToHashSet()
        let yardstick = series[Series.Skilled].Where(result => levels.Contains(result.Bout.Level)).ToList()
        where yardstick.Count > 0
        select new Finding(data.GetCharacterInfo(bouts.Key, 1)!.sName, "within 15 points of the first hunter",
            $"{Share(bouts):0%} against {Share(yardstick):0%}", Math.Abs(Share(bouts) - Share(yardstick)) <= 0.15f);

    Finding Complaints()
    {
        // Each battle of a journey holds the complaints of them all.
        string[] lines = [.. results.SelectMany(result => result.Complaints, (result, line) => (result.Bout.Level, line))
            .DistinctBy(complaint => complaint.line).Select(complaint => $"{complaint.Level}: {complaint.line}")];
        string found = $"{lines.Length} in {results.Count} battles {lines.FirstOrDefault()}";
        return new("Errors and warnings", "none", found, lines.Length == 0);
    }

    IEnumerable<Finding> EachRegion(string check, string name, float least, float? inValley = null) =>
        ByRegion(series[name]).SelectMany(region =>
            Between($"{check}, {region.Key}", region, region.Key == Valley ? inValley ?? least : least, 1));

    static IEnumerable<IGrouping<string, Result>> ByRegion(IEnumerable<Result> some) => some.GroupBy(RegionOf);

    static string RegionOf(Result result) => Regions.Last(region => region.FirstArea <= result.Bout.Area).Name;

    /// <summary>The share of the battles that were won, or in which something else held.</summary>
    static Finding[] Between(string check, IEnumerable<Result> some, float least, float most, Func<Result, bool>? counts = null)
    {
        if (!some.Any())
            return [];

        float share = some.Average(result => (counts?.Invoke(result) ?? result.IsWon) ? 1f : 0);
        return [new(check, $"{100 * least:0}-{most:0%}", $"{share:0%} of {some.Count()}", share >= least && share <= most)];
    }

    static Finding[] EachLevel(string check, string rule, IEnumerable<Result> some, Func<IEnumerable<Result>, bool> holds)
    {
        var levels = some.GroupBy(result => result.Bout.Level).ToList();
        int[] failed = [.. levels.Where(level => !holds(level)).Select(level => level.Key)];
        string found = $"{levels.Count - failed.Length} of {levels.Count} levels";
        string exceptions = failed.Length > 0 ? $", not {string.Join(' ', failed)}" : "";
        return levels.Count == 0 ? [] : [new(check, rule, found + exceptions, failed.Length == 0)];
    }
}

using Zelko.Bake;

namespace Zelko.Tests;

/// <summary>What can be heard in some hunts of a level.</summary>
sealed class Findings
{
    /// <summary>A sound is heard when it wins so many bands at once, soon after it began.</summary>
    const int BandsToBeHeard = 3;

    const double SecondsToBeHeard = 0.8;

    readonly List<(string Family, bool[] Bands)> windows = [];
    readonly List<(string Name, string File, bool IsHeard)> sounds = [];
    readonly List<(string Name, bool IsHeard)> warnings = [];
    readonly List<string> hunts = [];

    /// <summary>Mixes a hunt again, by family, and gives the whole mix.</summary>
    public Signal Add(Hunt hunt)
    {
        var mix = Mix(hunt, hunt.Sounds);
        foreach (var family in hunt.Sounds.GroupBy(sound => sound.Family))
            windows.AddRange(Spectrum.Wins(Mix(hunt, family), mix, 0, mix.Length).Select(bands => (family.Key, bands)));

        int soon = Signal.Count(SecondsToBeHeard);
        sounds.AddRange(hunt.Sounds.Select(sound => (sound.Name, sound.File, IsHeard(sound, mix, soon))));
        foreach (var attack in hunt.Attacks.Where(attack => attack.BlowFrame != null))
        {
            bool IsHeardInTime(Played sound) =>
                IsHeard(sound, mix, Math.Min(soon, attack.BlowFrame!.Value * Hunt.FrameSamples - sound.Start));
            warnings.Add((attack.Warnings is [var first, ..] ? first.Name : "none", attack.Warnings.Exists(IsHeardInTime)));
        }

        hunts.Add($"{hunt.Samples / Signal.Rate} s at {Loudness.Whole([mix]):0.0} LUFS");
        return mix;
    }

    public IEnumerable<string> Lines() =>
        [string.Join(", ", hunts), "", .. LinesOfFamilies(), "", .. LinesOfWarnings(), "", .. LinesOfSounds()];

    IEnumerable<string> LinesOfFamilies()
    {
        yield return "The % of the time in which a family is stronger than all else together, in any band and from each kHz on:";
        yield return $"{"",-10}{"any",6} " + string.Concat(Spectrum.Borders.SkipLast(1).Select(hertz => $"{hertz / 1000.0,5:0.0#}"));
        var families = windows.ToLookup(window => window.Family, window => window.Bands);
        foreach (var family in families.OrderByDescending(family => family.Sum(bands => bands.Count(isWon => isWon))))
            yield return $"{family.Key,-10}{Share(family, bands => bands.Contains(true)),6} "
                + string.Concat(Enumerable.Range(0, Spectrum.Borders.Length - 1).Select(band => $"{100 * family.Average(Won(band)),5:0}"));
    }

    IEnumerable<string> LinesOfWarnings()
    {
        yield return $"{"Attacks on the hunter, by their warning",-42}{"a hunt",8}{"heard before the blow",24}";
        foreach (var warning in warnings.GroupBy(each => each.Name).OrderByDescending(warning => warning.Count()))
            yield return $"{warning.Key,-42}{PerHunt(warning),8}{Share(warning, each => each.IsHeard),24}";
        yield return $"{"all",-42}{PerHunt(warnings),8}{Share(warnings, each => each.IsHeard),24}";
    }

    IEnumerable<string> LinesOfSounds()
    {
        yield return $"{"Sound",-42}{"a hunt",8}{"heard",8}{"takes",8}";
        foreach (var sound in sounds.GroupBy(each => each.Name).OrderByDescending(sound => sound.Count()))
        {
            int takes = sound.DistinctBy(each => each.File).Count();
            yield return $"{sound.Key,-42}{PerHunt(sound),8}{Share(sound, each => each.IsHeard),8}{takes,8}";
        }
    }

    string PerHunt<T>(IEnumerable<T> all) => $"{all.Count() / (double)hunts.Count:0.0}";

    static string Share<T>(IEnumerable<T> all, Func<T, bool> isCounted) =>
        $"{all.Select(one => isCounted(one) ? 1.0 : 0).DefaultIfEmpty().Average():0%}";

    static Func<bool[], double> Won(int band) => bands => bands[band] ? 1 : 0;

    static Signal Mix(Hunt hunt, IEnumerable<Played> sounds)
    {
        var mix = new Signal(new float[hunt.Samples]);
        foreach (var sound in sounds)
            mix.Add(sound.Render(), at: Signal.TimeOf(sound.Start));
        return mix;
    }

    static bool IsHeard(Played sound, Signal mix, int length) =>
        Spectrum.Wins(sound.Render(), mix, sound.Start, length).Any(bands => bands.Count(isWon => isWon) >= BandsToBeHeard);
}

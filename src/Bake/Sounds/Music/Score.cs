namespace Zelko.Bake;

/// <summary>An instrument's seat in the mix. The pan runs from 0, left, to 1; the room is given against the part's own level.</summary>
sealed record ScorePart(Instrument Instrument, double Db, double Pan, double RoomDb, double Force = 0.75);

/// <summary>A note, with its MIDI key and its times in sixteenths; the accent is a factor of its part's force.</summary>
sealed record ScoreNote(ScorePart Part, int Key, int Start, int Length, double Accent);

/// <summary>One stroke of a drum, with its start in sixteenths.</summary>
sealed record DrumStroke(Drum Drum, int Start, bool IsLoud, double Db, double Pan, double RoomDb);

/// <summary>A looping piece as it is written. Time is counted in bars and sixteenths; the chords steer figures, runs and pads.</summary>
sealed class Score(double tempo, MusicalScale scale, params string[] chords)
{
    const int Bar = 16;
    const int LongestPad = 2 * Bar;

    /// <summary>Roots above this step lie an octave down, so that the chords stay near the key note.</summary>
    const int HighestRoot = 4;

    /// <summary>The root of the chord at each sixteenth.</summary>
    readonly int[] roots =
    [
        .. chords.SelectMany(Notation.Read).SelectMany(chord => Enumerable.Repeat(chord.Step!.Value, chord.Length))
            .Select(root => root > HighestRoot ? root - MusicalScale.Steps : root),
    ];

    readonly Dice whims = new(1);

    public List<ScoreNote> Notes { get; } = [];

    public List<DrumStroke> Strokes { get; } = [];

    public double SixteenthSeconds => 15 / tempo;

    public double Seconds => roots.Length * SixteenthSeconds;

    /// <summary>A tune from a bar on. Ornaments are passing notes at the end of long notes, and now and then a turn.</summary>
    public Score Sing(ScorePart part, int bar, int octave, string tune, bool ornaments = false)
    {
        var notes = Notation.Read(tune);
        for (int i = 0, at = bar * Bar; i < notes.Count; at += notes[i++].Length)
        {
            if (notes[i] is not { Step: { } step, Length: var length })
                continue;

            void Play(int rise, int delay, int held, double accent) =>
                Notes.Add(new(part, scale.Key(step + rise, octave), at + delay, held, accent));

            int leap = (notes.ElementAtOrDefault(i + 1).Step ?? step) - step;
            if (ornaments && length >= 8 && Math.Abs(leap) >= 2)
            {
                Play(0, 0, length - 2, 1);
                Play(Math.Sign(leap), length - 2, 2, 0.85);
            }
            else if (ornaments && length == 4 && whims.Share() < 0.3)
            {
                Play(0, 0, 1, 0.8);
                Play(1, 1, 1, 0.7);
                Play(0, 2, 2, 1);
            }
            else
                Play(0, 0, length, at % Bar == 0 ? 1.08 : 1);
        }
        return this;
    }

    /// <summary>The chord's notes, one sign a sixteenth: 0 root, 1 third, 2 fifth, 3 the root above; "-" holds, "." rests.</summary>
    public Score Figure(ScorePart part, Range bars, int octave, string pattern)
    {
        foreach (var (at, place) in Sixteenths(bars, pattern).Where(sign => char.IsDigit(pattern[sign.Place])))
        {
            int length = 1 + pattern.Skip(place + 1).TakeWhile(sign => sign == '-').Count();
            var (above, tone) = Math.DivRem(pattern[place] - '0', 3);
            Notes.Add(new(part, scale.Key(roots[at] + tone * 2, octave + above), at, length, at % 4 == 0 ? 1.06 : 0.92));
        }
        return this;
    }

    /// <summary>A repeated line whose steps count from the chord's root.</summary>
    public Score Run(ScorePart part, Range bars, int octave, string line)
    {
        var notes = Notation.Read(line);
        var (start, end) = Span(bars);
        for (int i = 0, at = start; at < end; at += notes[i++ % notes.Count].Length)
            if (notes[i % notes.Count] is { Step: { } step, Length: var length })
                Notes.Add(new(part, scale.Key(roots[at] + step - 1, octave), at, length, at % 8 == 0 ? 1.12 : 0.9));
        return this;
    }

    /// <summary>Held chords, folded into the octave round a key, so that the voices move least.</summary>
    public Score Pad(ScorePart part, Range bars, int centerKey, bool bareFifths = false)
    {
        var (start, end) = Span(bars);
        int lowest = centerKey - MusicalScale.Octave / 2;
        int[] tones = bareFifths ? [0, 4] : [0, 2, 4];
        for (int at = start, length; at < end; at += length)
        {
            length = roots[at..Math.Min(end, at + LongestPad)].TakeWhile(root => root == roots[at]).Count();
            foreach (int tone in tones)
                Notes.Add(new(part, lowest + (scale.Key(roots[at] + tone, octave: 8) - lowest) % MusicalScale.Octave, at, length, 1));
        }
        return this;
    }

    /// <summary>One sign a sixteenth: "x" loud, "o" soft, "." nothing.</summary>
    public Score Beat(Drum drum, Range bars, double db, string pattern, double pan = 0.5, double roomDb = -12)
    {
        foreach (var (at, place) in Sixteenths(bars, pattern).Where(sign => pattern[sign.Place] != '.'))
            Strokes.Add(new(drum, at, pattern[place] == 'x', db, pan, roomDb));
        return this;
    }

    /// <summary>A pattern in single bars only.</summary>
    public Score Fill(Drum drum, int[] bars, double db, string pattern = "x...............", double pan = 0.5)
    {
        foreach (int bar in bars)
            Beat(drum, bar..(bar + 1), db, pattern, pan);
        return this;
    }

    (int Start, int End) Span(Range bars) => (bars.Start.GetOffset(roots.Length / Bar) * Bar, bars.End.GetOffset(roots.Length / Bar) * Bar);

    IEnumerable<(int At, int Place)> Sixteenths(Range bars, string pattern)
    {
        var (start, end) = Span(bars);
        return Enumerable.Range(0, end - start).Select(count => (start + count, count % pattern.Length));
    }
}

namespace Zelko.Bake;

/// <summary>Plays a score into two channels that loop: what rings past the end enters at the start.</summary>
sealed class Orchestra(Score score, Dice dice)
{
    /// <summary>Every note is first brought to this loudness, so that a score's decibels mean the same for every instrument.</summary>
    const double NoteLufs = -20;

    const double NoteLoudnessSeconds = 0.15;
    const int ForceGrades = 5;
    const int NoteTakes = 2;
    const int StrokeTakes = 4;
    const double Legato = 0.97;
    const double NoteLooseness = 0.004;
    const double StrokeLooseness = 0.0025;
    const double RoomSeconds = 1.6;

    readonly Signal[] dry = [new(score.Seconds), new(score.Seconds)];
    readonly Signal[] toRoom = [new(score.Seconds), new(score.Seconds)];
    readonly Dictionary<(Delegate Player, int Key, int Length, double Force, int Take), Signal> played = [];

    public Signal[] Play()
    {
        score.Notes.ForEach(Play);
        score.Strokes.ForEach(Play);
        return [Finish(0), Finish(1)];
    }

    void Play(ScoreNote note)
    {
        var part = note.Part;
        double force = Math.Clamp(part.Force * note.Accent * dice.Vary(0.07), 0.1, 1);
        double graded = Math.Round(force * ForceGrades) / ForceGrades;
        var sound = Take(
            (part.Instrument, note.Key, note.Length, graded, dice.Index(NoteTakes)),
            () => part.Instrument(dice, MusicalScale.Hertz(note.Key), note.Length * score.SixteenthSeconds * Legato, graded));
        Place(sound, TimeOf(note.Start, NoteLooseness), part.Db + 14 * Math.Log10(force / part.Force), part.Pan, part.RoomDb);
    }

    void Play(DrumStroke stroke)
    {
        var (force, db) = stroke.IsLoud ? (1, 0) : (0.625, -6);
        var sound = Take((stroke.Drum, 0, 0, force, dice.Index(StrokeTakes)), () => stroke.Drum(dice, force));
        Place(sound, TimeOf(stroke.Start, StrokeLooseness), stroke.Db + db + dice.Between(-1, 0.5), stroke.Pan, stroke.RoomDb);
    }

    double TimeOf(int sixteenth, double looseness) => sixteenth * score.SixteenthSeconds + dice.Normal() * looseness;

    Signal Take((Delegate, int, int, double, int) which, Func<Signal> play)
    {
        if (played.TryGetValue(which, out var known))
            return known;

        var sound = play();
        return played[which] = sound.Gain(NoteLufs - Loudness.Loudest([sound], NoteLoudnessSeconds));
    }

    void Place(Signal sound, double time, double db, double pan, double roomDb)
    {
        for (int channel = 0; channel < dry.Length; channel++)
        {
            double sideDb = Signal.Decibels(channel == 0 ? 1 - pan : pan);
            dry[channel].AddRound(sound, db + sideDb, time);
            toRoom[channel].AddRound(sound, db + roomDb + sideDb * 0.6, time);
        }
    }

    // The instruments are dark on their own, so the mix gets back some air above 2.5 kHz.
    Signal Finish(int channel) => dry[channel]
        .Add(toRoom[channel].Round(2 * RoomSeconds, sent => sent.High(180).Low(6500).Room(RoomSeconds, 1.2, 0.35, channel)))
        .Round(memory: 1, mix => mix.High(32).Add(mix.Copy().High(2500, 0.6), -2));
}

namespace Zelko.Content;

/// <summary>Makes a creature's clips, with the events that show and sound what it does.</summary>
public static class CreatureClips
{
    const float KeysPerSecond = 30;

    /// <summary>A fast stride is short, and its feet would slide between too few keys.</summary>
    const int KeysPerStride = 40;

    public static List<Clip> Make(Creature creature, Anatomy body)
    {
        var sampler = new ClipSampler(body.Skeleton);
        var performances = creature.Breed.Moves()
            .Select(entry => (Name: entry.Key, Move: entry.Value, Poser: creature.PoserOf(body, entry.Value)))
            .ToList();
        foreach (var (name, move, poser) in performances)
        {
            int steps = poser.Gait != null ? KeysPerStride * move.Strides : (int)MathF.Ceiling(poser.Seconds * KeysPerSecond);
            sampler.Add(name, poser.Seconds, steps, poser.At);
        }

        var clips = sampler.Finish();
        foreach (var (clip, (_, move, poser)) in clips.Zip(performances))
        {
            clip.Wrap = move.Loops ? WrapMode.Loop : WrapMode.HoldLast;
            clip.Events.AddRange(Events(creature, move, poser.Seconds, move.Cues.Concat(Footfalls(creature, body, move, poser))));
        }

        return clips;
    }

    static IEnumerable<ClipEvent> Events(Creature creature, Move move, float seconds, IEnumerable<Cue> cues) =>
        from cue in cues
        where (cue.ForBosses ?? creature.IsBoss) == creature.IsBoss && cue.Time >= move.Start && cue.Time < move.End
        orderby cue.Time
        let argument = cue.Method == Cue.SoundMethod ? $"Ani_{cue.Argument}_{creature.Breed.Voice}" : cue.Argument
        select new ClipEvent(move.ProgressAt(cue.Time) * seconds, cue.Method, argument);

    static IEnumerable<Cue> Footfalls(Creature creature, Anatomy body, Move move, Poser poser)
    {
        if (poser.Gait == null || creature.StepEffect == null)
            yield break;

        foreach (var leg in body.Legs.Where(leg => !leg.IsFore))
            for (int stride = 0; stride < move.Strides; stride++)
            {
                float time = float.Lerp(move.Start, move.End, (stride + poser.TouchDownOf(leg)) / move.Strides);
                yield return Cue.Sound(time, "Step");
                yield return leg.Side > 0 ? Cue.Effect<iStepEffectRight>(time) : Cue.Effect<iStepEffectLeft>(time);
            }
    }
}

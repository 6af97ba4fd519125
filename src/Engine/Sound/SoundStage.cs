namespace Zelko.Engine;

/// <summary>All that is sounding and all who listen.</summary>
sealed class SoundStage
{
    readonly List<Voice> ended = [];
    readonly Stack<Voice> spares = [];
    double lastStep;

    public List<Voice> Voices { get; } = [];

    public List<Listener> Listeners { get; } = [];

    public bool HearsMinimised { get; set; }

    public Voice Start(SoundSource source, SoundClip clip, bool oneShot, float volume)
    {
        var voice = spares.TryPop(out var spare) ? spare : new();
        voice.Begin(source, clip, oneShot, volume);
        Voices.Add(voice);
        return voice;
    }

    public void SetPaused(SoundSource source, bool paused)
    {
        foreach (var voice in Voices)
            if (voice.Source == source)
                voice.Paused = paused;
    }

    public void End(SoundSource source)
    {
        foreach (var voice in Voices)
            if (voice.Source == source)
                voice.End();
    }

    /// <summary>Moves the voices on by the real time since the last frame; comes first, so that a new voice begins at its start.</summary>
    public void Advance()
    {
        float seconds = (float)(Clock.ExactReal - lastStep);
        lastStep = Clock.ExactReal;
        foreach (var voice in Voices)
        {
            voice.Advance(seconds);
            if (voice.Over)
                ended.Add(voice);
        }
        Voices.RemoveAll(voice => voice.Over);
        RetireEnded();
    }

    /// <summary>Works out how loud each voice is and from which side it comes.</summary>
    public void Listen()
    {
        var ears = Listener.Active?.Node;
        float crowd = 0;
        foreach (var voice in Voices)
        {
            voice.HearFrom(ears);
            if (voice.Source.StepsBack)
                crowd += voice.StepBack(crowd);
        }
    }

    void RetireEnded()
    {
        for (int i = ended.Count - 1; i >= 0; i--)
            if (ended[i] is { IsHeld: false } voice)
            {
                voice.Retire();
                spares.Push(voice);
                ended.RemoveAt(i);
            }
    }
}

namespace Zelko;

/// <summary>Starts and stops every sound source, under the player's switches and volumes and the rules registered for its event.</summary>
public sealed class VAudioManager : Component
{
    const string MusicOffKey = "MusicOff";
    const string SoundOffKey = "SoundOff";

    /// <summary>A source that was started; <c>volume</c> is its own, before the player's volume is applied.</summary>
    readonly record struct AudioInfo(IVAudioEvent? audioEvt, bool loop, bool sfx, float volume);

    readonly Dictionary<SoundSource, AudioInfo> m_playAudios = [];
    readonly Dictionary<string, List<IVAudioRule>> m_audio_rules = [];
    bool m_isMusicOn = true;
    bool m_isSoundOn = true;
    float m_musicVolume = 1;
    float m_soundVolume = 1;
    Listener audioListener = null!;

    public static VAudioManager instance => Singles.OnNode<VAudioManager>(nameof(VAudioManager));

    /// <summary>Whether there is a manager, without making one.</summary>
    public static bool checkInstance => Single<VAudioManager>.Current is { Alive: true };

    /// <summary>The listener that was there when the manager woke, or the one it made so that something hears.</summary>
    public Listener AudioListener => audioListener;

    /// <summary>Off pauses the music where it is. The switch outlives the process.</summary>
    public bool isMusicOn
    {
        get => m_isMusicOn;
        set
        {
            if (value == m_isMusicOn)
                return;

            m_isMusicOn = value;
            foreach (var (source, _) in Records(sfx: false))
                if (value)
                    source.Play();
                else
                    source.Pause();
            Settings.Set(MusicOffKey, value ? 0 : 1);
        }
    }

    /// <summary>Off stops the effects, and on starts the looping ones again. The switch outlives the process.</summary>
    public bool isSoundOn
    {
        get => m_isSoundOn;
        set
        {
            if (value == m_isSoundOn)
                return;

            m_isSoundOn = value;
            foreach (var (source, info) in Records(sfx: true))
                if (!value)
                    source.Stop();
                else if (info is { loop: true, audioEvt.Alive: true })
                    info.audioEvt.Trigger();
            Settings.Set(SoundOffKey, value ? 0 : 1);
        }
    }

    public float musicVolume { get => m_musicVolume; set => m_musicVolume = ApplyVolume(sfx: false, value); }

    public float soundVolume { get => m_soundVolume; set => m_soundVolume = ApplyVolume(sfx: true, value); }

    protected override void OnWake()
    {
        m_isMusicOn = Settings.Int(MusicOffKey) == 0;
        m_isSoundOn = Settings.Int(SoundOffKey) == 0;
        if (Single<VAudioManager>.Current is { Alive: true } other && other != this)
            other.Node.Destroy();
        Single<VAudioManager>.Current = this;
        audioListener = Scenes.Any<Listener>() ?? new SceneNode(nameof(AudioListener), Node).Add<Listener>();
    }

    protected override void OnFrame()
    {
        foreach (var (source, info) in m_playAudios)
            if (!source.Alive || info.audioEvt is { isPlaying: false })
                m_playAudios.Remove(source);
    }

    /// <summary>Plays an effect. With <paramref name="cutoff"/> it replaces what the source plays; without, it sounds over it.</summary>
    public void PlaySound(SoundSource audio, SoundClip clip, bool loop, bool cutoff = false) => Play(audio, clip, loop, cutoff, sfx: true);

    public void PlayMusic(SoundSource audio, SoundClip clip, bool loop, bool cutoff = false) => Play(audio, clip, loop, cutoff, sfx: false);

    void Play(SoundSource audio, SoundClip clip, bool loop, bool cutoff, bool sfx)
    {
        if (!TryPlay(audio.Node, clip.Length / audio.Pitch))
            return;

        // The record is made even while the switch is off, so that switching on can start the loops.
        m_playAudios[audio] = new AudioInfo(audio.Node.Get<IVAudioEvent>(), loop, sfx, audio.Volume);
        audio.Volume *= sfx ? m_soundVolume : m_musicVolume;
        audio.Loop = loop;
        if (loop || cutoff)
            audio.Clip = clip;
        if (!(sfx ? m_isSoundOn : m_isMusicOn))
            return;

        if (loop || cutoff)
            audio.Play();
        else
            audio.PlayOneShot(clip);
    }

    public void StopSound(SoundSource audio)
    {
        audio.Stop();
        TryStop(audio.Node);
        m_playAudios.Remove(audio);
    }

    public void StopMusic(SoundSource audio) => StopSound(audio);

    public void Pause(SoundSource audio) => audio.Pause();

    public void StopAll()
    {
        foreach (var info in m_playAudios.Values.ToList())
            info.audioEvt?.Stop();
        m_playAudios.Clear();
    }

    /// <summary>Whether all rules of the event on that node allow a play of that many seconds.</summary>
    public bool TryPlay(SceneNode go, float length)
    {
        if (RulesOf(go, out string name) is not { } rules)
            return true;

        foreach (var rule in rules)
            if (rule.Alive && !rule.Try(name, go, Clock.Real + length))
                return false;
        return true;
    }

    public void TryStop(SceneNode go)
    {
        if (RulesOf(go, out _) is not { } rules)
            return;

        foreach (var rule in rules)
            rule.Stop(go);
    }

    public void RegistRule(string name, IVAudioRule rule)
    {
        if (!m_audio_rules.TryGetValue(name, out var rules))
            m_audio_rules[name] = rules = [];
        rules.RemoveAll(known => !known.Alive || known == rule);
        rules.Add(rule);
    }

    public void ClearRegistRule() => m_audio_rules.Clear();

    /// <summary>A copied event is governed under the name of its template.</summary>
    List<IVAudioRule>? RulesOf(SceneNode go, out string name)
    {
        int mark = go.Name.IndexOf("(Copy)", StringComparison.Ordinal);
        var byName = m_audio_rules.GetAlternateLookup<ReadOnlySpan<char>>();
        byName.TryGetValue(mark < 0 ? go.Name : go.Name.AsSpan(0, mark), out string? key, out var rules);
        name = key ?? "";
        return rules;
    }

    float ApplyVolume(bool sfx, float volume)
    {
        volume = Maths.Clamp01(volume);
        foreach (var (source, info) in Records(sfx))
            source.Volume = info.volume * volume;
        return volume;
    }

    /// <summary>The living effects or music, in a list of their own, as triggering an event changes the records.</summary>
    List<KeyValuePair<SoundSource, AudioInfo>> Records(bool sfx) =>
        [.. m_playAudios.Where(record => record.Key.Alive && record.Value.sfx == sfx)];
}

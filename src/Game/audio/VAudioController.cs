namespace Zelko;

/// <summary>Plays sound events by name on its node. Each event is made at its first play and reused after that.</summary>
public sealed class VAudioController : Component
{
    /// <summary>The child under which the events live.</summary>
    public const string EventHolder = "Audio";

    public const string EventFolder = "SoundEvent/";

    /// <summary>May replace the name of an event that is about to play.</summary>
    public delegate void OnAudioEventPlay(ref string objName);

    /// <summary>False silences <see cref="PlayAudio"/>.</summary>
    public bool useAuidoEvent = true;

    public OnAudioEventPlay? onAudioEventPlay;

    public void SetAudioEventDelegate(OnAudioEventPlay? onAudioEventDelegate) => onAudioEventPlay = onAudioEventDelegate;

    /// <summary>Events are made at their first play, so there is nothing to load ahead.</summary>
    public void PreLoad()
    {
    }

    public void PlayAudio(string? objName)
    {
        if (string.IsNullOrEmpty(objName) || !useAuidoEvent || !Alive)
            return;

        onAudioEventPlay?.Invoke(ref objName);
        (FindEvent(objName) ?? MakeEvent(objName))?.Get<IVAudioEvent>()?.Trigger();
    }

    public void StopAudio(string? audioName)
    {
        if (string.IsNullOrEmpty(audioName))
            return;

        if (FindEvent(audioName) is { } sound)
            sound.Get<IVAudioEvent>()?.Stop();
        else
            Log.Info($"{audioName} is null");
    }

    SceneNode? FindEvent(string name) => Node.Find(EventHolder)?.Find(ShortName(name));

    SceneNode? MakeEvent(string name)
    {
        if (Resources.Template(EventFolder + name) is not { } template)
        {
            Log.Warning($"{name} is null");
            return null;
        }

        var sound = template.Copy(Node.Position, parent: Node.Find(EventHolder) ?? new SceneNode(EventHolder, Node));
        sound.Name = ShortName(name).ToString();
        return sound;
    }

    static ReadOnlySpan<char> ShortName(string name) => name.AsSpan(name.LastIndexOf('/') + 1);
}

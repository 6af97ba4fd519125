namespace Zelko;

/// <summary>The component of a sound event's template that decides which clip to play, and how.</summary>
public abstract class IVAudioEvent : Component
{
    /// <summary>Plays once more, in the way of the event's kind.</summary>
    public abstract void Trigger();

    public abstract void Stop();

    public abstract bool isPlaying { get; }

    public abstract bool isLoop { get; }
}

/// <summary>A component beside a sound event that may refuse or shape its plays.</summary>
public abstract class IVAudioLimit : Component
{
    public abstract bool isCanPlay { get; }

    /// <summary>The event has started a play, of that clip if it has clips of its own.</summary>
    public abstract void OnAudioTrigger(SoundClip? clip);
}

/// <summary>A component that governs how a group of sound events play together.</summary>
public abstract class IVAudioRule : Component
{
    /// <summary>Whether the event on that node may start a play that ends at that real time.</summary>
    public abstract bool Try(string sample_name, SceneNode go, float over_time);

    public abstract void Stop(SceneNode go);
}

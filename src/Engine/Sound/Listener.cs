namespace Zelko.Engine;

/// <summary>The ears of the scene. Of several running ones, the one switched on last hears.</summary>
public sealed class Listener : Component
{
    public static Listener? Active => Single<SoundStage>.Instance.Listeners.FindLast(listener => listener.Running);

    /// <summary>Whether the game is heard while its window is minimised, too.</summary>
    public static bool HearsMinimised
    {
        get => Single<SoundStage>.Instance.HearsMinimised;
        set => Single<SoundStage>.Instance.HearsMinimised = value;
    }

    protected override void OnEnable() => Single<SoundStage>.Instance.Listeners.Add(this);

    protected override void OnDisable() => Single<SoundStage>.Instance.Listeners.Remove(this);
}

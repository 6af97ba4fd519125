namespace Zelko.Content;

/// <summary>Lets an actor come on at its cue. Before that a wide window would show it waiting.</summary>
sealed class Entrance : Component
{
    public required SceneNode Actor;
    public float Cue;

    protected override void OnStart() => After(Cue, nameof(Enter));

    void Enter() => Actor.Active = true;
}

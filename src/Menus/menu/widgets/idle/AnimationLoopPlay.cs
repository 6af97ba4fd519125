namespace Zelko;

/// <summary>Loops the default clip of an animation that it is given.</summary>
public class AnimationLoopPlay : Component
{
    public Animation? ani_myseft;

    protected override void OnStart() => ani_myseft?.Node.PlayLoop();
}

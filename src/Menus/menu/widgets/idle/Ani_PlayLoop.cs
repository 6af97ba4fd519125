namespace Zelko;

/// <summary>Loops the default clip of its own node.</summary>
public class Ani_PlayLoop : Component
{
    protected override void OnStart() => Node.PlayLoop();
}

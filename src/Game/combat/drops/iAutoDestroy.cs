namespace Zelko;

/// <summary>Destroys its node after some seconds; with 0, at once.</summary>
public sealed class iAutoDestroy : Component
{
    public float time;

    protected override void OnStart() => Node.Destroy(time);
}

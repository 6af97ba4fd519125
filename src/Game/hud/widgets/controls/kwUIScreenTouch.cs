namespace Zelko;

/// <summary>Stretches its hit box over the whole screen, where it takes every touch that meets no other widget.</summary>
public class kwUIScreenTouch : Component
{
    protected override void OnStart() => Node.LocalScale = new Vector3(Screen.Size, 1);
}

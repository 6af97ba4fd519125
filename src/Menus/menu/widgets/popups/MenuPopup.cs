namespace Zelko;

/// <summary>A popup lives as long as its scene: it stands at the centre while it is shown, and far below the screen otherwise.</summary>
public class MenuPopup : Component
{
    /// <summary>The body, whose default clip opens it.</summary>
    public SceneNode? go_popup;

    public bool IsShown => Node.LocalPosition.Y == 0;

    public bool IsOpening => go_popup?.Get<Animation>() is { DefaultClip: { } clip } animation && animation.IsPlaying(clip);

    public virtual void Show()
    {
        Node.MoveTo(0, 0);
        go_popup?.Replay();
    }

    public virtual void Hide() => Node.MoveTo(0, -MenuParts.Parking);
}

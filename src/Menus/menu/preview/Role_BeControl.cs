namespace Zelko;

/// <summary>Names the bone of a hunter's model on which the preview hangs weapons.</summary>
public sealed class Role_BeControl : Component
{
    public SceneNode go_hand;

    public SceneNode GetHand() => go_hand;
}

namespace Zelko.Engine;

/// <summary>A rectangle that takes fingers. The components of its node hear OnPress(bool), OnDrag(Vector2) and OnClick().</summary>
public sealed class HitBox : Component
{
    /// <summary>In the node's own space, so it scales with the node.</summary>
    public Vector2 Size = Vector2.One;

    public Vector2 Center;

    /// <summary>It is no button but free screen, on which any number of fingers may lie.</summary>
    public bool IsBackdrop;

    /// <summary>For what is held, not clicked: a finger that came down before this appeared counts too, as while a scene loaded.</summary>
    public bool TakesHeldFinger;

    /// <summary>The second click of a double click counts too, as where each click takes one more of the same.</summary>
    public bool TakesEveryClick;

    /// <summary>In pixels from the screen's centre, where a widget camera's node stands.</summary>
    public Rect Bounds
    {
        get
        {
            var first = Node.ToWorld(new Vector3(Center - Size / 2, 0)).AsVector2();
            var second = Node.ToWorld(new Vector3(Center + Size / 2, 0)).AsVector2();
            return Rect.Between(Vector2.Min(first, second), Vector2.Max(first, second));
        }
    }

    protected override void OnEnable() => Picker.Boxes.Add(this);

    protected override void OnDisable() => Picker.Boxes.Remove(this);
}

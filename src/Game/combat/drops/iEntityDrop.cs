namespace Zelko;

/// <summary>Lets a model that floats above its actor's feet sink to the ground when the actor dies.</summary>
public sealed class iEntityDrop : Component
{
    const float Speed = 10;

    bool m_bActive;

    protected override void OnFrame()
    {
        if (!m_bActive || Node.Parent == null)
            return;

        float height = Math.Max(Node.LocalPosition.Y - Speed * Clock.Delta, 0);
        Node.LocalPosition = Node.LocalPosition with { Y = height };
        m_bActive = height > 0;
    }

    public void iEntityDrop_Go() => m_bActive = true;
}

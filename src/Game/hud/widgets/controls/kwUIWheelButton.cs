namespace Zelko;

/// <summary>A thumb stick on the screen. It must come before the event register of its node, whose handlers read its offset.</summary>
public class kwUIWheelButton : Component
{
    const float ReturnTime = 0.1f;

    public SceneNode wheelback;
    public SceneNode wheelbutton;
    public float wheelradius;

    /// <summary>The base follows a finger that goes beyond the rim.</summary>
    public bool isWheelMove;

    SceneNode? mRoot;
    Anchor? mAnchor;
    Vector2 m_v2ActualPos;
    Vector2 m_v2VitualPos;

    /// <summary>The knob's place inside the unit disc.</summary>
    public Vector2 WheelOffSet => (wheelbutton.LocalPosition - wheelback.LocalPosition).AsVector2() / wheelradius;

    protected override void OnStart()
    {
        mRoot = Node.Root;
        mAnchor = Node.GetAbove<Anchor>();
    }

    public void Reset()
    {
        Tween.Position(wheelbutton, ReturnTime, Vector3.Zero);
        if (isWheelMove)
            Tween.Position(wheelback, ReturnTime, Vector3.Zero);
    }

    public void OnPress(bool pressed)
    {
        if (!pressed)
        {
            Reset();
            return;
        }

        // A quick second press must not be pulled back by the return of the first.
        Tween.StopAll(wheelbutton);
        Tween.StopAll(wheelback);
        float pixelsPerUnit = (mRoot?.LocalScale.X ?? 1) * HudScreen.ScaleOf(mAnchor);
        m_v2ActualPos = (Picker.LastHit - Node.Position.AsVector2()) / pixelsPerUnit;
        UpdatePosition();
    }

    public void OnDrag(Vector2 delta)
    {
        m_v2ActualPos += delta / HudScreen.ScaleOf(mAnchor);
        UpdatePosition();
    }

    void UpdatePosition()
    {
        var reach = m_v2ActualPos - wheelback.LocalPosition.AsVector2();
        var knob = reach.Length() > wheelradius ? Vector2.Normalize(reach) * wheelradius : reach;
        if (isWheelMove)
            wheelback.LocalPosition += new Vector3(reach - knob, 0);

        m_v2VitualPos = wheelback.LocalPosition.AsVector2() + knob;
        wheelbutton.LocalPosition = new Vector3(m_v2VitualPos, 0);
    }
}

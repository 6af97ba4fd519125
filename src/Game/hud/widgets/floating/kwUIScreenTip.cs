namespace Zelko;

/// <summary>Points at a target: from above while it is near and in view, else from the screen's border in its direction.</summary>
[Order(StepOrder.WorldSigns)]
public class kwUIScreenTip : Component
{
    /// <summary>A pointer that would have to leap farther aside, in units, glides.</summary>
    const float LongestLeap = 8;

    /// <summary>How many times the way that is left a glide covers in a second.</summary>
    const float GlideRate = 10;

    /// <summary>Set as a distance; squared on waking.</summary>
    public float m_fCloseDistance = 10;

    /// <summary>The height, in units, of the strips at the bottom and the top of the screen that belong to other widgets.</summary>
    public float m_fMargin;
    public float m_fTopMargin;

    public SceneNode m_Item;
    public SceneNode m_Arrow;
    SceneNode? m_Actor;
    SceneNode? m_Target;
    bool m_bActive;
    bool m_bIsPlaced;
    bool m_bIsOverTarget;
    float m_fAside;
    Vector2 m_v2Lag;
    Sprite? m_ItemSprite;
    kwUIAnimationBump? m_ItemBump;
    kwUIAnimationHop? m_ArrowHop;
    float m_fItemSize;
    float m_fArrowSize;

    /// <summary>The share of a glide in this frame. A pointer that has just come is at its place at once.</summary>
    float GlideShare => m_bIsPlaced ? 1 - MathF.Exp(-GlideRate * Clock.Delta) : 1;

    public bool isActive
    {
        get => m_bActive;
        set
        {
            m_bActive = value;
            m_bIsPlaced &= value;
            Node.SetActiveWithChildren(value);
        }
    }

    protected override void OnWake()
    {
        m_fCloseDistance *= m_fCloseDistance;
        m_ItemSprite = m_Item.GetBelow<Sprite>(inactiveToo: true);
        m_ItemBump = m_Item.GetBelow<kwUIAnimationBump>(inactiveToo: true);
        m_ArrowHop = m_Arrow.GetBelow<kwUIAnimationHop>(inactiveToo: true);
        m_fItemSize = m_Item.LocalScale.X;
        m_fArrowSize = m_Arrow.LocalScale.X;
    }

    protected override void OnLate()
    {
        if (!m_bActive || m_Actor is not { Alive: true } actor || m_Target is not { Alive: true } target || Camera.Main is not { } lens)
            return;

        var way = target.Position - actor.Position;
        var facing = new Vector2(lens.Node.Forward.X, lens.Node.Forward.Z);
        // As on a map that turns with the view: straight ahead is up. A stunned hunter does not turn with it.
        var bearing = new Vector2(way.X * facing.Y - way.Z * facing.X, way.X * facing.X + way.Z * facing.Y);
        if (way.LengthSquared() <= m_fCloseDistance && bearing.Y > 0 && IsInScreen(target.Position, out var position)
            && position.Y < HudScreen.Half.Y - m_fTopMargin * HudScreen.Scale)
            PlaceOverTarget(position);
        else if (bearing != Vector2.Zero)
            PlaceOnBorder(Vector2.Normalize(bearing));
        m_bIsPlaced = true;
    }

    public void Initialize(SceneNode actor, SceneNode target)
    {
        m_Actor = actor;
        m_Target = target;
        m_bIsPlaced = false;
        Node.LocalScale = Vector3.One;
        isActive = true;
    }

    public void Clear()
    {
        m_Actor = null;
        m_Target = null;
    }

    public void SetIcon(string frame) => m_ItemSprite?.Frame = frame;

    /// <summary>Depth is not tested: a point behind the camera may answer true.</summary>
    public bool IsInScreen(Vector3 world, out Vector2 position)
    {
        position = Vector2.Zero;
        if (Camera.Main is not { } camera)
            return false;

        var pixel = camera.ToScreen(world).AsVector2();
        position = pixel - HudScreen.Half;
        return pixel == Vector2.Clamp(pixel, Vector2.Zero, Screen.Size);
    }

    void PlaceOverTarget(Vector2 position)
    {
        var icon = position + Vector2.UnitY * (m_fArrowSize + m_fItemSize / 2) * HudScreen.Scale;
        float aside = PointerRoom.Claim(icon, m_fAside);
        Stand(position + Vector2.UnitX * aside, aside, isOverTarget: true);
        if (m_ArrowHop is { isActive: true } || !TurnTo(-Vector2.UnitY, m_fArrowSize, m_fArrowSize + m_fItemSize))
            return;

        m_ArrowHop?.Go(-Vector3.UnitY);
        m_ItemBump?.Go();
    }

    void PlaceOnBorder(Vector2 direction)
    {
        if (m_ArrowHop is { isActive: true })
            m_ArrowHop.Stop();
        m_ItemBump?.Stop();

        var icon = -direction * (m_fArrowSize + m_fItemSize / 2) * HudScreen.Scale;
        var border = new PointerBorder(m_fTopMargin, m_fMargin);
        float start = border.Toward(direction);
        float aside = PointerRoom.ClaimOn(border, start, icon, m_fAside);
        Stand(border.At(start + aside), aside, isOverTarget: false);
        TurnTo(direction, m_fArrowSize / 2, m_fArrowSize + m_fItemSize / 2);
    }

    /// <summary>Keeps up with a place that moves, but glides past whatever is in the way, and between border and target.</summary>
    void Stand(Vector2 place, float aside, bool isOverTarget)
    {
        if (isOverTarget != m_bIsOverTarget || Math.Abs(aside - m_fAside) > LongestLeap * HudScreen.Scale)
            m_v2Lag = Node.LocalPosition.AsVector2() - place;
        (m_fAside, m_bIsOverTarget) = (aside, isOverTarget);
        m_v2Lag = Maths.Lerp(m_v2Lag, Vector2.Zero, GlideShare);
        Node.LocalPosition = new Vector3(place + m_v2Lag, 0);
    }

    /// <summary>Turns the arrow, with the icon behind it, toward a direction, and tells whether it points there.</summary>
    bool TurnTo(Vector2 direction, float arrowSetback, float itemSetback)
    {
        float goal = float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X));
        float angle = Maths.LerpAngle(m_Arrow.LocalEulerAngles.Z, goal, GlideShare);
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(angle));
        var back = new Vector3(-cosine, -sine, 0);
        m_Arrow.LocalEulerAngles = new Vector3(0, 0, angle);
        m_Arrow.LocalPosition = back * arrowSetback;
        m_Item.LocalPosition = back * itemSetback;
        return Math.Abs(Maths.DeltaAngle(angle, goal)) < 1;
    }
}

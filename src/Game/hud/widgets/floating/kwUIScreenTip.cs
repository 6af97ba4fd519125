namespace Zelko;

/// <summary>Points at a target: from above while it is near and in view, else from the screen's border in its direction.</summary>
[Order(StepOrder.WorldSigns)]
public class kwUIScreenTip : Component
{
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
    Sprite? m_ItemSprite;
    kwUIAnimationBump? m_ItemBump;
    kwUIAnimationHop? m_ArrowHop;
    float m_fItemSize;
    float m_fArrowSize;

    public bool isActive
    {
        get => m_bActive;
        set
        {
            m_bActive = value;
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
        if (!m_bActive || m_Actor is not { Alive: true } actor || m_Target is not { Alive: true } target)
            return;

        var way = target.Position - actor.Position;
        var facing = new Vector2(actor.Forward.X, actor.Forward.Z);
        // As on a map that turns with the hunter: straight ahead is up.
        var bearing = new Vector2(way.X * facing.Y - way.Z * facing.X, way.X * facing.X + way.Z * facing.Y);
        if (way.LengthSquared() <= m_fCloseDistance && bearing.Y > 0 && IsInScreen(target.Position, out var position)
            && position.Y < HudScreen.Half.Y - m_fTopMargin * HudScreen.Scale)
            PlaceOverTarget(position);
        else if (bearing != Vector2.Zero)
            PlaceOnBorder(Vector2.Normalize(bearing));
    }

    public void Initialize(SceneNode actor, SceneNode target)
    {
        m_Actor = actor;
        m_Target = target;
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
        Node.LocalPosition = new Vector3(position + PointerRoom.Claim(icon), 0);
        if (m_ArrowHop is { isActive: true })
            return;

        PointTo(-Vector2.UnitY, m_fArrowSize, m_fArrowSize + m_fItemSize);
        m_ArrowHop?.Go(-Vector3.UnitY);
        m_ItemBump?.Go();
    }

    void PlaceOnBorder(Vector2 direction)
    {
        if (m_ArrowHop is { isActive: true })
            m_ArrowHop.Stop();
        m_ItemBump?.Stop();

        float depth = (m_fArrowSize + m_fItemSize / 2) * HudScreen.Scale;
        Node.LocalPosition = new Vector3(PointerRoom.ClaimOn(new(m_fTopMargin, m_fMargin), direction, depth), 0);
        PointTo(direction, m_fArrowSize / 2, m_fArrowSize + m_fItemSize / 2);
    }

    void PointTo(Vector2 direction, float arrowSetback, float itemSetback)
    {
        m_Arrow.LocalEulerAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(direction.Y, direction.X)));
        m_Arrow.LocalPosition = new Vector3(-direction * arrowSetback, 0);
        m_Item.LocalPosition = new Vector3(-direction * itemSetback, 0);
    }
}

/*
 * Moves a pick-up by physics and resolves its contact with the user. Initialize supplies the scene
 * and item row that a touch later reads; OnStart gives one push, OnPhysics brakes the body, and
 * OnTriggerEnter acts by the item's type.
 */
namespace Zelko;

/// <summary>A plain pick-up that is tossed aside when it appears and then lies still until the user runs into it.</summary>
public class iItemStatic : Component
{
    const float TossForce = 500;
    const float RestingSpeed = 0.2f;
    const float RestingDrag = 10;

    iGameSceneBase? m_GameScene;
    Body? m_Rigidbody;
    int m_nItemID;
    CItemInfoLevel? m_curItemInfoLevel;
    SceneNode? m_Entity;

    public int ID { get => m_nItemID; set => m_nItemID = value; }

    protected override void OnWake()
    {
        m_Rigidbody = Node.Get<Body>();
        m_Entity = Node.Find("Entity");
        Node.Get<Collider>()?.IsTrigger = false;
    }

    /// <summary>
    /// Overwriting Y with 1 gives each toss the same upward part, 500; only the sideways part
    /// varies.
    /// </summary>
    protected override void OnStart() => m_Rigidbody?.Push(Chance.OnSphere() with { Y = 1 } * TossForce);

    protected override void OnPhysics()
    {
        // Speed alone would not do: it also nears zero at the top of the arc, where the drag would
        // catch the item in mid-air.
        if (m_Rigidbody != null && Node.Position.Y <= (m_Entity?.LocalPosition.Y ?? 0) && Math.Abs(m_Rigidbody.Velocity.Y) < RestingSpeed)
            m_Rigidbody.Drag = RestingDrag;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        Log.Info($"{Node.Name} is touched by {other.Node.Root.Name}");
        if (other.Node.Root.Get<CCharUser>() is not { } user)
            return;

        if (m_curItemInfoLevel?.nType == kItemType.Consume)
            m_GameScene?.GetGameLogic().Item(m_curItemInfoLevel, user, user);
        else if (m_curItemInfoLevel?.nType == kItemType.Task && !user.IsTakenItem())
            user.TakeItem(m_nItemID, Node);

        Node.Destroy();
    }

    public void Initialize(int nItemID)
    {
        var app = iGameApp.GetInstance();
        m_GameScene = app.m_GameScene;
        m_nItemID = nItemID;
        m_curItemInfoLevel = app.m_GameData.GetItemInfo(nItemID, 1);
    }
}

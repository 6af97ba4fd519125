namespace Zelko;

/// <summary>A pick-up: touched by the user it applies its effects and vanishes, or, as a task item, is carried.</summary>
public class iItem : Component
{
    const int FuncSlots = 3;
    const float EffectTime = 2;

    public string sAudio = "";
    public bool isHasScreenTip;
    public kwUIScreenTip? m_ScreenTip;

    protected iGameSceneBase? m_GameScene;
    protected Collider? m_Collider;
    protected SceneNode? m_Entity;

    int m_nItemUID;
    int m_nItemID;
    CItemInfoLevel? m_curItemInfoLevel;
    readonly int[] m_arrFunc = new int[FuncSlots];
    readonly int[] m_arrValueX = new int[FuncSlots];
    readonly int[] m_arrValueY = new int[FuncSlots];

    // A contact and the end of a flight can both come in one frame.
    bool m_bUsed;

    public int UID { get => m_nItemUID; set => m_nItemUID = value; }
    public int ID { get => m_nItemID; set => m_nItemID = value; }

    /// <summary>Whether it is something for the user to take home: coins, or a material that finds room.</summary>
    public bool IsLoot => m_nItemID == iGameSceneBase.CoinItem || (m_curItemInfoLevel?.nType == kItemType.Material && FindsRoom);

    /// <summary>What finds none stays on the ground, so that whatever is picked up is there at the end.</summary>
    protected bool FindsRoom =>
        m_curItemInfoLevel?.nType != kItemType.Material || m_GameScene == null || m_GameScene.HasRoomFor(m_nItemID);

    protected override void OnWake()
    {
        m_Entity = Node.Find("Entity");
        m_Collider = Node.Get<Collider>();
        m_Collider?.IsTrigger = true;
        Node.Find("item_03_pfb")?.Destroy(EffectTime);
    }

    protected override void OnTriggerEnter(Collider other) => Collect(other.Node.Root.Get<CCharUser>());

    // An item may also go by its time or with a restart, and must not leave its pointer behind.
    protected override void OnDestroy() => Clear();

    public virtual void Initialize(int nItemID, bool bAbsorb)
    {
        var app = iGameApp.GetInstance();
        m_GameScene = app.m_GameScene;
        m_nItemID = nItemID;
        m_curItemInfoLevel = app.m_GameData.GetItemInfo(nItemID, 1);
        if (m_curItemInfoLevel is not { } row)
            return;

        for (int slot = 0; slot < Math.Min(row.arrFunc.Length, Math.Min(row.arrValueX.Length, row.arrValueY.Length)); slot++)
            UpdateFunc(slot, row.arrFunc[slot], row.arrValueX[slot], row.arrValueY[slot]);
    }

    /// <summary>Replaces one entry of this item's own effect list.</summary>
    public void UpdateFunc(int nIndex, int nFunc, int nValueX, int nValueY)
    {
        if (nIndex is >= 0 and < FuncSlots)
            (m_arrFunc[nIndex], m_arrValueX[nIndex], m_arrValueY[nIndex]) = (nFunc, nValueX, nValueY);
    }

    public virtual void AddForce(Vector3 v3Force) { }

    public void Collect(CCharUser? user)
    {
        if (ToughItem(user))
            Destroy();
    }

    /// <summary>The user touches the item; true when it is used up and must be destroyed.</summary>
    public bool ToughItem(CCharUser? user)
    {
        if (user == null || m_bUsed || !FindsRoom)
            return false;

        if (m_curItemInfoLevel?.nType == kItemType.Task)
        {
            HandTo(user);
            return false;
        }

        m_bUsed = true;
        if (m_curItemInfoLevel?.nType is kItemType.Consume or kItemType.Material)
            ApplyTo(user);

        return true;
    }

    void ApplyTo(CCharUser user)
    {
        user.PlayAudio(sAudio);
        m_GameScene?.GetGameLogic().CaculateFunc(user, user, m_arrFunc, m_arrValueX, m_arrValueY, new iGameLogic.HitInfo());
        m_GameScene?.AddFireEffect(user.GetBone(kBonePart.Bottom), user.Dir3D, PrefabPath.player_eatitem, EffectTime);
    }

    void HandTo(CCharUser user)
    {
        if (user.IsTakenItem())
            return;

        m_bUsed = true;
        OnTaken();
        Clear();
        user.TakeItem(m_nItemID, Node);
        user.PlayAudio(sAudio);
    }

    /// <summary>The item is about to go on the user's back.</summary>
    protected virtual void OnTaken() { }

    /// <summary>Gives back what the item holds outside its own node.</summary>
    public virtual void Clear()
    {
        if (m_ScreenTip is { Alive: true } tip)
        {
            if (m_GameScene?.GetGameUI() is { } hud)
                hud.RemoveScreenTip(tip);
            else
                tip.Node.Destroy();
        }

        m_ScreenTip = null;
    }

    public void Destroy()
    {
        Clear();
        Node.Destroy();
    }
}

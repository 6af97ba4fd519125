namespace Zelko;

// The actor's model: its bones, its colour and what is hung on it.
public partial class CCharBase
{
    const string SnowScene = "SceneSnow";
    const int ActorLayers = 1 << PhysicLayer.LayerMob | 1 << PhysicLayer.LayerPlayer;

    // Set on the model template; a missing bone falls back to the root.
    public SceneNode? m_ModelHead;
    public SceneNode? m_ModelMouse;
    public SceneNode? m_ModelBody;
    public SceneNode? m_ModelBodyDown;
    public SceneNode? m_ModelBack;
    public SceneNode? m_BloodEffectPos;
    public SceneNode? m_EyeLeft;
    public SceneNode? m_EyeRight;

    /// <summary>The armour that a boss wears in its black phase.</summary>
    public SceneNode? m_BlackGear;

    public SceneNode? m_ModelHeadUp;
    public iEntityDrop? m_EntityDrop;
    public List<Renderer> m_ModelRenderer = [];
    readonly List<RayHit> m_ltRayHit = [];

    /// <summary>The visible model, which carries the clips.</summary>
    public SceneNode m_ModelEntity { get; private set; } = null!;

    public SceneNode m_Model => Node;
    public SceneNode m_ModelTransform => Node;
    public SceneNode m_ModelEntityTransform => m_ModelEntity;
    public SceneNode Entity => m_ModelEntity;
    public SceneNode Transform => Node;

    void BindModel()
    {
        m_ModelEntity = Node.Find("Entity") ?? Node;
        m_ModelHeadUp = Node.Find("HeadUp");
        m_EntityDrop = m_ModelEntity.Get<iEntityDrop>();
        m_ModelRenderer = m_ModelEntity.GetAllBelow<Renderer>();
        m_AudioController ??= m_ModelEntity.GetOrAdd<VAudioController>();
        m_AnimManager.Initialize(m_ModelEntity, m_AnimData);
        if (m_GameScene is { IsSkyScene: true })
            ShowGroundQuad(false);
    }

    /// <summary>The node of a <see cref="kBonePart"/>, or the root when the model has none for it.</summary>
    public SceneNode GetBone(int part) => part switch
    {
        kBonePart.HeadUp => m_ModelHeadUp,
        kBonePart.Head => m_ModelHead,
        kBonePart.Body => m_ModelBody,
        kBonePart.BodyDown => m_ModelBodyDown,
        kBonePart.Back => m_ModelBack,
        kBonePart.Mouse => m_ModelMouse,
        kBonePart.EyeLeft => m_EyeLeft,
        kBonePart.EyeRight => m_EyeRight,
        _ => null,
    } ?? Node;

    /// <summary>The node at that path below the visible model, or the root when there is none.</summary>
    public SceneNode GetBone(string sPath) => m_ModelEntity.Find(sPath) ?? Node;

    /// <summary>Where a ray as long as <paramref name="v3Dir"/> meets this actor, or the head when it does not.</summary>
    public virtual Vector3 GetBloodPos(Vector3 v3Pos, Vector3 v3Dir)
    {
        Physics.RayAll(v3Pos, v3Dir, v3Dir.Length(), ActorLayers, m_ltRayHit);
        foreach (var hit in m_ltRayHit)
            if (hit.Node.Root == Node)
                return hit.Point;

        return GetBone(kBonePart.Head).Position;
    }

    public void SetColor(float red, float green, float blue, float alpha) => SetColor(new Vector4(red, green, blue, alpha));

    public void SetColor(Vector4 color)
    {
        foreach (var renderer in m_ModelRenderer)
            if (IsBodyRenderer(renderer))
                renderer.Material.Color = color;
    }

    public void SetAlpha(float fAlpha)
    {
        float alpha = Math.Clamp(fAlpha, 0, 1);
        foreach (var renderer in m_ModelRenderer)
            if (IsBodyRenderer(renderer))
                renderer.Material.Color = renderer.Material.Color with { W = alpha };
    }

    /// <summary>Whether this actor fades where it comes between the lens and what that is to show.</summary>
    public void SetGivesWay(bool givesWay)
    {
        foreach (var renderer in m_ModelRenderer)
            (renderer as MeshRenderer)?.GivesWay = givesWay;
    }

    static bool IsBodyRenderer(Renderer renderer) => renderer is { Alive: true } and not (Particles or Trail);

    /// <summary>Shows or hides the dark patch under the actor.</summary>
    protected void ShowGroundQuad(bool show)
    {
        if (m_ModelEntity.Get<iTexture2D>() is not { } quad)
            return;

        quad.Show(show);
        quad.Enabled = show;
    }

    /// <summary>Gives the footsteps another effect when the level lies in the snow.</summary>
    protected void UseSnowSteps(int nPrefabID)
    {
        if (m_GameScene?.CurGameLevelInfo?.sSceneName != SnowScene)
            return;

        m_ModelEntity.Get<iStepEffectLeft>()?.nPrefabID = nPrefabID;
        m_ModelEntity.Get<iStepEffectRight>()?.nPrefabID = nPrefabID;
    }
}

namespace Zelko;

/// <summary>The mission panel at the top of the screen: a column of views, one for each task. It gives way to the face of a boss.</summary>
[Order(StepOrder.WorldSigns)]
public class iGameTaskUIPlane : Component
{
    const float HalfWidth = 58;

    /// <summary>The clock is a little higher than its row.</summary>
    const float Overhang = 4;

    const float VeiledAlpha = 0.35f;
    const float FadeSpeed = 4;

    static readonly Dictionary<int, int> s_dictViewPrefab = new()
    {
        [kTaskType.Hunter] = PrefabPath.GameTaskUIHunterList,
        [kTaskType.Collect] = PrefabPath.GameTaskUICollectList,
        [kTaskType.Survival] = PrefabPath.GameTaskUISurvival,
        [kTaskType.Defence] = PrefabPath.GameTaskUIDefence,
        [kTaskType.Butcher] = PrefabPath.GameTaskUIButcher,
        [kTaskType.Infinite] = PrefabPath.GameTaskUIInfinite,
    };

    iGameSceneBase? m_GameScene;
    iGameUIBase? m_GameUI;
    public readonly List<iGameTaskUIBase> m_ltTaskUI = [];
    float m_fTotalHeight;
    float m_fAlpha = 1;

    protected override void OnLate()
    {
        float goal = IsBeforeFace() ? VeiledAlpha : 1;
        if (m_fAlpha == goal)
            return;

        m_fAlpha = Maths.MoveToward(m_fAlpha, goal, FadeSpeed * Clock.Delta);
        foreach (var widget in Node.GetAllBelow<Widget>(inactiveToo: true))
            widget.Alpha = m_fAlpha;
    }

    bool IsBeforeFace()
    {
        if (m_GameScene is not { GameStatus: kGameStatus.Gameing } scene)
            return false;

        foreach (var mob in scene.GetMobEnumerator())
            if (mob is CCharBoss { isDead: false } && Touches(scene, mob))
                return true;
        return false;
    }

    bool Touches(iGameSceneBase scene, CCharBase boss)
    {
        if (!scene.WorldToScreenPointHUD(boss.GetBone(kBonePart.Head).Position, out var point) || point.Z <= 0)
            return false;

        scene.WorldToScreenPointHUD(boss.GetBone(kBonePart.HeadUp).Position, out var above);
        var (face, crown) = (Node.ToLocal(point).AsVector2(), Node.ToLocal(above).AsVector2());
        float size = Vector2.Distance(face, crown);
        float bottom = -Overhang;
        foreach (var view in m_ltTaskUI)
            bottom -= view.Height;
        return MathF.Abs(face.X) < HalfWidth + size && face.Y < size && Math.Max(face.Y, crown.Y) > bottom;
    }

    public void Initialize()
    {
        m_GameScene = iGameApp.GetInstance().m_GameScene;
        m_GameUI = m_GameScene?.GetGameUI();
    }

    public void Clear()
    {
        foreach (var view in m_ltTaskUI)
        {
            view.Destroy();
            view.Node.Destroy();
        }
        m_ltTaskUI.Clear();
        m_fTotalHeight = 0;
    }

    /// <summary>Adds the view for a type of task below the others; null when the type has none.</summary>
    public iGameTaskUIBase? Add(int taskType)
    {
        if (!s_dictViewPrefab.TryGetValue(taskType, out int prefabId) || m_GameUI?.AddControl(prefabId, Node) is not { } node)
            return null;

        node.LocalPosition = new Vector3(0, m_fTotalHeight, 0);
        if (node.Get<iGameTaskUIBase>() is not { } view)
            return null;

        m_fTotalHeight -= view.Height;
        m_ltTaskUI.Add(view);
        return view;
    }

    public iGameTaskUIBase? Get(int index) => m_ltTaskUI.ElementAtOrDefault(index);

    public List<iGameTaskUIBase> GetData() => m_ltTaskUI;

    public void Show(bool show)
    {
        Node.Active = show;
        foreach (var view in m_ltTaskUI)
            view.Show(show);
    }
}

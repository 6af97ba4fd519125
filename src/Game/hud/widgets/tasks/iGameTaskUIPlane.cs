namespace Zelko;

/// <summary>The mission panel at the top of the screen: a column of views, one for each task.</summary>
public class iGameTaskUIPlane : Component
{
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

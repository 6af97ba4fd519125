namespace Zelko;

/// <summary>The loot of a won hunt: each material taken flies into the stash, which counts it when it lands.</summary>
public class kwUIPanelMaterial : kwUICellPanel
{
    /// <summary>Pieces on their way to the stash.</summary>
    sealed class CDelayAnim
    {
        public float fDelayTime;
        public int nCount;
    }

    const float FlightTime = 0.5f;

    public kwUIItem[] arrItem = [];
    public kwUIStash mStash;
    public SceneNode mTakeAllButton;
    public SceneNode mBackButton;
    public SceneNode mTitle;
    public SceneNode mStatistics;
    public kwUIHUD m_HUD;
    readonly List<CDelayAnim> m_ltDelayTime = [];
    int m_nStashCount;
    int m_nStashCountTemp;

    public bool m_bShow { get; private set; }

    protected override void OnWake() => Show(false);

    protected override void OnFrame()
    {
        for (int index = m_ltDelayTime.Count - 1; index >= 0; index--)
        {
            var flight = m_ltDelayTime[index];
            flight.fDelayTime -= Clock.Delta;
            if (flight.fDelayTime > 0)
                continue;

            m_ltDelayTime.RemoveAt(index);
            m_nStashCountTemp = Math.Min(m_nStashCountTemp + flight.nCount, m_nStashCount);
            mStash.SetCur(m_nStashCountTemp, animate: true);
        }
    }

    /// <summary>Opens with every cell hidden; the HUD then shows those that hold something.</summary>
    public void Show(bool show)
    {
        m_bShow = show;
        Node.ShowPanel(show);
        HideMaterialName();
        foreach (var item in arrItem)
            item.Node.SetActiveWithChildren(false);
    }

    public void ShowItem(int index, bool show) => Item(index)?.Node.SetActiveWithChildren(show);

    public void SetIcon(int index, Atlas atlas) => Item(index)?.SetIcon(atlas);

    public void SetIconBG(int index, string frame) => Item(index)?.SetBG(frame);

    public void SetCount(int index, int count) => Item(index)?.SetCount(count);

    /// <summary>Sends a copy of a cell's picture flying to the stash.</summary>
    public void SetIconAnimate(int index, int count)
    {
        if (Item(index)?.mIcon is not { } icon)
            return;

        var flyer = new SceneNode("material icon " + icon.Atlas?.Node.Name, icon.Node.Parent)
        {
            Layer = Node.Layer,
            LocalScale = icon.Node.LocalScale,
            LocalPosition = icon.Node.LocalPosition,
        };
        flyer.Add<Sprite>().Atlas = icon.Atlas;
        flyer.SetParent(mStash.Node.Parent);
        Tween.Position(flyer, FlightTime, mStash.Node.LocalPosition with { Z = flyer.LocalPosition.Z }, ease: Ease.In);
        flyer.Destroy(FlightTime);
        m_ltDelayTime.Add(new CDelayAnim { fDelayTime = FlightTime, nCount = count });
        m_nStashCount += count;
    }

    public void ShowMaterialName(int index, string name)
    {
        if (Item(index) is not { } item)
            return;

        var above = item.Node.LocalPosition + Vector3.UnitY * item.GetBGHeight() / 2;
        m_HUD.SetPos(above with { Z = m_HUD.Node.LocalPosition.Z });
        m_HUD.SetText(name);
        m_HUD.Show(true);
    }

    public void HideMaterialName() => m_HUD.Show(false);

    public void SetStashCur(int count, bool animate)
    {
        mStash.SetCur(count, animate);
        m_nStashCount = count;
        m_nStashCountTemp = count;
    }

    public void SetStashMax(int count, bool animate) => mStash.SetMax(count, animate);

    /// <summary>Leaves only the stash and what flies to it, for the fade.</summary>
    public void HideMainFrame()
    {
        mTitle.SetActiveWithChildren(false);
        mStatistics.SetActiveWithChildren(false);
    }

    kwUIItem? Item(int index) => arrItem.ElementAtOrDefault(index);
}

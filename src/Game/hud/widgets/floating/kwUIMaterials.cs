namespace Zelko;

/// <summary>A picked-up material that pops up with its count and flies to the portrait's corner.</summary>
public class kwUIMaterials : Component
{
    const float PopTime = 0.5f;
    const float PopScale = 2;
    const float FlightTime = 1;
    const float ReturnDelay = 0.1f;

    public Sprite mIcon;
    public Label mLabel;
    kwUIPoolObject? m_PoolObject;
    bool m_bInProcess;
    Vector2 m_v2Src;
    Vector2 m_v2Dst;
    int m_nStep;
    float m_fStepCount;

    public bool InProcess => m_bInProcess;

    protected override void OnWake() => m_PoolObject = Node.Get<kwUIPoolObject>();

    protected override void OnFrame()
    {
        if (!m_bInProcess)
            return;

        m_fStepCount -= Clock.Delta;
        if (m_fStepCount > 0)
            return;

        if (m_nStep == 0)
            Fly();
        else
            Land();
    }

    /// <summary>The flight always ends in the top left corner, whatever goal is given.</summary>
    public void Go(Vector2 start, Vector2 goal)
    {
        m_v2Src = start;
        m_v2Dst = HudScreen.TopLeft.AsVector2();
        m_bInProcess = true;
        m_nStep = 0;
        m_fStepCount = PopTime;
        Node.SetActiveWithChildren(true);
        Node.LocalPosition = new Vector3(m_v2Src, 0);
        Tween.Scale(Node, PopTime, to: new Vector3(PopScale), from: Vector3.Zero, Ease.BounceIn);
    }

    public void SetIcon(string icon) => mIcon.ShowIcon(IconAtlas.Material, icon);

    public void SetValue(int count) => mLabel.Write($"x {count}");

    public void SetColor(Vector4 color) => mLabel.Color = color;

    void Fly()
    {
        m_nStep = 1;
        m_fStepCount = FlightTime;
        Tween.Position(Node, FlightTime, new Vector3(m_v2Dst, 0), ease: Ease.In);
        Tween.Scale(Node, FlightTime, Vector3.Zero, ease: Ease.In);
    }

    void Land()
    {
        m_nStep = 0;
        m_bInProcess = false;
        m_PoolObject?.TakeBack(ReturnDelay);
    }
}

namespace Zelko;

/// <summary>A hunter's face with name, level, life and experience.</summary>
public class kwUIPortrait : Component
{
    /// <summary>The colour of the life bar up to a share of the full life.</summary>
    public record CLifeColor(float m_fLifeColorRate, Vector4 m_fLifeColor);

    const float LevelPopTime = 0.5f;
    const float LevelPopScale = 2;

    static readonly CLifeColor[] m_arrLifeColor =
    [
        new(0.2f, new Vector4(0.88f, 0.03f, 0, 1)),
        new(0.4f, new Vector4(0.96f, 0.5f, 0, 1)),
        new(0.6f, new Vector4(0.96f, 1, 0, 1)),
        new(0.8f, new Vector4(0.63f, 0.9f, 0, 1)),
        new(1, new Vector4(0.06f, 0.6f, 0, 1)),
    ];

    public SceneNode? m_Protrait;
    public Sprite m_ProtraitIcon;
    public Label m_ProtraitName;
    public kwUILifeBar m_ProtraitLife;
    public kwUILifeBar? m_ProtraitExp;
    public Label m_ProtraitLevel;
    public Sprite m_ProtraitDeathFlag;
    Vector3 m_v3LevelScale;

    protected override void OnWake()
    {
        m_v3LevelScale = m_ProtraitLevel.Node.LocalScale;
        ShowDeathFlag(false);
    }

    public void Show(bool show) => (m_Protrait ?? Node).SetActiveWithChildren(show);

    public void SetIcon(string frame) => m_ProtraitIcon.Frame = frame;

    /// <summary>Shows headwear in place of the face, if there is a portrait of it: a hunter's own hat belongs to the face.</summary>
    public void CoverFace(string headwear)
    {
        if (m_ProtraitIcon.Atlas?.Find(headwear) != null)
            SetIcon(headwear);
    }

    public void SetName(string name) => m_ProtraitName.Text = name;

    public void SetLevel(string level) => m_ProtraitLevel.Text = level;

    public void SetLife(float fraction)
    {
        SetBar(m_ProtraitLife, fraction);
        foreach (var (rate, color) in m_arrLifeColor)
            if (fraction <= rate)
            {
                m_ProtraitLife.SetColor(color);
                return;
            }
    }

    public void SetExp(float fraction) => SetBar(m_ProtraitExp, fraction);

    // A hidden bar ignores changes, and would come back from a cut-scene or a revival showing the old value.
    static void SetBar(kwUILifeBar? bar, float fraction)
    {
        if (bar is { Node.Active: false })
            bar.InitValue(fraction);
        else
            bar?.SetValue(fraction);
    }

    public void ShowDeathFlag(bool show) => m_ProtraitDeathFlag.Enabled = show;

    public void ShowLevelAnim()
    {
        Tween.Scale(m_ProtraitLevel.Node, LevelPopTime, m_v3LevelScale, m_v3LevelScale * LevelPopScale, Ease.BounceOut);
    }
}

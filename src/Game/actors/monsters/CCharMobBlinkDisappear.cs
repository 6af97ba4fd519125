namespace Zelko;

/// <summary>The after-image of a monster: it holds a clip's last pose, fades away and removes itself.</summary>
public sealed class CCharMobBlinkDisappear : Component
{
    const string FadedColor = "_AtmoColor";
    const float FadePerSecond = 0.5f;

    public required SceneNode mEntity;

    /// <summary>The name of the clip whose last pose is held.</summary>
    public string mClip = "";

    Vector4 m_Color;
    Renderer? mRenderer;

    protected override void OnWake() => mRenderer = mEntity.GetBelow<Renderer>();

    protected override void OnStart()
    {
        m_Color = mRenderer?.Material[FadedColor] ?? default;
        if (mEntity.Get<Animation>() is not { } animation || !animation.Has(mClip))
            return;

        var clip = animation[mClip];
        animation.Play(mClip);
        clip.Wrap = WrapMode.HoldLast;
        clip.Time = clip.Length;
        animation.Sample();
    }

    protected override void OnFrame()
    {
        if (mRenderer is not { Alive: true })
            return;

        m_Color.W -= FadePerSecond * Clock.Delta;
        mRenderer.Material[FadedColor] = m_Color;
        if (m_Color.W <= 0)
            Node.Destroy();
    }
}

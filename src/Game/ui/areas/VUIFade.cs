namespace Zelko;

/// <summary>Tints the sprite of its node, which is one unit large, from one colour to another, and takes all touches meanwhile.</summary>
public class VUIFade : VUIControlImpl
{
    public enum State { Idle, FadeIn, FadeOut }

    public delegate void VOID_FUNCTION_0PARAM();

    /// <summary>A slow frame, such as a scene's first, must not swallow the fade.</summary>
    const float LongestStep = 0.05f;

    public VOID_FUNCTION_0PARAM? OnFadeInCallback;

    /// <summary>Called only before a scene is loaded.</summary>
    public VOID_FUNCTION_0PARAM? OnFadeOutCallback;

    public bool autoFadeInWhenStart = true;
    public Vector4 fadeInColorBegin = Colors.Black;
    public Vector4 fadeInColorEnd = Vector4.Zero;
    public float fadeInTime = 3;
    public Vector4 fadeOutColorBegin = Vector4.Zero;
    public Vector4 fadeOutColorEnd = Colors.Black;
    public float fadeOutTime = 3;

    VUIMeshSprite? m_Sprite;
    State state;
    float time;
    string fadeOutScene = "";

    public bool IsFading => state != State.Idle;

    protected override void OnWake()
    {
        Node.LocalScale = new(size, 1);
        m_Sprite = Node.Get<VUIMeshSprite>();
    }

    protected override void OnStart()
    {
        if (autoFadeInWhenStart)
            FadeIn();
    }

    protected override void OnFrame()
    {
        if (state == State.FadeIn && Advance(fadeInColorBegin, fadeInColorEnd, fadeInTime))
            SetFadeInEnd();
        else if (state == State.FadeOut && Advance(fadeOutColorBegin, fadeOutColorEnd, fadeOutTime))
            SetFadeOutEnd();
    }

    /// <summary>True when the time is up.</summary>
    bool Advance(Vector4 from, Vector4 to, float length)
    {
        time += MathF.Min(Clock.Delta, LongestStep);
        m_Sprite?.color = Vector4.Lerp(from, to, time >= length ? 1 : time / length);
        return time > length;
    }

    public void FadeIn() => Enter(State.FadeIn, fadeInColorBegin);

    public void FadeOut(string scene = "")
    {
        fadeOutScene = scene;
        Enter(State.FadeOut, fadeOutColorBegin);
    }

    public void SetFadeInEnd()
    {
        Enter(State.Idle, fadeInColorEnd);
        OnFadeInCallback?.Invoke();
    }

    public void SetFadeOutEnd()
    {
        Enter(State.Idle, fadeOutColorEnd);
        if (fadeOutScene == "")
            return;

        OnFadeOutCallback?.Invoke();
        Scenes.Load(fadeOutScene);
    }

    void Enter(State next, Vector4 color)
    {
        (state, time) = (next, 0);
        m_Sprite?.color = color;
    }

    public override bool HandleInput(VUIInput input) => IsFading && PtInControl(input.position);

    public override bool HandleWheel(Vector2 point, float notches) => IsFading && PtInControl(point);
}

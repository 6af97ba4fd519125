/*
 * Runs a timed opacity ramp on a black rectangle drawn over the screen. The static calls reach the
 * component through Check and start a fade; OnFrame then advances the elapsed time and recomputes
 * Tint, which OnGui draws with. Tint keeps its last value when a fade ends, so a faded-out screen
 * stays black until a fade-in or Clear.
 */
namespace Zelko;

/// <summary>Fades the whole screen to black and back, for scenes that have no HUD mask to do it with.</summary>
public class CameraFade : Component
{
    public int fadeDepth = 999999;
    public Vector4 fadeInColor = new(0.5f, 0.5f, 0.5f, 0);
    public Vector4 fadeOutColor = new(0.5f, 0.5f, 0.5f, 1);

    float m_time;
    bool isfadein;
    bool isfadeout;
    float lasttime;

    /// <summary>The tint of the black cover; only its opacity shows.</summary>
    public Vector4 Tint { get; private set; }

    public static void CameraFadeOut(float time) => Check().FadeOut(time);

    public static void CameraFadeIn(float time) => Check().FadeIn(time);

    public static CameraFade Check() => Singles.OnNode<CameraFade>("CameraFade", keepAcrossScenes: false);

    public static void Clear() => Single<CameraFade>.Current?.Node.Destroy();

    public static Texture MakeFadeTexture(Vector4 color)
    {
        var texture = new Texture(Screen.Width, Screen.Height) { [0, 0] = color };
        Array.Fill(texture.Pixels, texture.Pixels[0]);
        return texture;
    }

    protected override void OnWake() => Init();

    public void Init()
    {
        Node.Position = new(0.5f, 0.5f, fadeDepth);
        Tint = fadeInColor;
    }

    public void FadeOut(float time) => (isfadein, isfadeout, m_time, lasttime) = (false, true, time, 0);

    /// <summary>
    /// The ramp starts from fadeOutColor whatever Tint holds, so fading in on a clear screen first
    /// jumps to near black.
    /// </summary>
    public void FadeIn(float time) => (isfadein, isfadeout, m_time, lasttime) = (true, false, time, 0);

    protected override void OnFrame()
    {
        if (!isfadein && !isfadeout)
            return;

        lasttime += Clock.Delta;
        // With a time of 2, 0.5 seconds give 0.25: opacity 0.25 fading out, 0.75 fading in. A time
        // of zero finishes in one frame.
        float share = m_time > 0 ? lasttime / m_time : 1;
        Tint = Maths.Lerp(fadeInColor, fadeOutColor, isfadeout ? share : 1 - share);
        if (share >= 1)
            (isfadein, isfadeout, m_time, lasttime) = (false, false, 0, 0);
    }

    protected override void OnGui() => Gui.Fill(new Rect(0, 0, Screen.Width, Screen.Height), Colors.Black * Tint);
}

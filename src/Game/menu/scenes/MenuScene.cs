namespace Zelko;

/// <summary>What the controllers of all menus share: the fade, the change of scene, the sounds and the back key.</summary>
/// <remarks>
/// A control calls its handler with five values, of which the handler declares as many as it reads: most take the control and the
/// event type. A controller starts after everything else in its scene, since its first answers fill widgets that must stand ready.
/// </remarks>
[Order(50)]
public abstract partial class MenuScene : Component
{
    /// <summary>Closes a popup, for its cross and for the back key alike.</summary>
    public delegate void CloseHandler(VUIControl? control, int eventType);

    protected const string Hub = "Scene_MainMenu";
    protected const string ButtonSound = "UI_Button";
    protected const string CancelSound = "UI_Cancle";

    public VUIFade m_fade;

    protected bool sfx_open_now = true;
    protected bool music_open_now = true;
    protected bool is_fade_out;
    protected string next_scene = Hub;

    readonly Dictionary<CloseHandler, AndroidReturnPlugin.OnVUIEvent> m_dictCloseHandlers = [];
    float m_fade_out_time;
    bool do_fade_in;
    bool do_fade_out;

    /// <summary>Whether the scene has faded in and is not being left.</summary>
    public bool IsReady => do_fade_in && !is_fade_out;

    protected static VUIMappingInfo Mapping => VUIMappingInfo.Instance();

    static AndroidReturnPlugin BackKey => AndroidReturnPlugin.instance;

    protected override void OnFrame()
    {
        do_fade_in = !m_fade.IsFading;
        if (!is_fade_out || do_fade_out)
            return;

        m_fade_out_time += Clock.Delta;
        if (m_fade_out_time < m_fade.fadeOutTime)
            return;

        do_fade_out = true;
        m_fade.SetFadeOutEnd();
        SwitchScene();
    }

    /// <summary>Leaves, once the screen is dark.</summary>
    protected virtual void SwitchScene() => Mapping.GetSwitchSceneStr()?.Invoke(next_scene);

    /// <summary>Fades out toward a scene, or toward the fallback for an id that names none. The last target counts.</summary>
    public void DoSceneChange(int sceneID, string fallback)
    {
        next_scene = Mapping.GetSceneName(sceneID) is { Length: > 0 } name ? name : fallback;
        BeginFadeOut();
    }

    protected void BeginFadeOut()
    {
        if (is_fade_out)
            return;

        is_fade_out = true;
        m_fade.FadeOut();
    }

    /// <summary>Follows the answer to a request for another scene: away if it was granted, else back into this one.</summary>
    protected void OnSceneAnswer(bool granted, int sceneID, string fallback)
    {
        if (granted)
            DoSceneChange(sceneID, fallback);
        else if (!is_fade_out)
            m_fade.FadeIn();
    }

    public bool GetSFXOpen() => sfx_open_now;

    public void PlaySound(string name)
    {
        if (sfx_open_now)
            CUISound.GetInstance().Play(name);
    }

    /// <summary>Whether a button's event is its click, which then sounds.</summary>
    protected bool Clicked(int eventType, string sound = ButtonSound)
    {
        if (eventType != VUIButtonClick.CommandClick)
            return false;

        PlaySound(sound);
        return true;
    }

    /// <summary>Does a button's deed on its click.</summary>
    protected void OnClick(int eventType, Action deed, string sound = ButtonSound)
    {
        if (Clicked(eventType, sound))
            deed();
    }

    /// <summary>Lets the back key close a popup that has just opened, before all that were open already.</summary>
    public void PushClose(CloseHandler handler)
    {
        if (!m_dictCloseHandlers.TryGetValue(handler, out var call))
            m_dictCloseHandlers[handler] = call = (control, eventType, _, _, _) => handler(control, eventType);
        BackKey.SetCurFunc(call);
    }

    public void DropClose(CloseHandler handler)
    {
        if (m_dictCloseHandlers.TryGetValue(handler, out var call))
            BackKey.ClearFunc(call);
    }

    protected void Open(MenuPopup popup, CloseHandler handler)
    {
        popup.Show();
        PushClose(handler);
    }

    protected void Close(MenuPopup popup, CloseHandler handler)
    {
        popup.Hide();
        DropClose(handler);
    }
}

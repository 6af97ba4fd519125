namespace Zelko;

/// <summary>What the controllers of all menus share: the fade, the change of scene, the sounds and the back key.</summary>
/// <remarks>
/// A control calls its handler with five values, of which the handler declares as many as it reads: most take the control and the
/// event type. A controller starts after everything else in its scene, since its first answers fill widgets that must stand ready.
/// </remarks>
[Order(StepOrder.MenuControllers)]
public abstract partial class MenuScene : Component
{
    public const string ButtonSound = "UI_Button", CancelSound = "UI_Cancle", ChoiceSound = "UI_Drag";
    public const string LevelUpSound = "UI_Levelup", EnterSound = "UI_Entergame";

    protected const string Hub = nameof(VUISceneType.Scene_MainMenu);

    public VUIFade m_fade;

    protected bool sfx_open_now = true;
    protected bool music_open_now = true;
    protected bool is_fade_out;
    protected string next_scene = Hub;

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

        // A way back serves once: asked for again during the fade, it would lead to the village instead.
        // Nor may there be none, or the key would ask whether to leave the game.
        BackKey.SetBackFunc(static () => { });
        is_fade_out = true;
        m_fade.FadeOut();
    }

    public bool GetSFXOpen() => sfx_open_now;

    public void PlaySound(string name)
    {
        if (sfx_open_now)
            CUISound.GetInstance().Play(name);
    }

    /// <summary>Whether a button's event is its click, which then sounds.</summary>
    protected bool Clicked(int eventType, string sound = ButtonSound) => Sounds(eventType == VUIButtonClick.CommandClick, sound);

    /// <summary>As a click, but on the press: for what counts or turns on and on, however fast the player clicks.</summary>
    protected bool Pressed(int eventType, string sound = ButtonSound) => Sounds(eventType == VUIButtonClick.CommandDown, sound);

    /// <summary>Whether a select button's event is its being chosen, which then sounds.</summary>
    protected bool Selected(int eventType, string sound = ButtonSound) => Sounds(eventType == VUIButtonSelect.CommandSelect, sound);

    bool Sounds(bool happened, string sound)
    {
        if (happened)
            PlaySound(sound);
        return happened;
    }

    /// <summary>Does a button's deed on its click.</summary>
    protected void OnClick(int eventType, Action deed, string sound = ButtonSound)
    {
        if (Clicked(eventType, sound))
            deed();
    }
}

/*
 * Handles the options and credits popups and the switches for music and sound effects. Flipping a
 * switch sends a request and changes nothing in the scene yet. On success OnResult calls
 * OnMusicChanged or OnSFXChanged, which take over the popup's new state; on a refusal it calls
 * RestoreOption on the popup instead.
 */
using Event = Zelko.VUIEvent.SceneMainMenuEventType;

namespace Zelko;

// The options and the credits.
public partial class Scene_MainMenu
{
    public Popup_Option popup_option;
    public Popup_Credits popup_credits;

    /// <summary>Each is shown only when it has an address to open.</summary>
    public VUIButtonClick btn_forum, btn_support;

    void SetOptions(VUIOptionInfo options)
    {
        (music_open_now, sfx_open_now) = (options.music_open, options.sfx_open);
        popup_option.SetOption(music_open_now, sfx_open_now);
        btn_forum.SetShown(options.has_forum);
        btn_support.SetShown(options.has_support);
    }

    void OnMusicChanged()
    {
        popup_option.SetMusicNow();
        // Read back after SetMusicNow, so that the scene's flag follows the popup's.
        music_open_now = popup_option.GetMusicNow();
        // Stopped in both cases, so that switching the music on starts the theme after a stop and
        // not on top of one still playing.
        CUISound.GetInstance().Stop(iGameApp.ThemeMusic);
        if (music_open_now)
            CUISound.GetInstance().Play(iGameApp.ThemeMusic);
    }

    void OnSFXChanged()
    {
        popup_option.SetSFXNow();
        sfx_open_now = popup_option.GetSFXNow();
    }

    public void VUIEvent_Option(VUIControl? control, int eventType) => OpenOnClick(eventType, popup_option, VUIEvent_CloseOption);

    public void VUIEvent_CloseOption(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_option, VUIEvent_CloseOption);

    public void VUIEvent_OpenCredits(VUIControl? control, int eventType) => OpenOnClick(eventType, popup_credits, VUIEvent_CloseCredits);

    public void VUIEvent_CloseCredits(VUIControl? control, int eventType) => CloseOnClick(eventType, popup_credits, VUIEvent_CloseCredits);

    // A switch has two events, on and off, and both mean that it was flipped.
    public void VUIEvent_BtnMusic() => Send(Event.VUIEvent_ChangeMusic);

    public void VUIEvent_BtnSFX() => Send(Event.VUIEvent_ChangeSFX);

    /// <summary>
    /// ExitOf has no scene for this request or for the two below it, unlike those that enter a
    /// house.
    /// </summary>
    public void VUIEvent_BtnForum(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_Forum);

    public void VUIEvent_OpenSupport(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_OpenSupportURL);

    public void VUIEvent_ShowUDID(VUIControl? control, int eventType) => SendOnClick(eventType, Event.VUIEvent_ShowUDID);
}

namespace Zelko;

/// <summary>The switches for music and sound; a pressed one is off.</summary>
public class Popup_Option : MenuPopup
{
    public VUIButtonPush btn_music;
    public VUIButtonPush btn_sfx;

    bool music_open_now = true;
    bool sfx_open_now = true;

    public void SetOption(bool music, bool sound)
    {
        (music_open_now, sfx_open_now) = (music, sound);
        RestoreOption();
    }

    public void SetMusicNow() => SetOption(!music_open_now, sfx_open_now);

    public void SetSFXNow() => SetOption(music_open_now, !sfx_open_now);

    public bool GetMusicNow() => music_open_now;

    public bool GetSFXNow() => sfx_open_now;

    /// <summary>Lets the switches, which flip by themselves, show what holds.</summary>
    public void RestoreOption()
    {
        btn_music.Press(!music_open_now);
        btn_sfx.Press(!sfx_open_now);
    }
}

namespace Zelko;

/// <summary>The pause dialog: the task, the two sound switches and the ways out.</summary>
public class kwUIGamePauseDialog : HudPanel
{
    public kwUISwitch mMusicSwitch;
    public kwUISwitch mSoundSwitch;
    public Label mTaskDesc;
    public SceneNode mbtnClose;
    public SceneNode mbtnVillage;

    /// <summary>Leaves for the map.</summary>
    public SceneNode mbtnContinue;
}

namespace Zelko;

/// <summary>Holds the widgets of the loading screen.</summary>
public class kwUIManagerLoad : Component
{
    public SceneNode mParent;
    public Sprite? mIcon;
    public Label mDesc;
    public Label mLoading;
}

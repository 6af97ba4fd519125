namespace Zelko.Content.VillageParts;

/// <summary>Shows a blurred picture in place of a lens's own while a popup covers it.</summary>
sealed class Unfocusing : Component
{
    public required Camera Lens;
    public required SceneNode Blurred;
    public MenuPopup[] Popups = [];

    protected override void OnLate()
    {
        Blurred.Active = Array.Exists(Popups, popup => popup.IsShown);
        Lens.Enabled = !Blurred.Active;
    }
}

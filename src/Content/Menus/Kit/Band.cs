namespace Zelko.Content;

/// <summary>The depths of a menu, from the back to the front. Each band leaves ten units for what is stacked within it.</summary>
/// <remarks>Of two things at one depth, the later is drawn on top and asked first for a touch.</remarks>
static class Band
{
    /// <summary>Drag areas and previews, behind the screen's own buttons, which stand at 0.</summary>
    public const float Backdrop = 20;

    public const float TopBar = -20;
    public const float Popup = -30;

    /// <summary>A popup that another one opens.</summary>
    public const float Question = -45;

    public const float Shortfall = -60;
    public const float Announcement = -75;
    public const float Tutorial = -90;
    public const float Fade = -125;
}

namespace Zelko;

/// <summary>The credits, which roll in as the popup opens.</summary>
public class Popup_Credits : MenuPopup;

/// <summary>The request to rate the game.</summary>
public class Popup_Review : MenuPopup;

/// <summary>A popup whose whole content is its layout.</summary>
public class PopupHelp : MenuPopup;

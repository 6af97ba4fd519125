namespace Zelko;

public enum VUIInputType { Began, Moved, Ended, Stationary, Canceled }

/// <summary>One finger in one frame. The position is in pixels until a root has turned it into its units.</summary>
public record struct VUIInput(int fingerId, VUIInputType inputType, Vector2 position);

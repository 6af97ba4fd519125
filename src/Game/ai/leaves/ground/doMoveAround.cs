namespace Zelko;

/// <summary>A marker without behaviour, for a monster that circles its place; no tree uses it.</summary>
public sealed class doMoveAround : Component;

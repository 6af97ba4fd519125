namespace Zelko;

/// <summary>A marker without behaviour, for a monster that was hit; no tree uses it.</summary>
public sealed class lgHitMonster : Component;

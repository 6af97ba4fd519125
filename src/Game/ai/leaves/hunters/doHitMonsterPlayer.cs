namespace Zelko;

/// <summary>A marker without behaviour, for a team mate's hit on a monster; no tree uses it.</summary>
public sealed class doHitMonsterPlayer : Component;

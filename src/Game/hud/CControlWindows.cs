namespace Zelko;

/// <summary>The desktop scheme: keys and mouse alone. A click on the free screen fires.</summary>
public class CControlWindows : CControlBase
{
    public const Key SkillKey = Key.Space;
    public const Key PreviousWeaponKey = Key.Q;
    public const Key NextWeaponKey = Key.E;
    public const Key RefillKey = Key.B;

    /// <summary>Skips a cut-scene and the closing shots, leads from one result panel to the next and takes the loot.</summary>
    public const Key GoOnKey = Key.Enter;

    public CControlWindows() => m_GameUI?.RegisterEvent_Windows();
}

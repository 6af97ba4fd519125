namespace Zelko;

/// <summary>What the data server tells a menu.</summary>
public abstract class MenuAnswer<TKind>(TKind name, bool success, int wparam, int lparam) where TKind : struct, Enum
{
    public readonly TKind name = name;

    /// <summary>Whether an action was done. An answer that only informs says false, although all went well.</summary>
    public readonly bool control_success = success;

    /// <summary>In the answer to a request for another scene, its <see cref="VUISceneType"/>; 0 leaves the choice to the menu.</summary>
    public readonly int wparam = wparam;
    public readonly int lparam = lparam;

    public VUIGameInfo? info { get; init; }
    public string str { get; init; } = "";

    /// <summary>Why a purchase was refused; when a balance fell short, wparam tells by how much.</summary>
    public BackEventFalseType false_type { get; init; }

    public TKind GetEventName() => name;

    public VUIGameInfo? GetEventInfo() => info;

    public bool GetControlSuccess() => control_success;

    public int GetWparam() => wparam;

    public int GetLparam() => lparam;

    public string GetStr() => str;

    public BackEventFalseType GetFalseType() => false_type;
}

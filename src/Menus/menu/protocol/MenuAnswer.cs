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

    public TKind GetEventName() => name;

    public VUIGameInfo? GetEventInfo() => info;

    public bool GetControlSuccess() => control_success;

    public int GetWparam() => wparam;

    public int GetLparam() => lparam;
}

/// <summary>An answer that may carry a text.</summary>
public abstract class TextAnswer<TKind>(TKind name, bool success, int wparam, int lparam)
    : MenuAnswer<TKind>(name, success, wparam, lparam) where TKind : struct, Enum
{
    public string str { get; init; } = "";

    public string GetStr() => str;
}

/// <summary>The answer of a shop; when a balance falls short, wparam tells by how much.</summary>
public abstract class ShopAnswer<TKind>(TKind name, bool success, int wparam, int lparam)
    : MenuAnswer<TKind>(name, success, wparam, lparam) where TKind : struct, Enum
{
    public BackEventFalseType false_type { get; init; }

    public BackEventFalseType GetFalseType() => false_type;
}

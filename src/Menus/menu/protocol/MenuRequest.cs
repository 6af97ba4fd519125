namespace Zelko;

/// <summary>What a menu asks of the data server; the meaning of the numbers depends on the kind.</summary>
public abstract record MenuRequest<TKind>(TKind name, int wparam, int lparam) where TKind : struct, Enum
{
    public TKind GetEventName() => name;

    public int GetWParam() => wparam;

    public int GetLparam() => lparam;
}

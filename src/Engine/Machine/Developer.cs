namespace Zelko.Engine;

/// <summary>The switch for developer keys, the on-screen log and gizmos.</summary>
public static class Developer
{
    sealed class State
    {
        public bool Mode;
    }

    public static bool Mode
    {
        get => Single<State>.Instance.Mode;
        set => Single<State>.Instance.Mode = value;
    }
}

namespace Zelko;

/// <summary>What lies over all menus.</summary>
public class MirexGlobalUI
{
    /// <summary>While it is set, no menu hears the pointer.</summary>
    public bool IsLimitInput { get; set; }

    public static MirexGlobalUI Instance => Single<MirexGlobalUI>.Instance;
}
